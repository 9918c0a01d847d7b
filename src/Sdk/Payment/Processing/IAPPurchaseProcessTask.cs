using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Commits purchases: acknowledge, read anew, notify the gateway, consume. It keeps three store connections for that.</summary>
public sealed partial class IAPPurchaseProcessTask(TrelvanConfiguration configuration, TrelvanPaymentType paymentType)
{
    private const string Tag = "IAPPurchaseProcessTask";

    private readonly TrelvanConfiguration configuration = configuration;
    private readonly TrelvanPaymentType paymentType = paymentType;
    private readonly PurchaseConsumer consumer = new(configuration, paymentType);
    private readonly PurchaseAcknowledgement acknowledgement = new(configuration, paymentType);
    private readonly TransactionQuerier querier = new(configuration, paymentType);
    private readonly InAppItemNotifyService notifyService = new(configuration, paymentType);
    private readonly SubscriptionGatewayService subscriptions = SubscriptionGatewayService.For(configuration, paymentType);
    private readonly IAPStorage storage = new();
    private readonly List<Commit> running = [];
    private TrelvanPaymentPayload? payload;
    private bool isDestroyed;

    public void SetPayload(TrelvanPaymentPayload? value) => payload = value;

    /// <summary>Never raises: whatever goes wrong reaches the listener as the failure of that step.</summary>
    public void Execute(TrelvanIAPPurchase purchase, IAPTransactionStateListener listener)
    {
        var commit = new Commit(this, purchase, listener);
        OrderProgress.Of(purchase).TakeTurn(commit.Start);
    }

    /// <summary>Commits under way go no further. The store still lists their orders, so the next client takes them up.</summary>
    public void Destory()
    {
        isDestroyed = true;
        foreach (var commit in running.ToArray()) commit.End();
        consumer.Destroy();
        acknowledgement.Destroy();
        querier.Destroy();
    }
}
