/*
 * Checks what the shop offers and gives away: product lists, timed free awards, the weekly ladder
 * of rewards and the loading of a catalogue. Tests set balances to empty where they count diamonds
 * or keys, then move Now forwards or backwards and read the running totals in the replies. Many
 * steps depend on the state left by the step before, so their order is part of the test.
 */
namespace Hushery.LocalServices.Tests;

public class ShopTests : PaymentTest
{
    [Fact]
    public async Task TheListsSayWhatThisPlayerWouldGet()
    {
        const string TopUps = "GET api_getRecommendProductList?product_type=2", OwnedIds = "GET api_getOwnProductIDS";
        var bea = await Buyer("bea");
        var shop = await bea.Do("GET api_getProductList");
        shop["diamond_list"]![1].Has("{product_id:'1002', type:2, price:'4.99', diamond_count:110, ratio:10, rebate_diamond:11}");
        // The rebate is the ratio in percent of the count: 10% of 110 diamonds is 11.
        shop["key_list"]![2].Has("{product_id:'1103', type:1, key_count:30, rebate_key:9}");
        Assert.Single((await bea.Do("GET api_getPackageList"))["package"]!).Has("{id:41, price:'1.99', old_price:'5.99', bkey_qty:10, diamond_qty:60}");
        (await bea.Do(TopUps))["data_list"]![1].Has("{count:110, total_count:220, is_double:2}");
        (await Ann.Do(OwnedIds)).Has("{ids:[], first_recharge_tips:1}");
        (await Ann.Do(OwnedIds)).Has("{first_recharge_tips:0}");

        // Before the purchase the top-up promises double, 110 + 110 = 220. Afterwards only the
        // rebate is left, 110 + 11 = 121, while the product not yet bought keeps is_double 2.
        // Ann's two equal requests above show that reading first_recharge_tips once turns it off.
        await Buy("1002", bea);
        (await bea.Do(TopUps)).Has("{'data_list[1].total_count':121, 'data_list[1].is_double':1, 'data_list[0].is_double':2}");
        (await bea.Do(OwnedIds)).Has("{ids:[1002], first_recharge_tips:0}");
    }

    [Fact]
    public async Task TheFreeAwardComesThreeTimesADayWithAnHourBetween()
    {
        const string Claim = "POST api_receiveNewMallAward", Status = "GET api_getNewMallAwardStatus";
        Server.Game.SetBalances(Ann.Id, new());
        (await Ann.Do(Claim)).Has("{finish:0, countdown:3600, 'user_info.diamond':5}");
        Now = Now.AddSeconds(3599);
        (await Ann.Do(Claim)).Has("{countdown:1, 'user_info.diamond':5}");
        // The first round comes 7199 seconds after the first award and brings the second, the next
        // brings the third, and the last finds the day's three used up: 3 * 5 = 15 diamonds.
        for (var hour = 0; hour < 3; hour++)
        {
            Now = Now.AddHours(1);
            await Ann.Do(Claim);
        }
        (await Ann.Do(Status)).Has("{finish:1, 'user_info.diamond':15}");

        // From noon the clock has run 3599 seconds and three hours, to 15:59:59. Nine more hours
        // lead to 00:59:59 on the next day, when the count starts again.
        Now = Now.AddHours(9);
        (await Ann.Do(Status)).Has("{finish:0, countdown:0}");
    }

    [Fact]
    public async Task WaitsThatAClockHasBegunAYearAheadAreOver()
    {
        const string Claim = "POST api_receiveNewMallAward";
        Server.Game.SetBalances(Ann.Id, new());
        Now = Now.AddDays(365);
        await Ann.Do(Claim);
        await Ann.Do("POST api_userFirstGiftApply");
        await Sell("1001", "", "&pay=later");

        // All three waits now begin in the future. The claim pays at once, taking the diamonds
        // from 5 to 10, and starts a new hour; the first gift and the deferred sale are ready too.
        Now = Now.AddDays(-365);
        (await Ann.Do(Claim)).Has("{countdown:3600, 'user_info.diamond':10}");
        (await Ann.Do("POST api_userFirstGift")).Has("{bKey:1, end_time:0}");
        Assert.Equal("0", Assert.Single(await Owned())["purchaseState"]);
    }

    [Fact]
    public async Task TheLadderIsClimbedInOrderAndBeginsAnewEachWeek()
    {
        const string Step = "POST api_adReward?adtype=3&reward_type=", Info = "GET api_getActiveInfo";
        Server.Game.SetBalances(Ann.Id, new());
        await Ann.IsRefused(208, Step + 2);
        await Ann.Do(Step + 1);
        // Step 1 is asked for again after this and pays nothing more: it is worth 2 diamonds, and
        // the total stays at 2 until the new week takes it to 4.
        await Ann.Do(Step + 2);
        (await Ann.Do(Step + 1)).Has("{bkey:1, diamond:2}");
        await Ann.IsRefused(208, Step + 6);
        // It is Sunday noon.
        (await Ann.Do(Info)).Has("{countdown:43200, 'activeadcount.two.is_receive':1, 'activeadcount.three.is_receive':0}");

        // Twelve hours are the 43200 seconds left on Sunday, so this is the exact start of the new
        // week, with 7 * 86400 = 604800 seconds to go.
        Now = Now.AddHours(12);
        (await Ann.Do(Info)).Has("{countdown:604800, 'activeadcount.one.is_receive':0}");
        (await Ann.Do(Step + 1)).Has("{diamond:4}");
    }

    [Fact]
    public async Task AFaultyProductIsLoggedAndTheRestIsSold()
    {
        // Product 1 has no price, the second product 2 repeats an id and has no keys, and product
        // 3 has a number as its afCode. Only the first product 2 survives.
        await Restart(() => Library.WriteServerFile("shop.json", """
            {"products":[{"id":"1","kind":"keyPack","keys":1}, {"id":"2","kind":"keyPack","keys":2,"price":1}, {"id":"2","kind":"keyPack","price":9},
                         {"id":"3","kind":"keyPack","keys":3,"price":1,"afCode":8}]}
            """));

        Assert.Single((await Ann.Do("GET api_getProductList"))["key_list"]!).Has("{product_id:'2', price:'1.00'}");
        Assert.Contains(Log, line => line.Contains("shop.json"));
    }
}
