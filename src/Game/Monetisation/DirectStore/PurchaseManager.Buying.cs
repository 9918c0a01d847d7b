/*
 * Takes the store's reports of paid, restored and failed purchases and carries each to its end
 * with the game server. A paid report is read into an item; with an order number it is recorded
 * and submitted, without one it goes to PurchaseRecordManager as a restored sale. The server's
 * reply then ends the record on success, and PayComplete tells the waiting callback. mOrderId and
 * mPayCallBack describe the purchase under way: they are only cleared here, so whoever starts a
 * purchase has to set them first.
 */
using System.Globalization;
using Hushery.Engine;

// Purchases that the store reports. Their texts hold the token, so they are never logged.
public partial class PurchaseManager
{
    private const int PaymentType = 2, SecondsBetweenPurchases = 2;

    /// <summary>The number of the game's order for the purchase that is under way.</summary>
    public string? mOrderId;

    /// <summary>Hears once how that purchase ended.</summary>
    public Action<bool, string>? mPayCallBack;
    public bool BuySuccSendServerReturn;

    /// <summary>When <see cref="CheckCanBuy"/> last agreed, in the server's Unix seconds.</summary>
    public int CurServerTime;

    // For scripts.
    public bool hasSendUnVerifyTokenToServer;
    public int CurSendServerOrderId = -1;
    public Dictionary<string, HasBuyProductItem> HasBuySuccProductDic = [];

    private int _myOrderId = 1;

    /// <summary>Each reading counts it up.</summary>
    public int BuyProdectReceiptIndex { get => field++; set; } = 1;

    private static PurchaseRecordManager Records => PurchaseRecordManager.Instance;

    /// <summary>
    /// Returns the number and then raises it, so the calls give 1, 2, 3; a new component starts at
    /// 1 again.
    /// </summary>
    public int GetMyOrderId() => _myOrderId++;

    /// <summary>
    /// Not a plain query: agreeing stores the time, so a second call at once is refused. After
    /// agreement at second 100, a call at 101 fails and one at 102 passes, provided no callback is
    /// waiting.
    /// </summary>
    public bool CheckCanBuy()
    {
        var now = GameDataMgr.Instance.GetCurrentUTCTime();
        if (mPayCallBack != null || now - CurServerTime < SecondsBetweenPurchases)
        {
            Log.Info(mPayCallBack != null ? "上一个购买未完成" : "上一个购买间隔时间太短");
            return false;
        }
        // A refusal leaves the stamp alone, so repeated taps do not lengthen the wait.
        CurServerTime = now;
        return true;
    }

    /// <param name="text">Product id, token and the store's order id, with "#" between.</param>
    public void BuyProductSucc(string text)
    {
        if (Read(text) is not { } item)
            return;

        BuySuccSendServerReturn = false;
        // Without an order number there is nothing to submit under, so the sale takes the restore
        // road, which needs only the store's order id and token.
        if (item.myOrderId is "" or "RequestList")
            Records.DoTransactionRestored(item);
        else
            OnSdkPayCallback(true, item);
    }

    /// <inheritdoc cref="BuyProductSucc"/>
    public void TransactionRestored(string text) => Records.DoTransactionRestored(Read(text));

    /// <summary>
    /// The item takes mOrderId before OnSdkPayCallback clears it, so the cancellation still names
    /// its order.
    /// </summary>
    public void BuyProductFail(string reason) => OnSdkPayCallback(false, new HasBuyProductItem { myOrderId = mOrderId ?? "", msg = reason });

