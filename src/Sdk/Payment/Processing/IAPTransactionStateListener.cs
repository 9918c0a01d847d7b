namespace Trelvan.SDK.Modules.Payment;

/// <summary>Which way a purchase was committed: at once, while the player waits, or from the queue.</summary>
public enum TrelvanIAPTransactionHandleType { Processor, Scheduler, Unspecified }

/// <summary>Hears how the commit of a purchase goes. After the gateway's success, a paid consumable goes on to its consume.</summary>
public interface IAPTransactionStateListener
{
    /// <summary>The acknowledgement, the query after it, or the notify failed.</summary>
    void OnCommitGatewayFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase);

    void OnSubItemHasCommitted();

    void OnConsumeFail(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase);

    void OnConsumeSuccess(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase);

    void OnCommitGatewaySuccess(
        TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, string? trelvanId, TrelvanPaymentDeliveryState state);
}
