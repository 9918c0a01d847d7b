using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The paths of the account panels' pictures. Any style but "MagicBlue" counts as "YellowG".</summary>
public static class AccountSprites
{
    private const string Switching = "Account/UIAccountSwitching/", Profile = "Account/UIProfileManagement/account_manager_";

    public static string SwitchButton(bool isEnabled, string style) =>
        Styled(Switching + (isEnabled ? "account_switching_button_bg" : "account_switching_button_bg_disabled"), style);

    /// <summary>None for a type without an icon.</summary>
    public static string? LoginEnableIcon(TrelvanLoginType loginType, string style) => loginType switch
    {
        TrelvanLoginType.Guest or TrelvanLoginType.Virtual => Icon("device_light", style),
        TrelvanLoginType.Amazon or TrelvanLoginType.VK => Switching + "IconGoogle",
        TrelvanLoginType.Wechat or TrelvanLoginType.Twitter or TrelvanLoginType.Line or TrelvanLoginType.Instagram => Switching + "Icon" + loginType,
        _ => StyledSign(loginType) is { } sign ? Icon(sign, style) : null,
    };

    public static string? LoginDisableIcon(TrelvanLoginType loginType, string style) =>
        loginType == TrelvanLoginType.Guest ? Icon("device", style) : LoginEnableIcon(loginType, style);

    public static string ReLoginIcon(TrelvanLoginType loginType, string style) => Icon(StyledSign(loginType) ?? "device_light", style);

    public static string RealNameBackground(bool isVerified, string style) =>
        Styled(Profile + (isVerified && style == SdkTemplatePanel.MagicBlue ? "realname" : "unrealname"), style);

    public static string RealNameIcon(bool isVerified, string style) => Styled(Profile + (isVerified ? "realname_icon" : "unrealname_icon"), style);

    private static string? StyledSign(TrelvanLoginType loginType) => loginType switch
    {
        TrelvanLoginType.GooglePlus => "google",
        TrelvanLoginType.GameCenter => "gamecenter",
        TrelvanLoginType.Facebook => "facebook",
        TrelvanLoginType.TrelvanAccount => "trelvan",
        TrelvanLoginType.Apple => "apple",
        _ => null,
    };

    private static string Icon(string sign, string style) => Styled(Switching + "account_switching_icon_" + sign, style);

    private static string Styled(string path, string style) => path + (style == SdkTemplatePanel.MagicBlue ? "_magic_blue" : "_yellow_g");
}
