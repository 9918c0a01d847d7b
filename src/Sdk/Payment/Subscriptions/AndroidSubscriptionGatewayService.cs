/*
 * Delivers signed purchase data to the gateway's Android address. The ids and the signature travel
 * in the query, the data and the payload in the form.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Subscriptions of every store but Apple's.</summary>
public sealed class AndroidSubscriptionGatewayService(TrelvanConfiguration configuration) : SubscriptionGatewayService(configuration, Platform.Android)
{
    /// <summary>
    /// Absent values are sent as empty text. A success is expected to name the account under
    /// "u_id".
    /// </summary>
    public override void NotifySubscription(SubscriptionSubmitParam request, SubscriptionNotifiedListener? listener) => Post(
        "/pay/gateway/android/sub/notify",
        new()
        {
            ["trelvanid"] = request.TrelvanID,
            ["game_id"] = request.GameId,
            ["signature"] = request.PurchaseDataSignature ?? "",
            ["transaction_id"] = request.OrderId ?? "",
        },
        new() { ["signed_data"] = request.PurchaseData ?? "", ["payload"] = request.Payload },
        NotifyReply(data => data!.Require("u_id"), listener));
}
