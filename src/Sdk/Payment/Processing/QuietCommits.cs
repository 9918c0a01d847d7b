namespace Trelvan.SDK.Modules.Payment;

/// <summary>Commits purchases for which nobody waits, one after the other, and goes on however that has ended.</summary>
/// <param name="listener">Hears what the gateway accepts, as from the queue.</param>
internal sealed class QuietCommits(IAPPurchaseProcessTask task, IAPTransactionStateListener? listener, Action done) : IAPTransactionStateListener
{
    private Queue<TrelvanIAPPurchase> left = [];

    public void Run(IEnumerable<TrelvanIAPPurchase> purchases)
    {
        left = new(purchases);
        Advance();
    }

    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state)
    {
        listener?.OnCommitGatewaySuccess(TrelvanIAPTransactionHandleType.Scheduler, purchase, trelvanId, state);
        if (!purchase.AwaitsConsume) Advance();
    }

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase) => Advance();

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => Advance();

    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => Advance();

    public void OnSubItemHasCommitted() => Advance();

    private void Advance()
    {
        if (left.TryDequeue(out var next)) task.Execute(next, this);
        else done();
    }
}
