/*
 * OnStoreAnswer sorts the store's answer into exception, receipt, cancellation and failure. Only a
 * receipt goes on: Submit records it, sends it to the game server and leaves the end of the order
 * to OnSubmitted, while the other three end at once as not credited. OnSubmitted lets Apply act on
 * the first reply alone. The purchase record outlives every reply except one that says the order
 * is credited, now or before.
 */
using System.Globalization;
using Hushery.Engine;

/// <summary>One order of the direct road, from the store's answer to the game server's.</summary>
/// <param name="end">Is called once, with whether the order was credited.</param>
internal sealed class DirectPurchase(string orderNumber, Action<bool, string>? end)
{
    public const int FailedText = 148;

    private const int PaymentType = 1;
    private const int Credited = 200, Refused = 201, CreditedBefore = 202;

    private bool isAnswered;

    private static PurchaseRecordManager Records => PurchaseRecordManager.Instance;

    public void OnStoreAnswer(bool isOk, string text)
    {
        // Such a text is not parsed, and the order ends without a report, sound or tip.
        if (text.StartsWith("Exception", StringComparison.Ordinal))
        {
            end?.Invoke(false, text);
            return;
        }

        var answer = StoreAnswer.Read(text);
        // An answer that is ok but carries no receipt is handled below as a cancellation or
        // failure.
        if (isOk && answer.Purchase is { } receipt)
        {
            Submit(receipt);
            return;
        }

        if (answer.IsCancelled)
        {
            Report(EventEnum.PlatformPayCancel, orderNumber);
            GameHttpNet.Instance.UserOrderCancel(orderNumber, text, 0, SdkMgr.Instance.OrderCancelCallBack);
        }
        else
        {
            Fail(EventEnum.PlatformPayResultFail, orderNumber);
            // The sale may stand although its answer was lost, or an earlier one may be in the way.
            SdkMgr.Instance.google.QueryPurchase();
        }
        end?.Invoke(false, text);
    }

    private static void Report(string step, string order) => TalkingDataManager.Instance.DoCharge(step, order);

    private static void Fail(string step, string order)
    {
        Report(step, order);
        AudioManager.Instance.PlayTones(AudioTones.LoseFail);
        UITipsMgr.Toast(FailedText);
    }

    private void Submit(Purchase receipt)
    {
        var (orderId, token, product, package, signature) = (receipt.mOrderId, receipt.mToken, receipt.mSku, receipt.mPackageName, receipt.mSignature);
        var (time, state) = (receipt.mPurchaseTime.ToString(CultureInfo.InvariantCulture), receipt.mPurchaseState.ToString(CultureInfo.InvariantCulture));
        // This entry and the record are written before the request, so both are there even if no
        // reply comes.
        KeyValueStore.SetText(orderId, orderNumber);
        Records.AddPurchaseRecord(orderNumber, orderId, token, product, package, signature, time, state, PaymentType);

        Report(EventEnum.PlatformPayResultSucc, orderNumber);
        Report(EventEnum.SubmitOrderStart, orderNumber);
        GameHttpNet.Instance.GetOrderToSubmitForAndroid(orderNumber, orderId, token, product, package, signature, time, state, "", OnSubmitted);
        AudioManager.Instance.PlayTones(AudioTones.RewardWin);
    }

    private void OnSubmitted(string orderId, string reply)
    {
        // The flag is read before the next line sets it; otherwise no reply would count as the
        // first.
        var (head, isFirst) = (JsonHelper.JsonToJObject(reply), !isAnswered);
        isAnswered = true;
        KeyValueStore.Delete(orderId);
        // A later reply skips Apply, so nothing is credited twice, but it can still clear the
        // record. If the first reply is unreadable and the second says 202, the caller hears false
        // once and the record goes with the second.
        var isCredited = isFirst && Apply(orderId, head, reply);
        if (head?.code is Credited or CreditedBefore)
            Records.RemovePurchaseRecord(orderId);
        if (isFirst)
            end?.Invoke(isCredited, reply);
    }

    private static bool Apply(string orderId, JsonObject? head, string reply)
    {
        switch (head?.code)
        {
            case Credited:
                UserDataManager.Instance.SetPayUser();
                AudioManager.Instance.PlayTones(AudioTones.RewardWin);
                // When the reply's content is not taken, success is not reported and the caller
                // hears false.
                if (!UserDataManager.Instance.TakeOrder(reply))
                    break;
                Report(EventEnum.SubmitOrderResultSucc, orderId);
                Records.SendRecordToAppsFlyer(orderId);
                return true;
            // Reached when the reply gives no head; the failure is reported without a sound or
            // tip.
            case null:
                Report(EventEnum.SubmitOrderResultFail, orderId);
                break;
            case Refused:
                Fail(EventEnum.SubmitOrderResultFail, orderId);
                break;
            // With 200, 201 and null handled above, this takes all codes but 202, which passes
            // silently and returns false because this reply added nothing.
            case not CreditedBefore:
                UIAlertMgr.Tell(head.msg);
                break;
        }
        return false;
    }
}
