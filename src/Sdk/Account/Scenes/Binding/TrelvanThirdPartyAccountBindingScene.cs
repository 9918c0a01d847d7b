using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <param name="TrelvanID">"0" after a success; the other account when the credential belongs to one.</param>
public delegate void TrelvanThirdPartyAccountBindDelegate(TrelvanError error, string? TrelvanID);

/// <summary>Binds a credential that the caller holds to the signed-in account, and adds it to the cached profile.</summary>
public sealed class TrelvanThirdPartyAccountBindingScene(TrelvanConfiguration configuration)
{
    private TrelvanAccountManagementGuideline Guideline => TrelvanAccountManagementGuideline.SharedInstance(configuration, null);

    public void Bind(TrelvanThirdPartyAuthorizationProfile profile, TrelvanThirdPartyAccountBindDelegate? answer)
    {
        if (Guideline.GetCompactProxy().GetTrelvanSession() is not { } session)
        {
            GameCall.Run(() => answer?.Invoke(TrelvanError.Instantiated("111406", "10", 1001), ""));
            return;
        }

        session.BindToThirdPartyAccount(profile, (error, trelvanId, binding) =>
        {
            // The cached profile may be somebody else's by now.
            if (Guideline.GetCompactProxy().GetTrelvanSession()?.GetTrelvanId() == session.GetTrelvanId()) Guideline.AddUserBindingProfile(binding);
            answer?.Invoke(error, trelvanId);
        });
    }

    /// <summary>Binds what a login manager has fetched, or passes its failure on.</summary>
    internal void BindFetched(TrelvanError error, TrelvanThirdPartyAuthorizationProfile? profile, TrelvanThirdPartyAccountBindDelegate answer)
    {
        if (profile == null) answer(error, null);
        else Bind(profile, answer);
    }
}
