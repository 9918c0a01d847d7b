using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Trelvan.SDK.Core;

// Products and purchases.
public sealed partial class Drovik
{
    public static bool HasStore => NativeBridge.Has(IAPClientAndroid.NativeClass);

    /// <summary>False when no load was started: one is running, or nobody is logged in.</summary>
    public bool LoadProducts(List<string>? needItems, TrelvanLoadResultListener? loadResultListener)
    {
        if (!HasStore)
        {
            GameCall.Run(() => loadResultListener?.OnProductsLoaded(null));
            return false;
        }
        return GetPreparedInAppPurchase().LoadItems(needItems, new OnLoadPaymentItemsListener(
            _ => loadResultListener?.OnProductsInitialLoadingFailed(TrelvanError.Error(PaymentErrors.OnlyCachedProducts)),
            (_, items) => loadResultListener?.OnProductsLoaded(items)));
    }

    public bool ReloadProducts(List<string>? needItems, TrelvanLoadResultListener? loadResultListener) => LoadProducts(needItems, loadResultListener);

    /// <summary>Sets the store up, and from then on finishes what earlier runs left unfinished.</summary>
    public void PrepareInAppPurchase(TrelvanPurchaseListener? purchaseListener, TrelvanOnPreparedDelegate? onPrepared)
    {
        if (HasStore) GetPreparedInAppPurchase().Initialize(error => onPrepared?.Invoke(error), purchaseListener);
        else Configuration.MainThreadHost.AddRunnable(() => onPrepared?.Invoke(TrelvanError.NoneError()));
    }

    public TrelvanInAppPurchase GetPreparedInAppPurchase() => ModulesManager.ShareInstance().GetInAppPurchase();
}
