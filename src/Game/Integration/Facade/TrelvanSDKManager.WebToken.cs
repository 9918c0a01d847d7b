using Trelvan.SDK.Modules.Account;

// The token that signs the player in on web pages.
public partial class TrelvanSDKManager
{
    private string? SSOToken;
    private EventHandler? _getSsoTokenCallBack;

    /// <summary>Hands the token over, at once when there is one.</summary>
    public void GetSSOToken(EventHandler? handler)
    {
        _getSsoTokenCallBack = handler;
        if (string.IsNullOrEmpty(SSOToken))
            InitSSOToken();
        else
            handler?.Invoke(SSOToken);
    }

    public void InitSSOToken()
    {
        var session = TrelvanSession.currentSession;
        session?.RequestSSOTokenForWeb("LoginSucc", (_, token) =>
        {
            // Somebody else may have logged in meanwhile.
            if (session.GetTrelvanId() != TrelvanSession.currentSession?.GetTrelvanId())
                return;

            SSOToken = token;
            _getSsoTokenCallBack?.Invoke(token);
        });
    }

    /// <summary>Forgets the token and who waits for it.</summary>
    public void ClearSSOToken()
    {
        SSOToken = null;
        _getSsoTokenCallBack = null;
    }
}
