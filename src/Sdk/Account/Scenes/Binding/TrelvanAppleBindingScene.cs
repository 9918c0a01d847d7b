using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <inheritdoc cref="TrelvanThirdPartyAccountBindDelegate"/>
public delegate void TrelvanAppleBindingDelegate(TrelvanError error, string? TrelvanID);

/// <summary>Has the player sign in with Apple, and binds that.</summary>
public sealed class TrelvanAppleBindingScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanAppleLoginManager manager = new(configuration);
    private readonly TrelvanThirdPartyAccountBindingScene scene = new(configuration);

    public void Bind(TrelvanAppleBindingDelegate? answer) =>
        manager.Fetch((failure, profile) => scene.BindFetched(failure, profile, (error, trelvanId) => answer?.Invoke(error, trelvanId)));
}
