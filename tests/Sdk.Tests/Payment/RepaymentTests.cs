/*
 * Tests repayment through its own client, which reports to a support desk and works on the same
 * scripted store as the shop. The constructor starts the set-up without waiting for it, so a test
 * must Settle before Repay can open a purchase. Answers go to Desk, whose one list keeps the order
 * of calls across its three roles. Prepare is needed only where the shop's client takes part as
 * well.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;
using Trelvan.SDK.Modules.Support;

namespace Hushery.Sdk.Tests.Payment;

public class RepaymentTests : PaymentTest
{
    /// <summary>
    /// Has the values that the scripted store gives for this id, "$" plus the id and 990000 in USD,
    /// so that the texts can be compared.
    /// </summary>
    private static readonly TrelvanProduct Product = new(Repayable, "$" + Repayable, "", "USD", 990000);

    private readonly Desk desk = new();
    private readonly TrelvanRepaymentForAndroid repayment;

    public RepaymentTests()
    {
        repayment = new TrelvanRepaymentForAndroid(Configuration, null, desk);
        repayment.Initialize(null, desk);
    }

    [Theory]
    [InlineData("", "", "purchasing", "show", "finished")]
    [InlineData("purchaseFlow", "-3", "purchasing", "show", "failed 121004")]
    [InlineData("purchaseFlow", "6", "purchasing", "show", "failed 121003")]
    [InlineData("acknowledge", "6", "purchasing", "show", "gateway 121002")]
    public void TheDeskComesBackWithTheResult(string failing, string code, params string[] heard)
    {
        // Comes before the set-up has run a frame, so it ends with 121001. The same call after
        // Settle goes through.
        repayment.Repay(Product);
        Settle();
        // An empty name matches no store call, which leaves the first case without a failure.
        Store.Failing[failing] = code;
        repayment.Repay(Product);
        Settle();

        Assert.Equal(["not started 121001", .. heard], desk.Heard);
    }

    [Fact]
    public void EveryQueryIsAnsweredOnceAlsoWhileTheHubIsDown()
    {
        Query();
        // An order that is owned but not consumed makes the following answers say True.
        Store.Sell(Repayable);
        Break(CardList);
        Query();
        // Asked while the query before it still waits for the card list. Each gets its own answer
        // once the list is back.
        Query();
        ServeCards([Card(Repayable, category: 11)], []);
        // Four seconds outlast the 3-second wait before a failed card list is asked for again.
        LetPass(4);

        Assert.Equal([$"False {Product}", $"True {Product}", $"True {Product}"], desk.Heard);

        void Query()
        {
            repayment.QueryProducts(desk);
            Settle();
        }
    }

    [Fact]
    public void AnOrderThatTheShopsClientFinishedLeavesThisQueueToo()
    {
        Settle();
        Break(Notify);
        repayment.Repay(Product);
        Settle();
        // Brings up the shop's client while order1, left over from the failed notify, is still at
        // the store.
        Prepare();
        Reply(Notify, 2);
        // The shop's tap finishes order1 instead of buying, as the single delivery in Heard shows.
        Buy(Repayable);
        // The repayment's queue must have let go of order1 by now, so this call buys order2 and
        // finishes it.
        repayment.Repay(Product);
        LetPass(16);

        Assert.Equal(["order1 Delivered by Processor"], Heard);
        Assert.Equal(["purchasing", "show", "gateway 121002", "purchasing", "show", "finished"], desk.Heard);
        Assert.Equal(["order1", "order2"], Store.ArgumentsOf("consume"));
    }

    private sealed class Desk : IMurlodeskHelper, ITrelvanRepaymentListener, ITrelvanProductQueryListener
    {
        public List<string> Heard { get; } = [];

        public void Hide() => Heard.Add("hide");

        public void Show() => Heard.Add("show");

        public void OnQueried(TrelvanError error, bool hasUnfinishedOrder, IReadOnlyList<TrelvanProduct> products) =>
            Heard.Add($"{hasUnfinishedOrder} {string.Join(' ', products)}");

        public void OnTransactionPurchasePurchasing(TrelvanError error, TrelvanProduct? item) => Heard.Add("purchasing");

        public void OnRepaymentFailed(TrelvanError error, TrelvanProduct? item) => Heard.Add("not started " + error.GetCode());

        public void OnTransactionPurchaseFinished(TrelvanError error, TrelvanProduct? item) => Heard.Add("finished");

        public void OnGatewayFailed(TrelvanError error, TrelvanProduct? item) => Heard.Add("gateway " + error.GetCode());

        public void OnTransactionPurchaseFailed(TrelvanError error, TrelvanProduct? item) => Heard.Add("failed " + error.GetCode());
    }
}
