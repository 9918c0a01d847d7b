using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The caller brings the credential.</summary>
public sealed class LoginSceneThirdparty(TrelvanConfiguration configuration) : TrelvanLoginSceneBase(configuration)
{
    public override void CheckCandidate(TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? onCheckResult) =>
        loginClient.CheckThirdPartyAccountHasBind(profile ?? new(), To(onCheckResult, profile));
}
