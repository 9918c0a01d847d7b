/*
 * Adds store prices to two product lists and hands the same lists back. The constructor starts
 * connecting to the store, and Compose connects again if that has not succeeded by then. Pages are
 * asked strictly one after another, each from the callback of the one before, and the caller hears
 * once after the last. Destroy closes the client.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public delegate void TrelvanPaymentCardsComposedDelegate(TrelvanError error, List<TrelvanGameItem> subsItems, List<TrelvanGameItem> inAppItems);

/// <summary>Asks the store for the prices of products, a page at a time. Where the store fails, they stay without one.</summary>
public sealed class IAPItemsComposer
{
    private const string Tag = "IAPItemsComposer";

    private readonly TrelvanConfiguration configuration;
    private readonly IAPClient client;
    private bool isAvailable;

    public IAPItemsComposer(TrelvanConfiguration configuration, TrelvanPaymentType paymentType, HostActivity? activity = null)
    {
        this.configuration = configuration;
        client = new IAPClient(paymentType, configuration, activity);
        client.Init(OnInitialized);
    }

    public void Compose(List<TrelvanGameItem> subsItems, List<TrelvanGameItem> inAppItems, TrelvanPaymentCardsComposedDelegate done)
    {
        var (inAppPages, subsPages) = (PagesOf(inAppItems), PagesOf(subsItems));
        // One query carries the same page of both kinds, so the longer kind sets the count. With a
        // page size of 20, 45 one-time products and 5 subscriptions make 3 and 1 pages: three
        // queries, the last two with no subscriptions. Two empty lists still cause one empty query
        // before the end.
        var pages = Math.Max(inAppPages.Count, subsPages.Count);
        if (isAvailable)
        {
            Ask(0);
            return;
        }
        client.Init(error =>
        {
            OnInitialized(error);
            if (error.IsNone()) Ask(0);
            else Finish();
        });

        void Ask(int page)
        {
            UniformLogger.Info(Tag, $"QuerySkuDetails index:{page} cycleCount:{pages}");
            client.QuerySkuDetails(inAppPages.ElementAtOrDefault(page) ?? [], subsPages.ElementAtOrDefault(page) ?? [], (_, details) =>
            {
                PlatformPriceForMobileHelper.FillGooglePlayPrice(details, subsItems);
                PlatformPriceForMobileHelper.FillGooglePlayPrice(details, inAppItems);
                if (page + 1 < pages) Ask(page + 1);
                else Finish();
            });
        }

        // Reports no error even when the connection failed, so a caller sees a missing price only
        // in the items.
        void Finish() => done(TrelvanError.NoneError(), subsItems, inAppItems);
    }

    public void Destroy()
    {
        UniformLogger.Info(Tag, "TrelvanPaymentItemsComposer destroy:" + isAvailable);
        client.Destroy();
    }

    private void OnInitialized(TrelvanError error)
    {
        UniformLogger.Info(Tag, "TrelvanPaymentItemsComposer OnInitialized:" + error);
        // Once true it stays true, whatever a later initialization reports.
        isAvailable |= error.IsNone();
    }

    private List<List<string>> PagesOf(List<TrelvanGameItem> items) =>
        [.. items.Select(item => item.GetId()).Chunk(configuration.IAPItemsPageSize).Select(page => page.ToList())];
}
