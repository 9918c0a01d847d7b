using Helpers;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;
using UGUI;

// Products, purchases, and what becomes of them.
public partial class TrelvanSDKManager
{
    private const int NoShopText = 300;
    private const string PendingText = "Your payment is still pending.";

    /// <summary>Buys a product behind the payment wait. An unknown id does nothing.</summary>
    public void PayItem(string? productId)
    {
        if (PaymentHelper.GetGameItem(productId) is not { } item)
            return;

        _ = new LastingWait { Product = item.GetId() };
        Log.Error($"==BuyItem==>{productId}  itemId:{item.GetId()} Title:{item.GetTitle()}");
        if (!PaymentHelper.PayOrSubscribeTo(item))
            UITipsMgr.Toast(NoShopText);
    }

    /// <summary>Without products it starts loading them again, and answers false at once.</summary>
    public bool HasProductList()
    {
        if (PaymentHelper.GetShopListCount() > 0)
            return true;

        DrovikInstance.Get().ReloadProducts(null, new PlatformItemLoadResultListener(new(OnPaymentItemsLoadFinished)));
        return false;
    }

    /// <summary>The store's price text; empty for an unknown product, and where the store gave none.</summary>
    public string GetItemPrice(string? productId) => PaymentHelper.GetGameItem(productId)?.GetPurchase().GetPlatformOriginalCurrencyPrice() ?? "";

    public void OnPaymentItemsLoadFinished(TrelvanError error, List<TrelvanGameItem>? items)
    {
        if (error.IsOccurred())
        {
            Log.Warning("The products can't be loaded: " + error.GetCode());
            return;
        }
        if (items != null)
            gameItemsCacheMap.TryAdd(DrovikInstance.Get().Configuration.GameId, items);
        if (items is { Count: > 0 })
            PaymentHelper.SetGameItems(items);
    }

    /// <summary>The payment wait stays up: scripts start the delivery check, which lowers it.</summary>
    public void OnPayOrSubscribeToSuccess(TrelvanIAPPurchase purchase, TrelvanPurchaseResult result)
    {
        var (orderId, itemId) = (purchase.GetOrderId(), result.GetItem()?.GetId() ?? purchase.GetSku());
        var player = UserDataManager.Instance.Trelvanid;
        var buyer = result.GetTrelvanId() ?? player;
        Log.Info($"Order {orderId} of {itemId}: {result.GetDeliveryState()}");
        // Nothing is paid yet. The store's re-query brings the order again when it is.
        if (result.GetDeliveryState() == TrelvanPaymentDeliveryState.PendingDeliver)
        {
            if (buyer == player && EndWait(purchase))
                UITipsMgr.Open()?.PopupTips(PendingText, false, 0);
            return;
        }

        if (UserDataManager.Instance.versionInfo?.data?.is_test_pay == 1)
            GameHttpNet.Instance.DevFinishOrder(orderId, itemId, "", OnTestOrderFinished);
        // The scripts may not have started yet, and a buyer who has left hears of it at his next login.
        SdkMgr.AwaitDelivery(orderId, itemId, buyer);
        if (buyer != player)
            return;

        CUIManager.Instance.CloseForm(UIFormName.NewChargeTips);
        Scripts.Tell("OnPaySuccess", orderId, itemId);
        AppsFlyerManager.Instance.FIRST_PRUCHASE();
    }

    public void OnPayOrSubscribeToFailed(TrelvanError error, TrelvanPurchaseFailureType type, TrelvanIAPPurchase? purchase)
    {
        Log.Error("购买失败。errorCode=" + error.GetCode());
        // What was paid is tried again in the background, where nobody waits for it.
        if (!EndWait(purchase))
            return;
        var outcome = purchase?.IsPending() == false ? "You have paid, and it is still being confirmed. " : "Purchase failed。";
        UIAlertMgr.Instance.Show("Tips", outcome + "errorCode=" + error.GetCode(), AlertType.Sure, null, "OK", "OK", "CANCEL");
    }

    public void OnPayOrSubscribeToStartingFailed(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule)
    {
        EndWait(null);
        Log.Error(error.GetCode() switch
        {
            PaymentErrors.Restricted => WordsFor(rule) ?? "购买失败。" + error.GetReadableUniqueCode(),
            PaymentErrors.RestrictionCheckFailed => "检测限购情况失败，不能购买，请重试。",
            var code => "购买失败。errorCode=" + code,
        });
    }

    public void OnPayOrSubscribeToFailedForHasSubscribe() => EndPurchase("购买失败，已经订阅该商品。");

    public void OnPayOrSubscribeToCancel(TrelvanIAPPurchase? purchase) => EndPurchase("取消购买。");

    public void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInsteadFail(string message) => EndPurchase(message);

    private static void EndPurchase(string reason)
    {
        EndWait(null);
        Log.Info(reason);
    }

    // A purchase that is finished in the background must not uncover the one that the player is making. Without a purchase it is his.
    private static bool EndWait(TrelvanIAPPurchase? purchase)
    {
        var wait = LastingWait.OfProduct(purchase?.GetSku());
        wait?.Dispose();
        return wait != null;
    }

    private static string? WordsFor(TrelvanPurchaseRestrictionRuleImposedOn? rule)
    {
        var tips = TrelvanRealnameVerificationConfig.SharedInstance().GetRestrictions()?.PurchaseRestriction?.Tips;
        return rule?.RuleType switch
        {
            TrelvanPurchaseRestrictionRuleType.NOT_ALLOWED => tips?.Restricted ?? "限制消费",
            TrelvanPurchaseRestrictionRuleType.DAILY => tips?.RestrictedOf(rule.UsedQuote) ?? "限制消费（超出日额度）",
            TrelvanPurchaseRestrictionRuleType.MONTH => tips?.RestrictedOf(rule.UsedQuote) ?? "限制消费（超出月额度）",
            TrelvanPurchaseRestrictionRuleType.SINGLE => tips?.RestrictedOf(rule.UsedQuote) ?? "限制消费（超出单笔额度）",
            _ => null,
        };
    }

    private static void OnTestOrderFinished(object? reply)
    {
        var text = reply?.ToString();
        if (JsonHelper.JsonToJObject(text)?.code == 200)
            LoomUtil.QueueOnMainThread(_ => UserDataManager.Instance.adsRewardResultInfo = JsonHelper.JsonToObject<HttpInfoReturn<GetAdsRewardResultInfo>>(text), null);
    }
}
