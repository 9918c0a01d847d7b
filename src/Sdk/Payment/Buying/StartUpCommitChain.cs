/*
 * Works through a queue paced by the task's callbacks: Run starts the first purchase, and the next
 * one starts only when a callback reaches Advance. With purchases A and B, A's callback starts B,
 * and B's callback finds the queue empty and calls done.
 */
namespace Trelvan.SDK.Modules.Payment;

/// <summary>Commits what Samsung's store still holds, one purchase after the other, before the set-up ends. The game hears none of it.</summary>
/// <param name="prepare">Runs before each commit.</param>
internal sealed class StartUpCommitChain(IAPPurchaseProcessTask task, Action<TrelvanIAPPurchase> prepare, Action done) : IAPTransactionStateListener
{
    private Queue<TrelvanIAPPurchase> left = [];

    public void Run(List<TrelvanIAPPurchase> owned)
    {
        // The copy leaves the caller's list untouched while the queue empties.
        left = new(owned);
        Advance();
    }

    public void Destroy() => task.Destory();

    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state)
    {
        // A purchase that awaits consumption advances from the consume callbacks instead; doing it
        // here too would start the next one early.
        if (!purchase.AwaitsConsume) Advance();
    }

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase) => Advance();

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => Advance();

    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase) => Advance();

    public void OnSubItemHasCommitted() => Advance();

    private void Advance()
    {
        // An empty list gets here straight from Run, so done is called before Run returns.
        if (!left.TryDequeue(out var next))
        {
            done();
            return;
        }
        prepare(next);
        task.Execute(next, this);
    }
}
