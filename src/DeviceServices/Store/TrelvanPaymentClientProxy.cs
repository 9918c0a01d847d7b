/*
 * Connects the payment SDK's bridge to the test store. Register creates the one store and ties the
 * native class name to this type, so it must run before a connection is made. Each operation calls
 * the store and hands the outcome to Answer, which sends the listener an error object first and
 * the values after it. After Destroy a connection stays silent, though requests already under way
 * run on.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.DeviceServices;

/// <summary>One connection of the SDK to the test store. The public members are what the bridge calls.</summary>
public sealed class TrelvanPaymentClientProxy
{
    private const int PurchaseRequest = 10001, ActivityOk = -1, ActivityCancelled = 0;
    private const string CancelCode = "-3", ClientSituation = "10";

    private static TestStore? installed;

    /// <summary>
    /// Taken when the connection is made: a later Register reaches only the connections that come
    /// after it.
    /// </summary>
    private readonly TestStore store = installed!;
    private bool isDestroyed;

    static TrelvanPaymentClientProxy() => ProcessState.Register(() => (installed, USE_LEGACY_VERSION, GOOGLE_PLAY＿PAYMENTKEY) = (null, false, null));

    public TrelvanPaymentClientProxy(HostActivity? activity, int paymentType)
    {
    }

    public static bool USE_LEGACY_VERSION { get; set; }

    /// <summary>Not used: the gateway checks the receipts.</summary>
    public static string? GOOGLE_PLAY＿PAYMENTKEY { get; set; }

    // Asks nobody, because the SDK never repeats a failed set-up.
    public void Init(NativeProxy listener) => Answer(listener, "onInitialized", store.IsAvailable ? StoreResult.Ok : StoreResult.Unavailable);

    /// <summary>
    /// Null id lists count as empty. A failure still sends a list, an empty one, unlike
    /// QueryPurchases.
    /// </summary>
    public void QuerySkuDetails(NativeList? inAppSkus, NativeList? subSkus, NativeProxy listener) =>
        store.Prices(inAppSkus?.Items ?? [], subSkus?.Items ?? [], (result, prices) => Answer(listener, "onSkuDetailsResponse", result, new NativeList(prices)));

    public void PurchaseFlow(string sku, string flowType, string? accountId, string? developerPayload, string? orderNumber, NativeProxy listener) =>
        store.Buy(sku, flowType, developerPayload ?? "", (result, purchase) =>
        {
            // The activity result goes out before "onPurchased". It depends on the purchase alone,
            // so a declined card and a closed page both count as cancelled here, and only the
            // error in the answer tells them apart.
            if (!isDestroyed)
                HostActivityBridge.DeliverActivityResult(PurchaseRequest, purchase == null ? ActivityCancelled : ActivityOk, null);
            // The purchase list keeps its place even when it is null, so the listener gets the
            // same number of arguments either way.
            Answer(listener, "onPurchased", result, [purchase == null ? null : new NativeList([purchase])]);
        });

    /// <summary>
    /// Null stands for a failed query, so that it isn't taken for a player who owns nothing.
    /// </summary>
    public void QueryPurchases(NativeProxy listener) =>
        store.Purchases((result, owned) => Answer(listener, "onQueryPurchasesFinished", result, [result == StoreResult.Ok ? new NativeList(owned) : null]));

    public void AcknowledgePurchase(NativePurchase purchase, string? developerPayload, NativeProxy listener) =>
        store.Acknowledge(purchase, result => Answer(listener, "onAcknowledgeFinished", result));

    public void Consume(NativePurchase purchase, string? developerPayload, NativeProxy listener) =>
        store.Consume(purchase, result => Answer(listener, "onConsumeFinished", result, purchase));

    /// <summary>
    /// Only claims the request code that PurchaseFlow uses. The purchase itself reaches the
    /// listener through Answer.
    /// </summary>
    public bool OnActivityResult(int requestCode, int resultCode, object? intent) => requestCode == PurchaseRequest;

    public void Destroy() => isDestroyed = true;

    internal static void Register(ServiceLink services)
    {
        // On this road the store's page also offers "Pay later", which the direct one leaves out.
        installed = new TestStore(services, isDirect: false);
        NativeBridge.Register(IAPClientAndroid.NativeClass, typeof(TrelvanPaymentClientProxy));
    }

    /// <summary>
    /// Cancelled gets the code "-3" in place of its own number; other failures send their enum
    /// number as the code and their name as the text.
    /// </summary>
    private static NativeError ErrorOf(StoreResult result) =>
        result == StoreResult.Ok ? NativeError.None : new(result == StoreResult.Cancelled ? CancelCode : $"{(int)result}", ClientSituation, $"{result}");

    private void Answer(NativeProxy listener, string operation, StoreResult result, params object?[] values)
    {
        if (!isDestroyed)
            NativeBridge.Answer(listener, operation, [ErrorOf(result), .. values]);
    }
}
