using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.Account;

/// <summary>What the account panels say and ask in the common error dialog.</summary>
internal static class AccountPrompts
{
    public const string NoCredential = "115401";

    public static void Ask(TrelvanI18N i18n, string message, Action confirmed)
    {
        TrelvanCommonErrorDialog.SetConfirmActionForDialog(confirmed);
        TrelvanCommonErrorDialog.ShowDialog(i18n.GetString("Common_TIp_Lable"), message, "");
    }

    public static void Tell(TrelvanI18N i18n, string key, Action? confirmed = null) => ShowSingle(i18n, "Common_TIp_Lable", key, "", confirmed);

    public static void TellFailure(TrelvanI18N i18n, string code, Action? confirmed = null) =>
        ShowSingle(i18n, "Common_Error_Label", "Account_Fail_Login", code, confirmed);

    /// <summary>The question whether a credential without an account shall get one.</summary>
    public static string NotBound(TrelvanI18N i18n, TrelvanLoginType loginType) => i18n.GetString(loginType switch
    {
        TrelvanLoginType.Guest => "Account_Device_Has_Not_Bind",
        TrelvanLoginType.TrelvanAccount => "Account_TrelvanAccount_Has_Not_Bind",
        _ => "Account_Third_Has_Not_Bind",
    });

    /// <summary>Reports a login at once, and a failure when the player has seen it.</summary>
    public static void EndLogin(TrelvanI18N i18n, TrelvanError error, Action reportSuccess, Action reportFailure)
    {
        TrelvanCommonLoadingDialog.HideDialog();
        if (error.IsNone())
        {
            GameCall.Run(reportSuccess);
            return;
        }
        TrelvanCommonErrorDialog.SetCloseActionForDialog(reportFailure);
        TellFailure(i18n, error.GetReadableUniqueCode(), reportFailure);
    }

    private static void ShowSingle(TrelvanI18N i18n, string titleKey, string messageKey, string code, Action? confirmed)
    {
        TrelvanCommonErrorDialog.SetConfirmActionForDialog(confirmed);
        TrelvanCommonErrorDialog.HideCloseForDialog();
        TrelvanCommonErrorDialog.ShowDialog(i18n.GetString(titleKey), i18n.GetString(messageKey), code);
    }
}
