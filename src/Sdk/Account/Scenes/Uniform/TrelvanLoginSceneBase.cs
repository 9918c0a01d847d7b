using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>A uniform scene whose credential is a platform's profile. Without one the service refuses the request.</summary>
public abstract class TrelvanLoginSceneBase(TrelvanConfiguration configuration) : ITrelvanUniformLoginScene
{
    protected readonly TrelvanLogin loginClient = new(configuration);

    public abstract void CheckCandidate(TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? onCheckResult);

    public virtual void Login(TrelvanThirdPartyAuthorizationProfile? profile, TrelvanAccountLoginDelegate? accountLoginDelegate) =>
        loginClient.LoginWithThirdPartyAccount(profile ?? new(), To(accountLoginDelegate));

    public virtual void CreateAndLogin(TrelvanThirdPartyAuthorizationProfile? profile, TrelvanAccountLoginDelegate? accountLoginDelegate) =>
        loginClient.CreateAndLoginWithThirdPartyAuthorization(profile ?? new(), To(accountLoginDelegate));

    protected static TrelvanLoginDelegate To(TrelvanAccountLoginDelegate? answer) => (error, session) => answer?.Invoke(error, session);

    protected static TrelvanCheckAccountBindStateDelegate To(CheckCandidateResultHandler? answer, TrelvanThirdPartyAuthorizationProfile? profile) =>
        (error, trelvanId, hasBound, _) => answer?.Invoke(error, profile, new TrelvanCheckCandidateResult(hasBound, trelvanId));

    /// <summary>Checks what a login manager has fetched, or passes its failure on.</summary>
    protected void CheckFetched(TrelvanError error, TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? answer)
    {
        if (profile == null) answer?.Invoke(error, null, null);
        else loginClient.CheckThirdPartyAccountHasBind(profile, To(answer, profile));
    }
}
