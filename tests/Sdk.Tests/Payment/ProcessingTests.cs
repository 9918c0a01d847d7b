/*
 * Follows an order after the sale: acknowledge at the store, notify to the gateway, then consume,
 * with timed retries until it is done. Prepare starts the client, LetPass lets its timers run, and
 * the store's calls, the requests and Heard show how each order fared. Outcomes by Processor come
 * from a tap, those by Scheduler from the timer.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests.Payment;

public class ProcessingTests : PaymentTest
{
    private const string Failed = "Gateway 120308 by Processor";

    [Fact]
    public void TheQueueTakesOneOrderEvery15SecondsAndTheStoreIsAskedEvery30()
    {
        Store.Sell(Pack);
        Store.Sell(Pack);
        Store.Sell(OtherPack);
        Prepare();
        var start = Time.RealTime;
        LetPass(62);

        // The second order of one pack waits for a later query. Each commit asks the store once, too.
        Assert.Equal(["order1", "order3", "order2"], Store.ArgumentsOf("consume"));
        Assert.Equal([15, 30, 45], SecondsOf("acknowledge"));
        // The regular queries fall at 0, 30 and 60, and those of the commits at 15, 30 and 45,
        // hence 30 twice.
        Assert.Equal([0, 15, 30, 30, 45, 60], SecondsOf("queryPurchases"));

        // The 0.05 makes up for times that fall just short: 14.98 becomes 15.03 and is cut to 15,
        // not 14.
        IEnumerable<int> SecondsOf(string name) => Store.Calls.Where(call => call.Name == name).Select(call => (int)(call.Time - start + 0.05f));
    }

    [Theory]
    [InlineData("acknowledge")]
    [InlineData("queryPurchases")]
    [InlineData(Notify)]
    public void NothingIsConsumedBeforeTheGatewayHasIt(string failing)
    {
        Prepare();
        // In the gateway case this entry matches no store call and has no effect; the reply code 3
        // does the failing instead.
        Store.Failing[failing] = "6";
        if (failing == Notify) Reply(Notify, 3);
        Buy(Pack);
        // 16 seconds hold one tick of the queue, which accounts for the single failure by
        // Scheduler.
        LetPass(16);
        Assert.Empty(Store.ArgumentsOf("consume"));

        Store.Failing.Clear();
        Reply(Notify, 2);
        LetPass(31);
        Assert.Equal([Failed, "Gateway 120308 by Scheduler", "order1 Delivered by Scheduler"], Heard);
        Assert.Empty(Store.Owned);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapFinishesTheWaitingOrderAndTheNextTapBuys(bool isTickDue)
    {
        Prepare();
        Break(Notify);
        Buy(Pack);
        Reply(Notify, 2);
        // With order1 unfinished, this tap opens no purchase. It commits order1 again and delivers
        // it as Processor.
        Module.Pay(Item(Pack), null, null);
        // Makes the timer due while the tap's work is still under way. The expected acknowledges,
        // one for the failed attempt and one for the tap, show that the timer does not take up
        // order1 as well.
        if (isTickDue) Step(15.5f);
        Settle();
        Buy(Pack);
        LetPass(46);

        Assert.Equal([Failed, "order1 Delivered by Processor", "order2 Delivered by Processor"], Heard);
        Assert.Equal(["order1", "order1", "order2"], Store.ArgumentsOf("acknowledge"));
    }

    [Fact]
    public void AConsumeThatLostItsReplyIsNoFailure()
    {
        Prepare();
        // The store does drop the order but answers with an error. The client must still report
        // delivery and let the next tap buy order2.
        Store.LosingReply.Add("consume");
        Buy(Pack);
        Buy(Pack);
        LetPass(16);

        Assert.Equal(["order1 Delivered by Processor", "order2 Delivered by Processor"], Heard);
    }

    [Fact]
    public void AnAcceptedOrderIsTriedAgainWithoutAlarm()
    {
        Prepare();
        Store.Failing["consume"] = "6";
        Buy(Pack);
        Store.Failing.Clear();
        // The gateway accepted the order at the first attempt, so delivery has been reported
        // already. The retry now fails at the notify, and Heard must not grow.
        Break(Notify);
        LetPass(16);
        Assert.Equal(["order1 Delivered by Processor"], Heard);

        Reply(Notify, 2);
        LetPass(31);
        Assert.Empty(Store.Owned);
    }

    [Fact]
    public void APendingOrderGoesToTheGatewayOnlyOnceItIsPaid()
    {
        // State 2 is pending: over two ticks the order is reported once as PendingDeliver and not
        // sent. After the change to 0, the notify carries the receipt that the store holds by
        // then, not the one seen first.
        var order = Store.Sell(Pack, state: 2);
        Prepare();
        LetPass(31);
        Assert.Empty(RequestsTo(Notify));

        (order.State, order.OriginalJson) = (0, "paid receipt");
        LetPass(15);
        Assert.Equal(["order1 PendingDeliver by Scheduler", "order1 Delivered by Scheduler"], Heard);
        Assert.Equal("paid receipt", Assert.Single(RequestsTo(Notify)).Parameter("signed_data"));
    }

    [Fact]
    public void ASubscriptionIsNotifiedUntilTheGatewayHasItAndNeverAgain()
    {
        Prepare();
        Reply(SubNotify, 5);
        Buy(Pass);
        // For a subscription this error code counts as accepted, so the game hears Delivered.
        Reply(SubNotify, 120413);
        LetPass(46);
        // The acceptance has to outlast the restart: the two requests are the refused one and the
        // accepted one.
        Restart();
        Prepare();
        LetPass(16);

        Assert.Equal([Failed, "order1 Delivered by Scheduler"], Heard);
        Assert.Equal(2, RequestsTo(SubNotify).Count);
    }

    [Fact]
    public void AfterAKillTheNotifyStillNamesTheBuyer()
    {
        Prepare();
        var buyer = Account;
        // Runs only until the acknowledge goes out, so the notify has not been sent when another
        // account logs in. Buyer and payload must then come from what was kept for order1, not
        // from the current player.
        Module.Pay(Item(Pack), null, new TrelvanPaymentPayload("hero", 3));
        while (!Store.ArgumentsOf("acknowledge").Any()) Step(0.001f);
        KeyValueStore.Abandon();

        Restart();
        Player.LogInWith(Player.Services.Publisher.TokenFor(Providers.Facebook, "Ann"));
        Prepare();
        LetPass(16);

        var notify = Assert.Single(RequestsTo(Notify));
        Assert.NotEqual(buyer, Account);
        Assert.Equal(buyer, notify.Parameter("trelvanid"));
        Assert.Contains("\"cha_id\":\"hero\"", notify.Parameter("payload"));
        Assert.DoesNotContain("hero", KeyValueStore.GetText("trelvan.sdk.payment.payload.order1"));
    }

    [Fact]
    public void TheNextClientFinishesWhatTheEndedOneHadBegun()
    {
        Prepare();
        Module.Pay(Item(Pack), null, null);
        while (!Store.ArgumentsOf("acknowledge").Any()) Step(0.001f);
        // Ends the client between acknowledge and delivery. It reports nothing itself; the next
        // client finds the order at the store, and its timer finishes it.
        ModulesManager.ShareInstance().Reset();
        Prepare();
        LetPass(16);

        Assert.Equal(["order1 Delivered by Scheduler"], Heard);
        Assert.Empty(Store.Owned);
    }
}
