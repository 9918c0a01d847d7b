using Helpers;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

/// <summary>Hands the root object's two reports of a product load to one callback.</summary>
public class PlatformItemLoadResultListener(PaymentHelper.OnLoadPaymentItemsCacheOrServerListener listener) : TrelvanLoadResultListener
{
    public void OnProductsInitialLoadingFailed(TrelvanError error) => listener.OnPaymentItemsLoadFinished(error, null);

    public void OnProductsLoaded(List<TrelvanGameItem>? products) => listener.OnPaymentItemsLoadFinished(TrelvanError.NoneError(), products);
}
