/*
 * Checks when a purchase may begin and what the game hears if it may not, from the client's set-up
 * to the store's purchase flow. Prepare loads the products and sets up the client, Buy runs a
 * purchase to its end, and the store's Failing table or a prepared reply puts the obstacle in the
 * way. Outcomes arrive in Heard through the listener methods of the base class, while the store's
 * recorded calls show whether it was reached.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests.Payment;

public class BuyingTests : PaymentTest
{
    [Theory]
    [InlineData("-3", "Canceled 120309 by Processor")]
    [InlineData("6", "Purchase 120307-6 by Processor")]
    public void AFailureAtTheStoreLeavesThePackForSale(string code, string heard)
    {
        Prepare();
        Store.Failing["purchaseFlow"] = code;
        Buy(Pack);
        // The failed flow sold nothing and used up no order number, so the purchase after it
        // becomes order1.
        Store.Failing.Clear();
        Buy(Pack);

        Assert.Equal([heard, "order1 Delivered by Processor"], Heard);
    }

    [Fact]
    public void ASecondTapIsRefusedWhileTheFirstGoesOn()
    {
        Prepare();
        // Pay is left without Settle, so the first purchase is still under way when Buy taps
        // again. Buy then settles both.
        Module.Pay(Item(Pack), null, null);
        Buy(Pack);

        Assert.Equal(["busy 120304", "order1 Delivered by Processor"], Heard);
        Assert.Single(Store.ArgumentsOf("purchaseFlow"));
    }

    [Fact]
    public void AFailedSetUpIsForGood()
    {
        Store.Failing["init"] = "3";
        Assert.Equal("3", Prepare());
        Store.Failing.Clear();
        // The store would now accept init, yet the first result, 3, is given again, and buying
        // stops with 120303.
        Assert.Equal("3", Prepare());
        Buy(Pack);

        Assert.Equal(["not started 120303--1"], Heard);
    }

    [Fact]
    public void ASecondSetUpOpensNothingAndTheEndClosesAll()
    {
        List<string> results = [];
        Module.Initialize(error => results.Add($"first {error}"), null);
        // Comes while the first set-up is still running, and both callbacks are answered with 0.
        Module.Initialize(error => results.Add($"second {error}"), null);
        Prepare();
        // Counted once set-up has ended, so that the third Initialize can be seen to open no
        // further connection.
        var connections = Store.OpenConnections;
        Module.Initialize(error => results.Add($"third {error}"), this);
        Buy(Pack);

        Assert.Equal(["first 0", "second 0", "third 0"], results);
        Assert.InRange(connections, 1, int.MaxValue);
        Assert.Equal(connections, Store.OpenConnections);
        Assert.Equal(["order1 Delivered by Processor"], Heard);

        ModulesManager.ShareInstance().Reset();
        Module.Initialize(error => results.Add($"late {error}"), this);
        // The reset comes before a frame has run and cuts the set-up off. Its callback still gets
        // an answer, 120312-0, and no connection is open after 35 seconds.
        ModulesManager.ShareInstance().Reset();
        Store.Calls.Clear();
        LetPass(35);
        Assert.Equal("late 120312-0", results[^1]);
        Assert.Equal(0, Store.OpenConnections);
    }

    [Theory]
    [InlineData(Pass, "20000002", "false", "held 20000001")]
    [InlineData(Pass, "30000001", "false", "order2 Delivered by Processor")]
    [InlineData(Pass, "30000001", "true", "not started 120305-101")]
    [InlineData(Pass, "30000001", "{}", "not started 120313-102")]
    [InlineData(LinkedPass, Pass, "false", "order2 Delivered by Processor")]
    [InlineData(LinkedPass, Pass, "true", "not started 120305-101")]
    public void ASubscriptionIsSoldOnlyToWhoLacksIt(string product, string ownedAtStore, string isHeld, string heard)
    {
        Prepare();
        // This sale takes order1, so a purchase that goes through is order2.
        Store.Sell(ownedAtStore, "subs");
        // The value goes in as raw JSON. {} is neither true nor false, and the purchase then ends
        // with 120313-102.
        Reply(IsHeld, 0, $$"""{"is_available":{{isHeld}}}""");
        Buy(product);

        Assert.Equal([heard], Heard);
        // A linked pass is looked up under the pass it is related to, so the gateway is asked for
        // 20000001 also when 2101 is bought.
        Assert.All(RequestsTo(IsHeld), request => Assert.Equal(Pass, request.Parameter("item_id")));
    }

    [Theory]
    [InlineData(TrelvanPaymentServiceEnumeration.IOS, Pass, "not started 120313-103")]
    [InlineData(TrelvanPaymentServiceEnumeration.Samsung, Pack, "Purchase 120314-301 by Processor")]
    public void WithoutReceiptOrOrderNumberTheStoreStaysShut(TrelvanPaymentServiceEnumeration kind, string product, string heard)
    {
        // The order number comes as a JSON string, and "0" counts as none, so the Samsung purchase
        // fails with 120314-301.
        Reply("/pay/gateway/samsung/app/create", "\"0\"");
        Prepare(kind);
        Buy(product);

        Assert.Equal([heard], Heard);
        Assert.Empty(Store.ArgumentsOf("purchaseFlow"));
    }

    [Fact]
    public void SamsungCommitsWhatIsLeftBeforeItIsReady()
    {
        Reply("/pay/gateway/samsung/app/notify", 2);
        var pending = Store.Sell(Pack, state: 2);
        // This one, order2, is paid, so set-up commits and consumes it, while order1 in state 2
        // stays with the store.
        Store.Sell(OtherPack);
        // Cached before set-up to show that the commit neither drops nor overwrites the buyer
        // noted for order2.
        new IAPStorage().CachePurchaseInfo(new("order2", "earlier buyer", Player.GameId, "{}"));

        Assert.Equal("0", Prepare(TrelvanPaymentServiceEnumeration.Samsung));
        Assert.Equal([pending], Store.Owned);
        Assert.Empty(Heard);
        Assert.Equal("earlier buyer", new IAPStorage().GetTrelvanIdOfPurchaseInfo("order2")?.TrelvanId);
    }
}
