/*
 * Stops the client at a chosen moment of a purchase, starts it again and requires that the
 * purchase is completed without the buyer's help. A case either leaves the store's sheet open or
 * buys and runs to a certain request, which the services carry out or refuse. KillAndStart then
 * begins a new run, with the same account or another, and ThePromiseHolds counts the sales. The
 * other tests add slow delivery and outages that last into the new run.
 */
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Promise;

public sealed class KillTests : PromiseTest
{
    /// <summary>The last request that the services get, and whether they do its work. The client never hears the answer.</summary>
    private static readonly Dictionary<string, (string Product, string? Last, bool IsDone)> Moments = new()
    {
        ["sheet open"] = (Pack, null, false),
        ["sold"] = (Pack, Sell, true),
        ["acknowledged"] = (Pack, Acknowledge, true),
        ["notify booked but unanswered"] = (Pack, Notify, true),
        ["notify answered"] = (Pack, Consume, false),
        ["consumed"] = (Pack, Consume, true),
        ["during the delivery check"] = (Pack, Query, true),
        ["direct: order made"] = (Gift, null, false),
        ["direct: sold"] = (Gift, Sell, true),
        ["direct: record stored"] = (Gift, Finish, false),
        ["direct: credited but unanswered"] = (Gift, Finish, true),
        ["subscription: sold"] = (Pass, Sell, true),
        ["subscription: notified"] = (Pass, NotifyPass, true),
    };

    /// <summary>
    /// Each of the thirteen moments is tried with the same account and with another one.
    /// </summary>
    public static IEnumerable<object[]> Cases => Moments.Keys.SelectMany(moment => new object[][] { [moment, false], [moment, true] });

    [Theory]
    [MemberData(nameof(Cases))]
    public void TheNextStartFinishesThePurchase(string moment, bool asAnotherAccount)
    {
        var (product, last, isDone) = Moments[moment];
        // With no last request the order exists but nobody has paid, so the sheet is left open and
        // no sale is expected later.
        if (last == null)
        {
            Order(product);
            Client.SeesSheet();
        }
        else
        {
            // Refusing a request stops the purchase just before that step takes effect. "notify
            // answered", for example, refuses Consume, so Notify is complete and the pack is not
            // yet consumed.
            if (!isDone)
                Client.Services.PrepareStanding(last, Down);
            Buy(product);
            RunTo(last);
        }

        KillAndStart(asAnotherAccount);
        // The stored record must lead to exactly one Finish in the new run, not to a repeat for
        // each trigger.
        if (moment == "direct: record stored")
            Assert.Equal(1, Client.RequestsFor(Finish));

        ThePromiseHolds(sales: last == null ? 0 : 1);
        // The client has the buyer on record from the store's answer on. Before that, the order's payload names him.
        if (product == Pack && last is Sell or Acknowledge or Notify)
            Assert.Equal(BuyersAccount, Assert.Single(Client.Services.Requests, request => request.Path == Notify).Parameter("trelvanid"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASlowDeliveryIsSeenByTheNextStart(bool isBoughtTwice)
    {
        Client.Services.Area<OrderBook>().DeliveryDelay = TimeSpan.FromMinutes(1);
        // A leftover entry for an order that cannot arrive must not keep the real one from being
        // noticed.
        SdkMgr.AwaitDelivery("an order that is never delivered", Pack, BuyersAccount);
        Buy(Pack);
        RunTo(Query);
        if (isBoughtTwice)
        {
            // The second order's check takes the place of the first one's.
            Client.Pass(31);
            Buy(Pack);
            Client.Pass(6);
        }
        KillAndStart(asAnotherAccount: false);
        Client.Pass(12);
        // Confirms that the new run began its checks before anything was delivered; otherwise the
        // case would not test waiting.
        Assert.All(Client.Services.Area<OrderBook>().Orders, order => Assert.False(order.IsDelivered));

        // Moves the services' clock past the one-minute delay, so the orders count as delivered
        // without a real wait.
        Client.Services.Clock.Offset += TimeSpan.FromMinutes(2);
        ThePromiseHolds(sales: isBoughtTwice ? 2 : 1, afterSeconds: 40);
    }

    [Fact]
    public void AGiftComesAsSoonAsTheStoreAnswersTheNextStart()
    {
        Buy(Gift);
        RunTo(Sell);
        // The new run cannot learn of the gift while Purchases is down. Once that is lifted, the
        // promise must hold with no extra seconds granted.
        KillAndStart(asAnotherAccount: false, () => Client.Services.PrepareStanding(Purchases, Down));
        Client.Pass(60);
        Client.Services.TakeAway(Purchases);

        ThePromiseHolds(sales: 1);
    }

    [Fact]
    public void AStartWithAnUnfinishedPackOutlastsAnOutageOfGatewayAndLogin()
    {
        const string Login = "/api_login", Busy = "The server is busy.";
        Client.Services.PrepareStanding(Notify, Down);
        Buy(Pack);
        RunTo(Notify);
        // These steps run while the start is held up by the failing login. Notify has to be tried
        // even then, and both services return before "Try again" is tapped, so that the login can
        // succeed.
        KillAndStart(asAnotherAccount: false, () =>
        {
            Client.Services.PrepareStanding(Notify, Down);
            Client.Services.PrepareStanding(Login, PreparedReply.Code(500, Busy));
            Client.Sees(Busy);
            UIAlertMgr.Tell("Another message.");
            Client.Pass(60);
            Assert.True(Client.RequestsFor(Notify) > 0);
            Client.Services.TakeAway(Notify);
            Client.Services.TakeAway(Login);
            Client.TapText("Try again");
            Client.Confirm();
        });

        ThePromiseHolds(sales: 1, afterSeconds: 50);
    }
}
