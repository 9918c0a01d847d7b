using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Loads the products, one load at a time: the hub's cards, tried up to ten times, then the store's prices.</summary>
/// <param name="needItems">When filled, only these products are reported, in this order.</param>
public sealed class IAPItemsLoadingManager(
    TrelvanConfiguration configuration, TrelvanPaymentType paymentType, string channelName, List<string>? needItems, HostActivity? activity = null)
    : Delayer.IDelayerTask
{
    private const string Tag = "IAPItemsLoadingManager";
    private const int MostAttempts = 10, QuickRetries = 2, QuickSeconds = 3, SlowSeconds = 20;

    private readonly IAPCardsLoader cardsLoader = new(configuration, channelName);
    private readonly IAPItemsComposer composer = new(configuration, paymentType, activity);
    private TrelvanPaymentItemsListener? listener;
    private int failures, purchaseLimit;
    private bool isLoading, isDiscarded;

    private static IAPItemsCacheManager Cache => IAPItemsCacheManager.SharedInstance();

    /// <summary>False while a load is running; this listener then hears nothing.</summary>
    public bool LoadItems(TrelvanPaymentItemsListener? itemsListener)
    {
        if (isLoading) return false;
        (isLoading, listener) = (true, itemsListener);
        cardsLoader.LoadItems(OnCardsLoaded);
        return true;
    }

    /// <summary>The limits that came with the last cards.</summary>
    public int GetPurchaseLimit() => purchaseLimit;

    /// <summary>A running load goes on to its end; the store connection is closed then.</summary>
    public void Destroy()
    {
        if (isLoading) isDiscarded = true;
        else composer.Destroy();
    }

    void Delayer.IDelayerTask.Run() => cardsLoader.LoadItems(OnCardsLoaded);

    private void OnCardsLoaded(TrelvanError error, IAPCardsLoader.Result? cards)
    {
        try
        {
            if (cards == null) Retry(error);
            else Compose(cards);
        }
        catch (Exception e)
        {
            Log.Exception(e, "The products can't be loaded");
            Finish(error, []);
        }
    }

    private void Retry(TrelvanError error)
    {
        Log.Warning("The products can't be loaded: " + error.GetReadableUniqueCode());
        if (failures == 0) GameCall.Run(() => listener?.OnLoadCachePaymentItemsFinished(Needed(Cache.LoadAllGameItems())));
        if (++failures == MostAttempts) Finish(error, []);
        // A delayer takes no new task from inside its own, and an attempt that can't be sent fails right there.
        else new Delayer(configuration.MainThreadHost).Schedule(this, failures <= QuickRetries ? QuickSeconds : SlowSeconds);
    }

    private void Compose(IAPCardsLoader.Result cards)
    {
        var (subs, inApp) = (cards.GetTrelvanGameSubItems(), cards.GetTrelvanGameItems());
        purchaseLimit = cards.GetPurchaseLimit();
        Save(subs, inApp);
        if (subs.Count + inApp.Count == 0)
        {
            Finish(TrelvanError.NoneError(), []);
            return;
        }
        composer.Compose(Needed(subs), Needed(inApp), (error, pricedSubs, pricedInApp) =>
        {
            Save(pricedSubs, pricedInApp);
            UniformLogger.Info(Tag, "compose end");
            Finish(error, Needed([.. pricedSubs, .. pricedInApp]));
        });
    }

    private void Finish(TrelvanError error, List<TrelvanGameItem> items)
    {
        UniformLogger.Info(Tag, "onLoadFinished");
        GameCall.Run(() => listener?.OnPaymentItemsLoadFinished(error, items));
        (failures, isLoading, listener) = (0, false, null);
        if (isDiscarded) composer.Destroy();
    }

    private List<TrelvanGameItem> Needed(List<TrelvanGameItem> items) =>
        needItems is { Count: > 0 } ? [.. needItems.SelectMany(id => items.Where(item => item.GetId() == id))] : items;

    private static void Save(List<TrelvanGameItem> subs, List<TrelvanGameItem> inApp)
    {
        Cache.SaveGameItems(inApp);
        Cache.SaveGameSubsItems(subs);
    }
}
