namespace Trelvan.SDK.Modules.Account;

/// <summary>The channels through which an account signs in.</summary>
public enum TrelvanLoginType
{
    None, Guest, GooglePlus, GameCenter, Facebook, Wechat, Amazon, VK, Twitter, Line, Instagram, TrelvanAccount, Apple, Virtual,
}
