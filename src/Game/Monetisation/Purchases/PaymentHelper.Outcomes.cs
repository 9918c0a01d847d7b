using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Helpers;

// Sorts the SDK's outcomes into the game's. One listener serves every purchase.
public static partial class PaymentHelper
{
    public static void OnTrelvanPurchaseStartingFinished(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule)
    {
        if (error.GetCode() == PaymentErrors.AlreadySubscribed)
            sOnPayOrSubscribeToListener?.onFailedForHasSubscribe?.Invoke();
        else
            sOnPayOrSubscribeToListener?.onStartingFailed?.Invoke(error, rule);
    }

    /// <summary>A purchase that is still pending counts as a success too; its result says so.</summary>
    public static void OnTrelvanPurchaseFinished(TrelvanError error, TrelvanIAPPurchase purchase, TrelvanPurchaseResult? result)
    {
        if (result != null)
        {
            sOnPayOrSubscribeToListener?.onSuccess?.Invoke(purchase, result);
            return;
        }
        Log.Error("onTrelvanPurchaseFinished Unknown Error. result is null.");
        OnTrelvanPurchaseFailed(error, TrelvanPurchaseFailureType.Purchase, purchase);
    }

    public static void OnTrelvanPurchaseFailed(TrelvanError error, TrelvanPurchaseFailureType type, TrelvanIAPPurchase? purchase)
    {
        if (type == TrelvanPurchaseFailureType.Canceled)
            sOnPayOrSubscribeToListener?.onCancel?.Invoke(purchase);
        else
            sOnPayOrSubscribeToListener?.onFailed?.Invoke(error, type, purchase);
    }

    /// <summary>The store holds the subscription already, perhaps for another account: the consumable linked to it is sold instead.</summary>
    public static void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(TrelvanGameItem? subscription)
    {
        var id = subscription?.GetId();
        Log.Info("The store holds the subscription " + id);
        if (id != null && items.Find(item => item?.GetAssociatedSubscriptionItemId() == id) is { } linked)
        {
            PayOrSubscribeTo(linked);
            return;
        }
        var message = $"订阅商品：{id}并未设置对应的消耗类商品！！请联系技术部相关人员！！！";
        Log.Error(message);
        sOnPayOrSubscribeToListener?.shouldMakeRecurringPaymentsInsteadFail?.Invoke(message);
    }

    /// <summary>Hears what becomes of purchases. Each callback may be left out.</summary>
    public class OnPayOrSubscribeToListener
    {
        public Action<TrelvanIAPPurchase, TrelvanPurchaseResult>? onSuccess;
        public Action<TrelvanError, TrelvanPurchaseFailureType, TrelvanIAPPurchase?>? onFailed;
        public Action<TrelvanError, TrelvanPurchaseRestrictionRuleImposedOn?>? onStartingFailed;
        public Action? onFailedForHasSubscribe;
        public Action<TrelvanIAPPurchase?>? onCancel;
        public Action<string>? shouldMakeRecurringPaymentsInsteadFail;
    }

    /// <summary>Hears products, whether they come from the cache or from the server.</summary>
    public class OnLoadPaymentItemsCacheOrServerListener(Action<TrelvanError, List<TrelvanGameItem>?>? onPaymentItemsLoadFinished)
        : OnLoadPaymentItemsListener(cached => onPaymentItemsLoadFinished?.Invoke(TrelvanError.NoneError(), cached), onPaymentItemsLoadFinished);

    /// <summary>Waits for the purchase module. Each callback may be left out.</summary>
    public class OnInitPaymentListener
    {
        public Action? onSuccess;
        public Action<TrelvanError>? onFailed;
    }

    /// <summary>Hears the purchase module. Each callback may be left out.</summary>
    public class OnPurchaseListener(
        Action<TrelvanError, TrelvanPurchaseFailureType, TrelvanIAPPurchase?>? onFailed,
        Action<TrelvanError, TrelvanIAPPurchase, TrelvanPurchaseResult?>? onFinished,
        Action<TrelvanError, TrelvanPurchaseRestrictionRuleImposedOn?>? onStartingFinished,
        Action<TrelvanGameItem?>? onSubscriptionFailed) : TrelvanPurchaseListener
    {
        public Action<TrelvanError, TrelvanPurchaseFailureType, TrelvanIAPPurchase?>? onTrelvanPurchaseFailed = onFailed;
        public Action<TrelvanError>? onTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem;
        public Action<TrelvanError, TrelvanIAPPurchase, TrelvanPurchaseResult?>? onTrelvanPurchaseFinished = onFinished;
        public Action<TrelvanError, TrelvanPurchaseRestrictionRuleImposedOn?>? onTrelvanPurchaseStartingFinished = onStartingFinished;
        public Action<TrelvanGameItem?>? onTrelvanSubscriptionFailed = onSubscriptionFailed;

        public void OnTrelvanPurchaseStartingFinished(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule) =>
            onTrelvanPurchaseStartingFinished?.Invoke(error, rule);

        public void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(TrelvanGameItem? item) => onTrelvanSubscriptionFailed?.Invoke(item);

        public void OnTrelvanPurchaseFinished(
            TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, TrelvanPurchaseResult? result)
        {
            Follow(handleType, purchase);
            onTrelvanPurchaseFinished?.Invoke(error, purchase, result);
        }

        public void OnTrelvanPurchaseFailed(
            TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanPurchaseFailureType failureType, TrelvanIAPPurchase? purchase)
        {
            Follow(handleType, purchase);
            onTrelvanPurchaseFailed?.Invoke(error, failureType, purchase);
        }

        public void OnTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem(TrelvanError error, TrelvanGameItem item) =>
            onTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem?.Invoke(error);

        // What is committed at once is what the player waits for, also where the SDK has put another product in the place of the wanted one.
        private static void Follow(TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase? purchase)
        {
            if (handleType == TrelvanIAPTransactionHandleType.Processor && purchase?.GetSku() is { } product)
                LastingWait.OfProduct(null)?.Product = product;
        }
    }
}
