/// <summary>The calls that take an order from its making to its delivery.</summary>
public partial class GameHttpNet
{
    /// <summary>Makes an order. The name of the payment is not used.</summary>
    public void GetOrderFormInfo(int vShopId, string? vPaymentName, string? vRefreshToken, int vsource, Action<string>? callback) => Post(
        "api_createOrder",
        Form(("mallid", vShopId), ("payment_name", "google"), ("refresh_token", vRefreshToken), ("source", vsource), ("productNo", vShopId)),
        (_, reply) => callback?.Invoke(reply));

    /// <summary>Has a paid order delivered. The callback gets the store's order id and the reply.</summary>
    public void GetOrderToSubmitForAndroid(
        string? recharge_no, string vOrderId, string? vOrderToken, string? vProductid, string? vPackagename, string? vDatasignature,
        string? vPurchasetime, string? vPurchaseState, string? vTestToken, Action<string, string>? callback) =>
        PostDelivery("api_finishOrder", reply => callback?.Invoke(vOrderId, reply),
            ("recharge_no", recharge_no), ("productid", vProductid), ("packagename", vPackagename), ("payment_type", 1),
            ("datasignature", vDatasignature), ("purchasetime", vPurchasetime), ("purchaseState", vPurchaseState),
            ("google_orderid", vOrderId), ("order_token", vOrderToken), ("secretword", PayFinishKey), ("test_token", vTestToken));

    /// <summary>Has a paid order delivered. The callback gets the transaction's id and the reply.</summary>
    public void GetOrderToSubmitForIos(
        string? vOrderId, string? vOrderToken, string? vProductid, string vTransactionId, int vIsSandbox, Action<string, string>? callback) =>
        PostDelivery("api_finishOrder", reply => callback?.Invoke(vTransactionId, reply),
            ("recharge_no", vOrderId), ("productid", vProductid), ("packagename", SdkMgr.packageName), ("payment_type", 2),
            ("datasignature", vOrderToken), ("ios_orderid", vTransactionId), ("is_sandbox", vIsSandbox), ("secretword", PayFinishKey));

    /// <summary>Has a purchase delivered that the store restored.</summary>
    public void Recoverorder(string? vOrderId, string? vOrderToken, EventHandler? callback) =>
        PostDelivery("api_recoverOrder", reply => callback?.Invoke(reply), ("order_id", vOrderId), ("datasignature", vOrderToken), ("is_sandbox", 0));

    /// <summary>The status is not sent.</summary>
    public void UserOrderCancel(string? recharge_no, string? vMsg, int vStatus, EventHandler? callback) =>
        PostForm("api_cancelOrder", callback, ("recharge_no", recharge_no), ("remark", vMsg));

    public void SubmitChargeOrder(string? vRechargeNo, EventHandler? callback) => PostForm("api_checkPayInfo", callback, ("recharge_no", vRechargeNo));

    /// <summary>Finishes an order where purchases are only tried out.</summary>
    public void DevFinishOrder(string? sn, string? product_id, string? trelvanid, EventHandler? callback) =>
        PostForm("api_devFinishOrder", callback, ("sn", sn), ("product_id", product_id), ("trelvanid", trelvanid));

    /// <summary>A delivery makes the player a paying one, before the caller hears of it.</summary>
    private void PostDelivery(string apiName, Action<string> callback, params ReadOnlySpan<(string Name, object? Value)> fields) =>
        PostForm(apiName, reply =>
        {
            var text = (string)reply!;
            if (JsonHelper.JsonToJObject(text) is { code: 200 })
                UserDataManager.Instance.SetIsPayState(1);
            callback(text);
        }, fields);
}
