/*
 * Checks the main road of payment, from the list of cards through the gateway's notification to
 * delivery in the game. A test sells at the store, passes the receipt on with Notify, and asks the
 * game server about the order. In these tests Notify gives 1 while a booked order waits, 2 once it
 * is delivered and 3 when the claim is refused. Time moves only when a test sets Now, which
 * decides when slow orders fall due and passes run out.
 */
using System.Security.Cryptography;
using System.Text;

namespace Hushery.LocalServices.Tests;

/// <summary>
/// The data lies on disk so that orders survive Restart.
/// </summary>
public class GatewayTests() : PaymentTest(isOnDisk: true)
{
    [Fact]
    public async Task TheHubListsAllButTheGiftWithCrossedKeysAndKnowsItsTag()
    {
        const string Path = "/pay/hub/get_card_list";
        var lists = (await Ann.Client.Account("GET", Path))["data"]!;
        Assert.Equal("1001 1002 1003 1004 1101 1102 1103 2101 3101", string.Join(' ', lists["card_list"]!.Select(card => card["id"])));
        // Items 7 and 8 are 2101 and 3101 in the list above. The first points to the pass, which
        // itself appears among the subscriptions.
        lists["card_list"]![7].Has($"{{category:1, type:99, related_sc_id:'{Pass}', price_usd:'4.99'}}");
        lists["card_list"]![8].Has("{category:1, type:11}");
        Assert.Single(lists["sub_card_list"]!).Has($"{{id:'{Pass}', category:2}}");

        using var first = await Ann.Client.Signed("GET", Path, "");
        // Sending the first reply's tag back must give 304, so an unchanged list is not sent
        // again.
        using var second = await Ann.Client.Signed("GET", Path, "", ("If-None-Match", first.Headers.ETag!.Tag));
        Assert.Equal(304, (int)second.StatusCode);
    }

    [Theory]
    [InlineData("1001", 0, 40, 0, 60)]
    [InlineData("1002", 0, 220, 0, 341)]
    [InlineData("1102", 32, 0, 52, 0)]
    [InlineData("3101", 0, 0, 0, 0)]
    public async Task AFirstPurchaseCountsTwiceAndLaterOnesAddTheRebate(string product, int keys, int diamonds, int laterKeys, int laterDiamonds)
    {
        // The later amounts are balances after both purchases. For 1002 the first gives 2 × 110 =
        // 220 and the second 110 + 11 = 121, together 341. For 1102 it is 2 × 16 = 32, then 16 + 4
        // = 20, together 52. 3101 credits nothing but is still booked twice.
        var bea = await Buyer("bea");
        await Buy(product, bea);
        Assert.Equal(new(keys, diamonds), bea.Balances);
        await Buy(product, bea);
        Assert.Equal((new Amounts(laterKeys, laterDiamonds), 2), (bea.Balances, Orders.Count));
    }

    [Fact]
    public async Task AnOrderIsCreditedOnceToWhomItsReceiptNamesHoweverOftenAndByWhomeverItIsClaimed()
    {
        var (bea, cy) = (await Buyer("bea"), await Buyer("cy"));
        var sale = await Sell("1001", bea);
        var query = $"GET api_queryOrder&order_id={sale.OrderId}&book_id=0";
        // Before the gateway has been notified, the game server knows nothing of the sale, and
        // finishing by hand can't make up for that.
        await bea.IsRefused(201, query);
        await bea.IsRefused(201, "POST api_devFinishOrder?product_id=1001&sn=" + sale.OrderId);

        // Sixteen notifications at once, each naming cy in the query. The receipt decides, so bea
        // is credited, and once.
        var codes = await Task.WhenAll(Enumerable.Range(0, 16).Select(_ => Task.Run(() => Notify(sale, query: "?trelvanid=" + cy.Client.Session.Id))));
        Assert.All(codes, code => Assert.Equal(2, code));
        // The wrong product 1004 has no effect: the balance stays at the 40 diamonds of 1001.
        await bea.Do("POST api_devFinishOrder?product_id=1004&sn=" + sale.OrderId);
        await cy.Do("POST api_devFinishOrder?product_id=1004&sn=" + sale.OrderId);

        (await bea.Do(query)).Has("{bkey:0, diamond:40, ticket:0}");
        // For somebody else's order the call succeeds but returns nothing, and so gives cy no
        // amounts.
        Assert.False((await cy.Do(query)).HasValues);
        Assert.Equal((1, new Amounts()), (Orders.Count, cy.Balances));
    }

