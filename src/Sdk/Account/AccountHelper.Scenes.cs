using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account.Helper;

// For a host with panels of its own: the checks and logins of the scenes in one shape. The SDK's panels don't need them.
public static partial class AccountHelper
{
    public static void CheckGuestLoginCandidate(TrelvanAccountManagementGuideline? guideline, CheckCandidateResultHandler handler) =>
        guideline?.GetAccountLoginScene().GetGuestLoginScene().CheckCandidate((error, hasBound, trelvanId) => handler(error, null, new(hasBound, trelvanId)));

    public static void CheckTrelvanAccountLoginCandidate(TrelvanAccountManagementGuideline guideline, CheckCandidateResultHandler handler) =>
        guideline.GetAccountLoginScene().GetTrelvanAccountLoginScene().CheckCandidate((error, result) =>
            handler(error, result == null ? null : Credentials.OfTrelvanAccount(result.GetContext().GetToken()), Plain(result)));

    public static void CheckAppleIdLoginCandidate(TrelvanAccountManagementGuideline guideline, CheckCandidateResultHandler handler) =>
        guideline.GetAccountLoginScene().GetAppleLoginScene().CheckCandidate((error, result) =>
            handler(error, result?.GetContext().GetAppleAccountAuthorizationProfile(), Plain(result)));

    public static void CheckThirdLoginCandidate(TrelvanAccountManagementGuideline guideline, CheckCandidateResultHandler handler,
        TrelvanThirdPartyAuthorizationProfile profile) =>
        PlatformScene(guideline).CheckCandidate(profile, (error, hasBound, trelvanId) => handler(error, profile, new(hasBound, trelvanId)));

    public static void LoginThirdPartyAccount(TrelvanAccountManagementGuideline guideline, TrelvanThirdPartyAuthorizationProfile profile,
        TrelvanAccountLoginDelegate? accountLoginDelegate) => PlatformScene(guideline).Login(profile, accountLoginDelegate);

    public static void LoginTrelvanAccount(TrelvanAccountManagementGuideline guideline, TrelvanThirdPartyAuthorizationProfile profile,
        TrelvanAccountLoginDelegate? loginDelegate) => LoginThirdPartyAccount(guideline, profile, loginDelegate);

    public static void LoginAppleId(TrelvanAccountManagementGuideline guideline, TrelvanThirdPartyAuthorizationProfile profile,
        TrelvanAccountLoginDelegate? loginDelegate) => LoginThirdPartyAccount(guideline, profile, loginDelegate);

    public static void LoginGuest(TrelvanAccountManagementGuideline guideline, TrelvanAccountLoginDelegate? accountLoginDelegate) =>
        guideline.GetAccountLoginScene().GetGuestLoginScene().Login(accountLoginDelegate);

    public static void CreateAndLoginByThirdAccount(TrelvanAccountManagementGuideline guideline, TrelvanThirdPartyAuthorizationProfile profile,
        TrelvanAccountLoginDelegate? loginDelegate) => PlatformScene(guideline).CreateAndLogin(profile, loginDelegate);

    public static void CreateAndLoginByGuest(TrelvanAccountManagementGuideline guideline, TrelvanAccountLoginDelegate? loginDelegate) =>
        guideline.GetAccountLoginScene().GetGuestLoginScene().CreateAndLogin(loginDelegate);

    private static TrelvanThirdPartyAccountLoginScene PlatformScene(TrelvanAccountManagementGuideline guideline) =>
        guideline.GetAccountLoginScene().GetThirdPartyAccountLoginScene();

    private static TrelvanCheckCandidateResult? Plain<TContext>(LoginResult<TContext>? result) =>
        result == null ? null : new(result.HasBound(), result.GetTrelvanId());
}
