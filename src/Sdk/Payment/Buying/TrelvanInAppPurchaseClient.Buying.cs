using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;

namespace Trelvan.SDK.Modules.Payment;

// From the player's tap to the store's answer.
public sealed partial class TrelvanInAppPurchaseClient
{
    private const string StoreCancelCode = "-3";
    private const int FamilyLength = 7;

    // The causes that go with the codes.
    private const int Held = 101, CheckFailed = 102, NoReceipt = 103, FlowNotStarted = 301;

    private readonly SubscriptionGatewayService subscriptions = SubscriptionGatewayService.For(configuration, paymentType);
    private TrelvanPaymentPayload? payload;

    /// <summary>The id of the product that is being bought. Any outcome clears it.</summary>
    private string? itemInProgress;

    /// <param name="restriction">No store reads it.</param>
    public void Pay(TrelvanGameItem item, TrelvanPurchaseRestriction? restriction, TrelvanPaymentPayload? gamePayload)
    {
        if (!Begin(item, gamePayload)) return;
        var id = item.GetId();
        UniformLogger.Info(Tag, "pay:" + id);
        var linked = IAPItemsCacheManager.SharedInstance().LoadGameItems()?.Find(known =>
            known.GetId() == id && known.GetCategory() == TrelvanGameItem.LinkedCategory && known.GetTypeValue() == TrelvanGameItem.ConsumableType);
        if (linked?.GetAssociatedSubscriptionItemId() is { Length: > 0 } subscriptionId)
            CommitOwn(owned => IsSimilarSubscription(subscriptionId, owned), _ => PreSubscribe(id, subscriptionId, isSubscription: false));
        else
            PayOrSubscribe(id, isSubscription: false);
    }

    /// <inheritdoc cref="Pay"/>
    public void SubscribeTo(TrelvanGameItem item, TrelvanPurchaseRestriction? restriction, TrelvanPaymentPayload? gamePayload)
    {
        if (!Begin(item, gamePayload)) return;
        var id = item.GetId();
        UniformLogger.Info(Tag, "subscribeTo:" + id);
        HasSubscribed(id, isHeld =>
        {
            var known = IAPItemsCacheManager.SharedInstance().LoadGameSubsItems()?.Find(other => other.GetId() == id);
            if (isHeld) Report(game => game.OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(known));
            else PreSubscribe(id, id, isSubscription: true);
        });
    }

    /// <summary>Subscriptions of one family share the beginning of their ids.</summary>
    internal static bool IsSimilarSubscription(string id, TrelvanIAPPurchase owned) =>
        owned.IsSubscription && owned.GetSku() is { Length: > FamilyLength } sku && id.Length > FamilyLength && sku[..FamilyLength] == id[..FamilyLength];

    private bool Begin(TrelvanGameItem item, TrelvanPaymentPayload? gamePayload)
    {
        if (itemInProgress == item.GetId())
        {
            GameCall.Run(() => listener?.OnTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem(TrelvanError.Error(PaymentErrors.NotStarted), item));
            return false;
        }
        (itemInProgress, payload) = (item.GetId(), gamePayload);
        transactions?.SetPayload(gamePayload);
        return true;
    }

    private void HasSubscribed(string id, Action<bool> answer)
    {
        if (store == null || paymentType != TrelvanPaymentType.IOS)
        {
            CommitOwn(owned => IsSimilarSubscription(id, owned), held => answer(held != null));
        }
        else
        {
            store.QueryReceipt((_, receipt) =>
            {
                if (receipt.Length == 0) Refuse(PaymentErrors.SubscriptionCheckFailed, NoReceipt);
                else subscriptions.IsCanPurchase(new(CurrentAccount, configuration.GameId, receipt, id), (_, _, isHeld, _) => answer(isHeld));
            });
        }
    }

    /// <summary>
    /// Sells nothing while the store holds an order of this account that the gateway doesn't know yet, be it unpaid or only
    /// unreported: that order is committed instead.
    /// </summary>
    /// <param name="goOn">Gets what the store holds all the same, which is finished or another account's.</param>
    private void CommitOwn(Predicate<TrelvanIAPPurchase> isWanted, Action<TrelvanIAPPurchase?> goOn)
    {
        if (transactions == null || querier == null || paymentType == TrelvanPaymentType.IOS)
        {
            goOn(null);
            return;
        }
        querier.Query((_, owned) =>
        {
            var held = owned?.FindAll(isWanted) ?? [];
            // The support desk must not take an order of the shop for a repayment.
            if (isQueryEnabled && held.Find(IsOwnAndUnknown) is { } unfinished) transactions?.ProcessTransactionImmediately(unfinished);
            else goOn(held.FirstOrDefault());
        });
    }