    /// <summary>Submits a paid order, or cancels one that failed.</summary>
    public void OnSdkPayCallback(bool isPaid, HasBuyProductItem item)
    {
        mOrderId = null;
        if (!isPaid)
        {
            TalkingDataManager.Instance.DoCharge(EventEnum.PlatformPayCancel, item.myOrderId);
            GameHttpNet.Instance.UserOrderCancel(item.myOrderId, item.msg, 0, OrderCancelCallBack);
            UITipsMgr.Toast(DirectPurchase.FailedText);
            // The callback does not wait for the server's answer to the cancellation, and the
            // item's text leaves out the token.
            PayComplete(false, item.ToString());
            return;
        }

        var package = SdkMgr.IosAppId.ToString(CultureInfo.InvariantCulture);
        // Recorded before it is submitted, so that a lost reply or a closed game leaves the order
        // for CheckRecordByLocal to send again.
        Records.AddPurchaseRecord(item.myOrderId, item.transactionId, item.token, item.productId, package, "", "", "", PaymentType);
        TalkingDataManager.Instance.DoCharge(EventEnum.PlatformPayResultSucc, item.myOrderId);
        TalkingDataManager.Instance.DoCharge(EventEnum.SubmitOrderStart, item.myOrderId);
        AudioManager.Instance.PlayTones(AudioTones.RewardWin);
        GameHttpNet.Instance.GetOrderToSubmitForIos(item.myOrderId, item.token, item.productId, item.transactionId, 0, GetOrderToSubmitCallBack);
    }

    /// <summary>Only code 200 ends the order's record.</summary>
    public void GetOrderToSubmitCallBack(string transactionId, string reply)
    {
        Log.Info("----GetOrderToSubmitCallBack---->" + reply);
        var head = JsonHelper.JsonToJObject(reply);
        if (head != null)
            UserDataManager.Instance.orderFormSubmitResultInfo = JsonHelper.JsonToObject<HttpInfoReturn<OrderFormSubmitResultInfo>>(reply);
        // No head and code 202 show the player nothing here; they reach only the callback, as a
        // failure.
        switch (head?.code)
        {
            case 200:
                TakeCredit(transactionId, reply);
                break;
            case 201:
                TalkingDataManager.Instance.DoCharge(EventEnum.SubmitOrderResultFail, transactionId);
                break;
            case not (null or 202):
                UIAlertMgr.Tell(head.msg);
                break;
        }
        PayComplete(head?.code == 200, reply);
    }

    public void PayComplete(bool isOk, string result)
    {
        // Cleared before the call, so the callback can start another purchase, which CheckCanBuy
        // would otherwise refuse, and a second PayComplete finds nothing to call.
        var callback = mPayCallBack;
        mPayCallBack = null;
        callback?.Invoke(isOk, result);
    }

    public void OrderCancelCallBack(object? reply) => SdkMgr.Instance.OrderCancelCallBack(reply);

    public void BuySuccSendServerDataReturnHandler() => BuySuccSendServerReturn = true;

    /// <summary>For scripts; it does nothing.</summary>
    public void DoSaveTokenInClient() { }

    /// <inheritdoc cref="DoSaveTokenInClient"/>
    public void DoRemoveTokenInClient() { }

    /// <summary>
    /// The order of steps matters: the price report reads the pending record, so it precedes the
    /// removal, and CheckLeftRecord comes last or it could send this same order again.
    /// </summary>
    private static void TakeCredit(string transactionId, string reply)
    {
        UserDataManager.Instance.SetPayUser();
        if (UserDataManager.Instance.TakeOrder(reply))
        {
            Records.SendRecordToAppsFlyer(transactionId);
            TalkingDataManager.Instance.DoCharge(EventEnum.SubmitOrderResultSucc, transactionId);
        }
        Records.RemovePurchaseRecord(transactionId);
        Records.CheckLeftRecord();
    }

    // A number from storage is this product's alone, so it does not go into mOrderId.
    private HasBuyProductItem? Read(string text)
    {
        // Needs at least three parts and ignores further ones; "a#b" gives null.
        if (text.Split('#') is not [var productId, var token, var transactionId, ..])
            return null;

        // The purchase under way comes first; otherwise the number stored under the product id is
        // used.
        var number = string.IsNullOrEmpty(mOrderId) ? KeyValueStore.GetText(productId) : mOrderId;
        if (number == "")
            Log.Info("订单号丢失:" + productId);
        var item = new HasBuyProductItem { myOrderId = number, productId = productId, token = token, transactionId = transactionId };
        // A product missing from the store's list leaves currency and money empty and the shop id
        // at 0.
        if (GetProductInfo(productId) is { } product)
            (item.currency, item.money, item.storeCommodityId) = (product.currency, product.price, GetStoreCommodityByProductId(productId));
        return item;
    }
}
