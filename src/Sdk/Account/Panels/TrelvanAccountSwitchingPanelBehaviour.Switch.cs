using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;

namespace Trelvan.SDK.Modules.Account;

// From a credential to another account: check, ask, log in, report.
public sealed partial class TrelvanAccountSwitchingPanelBehaviour
{
    public void OnTokenChanged(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? credential)
    {
        if (credential == null && Credentials.ComesFromHost(loginType))
        {
            AccountPrompts.TellFailure(Texts, AccountPrompts.NoCredential);
            return;
        }

        TrelvanCommonLoadingDialog.ShowDialog();
        AccountHelper.SwitchLogin(loginType, credential, profile, TrelvanCommonLoadingDialog.HideDialog, OnCheckFailed,
            (scene, found) => Confirm(AccountPrompts.NotBound(Texts, loginType), () => scene.CreateAndLogin(found, LoginResult)),
            () => AccountPrompts.Tell(Texts, "Account_Has_Logined"),
            (scene, found, accountId) =>
                Confirm(Texts.GetString("Account_Login_Confirm_TrelvanID").Replace("{0}", accountId), () => scene.Login(found, LoginResult)));
    }

    private void OnCheckFailed(TrelvanError error)
    {
        TrelvanCommonErrorDialog.SetDismissActionForDialog(() => SwitchResultHandler?.OnLoginFailed(error));
        AccountPrompts.TellFailure(Texts, error.GetReadableUniqueCode());
    }

    private void Confirm(string question, Action logIn) => AccountPrompts.Ask(Texts, question, () =>
    {
        TrelvanCommonLoadingDialog.ShowDialog();
        logIn();
    });

    private void LoginResult(TrelvanError error, TrelvanSession? session) =>
        AccountPrompts.EndLogin(Texts, error, () => SwitchResultHandler?.OnLoginSuccess(session!), () => SwitchResultHandler?.OnLoginFailed(error));
}
