/*
 * Answers a device's store client under /teststore/: prices, a single offer, buying, listing,
 * acknowledging and consuming. Register ties each path to a handler, which returns an object to be
 * sent as JSON or raises a Refusal. ForSale guards what may be bought and Owned what may be
 * changed. Sales leave through Purchase, which signs their receipt.
 */
namespace Hushery.LocalServices;

// What the device's store client asks.
public sealed partial class StoreLedger
{
    private const int Forbidden = 403, Unknown = 404, Conflict = 409, TooLarge = 413;

    // The client's request and payload have some hundred.
    private const int MostCharacters = 4096;
    /// <summary>
    /// AllSales uses this too: a sale is pending only while its "pays" lies between Now + 1 and Now
    /// + 60. One begun at 1000 pays at 1060, so it is pending at 1059 and paid at 1060.
    /// </summary>
    private const int SecondsToPayLater = 60;

    internal override void Register(Routes routes)
    {
        Add("prices", Prices);
        Add("offer", call => Price(ForSale(call)));
        Add("sell", Sell);
        Add("purchases", Purchases);
        Add("acknowledge", Acknowledge);
        Add("consume", Consume);

        void Add(string name, Func<ServiceCall, object> answer) => routes.Plain("POST", "/teststore/" + name, call => ServiceReply.Json(answer(call)));
    }

    private static bool IsDirect(ServiceCall call) => call.Text("road") == "direct";

    private static string ItemType(bool isSubscription) => isSubscription ? "subs" : "inapp";

    private static object Price(Product product) => new
    {
        id = product.Id,
        itemType = ItemType(product.IsSubscription),
        title = product.Name,
        price = "$" + product.PriceText,
        micros = (long)(product.Price * 1_000_000),
        currency = "USD",
    };

    /// <summary>
    /// An id asked for under the wrong type is treated like an unknown one: a subscription under
    /// "inapp" gives null.
    /// </summary>
    private Product? Listed(string id, string itemType) =>
        Area<ProductCatalogue>().Find(id) is { } product && ItemType(product.IsSubscription) == itemType ? product : null;

    private object Prices(ServiceCall call)
    {
        return new { products = Asked("inapp").Concat(Asked("subs")).Select(Price).ToArray() };

        // Ids that aren't listed drop out here, so the answer can be shorter than the question.
        IEnumerable<Product> Asked(string itemType) => call.Text(itemType).Split(',').Select(id => Listed(id, itemType)).OfType<Product>();
    }

    // Nothing is sold on a road on which nobody would credit it.
    private Product ForSale(ServiceCall call)
    {
        if (Listed(call.Text("product"), call.Text("type")) is not { } product || !(IsDirect(call) ? product.ShopId > 0 : product.HasCard))
            throw new Refusal(Unknown, "This product is not for sale.");
        // Ownership doesn't depend on payment, so a product whose payment is still pending can't
        // be bought twice either.
        return OwnedBy(call.Required("device")).Any(sale => sale.Product == product.Id)
            ? throw new Refusal(Conflict, "You already own this product.")
            : product;
    }

    private object Sell(ServiceCall call)
    {
        var (device, request, payload) = (call.Required("device"), call.Required("request"), call.Text("payload"));
        // Any user of this machine can call, and a sale is kept for good.
        if (Area<AccountArea>().OfDevice(device) == null && !NamesBuyer(payload, IsDirect(call)))
            throw new Refusal(Forbidden, "This device has no account, and the payload names no buyer.");
        if (Math.Max(request.Length, payload.Length) > MostCharacters)
        {
            Services.Log($"Local services: a sale whose request or payload has more than {MostCharacters} characters was refused.");
            throw new Refusal(TooLarge, $"A payload has {MostCharacters} characters at most.");
        }
        // 0 lies outside the pending range, so such a sale is paid at once. The direct road gets 0
        // even when "later" is asked for.
        var pays = call.Text("pay") == "later" && !IsDirect(call) ? Now + SecondsToPayLater : 0;
        // A repeated request must find its earlier sale before ForSale runs, which would refuse it
        // because the device now owns the product. The repeat's own product and payload are then
        // ignored.
        return Purchase(MadeBy(device, request) ?? Add(device, request, ForSale(call), payload, IsDirect(call), pays));
    }

    private bool NamesBuyer(string payload, bool isDirect) =>
        isDirect ? Area<OrderArea>().Has(payload)
        : Receipt.AccountIn(payload) is { } account && Area<AccountArea>().Exists(account);

    private object Purchases(ServiceCall call) =>
        new { purchases = OwnedBy(call.Required("device")).Where(sale => sale.IsDirect == IsDirect(call)).Select(Purchase).ToArray() };

    private object Acknowledge(ServiceCall call)
    {
        var sale = Owned(call);
        Db.Execute("UPDATE sales SET is_acknowledged = 1 WHERE order_id = @OrderId", sale);
        // The update reaches only the table; the record read before it needs the flag set by hand.
        return Purchase(sale with { IsAcknowledged = true });
    }

    private object Consume(ServiceCall call)
    {
        if (Owned(call) is not { IsPaid: true, IsSubscription: false } sale)
            throw new Refusal(Conflict, "This purchase can't be consumed.");
        End(sale);
        return Purchase(sale);
    }

    // A sale of the direct road is ended by the game server alone, together with its credit.
    private Sale Owned(ServiceCall call) =>
        Find(call.Text("order"), call.Text("token")) is { IsOwned: true, IsDirect: false } sale && sale.Device == call.Text("device")
            ? sale
            : throw new Refusal(Unknown, "You don't own this purchase.");

    private object Purchase(Sale sale)
    {
        // Written once, then both sent and signed, since a signature holds only for exactly the
        // same text.
        var receipt = ReceiptOf(sale);
        return new { receipt, signature = Signer.Sign(receipt), itemType = ItemType(sale.IsSubscription), acknowledged = sale.IsAcknowledged };
    }
}
