/*
 * Runs the client's life around one store connection. Initialize opens it, OnInitialized builds
 * the transaction manager and starts either Samsung's start-up commits or the recurring query, and
 * ReportSetUp tells those who wait. The other parts of the class share the store, querier,
 * transactions and listener fields, and take a null transactions as "not set up or already ended".
 * Destroy is final.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Buys at the store and sees each purchase through to the gateway. This part is its life: set-up and end.</summary>
/// <param name="isQueryEnabled">Whether it keeps asking the store for unfinished purchases.</param>
public sealed partial class TrelvanInAppPurchaseClient(TrelvanConfiguration configuration, TrelvanPaymentType paymentType, bool isQueryEnabled = true)
{
    private const string Tag = "TrelvanInAppPurchaseClient";

    private readonly IAPStorage storage = new();
    private readonly MockGeneralPayment mockPayment = new(configuration, CurrentAccount);
    private TrelvanPurchaseListener? listener;
    private IAPClient? store;
    private TransactionQuerier? querier;
    private QueryPurchasesScheduler? queryScheduler;
    private IAPPurchaseProcessTask? startUpTask;
    private TrelvanPaymentInited? awaitingSetUp;
    /// <summary>
    /// Null until the set-up has ended. Success is stored here too, as an error object that has not
    /// occurred.
    /// </summary>
    private TrelvanError? setUpResult;
    /// <summary>
    /// Set only by Destroy and not reset; answers that arrive late check it before they go on.
    /// </summary>
    private bool isFinalised;

    /// <summary>There from a good set-up until the end.</summary>
    private IAPTransactionsManager? transactions;

    private static string CurrentAccount => TrelvanInAppPurchase.GetAccountCompactProxy().GetTrelvanId();

    /// <summary>Sets the store up, once. Later calls hear the result of the first; a failure is for good.</summary>
    public void Initialize(TrelvanPaymentInited? onInited, HostActivity? activity = null)
    {
        // Callbacks add up here while the set-up runs. Two calls before the result start one
        // connection, and both callbacks hear the outcome; a third call afterwards is answered
        // from setUpResult.
        awaitingSetUp += onInited;
        if (setUpResult != null)
        {
            ReportSetUp(setUpResult);
        }
        else if (store == null)
        {
            // The querier must exist before Init, because OnInitialized uses it on Samsung.
            querier = new TransactionQuerier(configuration, paymentType);
            store = new IAPClient(paymentType, configuration, activity);
            store.Init(OnInitialized);
        }
    }

    public void SetPurchaseListener(TrelvanPurchaseListener? purchaseListener) => listener = purchaseListener;

    public void SetPurchaseDialog(TrelvanMockPurchaseDialog? dialog) => mockPayment.SetPurchaseDialog(dialog);

    public bool GetIsAvailable() => transactions != null;

    public bool OnActivityResult(int requestCode, int resultCode, object? intent)
    {
        UniformLogger.Info(Tag, $"onActivityResult({requestCode},{resultCode})");
        return store?.OnActivityResult(requestCode, resultCode, intent) ?? false;
    }

    /// <summary>What is unfinished stays at the store, where the next client finds it.</summary>
    public void Destroy()
    {
        if (isFinalised) return;
        // With the listener gone, outcomes that still come in reach nobody. The store closes last,
        // after all that works through it has been stopped.
        UniformLogger.Info(Tag, "destroy.");
        (isFinalised, listener) = (true, null);
        queryScheduler?.Stop();
        transactions?.Destroy();
        transactions = null;
        startUpTask?.Destory();
        querier?.Destroy();
        UniformLogger.Info(Tag, "Destroying PaymentClient.");
        store?.Destroy();
    }

    private void OnInitialized(TrelvanError error)
    {
        // Being destroyed outweighs the store's own answer. On either path transactions stays
        // null, so the client remains unavailable.
        if (isFinalised || error.IsOccurred())
        {
            ReportSetUp(isFinalised ? TrelvanError.Instantiated(PaymentErrors.Destroyed, PaymentErrors.Client, 0) : error);
            return;
        }

        // From here GetIsAvailable is true, on Samsung even before the start-up commits are
        // through and the set-up is reported.
        transactions = new IAPTransactionsManager(configuration, paymentType);
        transactions.Init(this);
        if (paymentType == TrelvanPaymentType.Samsung)
        {
            startUpTask = new IAPPurchaseProcessTask(configuration, paymentType);
            querier!.Query((_, owned) =>
            {
                // Every order gets a buyer on record before the first commit starts. A null list
                // counts as empty, so the set-up can still end.
                owned?.ForEach(AdoptOrder);
                new QuietCommits(startUpTask, null, () => ReportSetUp(error)).Run(owned ?? []);
            });
            return;
        }
        if (isQueryEnabled)
        {
            queryScheduler = new QueryPurchasesScheduler(configuration, paymentType);
            queryScheduler.Start(OnQueryPurchasesScheduleResult);
        }
        ReportSetUp(error);
    }

    private void ReportSetUp(TrelvanError result)
    {
        // The field is cleared before the callbacks run, so one that calls Initialize again is
        // answered by itself and the earlier ones are not called twice.
        var awaiting = awaitingSetUp;
        (setUpResult, awaitingSetUp) = (result, null);
        foreach (var onInited in Delegate.EnumerateInvocationList(awaiting)) GameCall.Run(() => onInited(result));
    }

    private void OnQueryPurchasesScheduleResult(TrelvanError error, List<TrelvanIAPPurchase>? owned)
    {
        if (owned == null) return;
        UniformLogger.Info(Tag, "Owned purchases: " + owned.Count);
        // The product being bought is left to the buying flow, which handles the store's answer
        // itself. While "a" is in progress, owned "a" and "b" pass on only "b".
        transactions?.ProcessTransactions(owned.Where(purchase => purchase.GetSku() != itemInProgress));
    }

    // An order whose buyer is on record stays theirs, whoever is signed in now.
    private void AdoptOrder(TrelvanIAPPurchase purchase)
    {
        if (storage.BuyerOf(purchase) == null) StoreBuyer(purchase, CurrentAccount, configuration.GameId, payload);
    }

    /// <summary>
    /// The account is a parameter because the buying flow passes the one signed in when it began,
    /// which may have changed by the time the store answers.
    /// </summary>
    private void StoreBuyer(TrelvanIAPPurchase purchase, string account, string gameId, TrelvanPaymentPayload? gamePayload) =>
        storage.CachePurchaseInfo(new PurchaseInfoCache(purchase.GetOrderId(), account, gameId, IAPPayload.ForItem(configuration, account, gamePayload)));
}
