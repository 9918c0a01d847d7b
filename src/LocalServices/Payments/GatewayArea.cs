/*
 * Turns signed store receipts into orders in the OrderBook, and tells whether an account holds a
 * pass. Both notify routes let Claimed check the receipt and build the order, then hand it to the
 * book, which keeps one order per store id.
 */
namespace Hushery.LocalServices;

/// <summary>The publisher's payment gateway. It believes what the store has signed, and nothing else in a request.</summary>
internal sealed class GatewayArea(ServiceContext services) : ServiceArea(services)
{
    public const string NotifyPath = "/pay/gateway/android/app/notify";

    private const int Processing = 1, Delivered = 2, BadReceipt = 3, CommittedBefore = 120413;

    private OrderBook Book => Area<OrderBook>();

    internal override void Register(Routes routes)
    {
        routes.Signed("POST", NotifyPath, Notify);
        routes.Signed("POST", "/pay/gateway/android/sub/notify", NotifySubscription);
        routes.Signed("POST", "/pay/gateway/trade/app/is_subscription_available", IsHeld);
    }

    /// <summary>
    /// A repeat books nothing new but delivers what has fallen due, so the same receipt can first
    /// answer Processing and later Delivered.
    /// </summary>
    private ServiceReply Notify(ServiceCall call) =>
        PublisherProtocol.Envelope(Book.Book(Claimed(call, isSubscription: false), Book.DeliveryDelay).IsDelivered ? Delivered : Processing);

    private object NotifySubscription(ServiceCall call)
    {
        var order = Claimed(call, isSubscription: true);
        // The look-up has to come before the booking, which would make any order known. No delay
        // is passed, so the order is due at once.
        return Book.Find(order.Id) == null ? new { u_id = Book.Book(order).Account } : throw new Refusal(CommittedBefore);
    }

    // "Available" means that the account can use the pass, not that it can buy it.
    private object IsHeld(ServiceCall call) =>
        new { is_available = Area<PlayerArea>().OfAccount(call.Text("trelvanid")) is { } player && Book.Holds(player, call.Text("item_id")) };

    /// <summary>
    /// Product and account come from the receipt, not from the call's other fields. A receipt sent
    /// to the wrong route, such as a subscription to the app route, fails like any other mismatch.
    /// </summary>
    private Order Claimed(ServiceCall call, bool isSubscription) =>
        Area<ReceiptSigner>().Read(call.Text("signed_data"), call.Text("signature")) is { PurchaseState: Receipt.Paid } receipt
        && receipt.PackageName == Services.Options.Package
        && Area<ProductCatalogue>().Find(receipt.ProductId) is { HasCard: true } product && product.IsSubscription == isSubscription
        && Receipt.AccountIn(receipt.DeveloperPayload) is { } account && Area<AccountArea>().Exists(account)
            ? new Order { Id = receipt.OrderId, Product = product.Id, Account = account }
            : throw new Refusal(BadReceipt);
}
