/*
 * Gives the payment tests a player, a scripted store and prepared replies, and is itself the
 * listener that turns purchase outcomes into short lines in Heard. Tests usually call Prepare
 * first, then Buy or the client itself, and compare Heard, the store's calls or the recorded
 * requests. The loop's time moves on through Step, which first waits for outstanding replies;
 * Settle and LetPass are built on it.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests.Payment;

/// <summary>A logged-in player with a scripted store. Hub and gateway answer with prepared replies, which accept everything at first.</summary>
public abstract class PaymentTest : IDisposable, TrelvanPurchaseListener
{
    protected const string Pack = "1001", OtherPack = "1002", Pass = "20000001", LinkedPass = "2101", Repayable = "3101";
    protected const string CardList = "/pay/hub/get_card_list", UserLimit = "/pay/hub/get_user_limit";
    protected const string Notify = "/pay/gateway/android/app/notify", SubNotify = "/pay/gateway/android/sub/notify";
    protected const string IsHeld = "/pay/gateway/trade/app/is_subscription_available";

    protected PaymentTest()
    {
        // Has to come before Restart, because a connection takes its store from Current when it is
        // created.
        ScriptedStore.Current = Store;
        Restart();
        // LinkedPass is an in-app card that points to Pass, the one card in the subscription list.
        ServeCards([Card(Pack), Card(OtherPack), Card(LinkedPass, category: 99, related: Pass), Card(Repayable, category: 11)], [Card(Pass, type: 2)]);
        Reply(UserLimit, 0, "[]");
        Reply(Notify, 2);
        Reply(SubNotify, 0, """{"u_id":"7"}""");
        Reply(IsHeld, 0, """{"is_available":false}""");
    }

    private protected Player Player { get; } = new();

    private protected ScriptedStore Store { get; } = new();

    /// <summary>The outcomes that the game has heard.</summary>
    protected List<string> Heard { get; } = [];

    /// <summary>
    /// Fetched anew at each use, so a test that has reset the modules does not go on with the ended
    /// client.
    /// </summary>
    protected TrelvanInAppPurchase Module => Player.Sdk.GetPreparedInAppPurchase();

    protected TrelvanConfiguration Configuration => Player.Sdk.Configuration;

    protected static string Account => TrelvanInAppPurchase.GetAccountCompactProxy().GetTrelvanId();

    public void Dispose()
    {
        Player.Dispose();
        GC.SuppressFinalize(this);
    }

    public void OnTrelvanPurchaseStartingFinished(TrelvanError error, TrelvanPurchaseRestrictionRuleImposedOn? rule) => Heard.Add($"not started {error}");

    public void OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(TrelvanGameItem? item) => Heard.Add($"held {item?.GetId()}");

    /// <summary>
    /// Notes the order id, not the item, so two purchases of one pack can be told apart. A finished
    /// purchase must bring a result, or this throws.
    /// </summary>
    public void OnTrelvanPurchaseFinished(
        TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanIAPPurchase purchase, TrelvanPurchaseResult? result) =>
        Heard.Add($"{purchase.GetOrderId()} {result!.GetDeliveryState()} by {handleType}");

    public void OnTrelvanPurchaseFailed(
        TrelvanError error, TrelvanIAPTransactionHandleType handleType, TrelvanPurchaseFailureType failureType, TrelvanIAPPurchase? purchase) =>
        Heard.Add($"{failureType} {error} by {handleType}");

    public void OnTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem(TrelvanError error, TrelvanGameItem item) => Heard.Add($"busy {error}");

    /// <summary>
    /// The parameters are crossed with the JSON names: type is written as category, and category as
    /// type. Card(LinkedPass, category: 99, related: Pass) gives "category":1 and "type":99.
    /// </summary>
    protected static JObject Card(string id, int type = 1, int category = 0, string? related = null) =>
        new() { ["id"] = id, ["name"] = "Card " + id, ["point"] = 1, ["category"] = type, ["type"] = category, ["related_sc_id"] = related };

    /// <summary>Lets all that is under way end, in next to no time.</summary>
    protected static void Settle()
    {
        // 80 frames of 0.0001 seconds move the clock by only 0.008 seconds. Chains of replies and
        // callbacks can run through, while timers of 15 or 30 seconds hardly advance.
        for (var frame = 0; frame < 80; frame++) Step(0.0001f);
    }

    protected static void LetPass(float seconds)
    {
        // Small steps let a timer fire close to its due time, where one large step would jump past
        // several.
        for (var passed = 0f; passed < seconds; passed += 0.1f) Step(0.1f);
        Settle();
    }

    protected static void Step(float seconds)
    {
        // Replies arrive independently of the loop, so a frame waits until none is under way;
        // otherwise the timing would vary from run to run. The message is built after the wait and
        // so lists what is still pending.
        Assert.True(SpinWait.SpinUntil(() => NativeBridge.Answers.IsCompleted && PendingWork.Count == 0, Patience.Time),
            $"A reply never came. This is on its way:\n{PendingWork.List}");
        Loop.Step(seconds);
    }

    protected static TrelvanGameItem Item(string id)
    {
        var item = new TrelvanGameItem();
        item.SetId(id);
        return item;
    }

    /// <summary>
    /// Also serves as a new start of the game within a test. The store object stays, so earlier
    /// purchases are still owned, and the native classes are registered again after the start.
    /// </summary>
    protected void Restart()
    {
        Player.Start();
        NativeValues.Register();
        NativeBridge.Register(IAPClientAndroid.NativeClass, typeof(ScriptedStore.Connection));
    }

    /// <summary>
    /// Code and data go into the reply as raw JSON, so a text needs quotes of its own.
    /// </summary>
    protected void Reply(string path, object code, string data = "null") =>
        Player.Services.PrepareStanding(path, PreparedReply.Status(200, $$"""{"error":{"code":{{code}}},"data":{{data}}}"""));

    /// <summary>
    /// Here the HTTP request itself fails, whereas Reply gives status 200 with an error code
    /// inside.
    /// </summary>
    protected void Break(string path) => Player.Services.PrepareStanding(path, PreparedReply.Status(503));

    protected void ServeCards(IEnumerable<JObject> inApp, IEnumerable<JObject> subs) =>
        Reply(CardList, 0, new JObject { ["card_list"] = new JArray(inApp), ["sub_card_list"] = new JArray(subs) }.ToString());

    protected List<RecordedRequest> RequestsTo(string path) => [.. Player.Services.Requests.Where(request => request.Path == path)];

    /// <summary>Loads the products and sets the store up, as the game does. Gives the set-up's result.</summary>
    protected string Prepare(TrelvanPaymentServiceEnumeration kind = TrelvanPaymentServiceEnumeration.Default)
    {
        Configuration.PaymentServiceEnumeration = kind;
        Player.Sdk.LoadProducts(null, null);
        Settle();
        // Stays as it is if the callback never comes, so a silent set-up shows in the test's
        // comparison.
        var result = "no answer";
        Player.Sdk.PrepareInAppPurchase(this, error => result = error.ToString());
        Settle();
        return result;
    }

    protected void Buy(string id)
    {
        // Only Pass goes through SubscribeTo. LinkedPass is bought with Pay although it is tied to
        // a subscription.
        if (id == Pass) Module.SubscribeTo(Item(id), null, new TrelvanPaymentPayload("hero", 3));
        else Module.Pay(Item(id), null, new TrelvanPaymentPayload("hero", 3));
        Settle();
    }
}
