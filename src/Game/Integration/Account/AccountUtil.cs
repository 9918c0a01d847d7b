using Hushery.Engine;
using Trelvan.SDK.Modules.Account;

[ScriptVisible]
public static class AccountUtil
{
    /// <summary>How the SDK's current session has logged in; None without one.</summary>
    public static TrelvanLoginType ReadLastLoginType() => TrelvanSession.currentSession?.GetLoginType() ?? TrelvanLoginType.None;

    /// <summary>The login channel's name for the script layer.</summary>
    public static string GetLoginTypeValue(TrelvanLoginType loginType) => loginType switch
    {
        TrelvanLoginType.GooglePlus => "Google",
        TrelvanLoginType.GameCenter => "GameCenter",
        TrelvanLoginType.Facebook => "Facebook",
        TrelvanLoginType.TrelvanAccount => "TrelvanAccount",
        TrelvanLoginType.Apple => "Apple",
        _ => "Device",
    };
}
