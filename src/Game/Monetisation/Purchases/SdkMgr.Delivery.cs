using Hushery.Engine;

// After a purchase: asks the game server until the order is credited, then shows the new balances.
public partial class SdkMgr
{
    private const int FirstQueryMilliseconds = 4000, QueryPeriodMilliseconds = 10000;
    private const int QueryTimeoutSeconds = 10000, QueryAttempts = 3;
    private const int DeliveredText = 152;

    /// <summary>Sequence numbers of the check's two timers.</summary>
    public int DelayTimer = -1, QueryOrderTimer = -1;

    /// <summary>Goes with every order query. Scripts set it.</summary>
    public int KeyPassBookId;

    /// <summary>The shop item of the order that was confirmed last, if the shop's list has it.</summary>
    public ShopItemInfo? shopinfo;

    private int _sendSeq;

    /// <summary>Null while the check is about all that earlier ones have left.</summary>
    private string? checkedOrderId;

    /// <summary>The items of this account's orders that are paid for and not credited yet, by their order ids.</summary>
    private static StoredMap Undelivered => UndeliveredOf(UserDataManager.Instance.Trelvanid);

    /// <summary>The order is asked about until it is credited, also by later runs. Its check may begin at once or with the buyer's next login.</summary>
    /// <param name="buyer">His account.</param>
    internal static void AwaitDelivery(string? orderId, string? itemId, string buyer)
    {
        if (!string.IsNullOrEmpty(orderId))
            UndeliveredOf(buyer).Set(orderId, itemId ?? "");
    }

    /// <summary>Takes up the checks that have not ended, also those of earlier runs. Nobody is shown a wait.</summary>
    public void ResumeChecks()
    {
        var orders = Undelivered;
        orders.Load();
        if (orders.Entries.Count == 0)
        {
            CloseRequestTimer();
            return;
        }

        StartCheck(null, () =>
        {
            foreach (var (orderId, itemId) in orders.Entries)
                RequestQueryOrder(orderId, itemId);
        });
    }

    /// <summary>Starts the check of an order, and ends that of an earlier one. The payment wait stays up until the order is credited.</summary>
    public void OnPaySuccess(string orderId, string ItemId)
    {
        AwaitDelivery(orderId, ItemId, UserDataManager.Instance.Trelvanid);
        LastingWait.OfProduct(ItemId)?.Order = orderId;
        Scripts.Tell("CloseBuyBtn", ItemId);
        StartCheck(orderId, () => RequestQueryOrder(orderId, ItemId));
    }

    /// <summary>Gives the player the screen back, while the check goes on. False when he has it already.</summary>
    public bool StopWaiting() => LastingWait.EndOrder(null);

    public void CloseDelayTimer() => CTimerManager.Instance.RemoveTimer(DelayTimer);

    public void CloseRequestTimer() => CTimerManager.Instance.RemoveTimer(QueryOrderTimer);

    public int getSendSeq() => ++_sendSeq;

    public void RequestQueryOrder(string orderId, string ItemId)
    {
        // The server expects no "?" here.
        var url = $"{GameHttpNet.Instance.GameUrlHead}/api_queryOrder&order_id={Uri.EscapeDataString(orderId)}&book_id={KeyPassBookId}";
        var asker = UserDataManager.Instance.Trelvanid;
        Log.Info($"[{getSendSeq()}] {url}");
        UniHttp.Instance.Get(url, (request, status, reply) =>
        {
            var isCredited = status == 200 && IsSuccess(reply);
            Log.Info("----api_queryOrder---->" + (isCredited ? reply : request.BeginningOf(reply)));
            // The totals of a player who has left are not those of the next, and of two answers only the first is news.
            var orders = Undelivered;
            if (!isCredited || asker != UserDataManager.Instance.Trelvanid || !orders.Has(orderId))
                return;

            orders.Remove(orderId);
            // A late answer about an earlier order must not end the check of this one.
            if (checkedOrderId == null || checkedOrderId == orderId)
                ResumeChecks();
            GetQueryOrderCallBack(orderId, ItemId, reply);
            Scripts.Tell("QueryOrder", reply);
        }, QueryTimeoutSeconds, QueryAttempts, isShowLoadUI: false);
    }

    /// <summary>Applies a credited order. The reply holds totals, so applying it twice does no harm.</summary>
    public void GetQueryOrderCallBack(string orderId, string ItemId, string reply)
    {
        var user = UserDataManager.Instance;
        KeyValueStore.Delete(orderId);
        LastingWait.EndOrder(orderId);
        user.SetPayUser();
        AudioManager.Instance.PlayTones(AudioTones.RewardWin);

        if (user.TakeOrder(reply))
            TalkingDataManager.Instance.DoCharge(EventEnum.SubmitOrderResultSucc, orderId);
        UITipsMgr.Toast(DeliveredText);

        shopinfo = user.shopList?.data?.GetTypeByProduct_id(ItemId);
        if (shopinfo != null)
        {
            TalkingDataManager.Instance.ShopBuy(shopinfo.type, shopinfo.price);
            AppsFlyerManager.Instance.FIRST_BUY(shopinfo.af_code, shopinfo.price);
        }
        GetOwnProductIDS();
        Log.Info("恭喜你，商品购买成功了");
    }

    /// <summary>Asks which products the player has paid for; the shop's badges depend on it.</summary>
    public void GetOwnProductIDS() => GameHttpNet.Instance.Getuserpaymallid(GetuserpaymallidCallback);

    public void GetuserpaymallidCallback(object? reply)
    {
        if (shopinfo == null)
            Log.Info("商品购买成功，找不到此商品的信息；");
        var text = reply?.ToString();
        LoomUtil.QueueOnMainThread(_ =>
        {
            if (!IsSuccess(text))
                return;

            UserDataManager.Instance.Getuserpaymallid = JsonHelper.JsonToObject<HttpInfoReturn<Getuserpaymallid>>(text);
            EventDispatcher.Dispatch(EventEnum.GetuserpaymallidStatChack, shopinfo?.type, "");
        }, null);
    }

    private static StoredMap UndeliveredOf(string account) => new("UndeliveredOrders_" + account);

    private static bool IsSuccess(string? reply) => JsonHelper.JsonToJObject(reply)?.code == 200;

    private void StartCheck(string? orderId, Action ask)
    {
        CloseDelayTimer();
        CloseRequestTimer();
        checkedOrderId = orderId;
        DelayTimer = CTimerManager.Instance.AddTimer(FirstQueryMilliseconds, 1, _ =>
        {
            CloseDelayTimer();
            ask();
        });
        QueryOrderTimer = CTimerManager.Instance.AddTimer(QueryPeriodMilliseconds, -1, _ => ask());
    }
}
