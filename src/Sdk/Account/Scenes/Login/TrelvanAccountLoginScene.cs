using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAccountLoginCheckDelegate(TrelvanError error, TrelvanAccountLoginResult? result);

/// <summary>Has the player sign in to the publisher's own account, and checks the token. The result's context then logs in.</summary>
public sealed class TrelvanAccountLoginScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanAccountLoginManager manager = new(configuration);

    public TrelvanAccountLoginScene SetBehavior(TrelvanAccountLoginBehavior behavior)
    {
        manager.SetBehavior(behavior);
        return this;
    }

    public TrelvanAccountLoginScene SetGameAudting(bool forAudting)
    {
        manager.SetGameAudting(forAudting);
        return this;
    }

    /// <summary>There is no result without a token, but there is one when only the check has failed.</summary>
    public void CheckCandidate(TrelvanAccountLoginCheckDelegate? answer) => manager.Fetch(TrelvanAccountLoginManager.LoginRequest, (failure, profile) =>
    {
        if (profile == null) answer?.Invoke(failure, null);
        else
            new TrelvanThirdPartyAccountLoginScene(configuration).CheckCandidate(profile, (error, hasBound, trelvanId) =>
                answer?.Invoke(error, new(hasBound, trelvanId, new(configuration, profile.GetToken()))));
    });
}
