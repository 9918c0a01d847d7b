using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <inheritdoc cref="TrelvanThirdPartyAccountBindDelegate"/>
public delegate void TrelvanAccountBindingDelegate(TrelvanError error, string? TrelvanID);

/// <summary>Has the player sign in to the publisher's own account, and binds that.</summary>
public sealed class TrelvanAccountBindingScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanAccountLoginManager manager = new(configuration);
    private readonly TrelvanThirdPartyAccountBindingScene scene = new(configuration);

    public TrelvanAccountBindingScene SetBehavior(TrelvanAccountLoginBehavior behavior)
    {
        manager.SetBehavior(behavior);
        return this;
    }

    public void Bind(TrelvanAccountBindingDelegate? answer) => manager.Fetch(TrelvanAccountLoginManager.BindingRequest,
        (failure, profile) => scene.BindFetched(failure, profile, (error, trelvanId) => answer?.Invoke(error, trelvanId)));
}
