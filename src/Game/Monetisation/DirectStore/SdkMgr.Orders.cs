using Hushery.Engine;

// The direct road: the game server makes the order, the store sells, and the game server checks the receipt.
public partial class SdkMgr
{
    /// <summary>Covers the order that is under way, from the tap to its end.</summary>
    private LastingWait? openOrder;

    /// <summary>For scripts; it does nothing.</summary>
    public static void TestCommitPurchase(string? orderNumber, string? productId, Action<bool, string>? callback) { }

    /// <summary>
    /// Buys a shop item, unless another is being bought. The callback hears whether it was credited, and the last reply or the
    /// store's answer.
    /// </summary>
    /// <param name="source">Tells the server which screen sold it.</param>
    /// <param name="price">Not used.</param>
    public void Pay(int shopId, string productId, int source, string? price, Action<bool, string>? callback)
    {
        if (openOrder is { IsOver: false })
        {
            callback?.Invoke(false, GoogleSdk.Busy);
            return;
        }

        var wait = openOrder = new LastingWait();
        TalkingDataManager.Instance.GameCharge(productId);
        TalkingDataManager.Instance.DoCharge(EventEnum.GetOrderStart, "");
        GameHttpNet.Instance.GetOrderFormInfo(shopId, productId, "", source, reply => OnOrderMade(productId, reply, End));

        void End(bool isCredited, string text)
        {
            using (wait)
                callback?.Invoke(isCredited, text);
        }
    }

    /// <summary>Opens the store for an order that the game server has made. The last two values are not used.</summary>
    public void Pay_Android(string productId, string orderNumber, Action<bool, string>? callback, string? notifyUrl, string? sign) =>
        google.Pay(productId, orderNumber, new DirectPurchase(orderNumber, callback).OnStoreAnswer);

    public void OrderCancelCallBack(object? reply) => Log.Info("----OrderCancelCallBack---->" + reply);

    private void OnOrderMade(string productId, string reply, Action<bool, string> end)
    {
        const int NoSuchItemText = 146, NoOrderText = 147;
        switch (JsonHelper.JsonToJObject(reply))
        {
            case { code: 200 }:
                UserDataManager.Instance.orderFormInfo = JsonHelper.JsonToObject<HttpInfoReturn<OrderFormInfo>>(reply);
                if (UserDataManager.Instance.orderFormInfo?.data is { recharge_no: { Length: > 0 } number } order)
                {
                    StartPaying(productId, number, order, end);
                    return;
                }
                Log.Error($"The order for {productId} has no number.");
                UITipsMgr.Toast(NoOrderText);
                break;
            case { code: 202 }:
                UITipsMgr.Toast(NoSuchItemText);
                break;
            case { code: 208 }:
                TalkingDataManager.Instance.DoCharge(EventEnum.GetOrderResultFail, "");
                UITipsMgr.Toast(NoOrderText);
                break;
            case { } head:
                UIAlertMgr.Tell(head.msg);
                break;
        }
        end(false, reply);
    }

    private void StartPaying(string productId, string number, OrderFormInfo order, Action<bool, string> end)
    {
        // Paid already: its record goes out again instead.
        if (PurchaseRecordManager.Instance.HashUnCompleteOrder(number))
        {
            openOrder?.Dispose();
            return;
        }

        TalkingDataManager.Instance.DoCharge(EventEnum.GetOrderResultSucc, number);
        TalkingDataManager.Instance.DoCharge(EventEnum.PlatformPayStart, number);
        Pay_Android(productId, number, end, order.notify_url, order.sign);
    }
}
