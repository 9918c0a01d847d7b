/*
 * Offers the player another try or the way out after an automatic login has failed. Show logs the
 * error's code, returns early for codes of an ended session, and else gives the common dialog its
 * two actions and translated texts.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Core;

/// <summary>The dialog after a failed automatic login.</summary>
internal sealed class QuickLoginFailPresenter(TrelvanI18N i18n, TrelvanError error)
{
    public void Show(TrelvanUIGeneralAction exitAction, TrelvanUIGeneralAction retryAction)
    {
        UniformLogger.Info("QuickLoginFailPresenter", error.GetReadableUniqueCode());
        // A session that has ended is dealt with elsewhere.
        if (error.GetCode() is "110101" or "110102" or "110103") return;
        // Both actions are set before ShowDialog, so they are in place when the dialog appears.
        // Closing means exit, confirming means retry.
        TrelvanCommonErrorDialog.SetCloseActionForDialog(exitAction.Invoke);
        TrelvanCommonErrorDialog.SetConfirmActionForDialog(retryAction.Invoke);
        TrelvanCommonErrorDialog.ShowDialog(i18n.GetString("Common_TIp_Lable"), i18n.GetString("Account_Auto_Login_Fail"),
            i18n.GetString("Account_Reload_Game"), i18n.GetString("Account_Exit_Game"), error.GetReadableUniqueCode());
        TrelvanCommonErrorDialog.UnableCloseForDialog();
    }
}
