/*
 * Sells through TestStore and reports to the game by scene messages. Buy leads to one message,
 * OnPayOK or OnPayFail, chosen by whether there is a purchase; ListUnfinished sends one for each
 * purchase it is given.
 */
using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.DeviceServices;

/// <summary>The test store on the direct road.</summary>
internal sealed class DirectStoreStandIn(ServiceLink services) : IDirectStore
{
    private const int SecondsBeforeRetry = 10;

    private readonly TestStore store = new(services, isDirect: true);

    public void Buy(string productId, string payload) => store.Buy(productId, "inapp", payload, (result, purchase) =>
    {
        // The inner objects are written as strings, so the receiver has to parse twice. A
        // cancelled purchase has -1005 as its response.
        var answer = new JObject { ["result"] = Text(new() { ["response"] = (int)result, ["message"] = $"{result}", ["other"] = "" }) };
        if (purchase != null)
            answer["purchase"] = Text(WithSignature(purchase));
        SceneMessages.Send(GoogleSdkListener.ObjectName, purchase == null ? "OnPayFail" : "OnPayOK", Text(answer));
    });

    public void ListUnfinished() => store.Purchases((result, purchases) =>
    {
        // However often the game asks meanwhile, one question waits.
        PurchaseManager.Instance.CancelCalls(ListUnfinished);
        // The delayed call is this same method, so the question repeats until the store gives
        // another result.
        if (result == StoreResult.Unreachable)
            PurchaseManager.Instance.CallLater(ListUnfinished, SecondsBeforeRetry);
        foreach (var purchase in purchases)
            SceneMessages.Send(PurchaseManager.ObjectName, "TransactionRestored", $"{purchase.Sku}#{purchase.Token}#{purchase.OrderId}");
    });

    private static JObject WithSignature(NativePurchase purchase)
    {
        // Parsing makes a new object, so the additions don't touch the purchase. OriginalJson must
        // be set, since Parse throws on null.
        var receipt = JObject.Parse(purchase.OriginalJson!);
        (receipt["itemType"], receipt["signature"]) = (purchase.ItemType, purchase.Signature);
        return receipt;
    }

    private static string Text(JObject json) => json.ToString(Formatting.None);
}
