using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>The store through which the app is distributed.</summary>
public sealed class TrelvanDistributorAppStore(TrelvanConfiguration configuration)
{
    public string? Name { get; set; }

    public string? BundleId { get; set; }

    public string? WebURL { get; set; }

    public string GameId => configuration.GameId;

    public void OpenStore() => DistributorAppStoreHelper.Platform?.OpenStore(this);

    public void OpenStoreWithConfirmation(Action onOK, Action onCancel) =>
        DistributorAppStoreHelper.Platform?.OpenStoreWithConfirmation(this, () => GameCall.Run(onOK), () => GameCall.Run(onCancel));
}
