using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;

namespace Trelvan.SDK.Modules.Account;

// A credential with an account logs in at once; one without gets an account when the player agrees.
public sealed partial class TrelvanAccountReLoginPanelBehaviour
{
    public void HandleLoginButtonClickEvent(TrelvanLoginType loginType)
    {
        if (loginType is TrelvanLoginType.GooglePlus or TrelvanLoginType.GameCenter or TrelvanLoginType.Facebook)
            Tell(() => LoginTypeDictionary?.GetValueOrDefault(loginType)?.Get(credential => ThirdPartyCheckLogin(loginType, credential)));
        else if (!Credentials.ComesFromHost(loginType))
            Check(loginType, null);
    }

    private void ThirdPartyCheckLogin(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? credential)
    {
        if (credential == null) AccountPrompts.TellFailure(Texts, AccountPrompts.NoCredential);
        else Check(loginType, credential);
    }

    private void Check(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? credential)
    {
        var scene = AccountHelper.NewScene(loginType);
        TrelvanCommonLoadingDialog.ShowDialog();
        scene.CheckCandidate(credential, (error, found, result) =>
        {
            if (error.IsOccurred()) HandleLoginResult(error, null);
            else if (result!.HasBound) scene.Login(found, HandleLoginResult);
            else
            {
                TrelvanCommonLoadingDialog.HideDialog();
                ShowUnbindAlert?.Invoke(Texts, AccountPrompts.NotBound(Texts, loginType), () =>
                {
                    // Or a second login could start while this one is on its way.
                    TrelvanCommonLoadingDialog.ShowDialog();
                    scene.CreateAndLogin(found, HandleLoginResult);
                });
            }
        });
    }

    private void HandleLoginResult(TrelvanError error, TrelvanSession? session) =>
        AccountPrompts.EndLogin(Texts, error, () => LoginListener?.OnLoggedIn(session!), () => LoginListener?.OnLoginFailed(error));
}
