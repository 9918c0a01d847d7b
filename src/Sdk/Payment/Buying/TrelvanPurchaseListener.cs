using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Where a purchase failed.</summary>
public enum TrelvanPurchaseFailureType { Setup, Purchase, Gateway, Canceled }

public delegate void TrelvanPaymentInited(TrelvanError error);

/// <summary>Hears what becomes of purchases, also of those that are finished in the background.</summary>
public interface TrelvanPurchaseListener
{
    /// <summary>The purchase did not start; the store was not opened.</summary>
    void OnTrelvanPurchaseStartingFinished(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule);

    /// <summary>The store holds such a subscription already. The item is none when it is not on the loaded list.</summary>
    void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(TrelvanGameItem? item);

    /// <summary>The gateway has accepted the purchase, or it is pending at the store.</summary>
    void OnTrelvanPurchaseFinished(
        TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, TrelvanPurchaseResult? result);

    void OnTrelvanPurchaseFailed(
        TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanPurchaseFailureType failureType, TrelvanIAPPurchase? purchase);

    /// <summary>This product is being bought right now; that purchase goes on.</summary>
    void OnTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem(TrelvanError error, TrelvanGameItem item);
}
