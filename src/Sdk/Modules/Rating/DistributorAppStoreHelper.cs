using Hushery.Engine;

namespace Trelvan.SDK.Modules.Rating;

public interface IDistributorAppStoreHelper
{
    void OpenStore(TrelvanDistributorAppStore store);

    /// <summary>Asks the player first, and answers exactly once.</summary>
    void OpenStoreWithConfirmation(TrelvanDistributorAppStore store, Action onOK, Action onCancel);
}

/// <summary>The device's way to the app's page in a store.</summary>
public static class DistributorAppStoreHelper
{
    private static readonly ProcessWide<IDistributorAppStoreHelper?> platform = new(() => null);

    public static IDistributorAppStoreHelper? Platform { get => platform.Value; set => platform.Value = value; }
}
