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
    private TrelvanIAPPurchase? committing;
    private Timer? timer;
    private bool isStopped;

    public IAPTransactionStateListener? Listener { get; set; }

    /// <summary>What waits, without the orders that were consumed meanwhile, here or by another client.</summary>
    private List<TrelvanIAPPurchase> Waiting
    {
        get
        {
            queue.RemoveAll(IsConsumed);
            return queue;
        }
    }

    public void SetPayload(TrelvanPaymentPayload? payload) => task.SetPayload(payload);

    /// <summary>Starts the ticks. Once stopped, it stays stopped.</summary>
    public void Schedule()
    {
        if (isStopped) UniformLogger.Info(Tag, "The queue is stopped.");
        else (timer ??= new Timer(configuration.MainThreadHost)).Schedule(this, PeriodSeconds);
    }

    /// <summary>Of one product, one order waits at a time.</summary>
    public void AddPurchase(TrelvanIAPPurchase purchase)
    {
        if (isStopped || IsConsumed(purchase) || IsSameProduct(committing) || Waiting.Exists(IsSameProduct))
            UniformLogger.Info(Tag, $"{purchase.GetSku()}, {purchase.GetOrderId()}, not add.");
        else
            queue.Add(purchase);

        bool IsSameProduct(TrelvanIAPPurchase? other) => other != null && other.GetSku() == purchase.GetSku();
    }

    public List<TrelvanIAPPurchase> GetBeConsumePurchases() => Waiting.ConvertAll(purchase => new TrelvanIAPPurchase(purchase));

    /// <summary>One tick: takes the head of the queue, unless a commit is still under way.</summary>
    public void ConsumePurchases()
    {
        if (Waiting.Count == 0) return;
        UniformLogger.Info(Tag, "toBeConsumePurchases.size() > 0: " + string.Join(", ", queue.Select(purchase => purchase.GetSku())));
        if (committing != null) return;

        var next = queue[0];
        queue.RemoveAt(0);
        // The store lists a subscription for as long as it runs.
        if (next.IsSubscription && storage.ReadFlag(IAPStorage.FlagOf(next))) return;
        committing = next;
        task.Execute(next, this);
    }

    public void Stop()
    {
        isStopped = true;
        queue.Clear();
        timer?.Cancel();
        task.Destory();
    }

    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state)
    {
        if (!purchase.AwaitsConsume) committing = null;
        Listener?.OnCommitGatewaySuccess(Scheduler, purchase, trelvanId, state);
    }

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase)
    {
        committing = null;
        Listener?.OnCommitGatewayFail(Scheduler, purchase);
    }

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
        committing = null;
        Listener?.OnConsumeFail(Scheduler, purchase);
    }

    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => committing = null;

    public void OnSubItemHasCommitted() => committing = null;

    void Timer.ITimerTask.Run()
    {
        UniformLogger.Info(Tag, "ConsumePurchaseTask Run.");
        ConsumePurchases();
    }

    private static bool IsConsumed(TrelvanIAPPurchase purchase) => OrderProgress.Of(purchase).IsConsumed;
}
