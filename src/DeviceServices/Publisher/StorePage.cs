using Hushery.Engine;
using Trelvan.SDK.Modules.Rating;

namespace Hushery.DeviceServices;

/// <summary>Opens the app's store page in the browser. It needs no local service.</summary>
internal sealed class StorePage : IDistributorAppStoreHelper
{
    public void OpenStore(TrelvanDistributorAppStore store) => Device.OpenAddress(store.WebURL ?? "");

    public void OpenStoreWithConfirmation(TrelvanDistributorAppStore store, Action onOK, Action onCancel) =>
        SystemSheet.Show(new SheetPage("The store's page opens in your browser", store.Name ?? "")
        {
            Text = "Would you like to rate this app?",
            MainAction = new("Rate", _ =>
            {
                OpenStore(store);
                onOK();
            }),
            CancelLabel = "Not now",
            Cancelled = onCancel,
        });
}
