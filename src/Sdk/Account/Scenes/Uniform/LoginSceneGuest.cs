using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The credential is this device; a profile is only handed back.</summary>
public sealed class LoginSceneGuest(TrelvanConfiguration configuration) : TrelvanLoginSceneBase(configuration)
{
    public override void CheckCandidate(TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? onCheckResult) =>
        loginClient.CheckDeviceHasBind(To(onCheckResult, profile));

    public override void Login(TrelvanThirdPartyAuthorizationProfile? profile, TrelvanAccountLoginDelegate? accountLoginDelegate) =>
        loginClient.LoginAsGuest(To(accountLoginDelegate));

    public override void CreateAndLogin(TrelvanThirdPartyAuthorizationProfile? profile, TrelvanAccountLoginDelegate? accountLoginDelegate) =>
        loginClient.CreateAndLoginWithDevice(To(accountLoginDelegate));
}
