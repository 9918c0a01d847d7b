using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAppleLoginCheckDelegate(TrelvanError error, TrelvanAppleLoginResult? result);

/// <summary>Has the player sign in with Apple, and checks the authorisation. The result's context then logs in.</summary>
public sealed class TrelvanAppleLoginScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanAppleLoginManager manager = new(configuration);

    /// <summary>There is no result without an authorisation, but there is one when only the check has failed.</summary>
    public void CheckCandidate(TrelvanAppleLoginCheckDelegate? answer) => manager.Fetch((failure, profile) =>
    {
        if (profile == null) answer?.Invoke(failure, null);
        else
            new TrelvanThirdPartyAccountLoginScene(configuration).CheckCandidate(profile, (error, hasBound, trelvanId) =>
                answer?.Invoke(error, new(hasBound, trelvanId, new(configuration, profile))));
    });
}
