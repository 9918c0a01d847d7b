using Trelvan.SDK.Modules.Account;

public static class AccountUtil
{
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
