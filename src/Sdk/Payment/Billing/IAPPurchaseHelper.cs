/*
 * Copies purchases field by field between the native client's objects and TrelvanIAPPurchase, in
 * both directions. Map reads one object through its getters, MapToList runs it over a native list
 * by way of Elements, and Reflect fills a fresh native object through the setters. No state is
 * kept between calls. A field added to the record needs a line in both Map and Reflect to survive
 * the round trip.
 */
using Hushery.Engine;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Carries purchases over the border to the native store client.</summary>
public static class IAPPurchaseHelper
{
    public const string NativeClass = "com.trelvan.wrapper.sdk.payment.bean.TrelvanPaymentClientPurchase";

    public static TrelvanIAPPurchase Map(NativeHandle native) => new()
    {
        itemType = native.Call<string>("getItemType"),
        orderId = native.Call<string>("getOrderId"),
        packageName = native.Call<string>("getPackageName"),
        sku = native.Call<string>("getSku"),
        purchaseTime = native.Call<long>("getPurchaseTime"),
        developerPayload = native.Call<string>("getDeveloperPayload"),
        token = native.Call<string>("getToken"),
        originalJson = native.Call<string>("getOriginalJson"),
        signature = native.Call<string>("getSignature"),
        isAutoRenewing = native.Call<bool>("isAutoRenewing"),
        state = native.Call<int>("getState"),
        isAcknowledged = native.Call<bool>("isAcknowledged"),
        isConsumable = native.Call<bool>("isConsumable"),
        purchaseId = native.Call<string>("getPurchaseId"),
        purchaseDate = native.Call<string>("getPurchaseDate"),
    };

    /// <summary>
    /// Null stays null and an empty native list gives an empty list, so a caller can tell the two
    /// apart. The spread makes all the native calls before the list is returned.
    /// </summary>
    public static List<TrelvanIAPPurchase>? MapToList(NativeHandle? list) => list == null ? null : [.. list.Elements().Select(Map)];

    /// <summary>A new native object with the record's values.</summary>
    public static NativeHandle? Reflect(TrelvanIAPPurchase purchase)
    {
        // Without a native object no setter runs, and the caller gets null to check for.
        if (NativeBridge.Create(NativeClass) is not { } native) return null;
        native.Call("setItemType", purchase.itemType);
        native.Call("setOrderId", purchase.orderId);
        native.Call("setPackageName", purchase.packageName);
        native.Call("setSku", purchase.sku);
        native.Call("setPurchaseTime", purchase.purchaseTime);
        native.Call("setDeveloperPayload", purchase.developerPayload);
        native.Call("setToken", purchase.token);
        native.Call("setOriginalJson", purchase.originalJson);
        native.Call("setSignature", purchase.signature);
        native.Call("setIsAutoRenewing", purchase.isAutoRenewing);
        native.Call("setState", purchase.state);
        native.Call("setIsAcknowledged", purchase.isAcknowledged);
        native.Call("setConsumable", purchase.isConsumable);
        native.Call("setPurchaseId", purchase.purchaseId);
        native.Call("setPurchaseDate", purchase.purchaseDate);
        return native;
    }

    /// <summary>
    /// The size is read once, at the call, but an element is fetched only when enumeration reaches
    /// it: size 3 leads to get(0), get(1) and get(2).
    /// </summary>
    internal static IEnumerable<NativeHandle> Elements(this NativeHandle list) =>
        Enumerable.Range(0, list.Call<int>("size")).Select(index => list.Call<NativeHandle>("get", index)!);
}