    [Fact]
    public async Task AskingForALaterOrderLeavesAnEarlierOneDelivered()
    {
        Server.Area<OrderBook>().DeliveryDelay = TimeSpan.FromSeconds(35);
        var bea = await Buyer("bea");
        await Notify(await Sell("1001", bea));
        // The first order falls due at 35 seconds and the second, notified at 10, at 45. The
        // question comes at 40, between the two.
        Now = Now.AddSeconds(10);
        var later = await Sell("1101", bea);
        await Notify(later);

        Now = Now.AddSeconds(30);
        await bea.IsRefused(201, $"GET api_queryOrder&order_id={later.OrderId}");
        // Though the question was about the later order and was refused, the earlier one has been
        // delivered with its 40 diamonds.
        Assert.Equal((1, 40), (Orders.Count(order => order.IsDelivered), bea.Balances.Diamonds));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task ASlowOrderIsDeliveredOnceWhenItIsDueOrFinishedByHandAlsoAfterARestart(bool isFinishedByHand)
    {
        Server.Area<OrderBook>().DeliveryDelay = TimeSpan.FromSeconds(35);
        var sale = await Sell("1001", await Buyer("bea"));
        // A repeated notification neither books a second order nor speeds up the first.
        Assert.Equal((1, 1), (await Notify(sale), await Notify(sale)));
        // The restart happens one second before the order is due, so both the order and its due
        // time must come from disk.
        await Restart(() => Now = Now.AddSeconds(34));
        var bea = await LogIn("bea", hasAccount: true);
        var query = $"GET api_queryOrder&order_id={sale.OrderId}";
        await bea.IsRefused(201, query);
        if (isFinishedByHand)
            (await bea.Do("POST api_devFinishOrder?sn=" + sale.OrderId)).Has("{diamond:40}");

        // Reaches the 35 seconds. If the order was already finished by hand, nothing more may be
        // added: the balance is 40 and not 80.
        Now = Now.AddSeconds(1);
        (await bea.Do(query)).Has("{diamond:40}");
        Assert.Equal((2, 40), (await Notify(sale), bea.Balances.Diamonds));
    }

    [Theory]
    [InlineData("changed receipt")]
    [InlineData("foreign key")]
    [InlineData("no signature")]
    [InlineData("pending")]
    [InlineData("other app")]
    [InlineData("unknown buyer")]
    [InlineData("direct road")]
    [InlineData("subscription")]
    public async Task AFalseClaimBooksNothing(string fault)
    {
        var bea = await Buyer("bea");
        // Some faults lie in the sale itself and are made here; the rest start from a good sale
        // and are made below.
        var sale = await (fault switch
        {
            "pending" => Sell("1001", bea, "&pay=later"),
            "unknown buyer" => Sell("1001", """{"u_id":"nobody"}"""),
            "direct road" => Sell(Gift, bea, "&road=direct"),
            "subscription" => Sell(Pass, bea),
            _ => Sell("1001", bea),
        });
        // The receipt is genuine but names the package used before the restart.
        if (fault == "other app")
            await Restart(() => Package = "another.app");
        using var foreign = RSA.Create(1024);
        // The changed receipt keeps its old signature, which no longer fits. The foreign key makes
        // a well-formed signature over the unchanged text, so only the key is wrong.
        var claim = fault switch
        {
            "changed receipt" => sale with { Receipt = sale.Receipt.Replace("\"1001\"", "\"1004\"") },
            "foreign key" => sale with
            {
                Signature = Convert.ToBase64String(foreign.SignData(Encoding.UTF8.GetBytes(sale.Receipt), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)),
            },
            "no signature" => sale with { Signature = "?" },
            _ => sale,
        };

        Assert.Equal(3, await Notify(claim));
        Assert.Empty(Orders);
    }

    [Fact]
    public async Task AGoodReceiptInARequestWithoutTheGamesSignatureBooksNothing()
    {
        // Receipt and signature of the sale are good here; what is missing is the signature of the
        // request, which Signed would add.
        await Ann.Client.Post("/pay/gateway/android/app/notify", (await Sell("1001", await Buyer("bea"))).Claim);

        Assert.Empty(Orders);
    }

    [Theory]
    [InlineData("samsung/app/notify")]
    [InlineData("apple/app/notify")]
    [InlineData("apple/sub/notify")]
    public async Task AnotherStoresReceiptIsNoSuccess(string path)
    {
        using var reply = await Ann.Client.Signed("POST", "/pay/gateway/" + path, "receipt_data=");

        Assert.Equal(404, (int)reply.StatusCode);
    }

    [Fact]
    public async Task APassIsHeldFor30DaysByItsBuyerAndItsLinkedProductGivesTheSame()
    {
        var (bea, cy) = (await Buyer("bea"), await Buyer("cy"));
        var sale = await Sell(Pass, bea);
        (await cy.Client.Account("POST", "/pay/gateway/android/sub/notify", sale.Claim)).Has($"{{'error.code':0, 'data.u_id':'{bea.Client.Session.Id}'}}");
        // The same pass notified again gets a code of its own, and the checks below show that bea
        // still holds it.
        Assert.Equal(120413, await Notify(sale, "sub"));
        Assert.Equal((true, false), (await Holds(bea), await Holds(cy)));

        // A day lies between the two purchases, so at day 30 bea's pass has just ended while cy's
        // has run for 29 days.
        Now = Now.AddDays(1);
        await Buy("2101", cy);
        Now = Now.AddDays(29);
        Assert.Equal((false, true), (await Holds(bea), await Holds(cy)));
        Assert.Equal((150, 150), (bea.Balances.Diamonds, cy.Balances.Diamonds));

        static async Task<bool> Holds(TestPlayer player)
        {
            var reply = await player.Client.Account("POST", $"/pay/gateway/trade/app/is_subscription_available?trelvanid={player.Client.Session.Id}&item_id={Pass}");
            var isHeld = (bool)reply["data"]!["is_available"]!;
            // The account service and the game server must agree on who holds the pass, so each
            // question checks both.
            Assert.Equal(isHeld, (await player.Do("GET api_getOwnProductIDS"))["ids"]!.Values<string>().Contains(Pass));
            return isHeld;
        }
    }
}
