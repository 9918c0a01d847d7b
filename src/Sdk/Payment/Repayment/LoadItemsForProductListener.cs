/*
 * Picks the repayable products out of a load and passes them to the support desk, together with
 * whether the account already owns one of them. The loader may report twice, first the cached
 * products and later the final ones; only the first report is answered. A final list with
 * repayable products is also remembered for later queries.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Support;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Answers one product query of the support desk, once, with whichever list the loader reports first.</summary>
internal sealed class LoadItemsForProductListener(TransactionQuerier? querier, ITrelvanProductQueryListener? listener) : TrelvanPaymentItemsListener
{
    // Stands in when a load brings no repayable product.
    private static readonly ProcessWide<List<TrelvanProduct>> lastProducts = new(() => []);

    private bool hasReturned;

    public void OnPaymentItemsLoadFinished(TrelvanError error, List<TrelvanGameItem>? items)
    {
        var products = Repayable(items);
        // Runs before Answer and even when the query was answered from the cache, so a late result
        // still serves the next query.
        if (products.Count > 0) lastProducts.Value = products;
        Answer(products);
    }

    public void OnLoadCachePaymentItemsFinished(List<TrelvanGameItem> items) => Answer(Repayable(items));

    private static List<TrelvanProduct> Repayable(List<TrelvanGameItem>? items) =>
    [
        .. from item in items ?? []
           where item.GetCategory() == TrelvanGameItem.RepaymentCategory
           let prices = item.GetPurchase()
           select new TrelvanProduct(
               item.GetId(), prices.GetPlatformOriginalCurrencyPrice(), "", prices.GetPlatformPriceCurrencyCode(), prices.GetGooglePlayPriceAmountMicros()),
    ];

    private void Answer(List<TrelvanProduct> products)
    {
        if (hasReturned || listener == null) return;
        hasReturned = true;
        if (products.Count == 0) products = lastProducts.Value;
        // Without a querier, or when it brings no purchases, nothing counts as owned. Otherwise
        // one purchase whose SKU equals the id of a listed product is enough.
        if (querier == null) Tell(null);
        else querier.Query((_, owned) => Tell(owned));

        void Tell(List<TrelvanIAPPurchase>? owned) => listener.OnQueried(
            TrelvanError.NoneError(), owned?.Exists(purchase => products.Exists(product => product.Id == purchase.GetSku())) ?? false, products);
    }
}
