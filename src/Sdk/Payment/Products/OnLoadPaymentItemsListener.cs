using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Hears a product load through callbacks, each of which may be left out.</summary>
public class OnLoadPaymentItemsListener(
    Action<List<TrelvanGameItem>>? onLoadCachePaymentItemsFinished, Action<TrelvanError, List<TrelvanGameItem>?>? onPaymentItemsLoadFinished)
    : TrelvanPaymentItemsListener
{
    public void OnLoadCachePaymentItemsFinished(List<TrelvanGameItem> items) => onLoadCachePaymentItemsFinished?.Invoke(items);

    public void OnPaymentItemsLoadFinished(TrelvanError error, List<TrelvanGameItem>? items) => onPaymentItemsLoadFinished?.Invoke(error, items);
}
