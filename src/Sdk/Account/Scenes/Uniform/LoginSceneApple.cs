using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The check fetches an Apple authorisation by itself.</summary>
public sealed class LoginSceneApple(TrelvanConfiguration configuration) : TrelvanLoginSceneBase(configuration)
{
    private readonly TrelvanAppleLoginManager manager = new(configuration);

    public override void CheckCandidate(TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? onCheckResult) =>
        manager.Fetch((error, fetched) => CheckFetched(error, fetched, onCheckResult));
}
