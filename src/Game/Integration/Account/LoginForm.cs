using Hushery.Engine;

/// <summary>Lets the player sign in again.</summary>
[ScriptVisible]
public class LoginForm : BaseUIForm
{
    public bool IsTimeOutOpen;

    /// <summary>From now on the form replaces a login that has expired.</summary>
    public void IsTimeOutOpenFanc()
    {
        Log.Info("The account's login has expired.");
        TrelvanSDKManager.Instance.isTokenExpired = true;
        TrelvanSDKManager.Instance.initFlowHelper?.GameServerNotifySessionExpired();
        IsTimeOutOpen = true;
    }
}
