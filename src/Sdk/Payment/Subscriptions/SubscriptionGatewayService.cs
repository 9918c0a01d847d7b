/*
 * Sends subscription requests to the gateway and turns the replies into listener calls. For picks
 * the subclass for the store; each subclass supplies its own NotifySubscription, while Post,
 * AboutProduct and NotifyReply are shared. A SubscriptionReply accompanies each request and
 * produces the error, the value and the retry advice.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>
/// The retry advice is filled only when the gateway refused the request; it is null after a
/// success, a transport failure or an exception.
/// </summary>
public delegate void SubscriptionNotifiedListener(TrelvanError error, NotifySubscriptionResult result, RequestRetryProfile? retry);

/// <param name="isAvailable">True when the account holds the subscription, so that it can't be bought.</param>
public delegate void SubscriptionAvailableListener(TrelvanError error, bool isAvailable, RequestRetryProfile? retry);

public delegate void IsCanPurchaseListener(TrelvanError error, bool isAvailable, bool hasSubscription, RequestRetryProfile? retry);

/// <summary>The gateway's requests about subscriptions, as far as all stores share them.</summary>
public abstract class SubscriptionGatewayService
{
    private readonly GatewayClient gateway;
    private readonly Platform platform;

    private protected SubscriptionGatewayService(TrelvanConfiguration configuration, Platform platform) =>
        (gateway, this.platform) = (new GatewayClient(configuration), platform);

    /// <summary>
    /// Any payment type other than IOS gets the Android service.
    /// </summary>
    public static SubscriptionGatewayService For(TrelvanConfiguration configuration, TrelvanPaymentType paymentType) =>
        paymentType == TrelvanPaymentType.IOS ? new IOSSubscriptionGatewayService(configuration) : new AndroidSubscriptionGatewayService(configuration);

    /// <summary>Delivers a receipt. An order that the gateway already has counts as a success.</summary>
    public abstract void NotifySubscription(SubscriptionSubmitParam request, SubscriptionNotifiedListener? listener);

    /// <summary>
    /// Sends no form. An error also gives false, so false means "not held" only when there is no
    /// error. A null listener drops the answer, but the request is still sent.
    /// </summary>
    public void IsSubscriptionAvailable(SubscriptionAvailableParam request, SubscriptionAvailableListener? listener) =>
        Post("/pay/gateway/trade/app/is_subscription_available", AboutProduct(request.TrelvanID, request.GameId, request.ProductId), null,
            new SubscriptionReply<bool>("1206", data => (bool)data!["is_available"]!, false, (error, held, retry) => listener?.Invoke(error, held, retry)));

    /// <summary>Only the App Store can be asked this; for the others the listener is never called.</summary>
    public virtual void IsCanPurchase(SubscriptionCanPurchaseSubmitParam request, IsCanPurchaseListener? listener)
    {
    }

    private protected static Dictionary<string, string> AboutProduct(string trelvanId, string gameId, string productId) =>
        new() { ["trelvanid"] = trelvanId, ["game_id"] = gameId, ["item_id"] = productId };

    /// <summary>
    /// Builds the reply handler for both stores, which differ only in how they read the account. A
    /// transport failure gives code 120502, an exception 120503 and a refusal 120504. The exception
    /// is a refusal with CommittedBefore: the receipt was delivered earlier, so it becomes a
    /// success, though without an account.
    /// </summary>
    private protected static IServiceRequestFinishListener NotifyReply(Func<JToken?, string?> readAccount, SubscriptionNotifiedListener? listener) =>
        new SubscriptionReply<NotifySubscriptionResult>(
            "1205",
            data => new(NotifySubscriptionResultState.Success, readAccount(data)),
            new(NotifySubscriptionResultState.Fail),
            (error, result, retry) => listener?.Invoke(error, result, retry))
        {
            // Receipts differ from the other requests here, which report refusals under Client and
            // transport failures with the fixed 5001.
            RefusalSituation = PaymentErrors.Server,
            TellsTransportCode = true,
            Harmless = (PaymentErrors.CommittedBefore, new(NotifySubscriptionResultState.Success)),
        };

    /// <summary>
    /// Adds the platform chosen by the subclass to each request; a null form means that the query
    /// says it all.
    /// </summary>
    private protected void Post(string path, Dictionary<string, string> query, Dictionary<string, string>? form, IServiceRequestFinishListener reply) =>
        gateway.Post(path, platform, query, form, reply);
}