    private bool IsOwnAndUnknown(TrelvanIAPPurchase owned) => storage.BuyerOf(owned)?.TrelvanId == CurrentAccount && !storage.ReadFlag(IAPStorage.FlagOf(owned));

    private bool IsOfAnother(TrelvanIAPPurchase owned) => storage.BuyerOf(owned) is { } buyer && buyer.TrelvanId != CurrentAccount;

    /// <summary>Sells the product unless the account holds this subscription.</summary>
    private void PreSubscribe(string id, string subscriptionId, bool isSubscription) =>
        subscriptions.IsSubscriptionAvailable(new(CurrentAccount, configuration.GameId, subscriptionId), (error, isHeld, _) =>
        {
            if (error.IsOccurred()) Refuse(PaymentErrors.SubscriptionCheckFailed, CheckFailed);
            else if (isHeld) Refuse(PaymentErrors.AlreadySubscribed, Held);
            else PayOrSubscribe(id, isSubscription);
        });

    private void PayOrSubscribe(string id, bool isSubscription)
    {
        if (transactions == null)
        {
            Refuse(PaymentErrors.StoreUnavailable, -1);
            return;
        }
        // The store would not sell it a second time anyway.
        if (!isSubscription
            && transactions.GetBeConsumePurchases().Find(x => x.GetItemType() == TrelvanIAPPurchase.InApp && x.GetSku() == id) is { } waiting
            && !IsOfAnother(waiting) && !storage.ReadFlag(IAPStorage.FlagOf(waiting)))
        {
            transactions.ProcessTransactionImmediately(waiting);
            return;
        }

        UniformLogger.Info(Tag, "try to buy flow " + id);
        // The buyer is who is signed in now, not when the store answers.
        var (account, gameId, gamePayload) = (CurrentAccount, configuration.GameId, payload);
        var developerPayload = IAPPayload.ForStore(configuration, account, gamePayload, isSubscription);
        if (paymentType != TrelvanPaymentType.Samsung)
        {
            OpenStore("", isSecondTry: false);
            return;
        }
        new PaymentService(configuration).GetSamsungOrdersSerialNumber(
            account, id, gamePayload?.GetCharId(), gamePayload?.GetServerId() ?? 0, developerPayload, (error, orderNumber, _, _) =>
            {
                if (error.IsOccurred()) FailAtStore(TrelvanError.Instantiated(PaymentErrors.NoOrderNumber, PaymentErrors.Client, FlowNotStarted));
                else if (!isFinalised) OpenStore(orderNumber, isSecondTry: false);
            });

        void OpenStore(string orderNumber, bool isSecondTry)
        {
            // What became of the order that was in the way has cleared it.
            itemInProgress = id;
            try
            {
                var flowType = isSubscription ? TrelvanIAPPurchase.Subscription : TrelvanIAPPurchase.InApp;
                store!.PurchaseFlow(id, 1, flowType, MD5Helper.GetMd5String("TrelvanID:" + account), developerPayload, orderNumber,
                    (error, purchases) => OnPurchased(
                        id, error, purchases, purchase => StoreBuyer(purchase, account, gameId, gamePayload), isSecondTry ? null : () => OpenStore(orderNumber, true)));
            }
            catch (Exception e)
            {
                Log.Exception(e, "The store can't be opened for " + id);
                FailAtStore(TrelvanError.Instantiated(PaymentErrors.NotStarted, PaymentErrors.Client, FlowNotStarted));
            }
        }
    }

    private void OnPurchased(
        string id, TrelvanError error, List<TrelvanIAPPurchase>? purchases, Action<TrelvanIAPPurchase> storeBuyer, Action? tryAgain)
    {
        if (error.IsNone() && purchases is { Count: > 0 })
        {
            purchases.ForEach(storeBuyer);
            if (purchases is [var single]) transactions?.ProcessTransactionImmediately(single);
            else transactions?.ProcessTransactions(purchases);
        }
        else if (error.GetCode() == StoreCancelCode)
        {
            FailAtStore(TrelvanError.Error(PaymentErrors.Canceled, error.GetSituation()), TrelvanPurchaseFailureType.Canceled);
        }
        else
        {
            // It sells nothing twice, so an earlier order may be in the way. One that is not about this player's tap is finished first.
            CommitOwn(owned => owned.GetSku() == id, held =>
            {
                if (isQueryEnabled && held is { AwaitsConsume: true } && tryAgain != null) transactions?.CommitQuietly(held, tryAgain);
                else FailAtStore(TrelvanError.Error(PaymentErrors.StoreFailed, error.GetSituation()).SetUnderlyingError(error));
            });
        }
    }
}
