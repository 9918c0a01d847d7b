using Hushery.Engine;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>
/// One purchase as the store reports it. Token, receipt and signature go to the store and the gateway only, never into a log or to
/// a script.
/// </summary>
public sealed class TrelvanIAPPurchase
{
    public const string InApp = "inapp", Subscription = "subs";

    private const int PendingState = 2;

    internal string? itemType, orderId, packageName, sku, developerPayload, token, originalJson, signature, purchaseId, purchaseDate;
    internal long purchaseTime;
    internal int state;
    internal bool isAutoRenewing, isAcknowledged, isConsumable;

    public TrelvanIAPPurchase()
    {
    }

    /// <summary>Leaves out the consumable flag, the purchase id and the date; a commit reads those anew from the store.</summary>
    public TrelvanIAPPurchase(TrelvanIAPPurchase other)
    {
        (itemType, orderId, packageName, sku) = (other.itemType, other.orderId, other.packageName, other.sku);
        (developerPayload, token, originalJson, signature) = (other.developerPayload, other.token, other.originalJson, other.signature);
        (purchaseTime, state, isAutoRenewing, isAcknowledged) = (other.purchaseTime, other.state, other.isAutoRenewing, other.isAcknowledged);
    }

    internal bool IsSubscription => itemType == Subscription;

    /// <summary>Once the gateway has accepted it, the store must be told that it is used up.</summary>
    internal bool AwaitsConsume => !IsSubscription && !IsPending();

    [ScriptVisible] public string? GetItemType() => itemType;

    [ScriptVisible] public string? GetOrderId() => orderId;

    [ScriptVisible] public string? GetPackageName() => packageName;

    [ScriptVisible] public string? GetSku() => sku;

    [ScriptVisible] public long GetPurchaseTime() => purchaseTime;

    [ScriptVisible] public string? GetDeveloperPayload() => developerPayload;

    public string? GetToken() => token;

    public string? GetOriginalJson() => originalJson;

    public string? GetSignature() => signature;

    [ScriptVisible] public bool GetIsAutoRenewing() => isAutoRenewing;

    [ScriptVisible] public int GetState() => state;

    [ScriptVisible] public bool GetIsAcknowledged() => isAcknowledged;

    [ScriptVisible] public string? GetPurchaseId() => purchaseId;

    /// <summary>Ordered, but not paid yet.</summary>
    [ScriptVisible] public bool IsPending() => state == PendingState;

    public override string ToString() => $"PurchaseInfo(type:{itemType}):{orderId},{sku}";
}
