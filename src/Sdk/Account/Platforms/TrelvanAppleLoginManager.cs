using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAppleLoginManagerRequestTokenDelegate(TrelvanError? error, TrelvanAppleTokenResult? result);

public sealed class TrelvanAppleTokenResult
{
    public string? idToken, authCode, username, email, clientId;
}

/// <summary>There is no such login here: every request ends at once, with neither an error nor a token.</summary>
public sealed class TrelvanAppleLoginManager
{
    public void Login(TrelvanAppleLoginManagerRequestTokenDelegate answer) => GameCall.Run(() => answer(null, null));
}
