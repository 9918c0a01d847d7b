using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The check fetches a token of the publisher's account by itself.</summary>
public sealed class LoginSceneTrelvanAccount(TrelvanConfiguration configuration) : TrelvanLoginSceneBase(configuration)
{
    private readonly TrelvanAccountLoginManager manager = new(configuration);

    public LoginSceneTrelvanAccount SetBehavior(TrelvanAccountLoginBehavior behavior)
    {
        manager.SetBehavior(behavior);
        return this;
    }

    public LoginSceneTrelvanAccount SetGameAudting(bool forAudting)
    {
        manager.SetGameAudting(forAudting);
        return this;
    }

    public override void CheckCandidate(TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? onCheckResult) =>
        manager.Fetch(TrelvanAccountLoginManager.LoginRequest, (error, fetched) => CheckFetched(error, fetched, onCheckResult));
}
