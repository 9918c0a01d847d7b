using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Drives the publisher's native payment client. It neither repeats a call nor reads anything into an error.</summary>
public class IAPClientAndroid : IIAPClient
{
    public const string NativeClass = "com.trelvan.wrapper.sdk.payment.flow.client.TrelvanPaymentClientProxy";

    private const string Tag = "TrelvanIAPClient", ListenerPrefix = "com.trelvan.wrapper.sdk.payment.flow.client.listener.TrelvanPaymentClient";

    private static readonly ProcessWide<TrelvanConfiguration?> latestConfiguration = new(() => null);

    private readonly NativeHandle? client;
    private int awaitedActivityResults;

    /// <param name="activity">None for the current one.</param>
    public IAPClientAndroid(TrelvanPaymentType paymentType, TrelvanConfiguration configuration, HostActivity? activity = null)
    {
        UniformLogger.Info(Tag, "paymentType:" + paymentType);
        latestConfiguration.Value = configuration;
        client = NativeBridge.Create(NativeClass, activity ?? HostActivity.CurrentActivity, (int)paymentType);
    }

    public void Init(IAPClientInitializeDelegate? callback) =>
        Call("init", [], new Listener("InitializeListener", "onInitialized", (error, _) => callback?.Invoke(error)));

    public void PurchaseFlow(
        string sku, int quantity, string flowType, string accountId, string developPayload, string orderNumber, IAPClientPurchasedDelegate? callback)
    {
        if (awaitedActivityResults++ == 0) HostActivityBridge.AddActivityResultListener(ForwardActivityResult);
        Call("purchaseFlow", [sku, flowType, accountId, developPayload, orderNumber],
            new Listener("PurchasedListener", "onPurchased", (error, list) => callback?.Invoke(error, Read(IAPPurchaseHelper.MapToList, list))));
    }

    public void QueryPurchases(IAPClientQueryPurchasesDelegate? callback)
    {
        UniformLogger.Info(Tag, "QueryPurchases");
        Call("queryPurchases", [], new Listener(
            "QueryPurchasesListener", "onQueryPurchasesFinished", (error, list) => callback?.Invoke(error, Read(IAPPurchaseHelper.MapToList, list))));
    }

    public void QueryReceipt(IAPClientQueryReceiptDelegate? callback) => callback?.Invoke(TrelvanError.NoneError(), "");

    public void AcknowledgePurchase(TrelvanIAPPurchase purchase, string payload, IAPClientAcknowledgePurchaseDelegate? callback) =>
        Call("acknowledgePurchase", [IAPPurchaseHelper.Reflect(purchase), payload],
            new Listener("AcknowledgePurchaseListener", "onAcknowledgeFinished", (error, _) => callback?.Invoke(error)));

    public void Consume(TrelvanIAPPurchase purchase, string payload, IAPClientConsumePurchaseDelegate? callback)
    {
        UniformLogger.Info(Tag, "Consume");
        Call("consume", [IAPPurchaseHelper.Reflect(purchase), payload], new Listener(
            "ConsumePurchaseListener", "onConsumeFinished", (error, consumed) => callback?.Invoke(error, Read(IAPPurchaseHelper.Map, consumed))));
    }

    public void QuerySkuDetails(List<string> inAppSkus, List<string> subSkus, IAPClientQuerySkuDetailsResponseDelegate? callback) =>
        Call("querySkuDetails", [PlatformStringHelper.ToAndroidList(inAppSkus), PlatformStringHelper.ToAndroidList(subSkus)],
            new Listener("QuerySkuDetailsResponseListener", "onSkuDetailsResponse",
                (error, list) => callback?.Invoke(error, Read(IAPClientSkuDetailsHelper.MapToList, list) ?? [])));

    public bool OnActivityResult(int requestCode, int resultCode, object? intent) =>
        client?.Call<bool>("onActivityResult", requestCode, resultCode, intent) ?? true;

    public void Destroy()
    {
        awaitedActivityResults = 0;
        HostActivityBridge.RemoveActivityResultListener(ForwardActivityResult);
        client?.Call("destroy");
    }

    // An answer that can't be read must still end its call: a purchase is waiting for it behind the mask.
    private static T? Read<T>(Func<NativeHandle, T?> map, NativeHandle? native) where T : class
    {
        try
        {
            return native == null ? null : map(native);
        }
        catch (Exception e)
        {
            Log.Error($"The store's {native!.ClassName} can't be read: {e.GetType().Name}");
            return null;
        }
    }

    private void Call(string operation, object?[] arguments, Listener listener)
    {
        if (client == null) listener.Answer(() => TrelvanError.Instantiated(PaymentErrors.StoreUnavailable, PaymentErrors.Client), null);
        else client.Call(operation, [.. arguments, listener]);
    }

    private void ForwardActivityResult(int requestCode, int resultCode, IReadOnlyDictionary<string, string>? extras)
    {
        if (--awaitedActivityResults == 0) HostActivityBridge.RemoveActivityResultListener(ForwardActivityResult);
        UniformLogger.Info(Tag, $"onActivityResult({requestCode},{resultCode})");
        OnActivityResult(requestCode, resultCode, extras);
    }

    /// <summary>Is called on a native thread, and leaves all reading to the main thread.</summary>
    private sealed class Listener(string name, string method, Action<TrelvanError, NativeHandle?> answer) : NativeProxy(ListenerPrefix + name)
    {
        public override object? Receive(string operation, object?[] arguments)
        {
            if (operation == method) Answer(() => ErrorHelper.Map((NativeHandle)arguments[0]!), arguments.ElementAtOrDefault(1) as NativeHandle);
            return null;
        }

        public void Answer(Func<TrelvanError> error, NativeHandle? payload) => latestConfiguration.Value?.MainThreadHost.AddRunnable(() =>
        {
            UniformLogger.Info(Tag, method);
            answer(GameCall.Ask(error, TrelvanError.Error(PaymentErrors.Unreadable)), payload);
        });
    }
}
