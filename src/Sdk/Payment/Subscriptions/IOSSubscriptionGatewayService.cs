/*
 * Delivers App Store receipts to the gateway and asks whether a product can be bought. Both
 * requests put the ids in the query and the receipt in the form, and leave the reading of the
 * reply to SubscriptionReply.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Subscriptions of the App Store.</summary>
public sealed class IOSSubscriptionGatewayService(TrelvanConfiguration configuration) : SubscriptionGatewayService(configuration, Platform.IOS)
{
    /// <summary>
    /// The account is optional here: when the data is no object or has no "u_id", the result is a
    /// success with a null account.
    /// </summary>
    public override void NotifySubscription(SubscriptionSubmitParam request, SubscriptionNotifiedListener? listener) => Post(
        "/pay/gateway/apple/sub/notify",
        new() { ["trelvanid"] = request.TrelvanID, ["game_id"] = request.GameId, ["transaction_id"] = request.OrderId ?? "" },
        new() { ["receipt_data"] = request.PurchaseData ?? "", ["payload"] = request.Payload },
        NotifyReply(data => (string?)(data as JObject)?["u_id"], listener));

    /// <summary>
    /// A success must carry both flags, as the casts raise on a missing one. Each error comes with
    /// both flags false, so check the error first.
    /// </summary>
    public override void IsCanPurchase(SubscriptionCanPurchaseSubmitParam request, IsCanPurchaseListener? listener) => Post(
        "/pay/gateway/apple/sub/is_subscription_available",
        AboutProduct(request.TrelvanID, request.GameId, request.ProductId),
        new() { ["receipt_data"] = request.PurchaseData },
        new SubscriptionReply<(bool IsAvailable, bool HasSubscription)>(
            "1207",
            data => ((bool)data!["is_available"]!, (bool)data["has_subscription"]!),
            (false, false),
            (error, answer, retry) => listener?.Invoke(error, answer.IsAvailable, answer.HasSubscription, retry)));
}
