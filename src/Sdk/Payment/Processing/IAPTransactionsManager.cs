/*
 * Routes purchases to the immediate processor or the background queue, and passes the reports of
 * both to the one listener given to Init. Init has to come first, since it connects the callbacks
 * and starts the queue's timer. The purchase the player waits for is held in inHand, which keeps
 * it out of the queue until OnComplete or a failure clears it. The handle type in a report tells
 * which way it came, and decides whether a failure is queued.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Sends a purchase the immediate way or into the queue. What fails on the immediate way is queued.</summary>
public sealed class IAPTransactionsManager(TrelvanConfiguration configuration, TrelvanPaymentType paymentType)
    : IAPTransactionStateListener, IAPTransactionProcessor.TaskStateListener
{
    private readonly IAPTransactionProcessor processor = new(configuration, paymentType);
    private readonly IAPTransactionScheduler scheduler = new(configuration, paymentType);
    private IAPTransactionStateListener? listener;
    private TrelvanIAPPurchase? inHand;

    public void Init(IAPTransactionStateListener stateListener)
    {
        // The listeners are set before Schedule, because the first tick comes at once and may lead
        // to a report.
        listener = stateListener;
        (processor.Listener, processor.StateListener, scheduler.Listener) = (this, this, this);
        scheduler.Schedule();
    }

    public void SetPayload(TrelvanPaymentPayload? payload)
    {
        processor.SetPayload(payload);
        scheduler.SetPayload(payload);
    }

    public void ProcessTransactionImmediately(TrelvanIAPPurchase purchase)
    {
        // Set before the call, because the commit may report inside it and the callbacks read this
        // field.
        inHand = purchase;
        processor.ProcessTransactionImmediately(purchase);
    }

    /// <summary>For an order that keeps the store from selling its product to the player who waits.</summary>
    internal void CommitQuietly(TrelvanIAPPurchase purchase, Action done) => processor.CommitQuietly(purchase, this, done);

    public void ProcessTransaction(TrelvanIAPPurchase? purchase)
    {
        if (purchase != null && IsCanAdd(purchase)) scheduler.AddPurchase(purchase);
    }

    public void ProcessTransactions(IEnumerable<TrelvanIAPPurchase> purchases) => scheduler.ProcessTransactions(purchases.Where(IsCanAdd));

    /// <summary>Copies of what waits in the queue.</summary>
    public List<TrelvanIAPPurchase> GetBeConsumePurchases() => scheduler.GetBeConsumePurchases();

    /// <summary>
    /// With order A in hand, A is refused and B may be queued; with nothing in hand every order
    /// passes.
    /// </summary>
    public bool IsCanAdd(TrelvanIAPPurchase purchase) => inHand == null || inHand.GetOrderId() != purchase.GetOrderId();

    public void Destroy()
    {
        processor.Destory();
        scheduler.Stop();
    }

    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state) =>
        listener?.OnCommitGatewaySuccess(handleType, purchase, trelvanId, state);

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase)
    {
        listener?.OnCommitGatewayFail(handleType, purchase);
        // A failure from the queue ends here, so it is not queued again by this class.
        if (handleType != TrelvanIAPTransactionHandleType.Processor) return;
        // Has to be cleared before the next line, where IsCanAdd would otherwise refuse this very
        // order. A null purchase is ignored there.
        inHand = null;
        ProcessTransaction(purchase);
    }

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
        listener?.OnConsumeFail(handleType, purchase);
        // inHand needs no clearing here: the gateway's success came before the consume, and its
        // OnComplete has already emptied it.
        if (handleType == TrelvanIAPTransactionHandleType.Processor) ProcessTransaction(purchase);
    }

    /// <summary>
    /// Nothing arrives here from the processor, the scheduler or the quiet commits; they keep the
    /// consume's success to themselves.
    /// </summary>
    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
    }

    /// <summary>The gateway has the order already. The player who waits for it hears the success.</summary>
    public void OnSubItemHasCommitted()
    {
        // The event names no purchase, so the one in hand is reported. This works because the
        // processor calls OnComplete only afterwards.
        if (inHand != null)
            listener?.OnCommitGatewaySuccess(TrelvanIAPTransactionHandleType.Processor, inHand, null, TrelvanPaymentDeliveryState.Delivered);
    }

    public void OnComplete()
    {
        UniformLogger.Info(nameof(IAPTransactionsManager), "onComplete:" + inHand);
        // For a consumable this comes before the consume has ended, so a re-query may queue the
        // order meanwhile. OrderProgress then makes the second commit wait its turn.
        inHand = null;
    }
}
