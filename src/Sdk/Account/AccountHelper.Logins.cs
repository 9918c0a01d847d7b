using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account.Helper;

// The switch, and the checks and logins of the scenes in one shape.
public static partial class AccountHelper
{
    /// <summary>The check has ended, whatever follows.</summary>
    public delegate void OnCheckedWhenSwitch();

    public delegate void OnSwitchFail(TrelvanError error);

    /// <summary>The credential has no account; the scene can make one.</summary>
    public delegate void OnUnbindWhenSwitch(ITrelvanUniformLoginScene loginScene, TrelvanThirdPartyAuthorizationProfile? loginProfile);

    public delegate void OnHasLoginedWhenSwitch();

    /// <summary>The credential leads to another account, or to this one by another login type; the scene can log in.</summary>
    public delegate void OnDiffWhenSwitch(ITrelvanUniformLoginScene loginScene, TrelvanThirdPartyAuthorizationProfile? loginProfile, string? willLoginTrelvanID);

    /// <summary>Checks a credential and sorts the outcome. For the current account with an expired session nothing follows the check.</summary>
    public static void SwitchLogin(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? loginProfile, TrelvanUserProfile userProfile,
        OnCheckedWhenSwitch onCheckedWhenSwitch, OnSwitchFail onSwitchFail, OnUnbindWhenSwitch onUnbindWhenSwitch,
        OnHasLoginedWhenSwitch onHasLoginedWhenSwitch, OnDiffWhenSwitch onDiffWhenSwitch)
    {
        var scene = NewScene(loginType);
        scene.CheckCandidate(loginProfile, (error, profile, result) =>
        {
            onCheckedWhenSwitch();
            if (error.IsOccurred()) onSwitchFail(error);
            else if (!result!.HasBound) onUnbindWhenSwitch(scene, profile);
            else
            {
                var operation = CheckCandidateResult(result.TrelvanID, loginType, userProfile);
                if (operation == SwitchOperationType.SameAsCurrent) onHasLoginedWhenSwitch();
                else if (operation != SwitchOperationType.Unknow) onDiffWhenSwitch(scene, profile, result.TrelvanID);
            }
        });
    }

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

    private static ITrelvanUniformLoginScene NewScene(TrelvanLoginType loginType)
    {
        var scenes = ModulesManager.ShareInstance().GetAccountManagementGuideline().GetUniformLoginScene();
        return loginType switch
        {
            TrelvanLoginType.Guest => scenes.NewLoginSceneGuset(),
            TrelvanLoginType.TrelvanAccount => scenes.NewLoginSceneTrelvanAccount(
                TrelvanConfigurationManager.SharedInstance().GetConfiguration().InComplianceReview(), TrelvanAccountLoginBehavior.Browser),
            TrelvanLoginType.Apple => scenes.NewLoginSceneApple(),
            _ => scenes.NewLoginSceneThirdparty(),
        };
    }

    private static TrelvanThirdPartyAccountLoginScene PlatformScene(TrelvanAccountManagementGuideline guideline) =>
        guideline.GetAccountLoginScene().GetThirdPartyAccountLoginScene();

    private static TrelvanCheckCandidateResult? Plain<TContext>(LoginResult<TContext>? result) =>
        result == null ? null : new(result.HasBound(), result.GetTrelvanId());
}
