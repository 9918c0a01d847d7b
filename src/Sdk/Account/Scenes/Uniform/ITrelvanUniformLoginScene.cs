using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <param name="profile">The credential that was checked; none when the sign-in gave none.</param>
/// <param name="result">There is one also when the check has failed.</param>
public delegate void CheckCandidateResultHandler(TrelvanError error, TrelvanThirdPartyAuthorizationProfile? profile, TrelvanCheckCandidateResult? result);

/// <summary>A check, then a login or a new account with the profile that the check has answered.</summary>
public interface ITrelvanUniformLoginScene
{
    void CheckCandidate(TrelvanThirdPartyAuthorizationProfile? profile, CheckCandidateResultHandler? onCheckResult);

    void Login(TrelvanThirdPartyAuthorizationProfile? profile, TrelvanAccountLoginDelegate? accountLoginDelegate);

    void CreateAndLogin(TrelvanThirdPartyAuthorizationProfile? profile, TrelvanAccountLoginDelegate? accountLoginDelegate);
}
