using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

// Asking whose a credential is: to log in with it at once, or to compare its account with the signed-in one.
public partial class AccountHelper
{
    /// <param name="credential">Only to be used without an error.</param>
    private delegate void Checked<in TCredential>(TrelvanError error, bool hasBound, string? trelvanId, TCredential credential);

    public void CheckCandidateByGuest(OnCheckCandidateByGuestListenr? listener) =>
        CheckGuest(LogIn<object?>(listener, _ => listener?.onUnbind?.Invoke(), (_, _) => LoginByGuest(listener)));

    public void CheckCandidateByGoogleAccount(string token, TrelvanGoogleAccountTokenType tokenType, OnCheckCandidateByThirdAccountListenr? listener) =>
        CheckCandidate(Google(token, tokenType), listener);

    public void CheckCandidateByFacebookAccount(string token, OnCheckCandidateByThirdAccountListenr? listener) => CheckCandidate(Facebook(token), listener);

    public void CheckCandidateByGameCenter(string token, OnCheckCandidateByThirdAccountListenr? listener) => CheckCandidate(GameCenter(token), listener);

    public void CheckCandidateByTrelvanAccount(OnCheckCandidateByTrelvanAccountListenr? listener, bool isForAudting) =>
        CheckTrelvanAccount(isForAudting, LogIn(listener, listener?.onUnbind, LoginByTrelvanAccount));

    public void CheckCandidateByApple(OnCheckCandidateByAppleListenr? listener) => CheckApple(LogIn(listener, listener?.onUnbind, LoginByApple));

    public void SwitchLoginByGuest(OnSwitchGuestLoginListener? listener) => CheckGuest(Compare(TrelvanLoginType.Guest, new GuestSwitch(listener)));

    public void SwitchLoginByGoogleAccount(string token, TrelvanGoogleAccountTokenType tokenType, OnSwitchLoginByThirdAccountListener? listener) =>
        SwitchLogin(Google(token, tokenType), listener);

    public void SwitchLoginByFacebookAccount(string token, OnSwitchLoginByThirdAccountListener? listener) => SwitchLogin(Facebook(token), listener);

    public void SwitchLoginByGameCenter(string token, OnSwitchLoginByThirdAccountListener? listener) => SwitchLogin(GameCenter(token), listener);

    public void SwitchLoginByTrelvanAccount(OnSwitchLoginByTrelvanAccountListener? listener, bool isForAudting) =>
        CheckTrelvanAccount(isForAudting, Compare(TrelvanLoginType.TrelvanAccount, listener));

    public void SwitchLoginByApple(OnSwitchLoginByTrelvanAppleListener? listener) => CheckApple(Compare(TrelvanLoginType.Apple, listener));

    private static void CheckGuest(Checked<object?> answer) =>
        Logins.GetGuestLoginScene().CheckCandidate((error, hasBound, id) => answer(error, hasBound, id, null));

    private static void CheckThirdAccount(TrelvanThirdPartyAuthorizationProfile credential, Checked<TrelvanThirdPartyAuthorizationProfile> answer) =>
        Logins.GetThirdPartyAccountLoginScene().CheckCandidate(credential, (error, hasBound, id) => answer(error, hasBound, id, credential));

    private static void CheckTrelvanAccount(bool isForAudting, Checked<TrelvanAccountLoginContext> answer) =>
        Logins.GetTrelvanAccountLoginScene().SetBehavior(TrelvanAccountLoginBehavior.Browser).SetGameAudting(isForAudting)
            .CheckCandidate((error, result) => Unpack(error, result, answer));

    private static void CheckApple(Checked<TrelvanAppleLoginContext> answer) =>
        Logins.GetAppleLoginScene().CheckCandidate((error, result) => Unpack(error, result, answer));

    private static void Unpack<T>(TrelvanError error, LoginResult<T>? result, Checked<T> answer)
        where T : class => answer(error, result?.HasBound() == true, result?.GetTrelvanId(), result?.GetContext()!);

    private static Checked<T> LogIn<T>(OnLoginListener? listener, Action<T>? onUnbind, Action<T, OnLoginListener?> login) =>
        (error, hasBound, _, credential) =>
        {
            if (error.IsOccurred())
                listener?.onLoginFailed?.Invoke(error);
            else if (hasBound)
                login(credential, listener);
            else
                onUnbind?.Invoke(credential);
        };

    private void CheckCandidate(TrelvanThirdPartyAuthorizationProfile credential, OnCheckCandidateByThirdAccountListenr? listener) =>
        CheckThirdAccount(credential, LogIn(listener, listener?.onUnbind, LoginByThirdAccount));

    private void SwitchLogin(TrelvanThirdPartyAuthorizationProfile credential, OnSwitchLoginByThirdAccountListener? listener) =>
        CheckThirdAccount(credential, Compare(credential.GetPlatform(), listener));

    private Checked<T> Compare<T>(TrelvanLoginType loginType, OnSwitchLoginListener<T>? listener) => (error, hasBound, id, credential) =>
    {
        if (error.IsOccurred())
        {
            listener?.onLoginFailed?.Invoke(error);
        }
        else if (!hasBound)
        {
            listener?.onUnbind?.Invoke(credential);
        }
        else
        {
            var outcome = CheckCandidateResult(id, loginType) switch
            {
                SwitchOperationType.DifTrelvanID => listener?.onBindDifTrelvanID,
                SwitchOperationType.SameAsCurrent => listener?.onTrelvanIDSameAsNow,
                SwitchOperationType.DifLoginType => listener?.onBindDifLoginType,
                _ => null,
            };
            outcome?.Invoke(credential, id!);
        }
    };

    /// <summary>The device's listener in the shape of those whose channels have a credential.</summary>
    private sealed class GuestSwitch(OnSwitchGuestLoginListener? guest) : OnSwitchLoginListener<object?>(
        (_, id) => guest?.onTrelvanIDSameAsNow?.Invoke(id), _ => guest?.onUnbind?.Invoke(), (_, id) => guest?.onBindDifTrelvanID?.Invoke(id),
        (_, id) => guest?.onBindDifLoginType?.Invoke(id), guest?.onLoginFailed);
}
