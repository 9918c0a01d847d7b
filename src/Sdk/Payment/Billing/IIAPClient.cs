using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The kind of store; the native side gets its number.</summary>
public enum TrelvanPaymentType { GooglePlay, Bazaar, IOS, Huawei, Samsung }

public delegate void IAPClientInitializeDelegate(TrelvanError error);

public delegate void IAPClientPurchasedDelegate(TrelvanError error, List<TrelvanIAPPurchase>? purchases);

public delegate void IAPClientQueryPurchasesDelegate(TrelvanError error, List<TrelvanIAPPurchase>? purchases);

public delegate void IAPClientQueryReceiptDelegate(TrelvanError error, string receipt);

public delegate void IAPClientAcknowledgePurchaseDelegate(TrelvanError error);

public delegate void IAPClientConsumePurchaseDelegate(TrelvanError error, TrelvanIAPPurchase? purchase);

public delegate void IAPClientQuerySkuDetailsResponseDelegate(TrelvanError error, List<IAPClientSkuDetails> details);

/// <summary>One connection to the store's billing. Answers come on the main thread, in a later frame; only the receipt comes at once.</summary>
public interface IIAPClient
{
    void Init(IAPClientInitializeDelegate? callback);

    /// <param name="flowType">"inapp" or "subs".</param>
    void PurchaseFlow(
        string sku, int quantity, string flowType, string accountId, string developPayload, string orderNumber, IAPClientPurchasedDelegate? callback);

    /// <summary>Lists what is bought and not consumed, and running subscriptions.</summary>
    void QueryPurchases(IAPClientQueryPurchasesDelegate? callback);

    void QueryReceipt(IAPClientQueryReceiptDelegate? callback);

    void AcknowledgePurchase(TrelvanIAPPurchase purchase, string payload, IAPClientAcknowledgePurchaseDelegate? callback);

    void Consume(TrelvanIAPPurchase purchase, string payload, IAPClientConsumePurchaseDelegate? callback);

    void QuerySkuDetails(List<string> inAppSkus, List<string> subSkus, IAPClientQuerySkuDetailsResponseDelegate? callback);

    bool OnActivityResult(int requestCode, int resultCode, object? intent);

    void Destroy();
}
