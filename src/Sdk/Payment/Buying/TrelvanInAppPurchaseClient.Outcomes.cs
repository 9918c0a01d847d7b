using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

// What the game is told.
public sealed partial class TrelvanInAppPurchaseClient : IAPTransactionStateListener
{
    public void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state)
    {
        UniformLogger.Info(Tag, $"{purchase} deliveryState:{state}");
        if (purchase.AwaitsConsume)
        {
            // The queue brings it again and again while the store doesn't let go of it.
            var isKnown = storage.ReadFlag(IAPStorage.FlagOf(purchase));
            storage.SetFlag(IAPStorage.FlagOf(purchase), true);
            if (isKnown && handleType == TrelvanIAPTransactionHandleType.Scheduler) return;
        }
        var result = new TrelvanPurchaseResult();
        result.SetDeliveryState(state);
        result.SetTrelvanId(trelvanId ?? storage.BuyerOf(purchase)?.TrelvanId);
        result.SetItem(IAPItemsCacheManager.SharedInstance().LoadGameItems()?.Find(item => item.GetId() == purchase.GetSku()));
        Report(game => game.OnTrelvanPurchaseFinished(TrelvanError.NoneError(), handleType, purchase, result));
    }

    public void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase)
    {
        // Whoever is signed in now may wait for a sale of the same product.
        if (purchase != null && handleType == TrelvanIAPTransactionHandleType.Scheduler && IsOfAnother(purchase)) return;
        // An order that the gateway has accepted can't fail any more. A player who waits for it hears the success once more.
        if (purchase == null || OrderProgress.Of(purchase).Accepted is not { } state)
            Report(game => game.OnTrelvanPurchaseFailed(TrelvanError.Error(PaymentErrors.GatewayFailed), handleType, TrelvanPurchaseFailureType.Gateway, purchase));
        else if (handleType == TrelvanIAPTransactionHandleType.Processor)
            OnCommitGatewaySuccess(handleType, purchase, null, state);
    }

    public void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
    }

    public void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase)
    {
    }

    public void OnSubItemHasCommitted()
    {
    }

    private void Refuse(string code, int cause) =>
        Report(game => game.OnTrelvanPurchaseStartingFinished(TrelvanError.Instantiated(code, PaymentErrors.Client, cause), null));

    private void FailAtStore(TrelvanError error, TrelvanPurchaseFailureType type = TrelvanPurchaseFailureType.Purchase) =>
        Report(game => game.OnTrelvanPurchaseFailed(error, TrelvanIAPTransactionHandleType.Processor, type, null));

    private void Report(Action<TrelvanPurchaseListener> outcome)
    {
        itemInProgress = null;
        if (listener is { } game) GameCall.Run(() => outcome(game));
    }
}
