namespace Trelvan.SDK.Modules.Account;

/// <summary>The channels through which an account signs in.</summary>
public enum TrelvanLoginType
{
    None, Guest, GooglePlus, GameCenter, Facebook, Wechat, Amazon, VK, Twitter, Line, Instagram, TrelvanAccount, Apple, Virtual,
}

/// <summary>The names under which services and storage know the login types. Letter case counts.</summary>
public static class TrelvanLoginTypeHelper
{
    private static readonly string[] Names =
    [
        "none", "guest", "googleplus", "applegamecenter", "facebook", "wechat", "amazon", "vk", "twitter", "line", "instagram",
        "trelvanaccount", "apple", "virtual",
    ];

    public static string GetLoginTypeName(TrelvanLoginType type) => Names.ElementAtOrDefault((int)type) ?? Names[0];

    public static TrelvanLoginType GetLoginType(string? name) => (TrelvanLoginType)Math.Max(0, Array.IndexOf(Names, name));
}
