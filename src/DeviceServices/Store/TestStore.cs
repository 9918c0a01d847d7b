/*
 * Turns store requests into posts to the local services and their replies into a result with typed
 * products or purchases. Requests end in Ask, which adds the device id and the road to the fields,
 * posts them under /teststore/ and reads the answer as JSON; Failure picks the result when there
 * is none. Prices and Purchases read a list out of the reply, whereas Acknowledge and Consume go
 * through Change and pass on the result alone. Buy and Sell use the same Ask, ReadPrice and
 * ReadPurchase.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;

namespace Hushery.DeviceServices;

/// <summary>
/// The test store as this device sees it. It keeps nothing: the ledger lies with the local services, so that every
/// connection and every run sees the same. Each call is answered once, on the main thread.
/// </summary>
/// <param name="isDirect">The two roads never see each other's purchases.</param>
internal sealed partial class TestStore(ServiceLink services, bool isDirect)
{
    public bool IsAvailable => services.IsAvailable;

    public void Prices(IEnumerable<object?> inAppIds, IEnumerable<object?> subscriptionIds, Action<StoreResult, List<NativeSkuDetails>> done) =>
        Ask("prices", [("inapp", string.Join(',', inAppIds)), ("subs", string.Join(',', subscriptionIds))],
            (result, reply) => done(result, ReadAll(reply?["products"], ReadPrice)));

    /// <summary>What was sold and is neither consumed nor over.</summary>
    public void Purchases(Action<StoreResult, List<NativePurchase>> done) =>
        Ask("purchases", [], (result, reply) => done(result, ReadAll(reply?["purchases"], ReadPurchase)));

    public void Acknowledge(NativePurchase purchase, Action<StoreResult> done) => Change("acknowledge", purchase, done);

    public void Consume(NativePurchase purchase, Action<StoreResult> done) => Change("consume", purchase, done);

    /// <summary>
    /// A missing list reads as an empty one, so a failed request also hands over a list; only the
    /// result tells it from "nothing found".
    /// </summary>
    private static List<T> ReadAll<T>(JToken? list, Func<JToken, T> read) => list == null ? [] : [.. list.Select(read)];

    private static NativeSkuDetails ReadPrice(JToken price) => new(
        (string)price["itemType"]!, (string)price["id"]!, (string)price["price"]!, (long)price["micros"]!, (string)price["currency"]!,
        (string)price["title"]!, price.ToString());

    /// <summary>
    /// Purchase time, state and the acknowledged flag must be there, or the cast throws; the order
    /// id, package, token and signature may be missing and are then null.
    /// </summary>
    private static NativePurchase ReadPurchase(JToken purchase)
    {
        // The receipt is a string with JSON of its own. It is parsed for its fields, while
        // OriginalJson keeps the text exactly as it came, beside its signature.
        var (text, itemType) = ((string)purchase["receipt"]!, (string?)purchase["itemType"]);
        var receipt = JObject.Parse(text);
        return new()
        {
            ItemType = itemType,
            OrderId = (string?)receipt["orderId"],
            PackageName = (string?)receipt["packageName"],
            Sku = (string?)receipt["productId"],
            PurchaseTime = (long)receipt["purchaseTime"]!,
            State = (int)receipt["purchaseState"]!,
            DeveloperPayload = (string?)receipt["developerPayload"],
            Token = (string?)receipt["purchaseToken"],
            OriginalJson = text,
            Signature = (string?)purchase["signature"],
            Acknowledged = (bool)purchase["acknowledged"]!,
            Consumable = itemType != "subs",
        };
    }

    /// <summary>
    /// A purchase without an order id or token sends an empty string in its place.
    /// </summary>
    private void Change(string call, NativePurchase purchase, Action<StoreResult> done) =>
        Ask(call, [("order", purchase.OrderId ?? ""), ("token", purchase.Token ?? "")], (result, _) => done(result));

    /// <param name="done">Gets a reply only with <see cref="StoreResult.Ok"/>.</param>
    private void Ask(string call, (string, string)[] fields, Action<StoreResult, JObject?> done) =>
        services.Post("/teststore/" + call, [("device", UDIDManager.SharedInstance().GetUDID() ?? ""), ("road", isDirect ? "direct" : "main"), .. fields], answer =>
        {
            // Success is judged by the reply alone: whatever reads as JSON is Ok, and a null leads
            // to Failure.
            var reply = answer.ReadJson();
            done(reply != null ? StoreResult.Ok : Failure(call, answer), reply);
        });

    /// <summary>
    /// The order decides. A refusal with status 409 means AlreadyOwned for "sell" but NotOwned for
    /// "consume", because the call is looked at before the status. Unreachable must stay apart from
    /// the refusals: it is the one result that Sell tries again.
    /// </summary>
    private StoreResult Failure(string call, ServiceAnswer answer) =>
        !IsAvailable ? StoreResult.Unavailable
        : !answer.IsRefusal ? StoreResult.Unreachable
        : call is not ("offer" or "sell") ? StoreResult.NotOwned
        : answer.Status == 409 ? StoreResult.AlreadyOwned
        : StoreResult.UnknownProduct;
}
