using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Support;

/// <summary>Hears how a repayment goes. Every answer but the first is final.</summary>
public interface ITrelvanRepaymentListener
{
    void OnTransactionPurchasePurchasing(TrelvanError error, TrelvanProduct? item);

    /// <summary>The store is not ready, or the purchase did not start.</summary>
    void OnRepaymentFailed(TrelvanError error, TrelvanProduct? item);

    void OnTransactionPurchaseFinished(TrelvanError error, TrelvanProduct? item);

    /// <summary>Paid, but not yet accepted; it is sent again by itself.</summary>
    void OnGatewayFailed(TrelvanError error, TrelvanProduct? item);

    /// <summary>The store failed, the player cancelled, or the same product is being bought.</summary>
    void OnTransactionPurchaseFailed(TrelvanError error, TrelvanProduct? item);
}
