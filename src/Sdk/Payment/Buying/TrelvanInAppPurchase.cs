using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;
using Trelvan.SDK.Modules.Mock;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The module through which the game loads the store's products and sells them.</summary>
public sealed class TrelvanInAppPurchase : AbstractBaseModule
{
    private static readonly AccountDefaultCompactProxy account = new();

    private readonly TrelvanPaymentType paymentType;
    private readonly TrelvanInAppPurchaseClient client;
    private IAPItemsLoadingManager? loadingManager;
    private string loadedAccount = "";

    public TrelvanInAppPurchase(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content)
    {
        var service = (TrelvanPaymentType)this.configuration.PaymentServiceEnumeration;
        paymentType = Enum.IsDefined(service) ? service : TrelvanPaymentType.GooglePlay;
        UniformLogger.Info(nameof(TrelvanInAppPurchase), "paymentType:" + paymentType);
        InAppPurchaseHelper.InitWithConfigure(this.configuration.UsePaymentLegacyVersion, this.configuration.LicenceKey);
        client = new TrelvanInAppPurchaseClient(this.configuration, paymentType);
    }

    /// <summary>Through this the whole module learns who is signed in.</summary>
    public static TrelvanAccountCompactProxy GetAccountCompactProxy() => account;

    /// <summary>Sets the store up. A second call replaces the listener and hears the result of the first.</summary>
    public void Initialize(TrelvanPaymentInited? onInited, TrelvanPurchaseListener? listener)
    {
        client.SetPurchaseListener(listener);
        client.Initialize(onInited);
    }

    /// <inheritdoc cref="LoadItems(string, List{string}, TrelvanPaymentItemsListener)"/>
    public bool LoadItems(List<string>? needItems, TrelvanPaymentItemsListener? listener) =>
        LoadItems(paymentType switch { TrelvanPaymentType.Samsung => "samsung", TrelvanPaymentType.IOS => "apple", _ => "android" }, needItems, listener);

    /// <summary>False without an account, and while a load is running. An account keeps the wanted ids of its first load.</summary>
    public bool LoadItems(string channelName, List<string>? needItems, TrelvanPaymentItemsListener? listener)
    {
        var current = account.GetTrelvanId();
        if (current.Length == 0)
        {
            GameCall.Run(() => listener?.OnPaymentItemsLoadFinished(TrelvanError.Instantiated(PaymentErrors.NoAccount, PaymentErrors.Client), null));
            return false;
        }
        if (loadingManager == null || current != loadedAccount)
        {
            loadedAccount = current;
            loadingManager?.Destroy();
            loadingManager = new IAPItemsLoadingManager(configuration, paymentType, channelName, needItems);
        }
        return loadingManager.LoadItems(listener);
    }

    public void Pay(TrelvanGameItem item, TrelvanPurchaseRestriction? restriction, TrelvanPaymentPayload? payload) =>
        client.Pay(item, restriction, payload);

    public void SubscribeTo(TrelvanGameItem item, TrelvanPurchaseRestriction? restriction, TrelvanPaymentPayload? payload) =>
        client.SubscribeTo(item, restriction, payload);

    /// <summary>Bits of <see cref="TrelvanPaymentPurchaseLimitation"/>.</summary>
    public int GetPurchaseLimit() => loadingManager?.GetPurchaseLimit() ?? 0;

    public bool IsAvailable() => client.GetIsAvailable();

    public void SetPurchaseDialog(TrelvanMockPurchaseDialog? dialog) => client.SetPurchaseDialog(dialog);

    /// <summary>Changes nothing where a store does the selling.</summary>
    public void SetMockPaymentBehaviour(TrelvanMockPaymentBehaviour? behaviour)
    {
    }

    public override void Destroy()
    {
        client.Destroy();
        loadingManager?.Destroy();
    }
}
