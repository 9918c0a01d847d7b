/*
 * Checks that the game server credits an order of the direct road once, to its buyer, and only for
 * a sale that fits it. A test creates an order, sells the product with the order's number as
 * payload, and then claims the sale by one of the ways that Claim writes. Afterwards it looks at
 * the booked orders, the balances and the sales the store still lists: a credited sale is gone
 * from there, a refused one stays.
 */
namespace Hushery.LocalServices.Tests;

/// <summary>The direct road at the game server.</summary>
public class GameOrderTests : PaymentTest
{
    private static readonly Amounts GiftAmounts = new(10, 60);

    [Theory]
    [InlineData("finish", "recover")]
    [InlineData("recover", "second variant")]
    [InlineData("second variant", "finish")]
    public async Task AnOrderIsCreditedOnceEvenAfterItsCancel(string first, string second)
    {
        var bea = await Buyer("bea");
        var sale = await SellGift(bea);
        await bea.Do("POST api_cancelOrder?recharge_no=" + sale["developerPayload"]);

        // Three claims, so both a repeat of the same way and a change to another are covered. The
        // rows are arranged so that each way comes first once and second once.
        foreach (var way in new[] { first, first, second })
            (await bea.Do(Claim(way, sale))).Has("{bkey:10, diamond:60, ticket:0}");

        // The claim credits the order but leaves its cancel mark in place.
        Assert.True(Assert.Single(Server.Area<OrderArea>().GameOrders).IsCancelled);
        Assert.Single(Orders);
        // The sale has been consumed at the store, so nothing is left to recover.
        Assert.Empty(await Owned("direct"));
        Assert.Empty((await bea.Do("GET api_getPackageList"))["package"]!);
        // The gift can be had once: its id 41, which could be ordered before, is now refused, and
        // with another code than 42.
        await bea.IsRefused(208, "POST api_createOrder?mallid=41");
        await bea.IsRefused(202, "POST api_createOrder?mallid=42");
    }

    [Theory]
    [InlineData("finish")]
    [InlineData("recover")]
    public async Task AnotherPlayersClaimIsRefusedAndCreditsTheBuyer(string way)
    {
        var (bea, cy) = (await Buyer("bea"), await Buyer("cy"));
        // The caller is refused, yet the sale counts for the player whose order it paid, as the
        // balances below show.
        await cy.IsRefused(202, Claim(way, await SellGift(bea)));

        Assert.Equal((GiftAmounts, new Amounts()), (bea.Balances, cy.Balances));
        Assert.Empty(await Owned("direct"));
    }

    [Theory]
    [InlineData("secretword")]
    [InlineData("order_token")]
    [InlineData("datasignature")]
    [InlineData("google_orderid")]
    [InlineData("productid")]
    [InlineData("recharge_no")]
    public async Task AFalseFieldBooksNothing(string field)
    {
        var bea = await Buyer("bea");
        // Puts AAAA in front of the field's value. The search needs an ampersand before the name,
        // which is why Claim begins with is_sandbox, a field not tested here. A name that did not
        // match would leave the claim good and fail the test.
        await bea.IsRefused(208, Claim("finish", await SellGift(bea)).Replace($"&{field}=", $"&{field}=AAAA"));

        Assert.Empty(Orders);
        // The sale stays with the store, so an honest claim can still follow.
        Assert.Single(await Owned("direct"));
    }

    [Fact]
    public async Task ASaleThatHasNotPaidForTheOrderBooksNothing()
    {
        var bea = await Buyer("bea");
        var (cheap, dear) = (await Order(bea, 1001), await Order(bea, 1004));
        // Three sales: one that fits the cheap order, one of another product carrying the dear
        // order's number, and one of the right product and number sold on the main road.
        var (honest, misnamed, ofMainRoad) = (await Sell("1001", cheap, "&road=direct"), await Sell("1101", dear, "&road=direct"), await Sell("1004", dear));

        // A genuine sale of 1001 is presented for the order of 1004.
        await bea.IsRefused(208, Claim("finish", honest).Replace(cheap, dear));
        // Here the order id of one sale comes with the token of another.
        await bea.IsRefused(202, Claim("recover", honest).Replace(honest.Token, misnamed.Token));
        foreach (var sale in new[] { misnamed, ofMainRoad })
        {
            await bea.IsRefused(208, Claim("finish", sale));
            await bea.IsRefused(202, Claim("recover", sale));
        }
        Assert.Empty(Orders);
    }

    private static async Task<string> Order(TestPlayer player, int shopId) => (string)(await player.Do("POST api_createOrder?mallid=" + shopId))["recharge_no"]!;

    private static string Claim(string way, Bought sale)
    {
        // The number, product and token are read from the sale's own receipt, so an unchanged
        // claim agrees with itself.
        var finish = "POST api_finishOrder?is_sandbox=0&" + Form(("recharge_no", sale["developerPayload"]), ("productid", sale["productId"]), ("secretword", ProofWord));
        // The field datasignature carries the signature in the first way but the token in the
        // other two. Any word besides the two named gives the recover call.
        return way switch
        {
            "finish" => finish + "&payment_type=1&" + Form(("google_orderid", sale.OrderId), ("order_token", sale.Token), ("datasignature", sale.Signature)),
            "second variant" => finish + "&payment_type=2&" + Form(("ios_orderid", sale.OrderId), ("datasignature", sale.Token)),
            _ => "POST api_recoverOrder?" + Form(("order_id", sale.OrderId), ("datasignature", sale.Token)),
        };
    }

    /// <summary>
    /// The order comes first, because its number has to be in the sale's payload.
    /// </summary>
    private async Task<Bought> SellGift(TestPlayer buyer) => await Sell(Gift, await Order(buyer, 41), "&road=direct");
}
