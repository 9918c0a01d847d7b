/*
 * Plays the native store client in memory, with its purchases, a log of calls and the errors that
 * tests set. The native bridge creates a Connection, which takes the store found in Current. Its
 * store operations go through Answer, which logs the call, picks an error or does the work, and
 * replies to the listener. Purchases belong to the store and not to a connection, so they outlast
 * a reset or a restart.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.Sdk.Tests.Payment;

/// <summary>A store of any kind in memory. It sells at once, and fails where a test tells it to.</summary>
internal sealed class ScriptedStore
{
    /// <summary>
    /// A connection keeps the store it found here when it was created, even if another is set
    /// later.
    /// </summary>
    public static ScriptedStore Current { get; set; } = new();

    public List<NativePurchase> Owned { get; } = [];

    /// <summary>Every call, with the time on the loop's clock.</summary>
    public List<(string Name, string Arguments, float Time)> Calls { get; } = [];

    /// <summary>The error code with which a call fails, for as long as it stands here.</summary>
    public Dictionary<string, string> Failing { get; } = [];

    /// <summary>Calls that do their work and then report a failure.</summary>
    public HashSet<string> LosingReply { get; } = [];

    public int OpenConnections { get; private set; }

    /// <summary>
    /// Only counts up, so the number of a consumed order does not come back.
    /// </summary>
    private int sales;

    public IEnumerable<string> ArgumentsOf(string name) => Calls.Where(call => call.Name == name).Select(call => call.Arguments);

    public NativePurchase Sell(string sku, string type = "inapp", int state = 0)
    {
        // One number marks the order, id, token, receipt and signature, so a value found in a
        // request leads back to its sale.
        var number = ++sales;
        Owned.Add(new NativePurchase
        {
            ItemType = type,
            Sku = sku,
            State = state,
            OrderId = $"order{number}",
            PurchaseId = $"id{number}",
            Token = $"secret-token{number}",
            OriginalJson = $"secret-receipt{number}",
            Signature = $"secret+signature{number}",
        });
        return Owned[^1];
    }

    public sealed class Connection
    {
        private readonly ScriptedStore store = Current;
        /// <summary>
        /// Once set, Answer returns at once: the connection neither logs nor replies any more.
        /// </summary>
        private bool isDestroyed;

        public Connection(HostActivity? activity, int paymentType) => store.OpenConnections++;

        public static bool USE_LEGACY_VERSION { get; set; }

        public static string? GOOGLE_PLAY＿PAYMENTKEY { get; set; }

        public void Init(NativeProxy listener) => Answer("init", "", listener, "onInitialized", () => null);

        public void PurchaseFlow(string sku, string type, string account, string payload, string orderNumber, NativeProxy listener) =>
            Answer("purchaseFlow", $"{sku}|{type}|{account}|{orderNumber}|{payload}", listener, "onPurchased", () => new NativeList([store.Sell(sku, type)]));

        /// <summary>
        /// Pending purchases and subscriptions are in the list too; telling them apart is left to
        /// the client.
        /// </summary>
        public void QueryPurchases(NativeProxy listener) =>
            Answer("queryPurchases", "", listener, "onQueryPurchasesFinished", () => new NativeList(store.Owned));

        /// <summary>
        /// Changes nothing in the store, so it can be repeated as long as the order is owned. After
        /// a consume it fails.
        /// </summary>
        public void AcknowledgePurchase(NativePurchase purchase, string payload, NativeProxy listener) =>
            Answer("acknowledge", purchase.OrderId!, listener, "onAcknowledgeFinished", () => null, isPossible: Find(purchase) != null);

        /// <summary>
        /// Ownership is checked before the work runs, so a second consume of the same order fails
        /// and gives no purchase.
        /// </summary>
        public void Consume(NativePurchase purchase, string payload, NativeProxy listener) =>
            Answer("consume", purchase.OrderId!, listener, "onConsumeFinished", () => store.Owned.Remove(Find(purchase)!) ? purchase : null, Find(purchase) != null);

        /// <summary>
        /// The details say inapp for subscriptions as well. The log keeps just the two sizes, such
        /// as 100+30, from which a test reads the pages.
        /// </summary>
        public void QuerySkuDetails(NativeList inApp, NativeList subs, NativeProxy listener) =>
            Answer("prices", $"{inApp.Size()}+{subs.Size()}", listener, "onSkuDetailsResponse",
                () => new NativeList(inApp.Items.Concat(subs.Items).Select(id => new NativeSkuDetails("inapp", (string)id!, "$" + id, 990000, "USD"))));

        public bool OnActivityResult(int requestCode, int resultCode, object? intent)
        {
            store.Calls.Add(("activityResult", $"{requestCode},{resultCode}", Time.RealTime));
            return true;
        }

        public void Destroy()
        {
            isDestroyed = true;
            store.OpenConnections--;
        }

        /// <summary>
        /// Compares tokens, so it does not matter whether the client hands back the same object
        /// that Owned holds.
        /// </summary>
        private NativePurchase? Find(NativePurchase purchase) => store.Owned.Find(owned => owned.Token == purchase.Token);

        private void Answer(string name, string arguments, NativeProxy listener, string method, Func<object?> work, bool isPossible = true)
        {
            if (isDestroyed) return;
            // Logged before the outcome is chosen, so failed calls are in Calls too.
            store.Calls.Add((name, arguments, Time.RealTime));
            // The activity result arrives before the listener is told of the purchase.
            if (name == "purchaseFlow") HostActivityBridge.DeliverActivityResult(7, -1, null);
            // A purchase that is not owned gets 8, even if Failing names another code for the
            // call.
            var code = isPossible ? store.Failing.GetValueOrDefault(name) : "8";
            // A failing call skips its work: a failed purchaseFlow sells nothing, and a failed
            // consume leaves the order owned.
            var result = code == null ? work() : null;
            // Has to follow the work, so that the store has changed while the caller hears error 2
            // and gets no result.
            if (store.LosingReply.Contains(name)) (code, result) = ("2", null);
            NativeBridge.Answer(listener, method, code == null ? NativeError.None : new NativeError(code, "32"), result);
        }
    }
}
