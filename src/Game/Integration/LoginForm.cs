using UGUI;

/// <summary>Lets the player sign in again.</summary>
public class LoginForm : BaseUIForm
{
    public bool IsTimeOutOpen;

    /// <summary>From now on the form replaces a login that has expired.</summary>
    public void IsTimeOutOpenFanc()
    {
        TrelvanSDKManager.Instance.isTokenExpired = true;
        IsTimeOutOpen = true;
    }
}
