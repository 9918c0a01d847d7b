using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

// What becomes of purchases. There is no shop yet that could make one.
public partial class TrelvanSDKManager
{
    public void OnPayOrSubscribeToSuccess(TrelvanIAPPurchase purchase, TrelvanPurchaseResult result) { }

    public void OnPayOrSubscribeToFailed(TrelvanError error, TrelvanPurchaseFailureType type, TrelvanIAPPurchase? purchase) { }

    public void OnPayOrSubscribeToStartingFailed(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule) { }

    public void OnPayOrSubscribeToFailedForHasSubscribe() { }

    public void OnPayOrSubscribeToCancel(TrelvanIAPPurchase? purchase) { }

    public void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInsteadFail(string message) { }
}
