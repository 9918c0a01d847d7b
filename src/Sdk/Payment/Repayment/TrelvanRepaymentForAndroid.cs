/*
 * Runs repayments from the support desk. Initialize builds the product loader and the purchase
 * querier and connects the purchase client, and it has to come before the other calls can reach
 * the store. QueryProducts then lists what can be paid for, and Repay starts a purchase whose
 * outcome returns through the OnTrelvanPurchase callbacks. These translate it into the repayment
 * listener's terms, using the product kept in currentItem.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Support;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Lists and sells the products that the support desk offers to pay for again, with a purchase client of its own.</summary>
/// <param name="desk">Is shown again when a purchase has ended.</param>
public sealed class TrelvanRepaymentForAndroid : AbstractBaseModule, ITrelvanRepayment, TrelvanPurchaseListener
{
    private const string Tag = "TrelvanRepayment";
    private const TrelvanPaymentType Store = TrelvanPaymentType.GooglePlay;

    private readonly TrelvanInAppPurchaseClient client;
    private readonly IMurlodeskHelper desk;
    private IAPItemsLoadingManager? loader;
    private TransactionQuerier? querier;
    private ITrelvanRepaymentListener? listener;
    /// <summary>
    /// The client's callbacks carry no TrelvanProduct, so the one being paid for is kept here until
    /// the next Repay replaces it.
    /// </summary>
    private TrelvanProduct? currentItem;

    public TrelvanRepaymentForAndroid(TrelvanConfiguration? configuration, TrelvanContent? content, IMurlodeskHelper desk) : base(configuration, content)
    {
        this.desk = desk;
        // The shop's client looks for unfinished purchases, also for these.
        client = new TrelvanInAppPurchaseClient(this.configuration, Store, isQueryEnabled: false);
    }

    public object? RepaymentCompatProxy { get; private set; }

    public void Initialize(HostActivity? activity, ITrelvanRepaymentListener? repaymentListener)
    {
        UniformLogger.Info(Tag, "Initialize");
        // Set ahead of the check below, so a repeated call still swaps the listener although the
        // rest, including the new activity, is ignored.
        listener = repaymentListener;
        if (loader != null)
        {
            UniformLogger.Info(Tag, "Do not repeatedly call initialize !");
            return;
        }
        // No list of needed ids is given, so the load reports all products;
        // LoadItemsForProductListener narrows them to the repayable ones.
        loader = new IAPItemsLoadingManager(configuration, Store, "android", null, activity);
        querier = new TransactionQuerier(configuration, Store, activity);
        // Set before the client is initialized, so that no outcome can arrive without a receiver.
        client.SetPurchaseListener(this);
        client.Initialize(_ => UniformLogger.Info(Tag, "Initialize ok"), activity);
    }

    public void SetRepaymentCompatProxy(object? proxy) => RepaymentCompatProxy = proxy;

    public bool IsAvailable() => client.GetIsAvailable();

    public void Repay(TrelvanProduct item)
    {
        if (!IsAvailable())
        {
            // Uses the item passed in, as currentItem may still hold the product of an earlier
            // purchase.
            listener?.OnRepaymentFailed(Failure(PaymentErrors.RepaymentNotStarted), item);
            return;
        }
        listener?.OnTransactionPurchasePurchasing(TrelvanError.NoneError(), item);
        currentItem = item;
        // The client takes a game item, of which only the id is filled in; type, category and
        // prices stay at their defaults.
        var product = new TrelvanGameItem();
        product.SetId(item.Id);
        client.Pay(product, null, new TrelvanPaymentPayload("", 0));
    }

    public void QueryProducts(ITrelvanProductQueryListener? queryListener) => configuration.MainThreadHost.AddRunnable(() =>
    {
        var query = new LoadItemsForProductListener(querier, queryListener);
        // LoadItems refuses while another load runs, and there is no loader before Initialize. The
        // query is then answered through the cache callback with an empty list, which makes it
        // fall back on the products remembered from an earlier load. So of two quick queries the
        // second needn't wait for the first.
        if (loader?.LoadItems(query) != true) query.OnLoadCachePaymentItemsFinished([]);
    });

    public bool OnActivityResult(int requestCode, int resultCode, object? data) => client.OnActivityResult(requestCode, resultCode, data);

    public override void Destroy()
    {
        client.Destroy();
        // With a load still running, the loader closes its store connection only when that load
        // ends.
        loader?.Destroy();
        querier?.Destroy();
    }

    /// <summary>
    /// Handled as a purchase that never began: the error and the rule are dropped, and the listener
    /// gets RepaymentNotStarted.
    /// </summary>
    public void OnTrelvanPurchaseStartingFinished(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule)
    {
        desk.Show();
        listener?.OnRepaymentFailed(Failure(PaymentErrors.RepaymentNotStarted), currentItem);
    }

    public void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(TrelvanGameItem? item)
    {
    }

    public void OnTrelvanPurchaseFinished(
        TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, TrelvanPurchaseResult? result)
    {
        desk.Show();
        listener?.OnTransactionPurchaseFinished(TrelvanError.NoneError(), currentItem);
    }

    /// <summary>
    /// Gateway failures have a callback of their own. Cancellation and all other failures share one
    /// and differ only in the code. The client's own error is not passed on.
    /// </summary>
    public void OnTrelvanPurchaseFailed(
        TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanPurchaseFailureType failureType, TrelvanIAPPurchase? purchase)
    {
        desk.Show();
        var isCanceled = failureType == TrelvanPurchaseFailureType.Canceled;
        if (failureType == TrelvanPurchaseFailureType.Gateway) listener?.OnGatewayFailed(Failure(PaymentErrors.RepaymentGatewayFailed), currentItem);
        else listener?.OnTransactionPurchaseFailed(Failure(isCanceled ? PaymentErrors.RepaymentCanceled : PaymentErrors.RepaymentFailed), currentItem);
    }

    /// <summary>
    /// Gives the same code as an ordinary failure, so the listener can't tell a pending purchase by
    /// it.
    /// </summary>
    public void OnTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem(TrelvanError error, TrelvanGameItem item) =>
        listener?.OnTransactionPurchaseFailed(Failure(PaymentErrors.RepaymentFailed), currentItem);

    private static TrelvanError Failure(string code)
    {
        UniformLogger.Info(Tag, "The repayment failed: " + code);
        return TrelvanError.Instantiated(code, PaymentErrors.Client);
    }
}
