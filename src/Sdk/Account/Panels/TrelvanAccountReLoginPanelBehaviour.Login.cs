using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;

namespace Trelvan.SDK.Modules.Account;

// A credential with an account logs in at once; one without gets an account when the player agrees.
public sealed partial class TrelvanAccountReLoginPanelBehaviour
{
    private static TrelvanAccountManagementGuideline Guideline => TrelvanAccountManagementGuideline.SharedInstance(null, null);

    public void HandleLoginButtonClickEvent(TrelvanLoginType loginType)
    {
        switch (loginType)
        {
            case TrelvanLoginType.Guest:
                Check(loginType, AccountHelper.CheckGuestLoginCandidate);
                break;
            case TrelvanLoginType.TrelvanAccount:
                Check(loginType, AccountHelper.CheckTrelvanAccountLoginCandidate);
                break;
            case TrelvanLoginType.Apple:
                Check(loginType, AccountHelper.CheckAppleIdLoginCandidate);
                break;
            case TrelvanLoginType.GooglePlus or TrelvanLoginType.GameCenter or TrelvanLoginType.Facebook:
                Tell(() => LoginTypeDictionary?.GetValueOrDefault(loginType)?.Get(credential => ThirdPartyCheckLogin(loginType, credential)));
                break;
        }
    }

    private void ThirdPartyCheckLogin(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? credential)
    {
        if (credential == null) AccountPrompts.TellFailure(Texts, AccountPrompts.NoCredential);
        else Check(loginType, (guideline, handler) => AccountHelper.CheckThirdLoginCandidate(guideline, handler, credential));
    }

    private void Check(TrelvanLoginType loginType, Action<TrelvanAccountManagementGuideline, CheckCandidateResultHandler> check)
    {
        TrelvanCommonLoadingDialog.ShowDialog();
        check(Guideline, (error, credential, result) =>
        {
            if (error.IsOccurred()) HandleLoginResult(error, null);
            else if (result!.HasBound) LogIn(credential);
            else
            {
                TrelvanCommonLoadingDialog.HideDialog();
                ShowUnbindAlert?.Invoke(Texts, AccountPrompts.NotBound(Texts, loginType), () => CreateAndLogIn(credential));
            }
        });
    }

    // Only the guest's check answers without a credential.
    private void LogIn(TrelvanThirdPartyAuthorizationProfile? credential)
    {
        if (credential == null) AccountHelper.LoginGuest(Guideline, HandleLoginResult);
        else AccountHelper.LoginThirdPartyAccount(Guideline, credential, HandleLoginResult);
    }

    private void CreateAndLogIn(TrelvanThirdPartyAuthorizationProfile? credential)
    {
        // Or a second login could start while this one is on its way.
        TrelvanCommonLoadingDialog.ShowDialog();
        if (credential == null) AccountHelper.CreateAndLoginByGuest(Guideline, HandleLoginResult);
        else AccountHelper.CreateAndLoginByThirdAccount(Guideline, credential, HandleLoginResult);
    }

    private void HandleLoginResult(TrelvanError error, TrelvanSession? session) =>
        AccountPrompts.EndLogin(Texts, error, () => LoginListener?.OnLoggedIn(session!), () => LoginListener?.OnLoginFailed(error));
}
