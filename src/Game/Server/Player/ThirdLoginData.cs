using Hushery.Engine;

/// <summary>The saved logins.</summary>
[ScriptVisible]
public class ThirdLoginData
{
    public LoginDataInfo? FaceBookLoginInfo;
    public LoginDataInfo? GoogleLoginInfo;
    public LoginDataInfo? ThirdPartyLoginInfo;

    /// <summary>0 or 4 guest, 1 Facebook, 2 Google.</summary>
    public int LastLoginChannel;
}
