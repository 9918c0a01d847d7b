namespace Trelvan.SDK.Modules.Account;

/// <summary>The device's Apple sign-in.</summary>
public interface ITrelvanAppleLoginManagerHelper
{
    /// <summary>Answers once, on the main thread.</summary>
    void Enter(string gameId, TrelvanAppleLoginManagerRequestTokenDelegate answer);
}
