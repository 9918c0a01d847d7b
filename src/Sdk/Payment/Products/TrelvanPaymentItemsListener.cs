using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public interface TrelvanPaymentItemsListener
{
    /// <summary>Once for each load, at its end. Subscriptions come first.</summary>
    void OnPaymentItemsLoadFinished(TrelvanError error, List<TrelvanGameItem>? items);

    /// <summary>After the first failure of a load: the products last known, which may be none. The load goes on.</summary>
    void OnLoadCachePaymentItemsFinished(List<TrelvanGameItem> items);
}
