using System.Globalization;
using Framework;
using Hushery.Engine;

/// <summary>Keeps what the store has sold and the game server has not yet confirmed, and sends it again, one order at a time.</summary>
[HotPatchable]
public partial class PurchaseRecordManager : CSingleton<PurchaseRecordManager>
{
    /// <summary>Storage keys. The first is misspelt on every device that has one.</summary>
    public const string HusheryPurchaseFlag = "HrsheryPurchaseRecordInfo", HusheryRestoredFlag = "HusheryRestoredRecordInfo";

    /// <summary>By the store's order id: the texts of pending orders, and the tokens of restored ones.</summary>
    private readonly StoredMap pending = new(HusheryPurchaseFlag), restored = new(HusheryRestoredFlag);

    /// <summary>Reads what earlier runs left and begins to send it. Scripts call it after each login.</summary>
    public void CheckRecordByLocal()
    {
        pending.Load();
        restored.Load();
        CheckLeftRecord();
    }

    /// <summary>Sends the oldest pending order, whose reply sends the next; without any, the oldest restored one.</summary>
    public void CheckLeftRecord()
    {
        var waiting = pending.Entries.Where(entry => !IsDamaged(entry.Key, entry.Value)).Select(entry => entry.Value).ToList();
        if (waiting.Count > 0)
            SendRecordToServer(waiting.Find(record => record != ""));
        else if (restored.Entries.FirstOrDefault(entry => entry.Value != "") is ({ } transactionId, var token))
            SendRestoredToServer(transactionId, token);
    }

    /// <summary>The record is on disk when this returns. An order that has one keeps it.</summary>
    public void AddPurchaseRecord(
        string? orderNumber, string? orderId, string? token, string? productId, string? packageName, string? signature,
        string? purchaseTime, string? purchaseState, int paymentType)
    {
        if (string.IsNullOrEmpty(orderId) || pending.Has(orderId))
            return;

        var price = PurchaseManager.Instance.CheckPriceByProduct(productId);
        var order = new PendingOrder(orderNumber, orderId, token, productId, packageName, signature, purchaseTime, purchaseState, price, $"{paymentType}");
        KeyValueStore.SetProtected(orderId, order.Text);
        pending.Set(orderId, order.Text);
    }

    public void RemovePurchaseRecord(string? orderId)
    {
        if (string.IsNullOrEmpty(orderId))
            return;

        KeyValueStore.SetText(orderId, "");
        pending.Remove(orderId);
    }

    /// <summary>Whether any record holds this number, anywhere in its text. If so, sending begins again.</summary>
    public bool HashUnCompleteOrder(string orderNumber)
    {
        var isHeld = pending.Entries.Values.Concat(restored.Entries.Values).Any(text => text.Contains(orderNumber));
        if (isHeld)
            CheckLeftRecord();
        return isHeld;
    }

    public void SendRecordToServer(string? record)
    {
        if (PendingOrder.Read(record) is { } order)
        {
            GameHttpNet.Instance.GetOrderToSubmitForAndroid(
                order.Number, order.OrderId, order.Token, order.Product, order.Package, order.Signature, order.Time, order.State, "", GetOrderToSubmitCallBack);
        }
    }

    public void GetOrderToSubmitCallBack(string orderId, string reply)
    {
        Log.Info("补单结果:" + reply);
        switch (JsonHelper.JsonToJObject(reply))
        {
            case null:
                return;
            case { code: 211 or 277 } head:
                UIAlertMgr.Tell(head.msg);
                return;
            case { code: 200 }:
                AudioManager.Instance.PlayTones(AudioTones.RewardWin);
                if (UserDataManager.Instance.TakeOrder(reply))
                    SendRecordToAppsFlyer(orderId);
                break;
            case { code: not (202 or 208) } head:
                UIAlertMgr.Tell(head.msg);
                break;
        }
        // A refusal ends the record too. If the order was paid after all, the store restores it.
        RemovePurchaseRecord(orderId);
        CheckLeftRecord();
    }

    /// <summary>Reports the price of a pending order, if its record has one.</summary>
    public void SendRecordToAppsFlyer(string orderId)
    {
        if (float.TryParse(PendingOrder.Read(pending.Entries.GetValueOrDefault(orderId))?.Price, CultureInfo.InvariantCulture, out var price))
            SdkMgr.Instance.facebook.LogPurchase(price, "USD");
    }

    public void SavePurchaseRecordDic() => pending.Save();

    // A record under another id than its own would outlive its reply and be sent without end.
    private static bool IsDamaged(string orderId, string record) => record != "" && (orderId == "" || PendingOrder.Read(record)?.OrderId != orderId);
}
