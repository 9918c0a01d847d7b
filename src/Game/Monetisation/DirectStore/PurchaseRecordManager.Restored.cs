/*
 * Sends sales that the store reports again to the game server, with the store's order id and token
 * in place of an order number. A token is kept in the restored map until reply 200 or 202 removes
 * it, and CheckLeftRecord sends kept ones again.
 */
using Hushery.Engine;

// Sales that the store reports again. The game server finds their orders by itself.
public partial class PurchaseRecordManager
{
    public void DoTransactionRestored(HasBuyProductItem? item)
    {
        if (item == null)
            return;

        Log.Info("The store restores " + item.transactionId);
        // Kept before sending, so an unanswered request can be repeated. A sale without a token is
        // sent just this once.
        if (!string.IsNullOrEmpty(item.token))
            restored.Set(item.transactionId, item.token);
        SendRestoredToServer(item.transactionId, item.token);
    }

    public void SendRestoredToServer(string transactionId, string? token)
    {
        TalkingDataManager.Instance.DoCharge(EventEnum.SubmitRecoverStart, transactionId);
        GameHttpNet.Instance.Recoverorder(transactionId, token, reply => OnRecovered(transactionId, $"{reply}"));
    }

    public void SaveRestoredRecoredDic() => restored.Save();

    private void OnRecovered(string transactionId, string reply)
    {
        Log.Info("----SendRestoredToServer---->" + reply);
        switch (JsonHelper.JsonToJObject(reply))
        {
            case { code: 200 }:
                if (UserDataManager.Instance.TakeOrder(reply))
                    TalkingDataManager.Instance.DoCharge(EventEnum.SubmitRecoverResultSucc, transactionId);
                // Removed even when TakeOrder returns false; that result only decides whether
                // success is reported.
                restored.Remove(transactionId);
                break;
            case { code: 202 } head:
                TalkingDataManager.Instance.DoCharge(EventEnum.SubmitRecoverResultFail, transactionId);
                UIAlertMgr.Tell(head.msg, "Error");
                restored.Remove(transactionId);
                break;
            // These codes, 201 among them, leave the entry in place for a later try, as does a
            // reply that yields no head.
            case { } head:
                UIAlertMgr.Tell(head.msg, head.code == 201 ? "Error" : "TIPS");
                break;
        }
    }
}
