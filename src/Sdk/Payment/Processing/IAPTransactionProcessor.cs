/*
 * Runs commits on a task of its own and listens to that task itself. Each event goes to Listener
 * with its details, and then to StateListener as a bare OnComplete; a consume's success goes to
 * StateListener alone. Quiet commits share the task, but report to the listener they are given.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Commits a purchase at once, while the player waits for it.</summary>
public sealed class IAPTransactionProcessor(TrelvanConfiguration configuration, TrelvanPaymentType paymentType) : IAPTransactionStateListener
{
    private const TrelvanIAPTransactionHandleType Processor = TrelvanIAPTransactionHandleType.Processor;

    private readonly IAPPurchaseProcessTask task = new(configuration, paymentType);

    public interface TaskStateListener
    {
        /// <summary>For a consumable it comes twice: with the gateway's success, and after the consume.</summary>
        void OnComplete();
    }

    public IAPTransactionStateListener? Listener { get; set; }

    public TaskStateListener? StateListener { get; set; }

    public void SetPayload(TrelvanPaymentPayload? payload) => task.SetPayload(payload);

    public void ProcessTransactionImmediately(TrelvanIAPPurchase? purchase) => CommitPurchaseToGateway(purchase);

    public void CommitPurchaseToGateway(TrelvanIAPPurchase? purchase)
    {
        if (purchase != null)
        {
            task.Execute(purchase, this);
            return;
        }
        // Without a purchase the failure is reported inside the call, with null, so the one who
        // waits still gets an answer and OnComplete.
        Log.Error("There is no purchase to commit.");
        OnCommitGatewayFail(Processor, null);
    }

    /// <summary>
    /// Neither Listener nor StateListener hears of this commit. QuietCommits calls done after the
    /// commit's last report; a commit that Destory ends makes no report, so done does not come
    /// then.
    /// </summary>
    internal void CommitQuietly(TrelvanIAPPurchase purchase, IAPTransactionStateListener listener, Action done) =>
        new QuietCommits(task, listener, done).Run([purchase]);

    public void Destory() => task.Destory();

    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state)
    {
        Listener?.OnCommitGatewaySuccess(handleType, purchase, trelvanId, state);
        StateListener?.OnComplete();
    }

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase)
    {
        // Replaces the Unspecified of the task. IAPTransactionsManager queues a failed purchase
        // only when it sees Processor here.
        Listener?.OnCommitGatewayFail(Processor, purchase);
        StateListener?.OnComplete();
    }

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
        Listener?.OnConsumeFail(Processor, purchase);
        StateListener?.OnComplete();
    }

    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => StateListener?.OnComplete();

    public void OnSubItemHasCommitted()
    {
        // Listener has to come before OnComplete: the manager answers this event with its purchase
        // in hand, which OnComplete clears.
        Listener?.OnSubItemHasCommitted();
        StateListener?.OnComplete();
    }
}
