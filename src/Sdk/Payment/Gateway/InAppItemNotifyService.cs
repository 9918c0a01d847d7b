/*
 * Picks the gateway call for a consumable's receipt by the payment type fixed at construction, and
 * passes the gateway's answer on to the caller's callback unchanged.
 */
using System.Globalization;
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

public delegate void InAppItemNotifyFinished(bool isSuccess, TrelvanPaymentDeliveryState state, TrelvanIAPPurchase purchase);

/// <summary>Hands the receipt of a consumable to the gateway, in the form of this kind of store.</summary>
public sealed class InAppItemNotifyService(TrelvanConfiguration configuration, TrelvanPaymentType paymentType)
{
    private readonly PurchaseGatewayService gateway = new(configuration);

    public void NotifyInAppItem(
        TrelvanIAPPurchase purchase, string trelvanId, string gameId, int serverId, string? charId, string payload, InAppItemNotifyFinished done)
    {
        var server = serverId.ToString(CultureInfo.InvariantCulture);
        // IOS alone takes Apple's route; the other types are told apart in SubmitForGooglePlay.
        // The callback must not be null, since converting it raises before anything is sent.
        if (paymentType == TrelvanPaymentType.IOS) gateway.SubmitForApple(purchase, gameId, trelvanId, server, charId, payload, done.Invoke);
        else gateway.SubmitForGooglePlay(paymentType, purchase, gameId, trelvanId, server, charId, payload, done.Invoke);
    }
}
