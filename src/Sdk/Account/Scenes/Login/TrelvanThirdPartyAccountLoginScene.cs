using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanThirdPartyAccountLoginCheckDelegate(TrelvanError error, bool hasBound, string? TrelvanID);

public delegate void TrelvanAccountLoginDelegate(TrelvanError error, TrelvanSession? session);

/// <summary>Checks a credential that the caller holds already, and logs in with it.</summary>
public sealed class TrelvanThirdPartyAccountLoginScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanLogin loginClient = new(configuration);

    public void CheckCandidate(TrelvanThirdPartyAuthorizationProfile profile, TrelvanThirdPartyAccountLoginCheckDelegate? answer) =>
        loginClient.CheckThirdPartyAccountHasBind(profile, (error, trelvanId, hasBound, _) => answer?.Invoke(error, hasBound, trelvanId));

    public void Login(TrelvanThirdPartyAuthorizationProfile profile, TrelvanAccountLoginDelegate? answer) =>
        loginClient.LoginWithThirdPartyAccount(profile, (error, session) => answer?.Invoke(error, session));

    public void CreateAndLogin(TrelvanThirdPartyAuthorizationProfile profile, TrelvanAccountLoginDelegate? answer) =>
        loginClient.CreateAndLoginWithThirdPartyAuthorization(profile, (error, session) => answer?.Invoke(error, session));
}
