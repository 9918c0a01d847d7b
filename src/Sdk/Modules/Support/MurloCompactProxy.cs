using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Modules.Support;

/// <summary>Tells the support desk who the player is.</summary>
public sealed class MurloCompactProxy(TrelvanAccountCompactProxy account, string gameId, Family family)
{
    private string? token;

    public string GetTrelvanID() => account.GetTrelvanId();

    /// <summary>Never asks a server; "" when no token is at hand.</summary>
    public string GetSSOTokenForWeb()
    {
        if (string.IsNullOrEmpty(token)) token = TrelvanSession.currentSession?.GetSSOToken();
        return token ?? "";
    }

    public string GetGameId() => gameId;

    public string GetFamily() => family == Family.Brightmere ? "BRIGHTMERE" : "TRELVAN";

    internal void SetSSToken(string? newToken) => token = newToken;
}
