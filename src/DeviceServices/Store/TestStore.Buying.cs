using Hushery.Engine;

namespace Hushery.DeviceServices;

// The store's page in the system sheet.
internal sealed partial class TestStore
{
    private const string Caption = "Test store: nothing is charged";
    private const int SaleAttempts = 3;

    /// <summary>Asks the player, unless the product is unknown or owned. "Buy and quit" is never answered.</summary>
    /// <param name="done">Gets a purchase only with <see cref="StoreResult.Ok"/>.</param>
    public void Buy(string productId, string itemType, string payload, Action<StoreResult, NativePurchase?> done)
    {
        (string, string)[] sale = [("product", productId), ("type", itemType), ("payload", payload), ("request", Guid.NewGuid().ToString("N"))];
        Ask("offer", sale, (result, offer) =>
        {
            if (offer == null)
                done(result, null);
            else
                SystemSheet.Show(Page(ReadPrice(offer), sale, done));
        });
    }

    // Every action ends the page at once: a sale that is on its way can't be cancelled.
    private SheetPage Page(NativeSkuDetails product, (string, string)[] sale, Action<StoreResult, NativePurchase?> done)
    {
        SheetAction decline = new("Decline the card", _ => done(StoreResult.Declined, null)),
            payLater = new("Pay later", _ => Sell([.. sale, ("pay", "later")], done)),
            buyAndQuit = new("Buy and quit", _ => Sell(sale, (_, _) => Device.Quit()));
        return new SheetPage(Caption, product.Title)
        {
            Text = product.Price,
            MainAction = new("Buy", _ => Sell(sale, done)),
            SmallActions = isDirect ? [decline, buyAndQuit] : [decline, payLater, buyAndQuit],
            Cancelled = () => done(StoreResult.Cancelled, null),
        };
    }

    // The ledger knows a repeat by its request id and sells once.
    private void Sell((string, string)[] sale, Action<StoreResult, NativePurchase?> done, int attempt = 1) =>
        Ask("sell", sale, (result, purchase) =>
        {
            if (result == StoreResult.Unreachable && attempt < SaleAttempts)
                Sell(sale, done, attempt + 1);
            else
                done(result, purchase == null ? null : ReadPurchase(purchase));
        });
}
