/*
 * Holds unfinished purchases in a queue and gives them one at a time to a task of its own. Each
 * timer tick runs ConsumePurchases, which sets the busy mark and takes the head; the task's
 * callbacks clear the mark and pass failures and the gateway's successes on to Listener as
 * Scheduler. Schedule creates the timer, so StartTimer does nothing before it. After Stop no
 * purchase is accepted and the timer can't be scheduled again through Schedule.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>
/// Commits unfinished purchases in the background, one every 15 seconds. One that fails is dropped; the store's re-query brings it back.
/// </summary>
public sealed class IAPTransactionScheduler(TrelvanConfiguration configuration, TrelvanPaymentType paymentType)
    : IAPTransactionStateListener, Timer.ITimerTask
{
    private const string Tag = "IAPTransactionScheduler";
    private const int PeriodSeconds = 15;
    private const TrelvanIAPTransactionHandleType Scheduler = TrelvanIAPTransactionHandleType.Scheduler;

    private readonly List<TrelvanIAPPurchase> queue = [];
    private readonly IAPStorage storage = new();
    private readonly IAPPurchaseProcessTask task = new(configuration, paymentType);
    /// <summary>
    /// The order under way, which has already left the queue. AddPurchase compares with it too, so
    /// that a re-query does not queue the same product again during its commit.
    /// </summary>
    private TrelvanIAPPurchase? committing;
    private Timer? timer;
    private bool isBusy, isStopped;

    public IAPTransactionStateListener? Listener { get; set; }

    /// <summary>What waits, without the orders that were consumed meanwhile, here or by another client.</summary>
    private List<TrelvanIAPPurchase> Waiting
    {
        get
        {
            // Reading the property changes the queue itself, so code that has just read Waiting
            // can go on with queue.
            queue.RemoveAll(IsConsumed);
            return queue;
        }
    }

    public void SetPayload(TrelvanPaymentPayload? payload) => task.SetPayload(payload);

    /// <summary>Starts the ticks. Once stopped, it stays stopped.</summary>
    public void Schedule()
    {
        if (isStopped)
        {
            UniformLogger.Info(Tag, "The queue is stopped.");
            return;
        }
        // A repeated call keeps the one timer and only schedules it again.
        timer ??= new Timer(configuration.MainThreadHost);
        StartTimer(PeriodSeconds);
    }

    /// <summary>Ticks at once, and then whenever this many seconds have passed.</summary>
    public void StartTimer(int delay) => timer?.Schedule(this, delay);

    /// <summary>Of one product, one order waits at a time.</summary>
    public void AddPurchase(TrelvanIAPPurchase purchase)
    {
        // If an order for a product is waiting or being committed, a second order for the same
        // product is turned away, even with another order id. It can be added when it is offered
        // again after the first has gone.
        if (isStopped || IsConsumed(purchase) || IsSameProduct(committing) || Waiting.Exists(IsSameProduct))
            UniformLogger.Info(Tag, $"{purchase.GetSku()}, {purchase.GetOrderId()}, not add.");
        else
            queue.Add(purchase);

        bool IsSameProduct(TrelvanIAPPurchase? other) => other != null && other.GetSku() == purchase.GetSku();
    }

    public void ProcessTransaction(TrelvanIAPPurchase? purchase)
    {
        if (purchase != null) AddPurchase(purchase);
    }

    public void ProcessTransactions(IEnumerable<TrelvanIAPPurchase?> purchases)
    {
        foreach (var purchase in purchases) ProcessTransaction(purchase);
    }

    public List<TrelvanIAPPurchase> GetBeConsumePurchases() => Waiting.ConvertAll(purchase => new TrelvanIAPPurchase(purchase));

    /// <summary>One tick: takes the head of the queue, unless a commit is still under way.</summary>
    public void ConsumePurchases()
    {
        // This read also removes consumed orders, so queue[0] below exists and was not consumed at
        // this point.
        if (Waiting.Count == 0) return;
        UniformLogger.Info(Tag, "toBeConsumePurchases.size() > 0: " + string.Join(", ", queue.Select(purchase => purchase.GetSku())));
        if (isBusy) return;

        // Set before the commit, because its callbacks may come inside the call and clear the
        // mark; set afterwards, it would stay and block later ticks.
        FlagStartConsume();
        committing = queue[0];
        queue.RemoveAt(0);
        CommitPurchaseToGateway(committing);
    }

    public void CommitPurchaseToGateway(TrelvanIAPPurchase? purchase)
    {
        // The store lists a subscription for as long as it runs.
        var isDone = purchase is { IsSubscription: true } && storage.ReadFlag(IAPStorage.FlagOf(purchase));
        // A subscription whose flag is set frees the queue at once, without a word to Listener.
        // The next order waits for the next tick.
        if (purchase == null || isDone) FlagEndConsume();
        else task.Execute(purchase, this);
    }

    public void FlagStartConsume() => isBusy = true;

    public void FlagEndConsume() => (isBusy, committing) = (false, null);

    public void Stop()
    {
        // Set before the rest, so nothing is added from here on. Destroying the task ends a
        // running commit without a callback, so the busy mark may stay set.
        isStopped = true;
        queue.Clear();
        timer?.Cancel();
        task.Destory();
    }

    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state)
    {
        // A purchase that awaits its consume keeps the queue busy until OnConsumeSuccess or
        // OnConsumeFail; for others this is the last report.
        if (!purchase.AwaitsConsume) FlagEndConsume();
        Listener?.OnCommitGatewaySuccess(Scheduler, purchase, trelvanId, state);
    }

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase)
    {
        // The queue is freed before Listener hears of it. The purchase was taken off the queue in
        // ConsumePurchases and is not put back here.
        FlagEndConsume();
        Listener?.OnCommitGatewayFail(Scheduler, purchase);
    }

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
        FlagEndConsume();
        Listener?.OnConsumeFail(Scheduler, purchase);
    }

    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => FlagEndConsume();

    public void OnSubItemHasCommitted() => FlagEndConsume();

    void Timer.ITimerTask.Run()
    {
        UniformLogger.Info(Tag, "ConsumePurchaseTask Run.");
        ConsumePurchases();
    }

    private static bool IsConsumed(TrelvanIAPPurchase purchase) => OrderProgress.Of(purchase).IsConsumed;
}
