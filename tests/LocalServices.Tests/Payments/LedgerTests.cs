/*
 * Checks the store's ledger, which sells to devices, remembers sales and lets them be acknowledged
 * and consumed. Requests go through AskStore, Sell and Tell; Owned shows what a device still has,
 * Sales what the ledger holds. A one-time product belongs to the device until it is consumed, a
 * subscription until it runs out. Refusals are told apart by HTTP status, so the tests compare
 * numbers such as 403, 404 and 409.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class LedgerTests() : PaymentTest(isOnDisk: true)
{
    [Fact]
    public async Task PricesAreTheCataloguesAndUnknownIdsAreLeftOut()
    {
        // The pass is asked for under both types and comes back once; 9999 is left out without an
        // error.
        var prices = (await AskStore("prices", $"inapp=1001,9999,{Pass}&subs={Pass}")).Reply!["products"]!;

        Assert.Equal(["1001", Pass], prices.Select(price => (string)price["id"]!));
        // Micros are millionths of the currency: 0.99 × 1,000,000 = 990,000.
        prices[0].Has("{price:'$0.99', micros:990000, currency:'USD', itemType:'inapp'}");
    }

    [Fact]
    public async Task ASaleIsTheDevicesUntilItIsConsumedAndOutlivesTheServices()
    {
        var sale = await Sell("1001", "as given");
        JObject.Parse(sale.Receipt).Has(
            $"{{packageName:'the.app', productId:'1001', purchaseTime:{Now.ToUnixTimeMilliseconds()}, purchaseState:0, developerPayload:'as given'}}");
        // The token must not be readable in the data files, yet the sale has to be known again
        // after the restart.
        await Restart(() => Assert.All(Directory.GetFiles(DataFolder), file => Assert.DoesNotContain(sale.Token, File.ReadAllText(file))));

        Assert.Equal((200, 200), (await Tell("acknowledge", sale), await Tell("acknowledge", sale)));
        // Compares the whole sale, so neither the restart nor the acknowledging may have altered
        // it.
        Assert.Equal([sale], await Owned());
        Assert.Empty(await Owned(device: "tablet"));
        // A new request for a product the device still owns is a conflict; after the consuming
        // below it can be sold again.
        Assert.Equal(409, (await AskStore("sell", "product=1001&type=inapp&request=second")).Status);
        // The two failing attempts come before the real one, to show that they leave the sale in
        // place.
        Assert.Equal(404, await Tell("consume", sale, "tablet"));
        Assert.Equal(404, await Tell("consume", sale with { Receipt = sale.Receipt.Replace(sale.Token, "guessed") }));

        Assert.Equal((200, 404, 404), (await Tell("consume", sale), await Tell("consume", sale), await Tell("acknowledge", sale)));
        Assert.Empty(await Owned());
        Assert.NotEqual(sale.OrderId, (await Sell("1001", "")).OrderId);
    }

    [Fact]
    public async Task ARequestThatArrivesManyTimesSellsOnce()
    {
        // The same request name eight times at once, as when a device repeats a call whose reply
        // it missed.
        var replies = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => AskStore("sell", "product=1001&type=inapp&request=one")));

        // One sale is booked, and every reply names that sale instead of an error.
        Assert.Equal(Assert.Single(Sales).OrderId, Assert.Single(replies.Select(reply => Bought.From(reply.Reply!).OrderId).Distinct()));
    }

    [Theory]
    [InlineData("phone", 4096, 200)]
    [InlineData("phone", 4097, 413)]
    [InlineData("stranger", 1, 403)]
    public async Task OnlyDevicesWithAnAccountBuyAndTheLedgerTakesSmallPayloads(string device, int payload, int status)
    {
        // 4096 characters are the most that pass; one more gives 413. An unknown device gets 403
        // however small its payload is.
        Assert.Equal(status, (await AskStore("sell", $"product=1001&type=inapp&request=one&payload={new string('-', payload)}", device)).Status);
        Assert.Equal(status == 200 ? 1 : 0, Sales.Count);
    }

    /// <summary>As one whose first start found no account service, also when its player has signed in since.</summary>
    [Fact]
    public async Task ADeviceWithoutAnAccountBuysForWhomThePayloadNames()
    {
        var bea = await Buyer("bea");
        var order = (string)(await bea.Do("POST api_createOrder?mallid=41"))["recharge_no"]!;
        var account = $$"""{"u_id":"{{bea.Client.Session.Id}}"}""";

        // The main road wants the account's id in the payload, the direct road the number of an
        // order. Each is refused on the other road.
        foreach (var (payload, road, status) in new[]
        {
            ("", "main", 403), ("{}", "main", 403), ("""{"u_id":"nobody"}""", "main", 403), (order, "main", 403), (account, "main", 200),
            ("", "direct", 403), ("1", "direct", 403), (account, "direct", 403), (order, "direct", 200),
        })
        {
            // The road doubles as the request name, so the accepted sale reuses the name of
            // refused ones: a refusal must not use it up.
            var form = Form(("product", road == "main" ? "1001" : Gift), ("type", "inapp"), ("payload", payload), ("road", road), ("request", road));
            Assert.Equal((payload, road, status), (payload, road, (await AskStore("sell", form, "stranger")).Status));
        }
        // The refused rows have left no sale behind.
        Assert.Equal([account, order], Sales.Select(sale => sale.Payload));
    }

    [Fact]
    public async Task APendingSaleIsPaidAMinuteLaterAndCannotBeConsumedBefore()
    {
        var sale = await Sell("1001", "", "&pay=later");
        Now = Now.AddSeconds(59);
        // At 59 seconds the sale is still pending, state 2. It can be acknowledged, but consuming
        // it is a conflict.
        Assert.Equal(("2", 200, 409), (sale["purchaseState"], await Tell("acknowledge", sale), await Tell("consume", sale)));
        Assert.Equal([sale], await Owned());

        Now = Now.AddSeconds(1);
        // At 60 seconds the listed receipt changes to state 0 without any call to pay.
        Assert.Equal("0", Assert.Single(await Owned())["purchaseState"]);
    }

    [Fact]
    public async Task TheRoadsDoNotSeeEachOthersSalesAndASubscriptionIsListedWhileItRuns()
    {
        var (gift, pass) = (await Sell(Gift, "1", "&road=direct"), await Sell(Pass, ""));
        Assert.Equal([pass], await Owned());
        Assert.Equal([gift], await Owned("direct"));
        // The gift is not found, as Tell names no road here, while the pass is found but can't be
        // consumed.
        Assert.Equal((404, 409), (await Tell("consume", gift), await Tell("consume", pass)));

        Now = Now.AddDays(30);
        // The pass ends exactly 30 days after its sale, with no call to end it.
        Assert.Empty(await Owned());
    }
}
