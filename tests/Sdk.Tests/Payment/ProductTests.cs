/*
 * Checks how the card list becomes priced items, with retries, price pages and parsing, and how
 * the payload of a purchase is put together. Load runs the client's LoadItems, notes each callback
 * in reports and keeps the final list in loaded for the test to compare. The tests of bad lists,
 * of a single card and of the payload bypass the client and call the code in question directly.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests.Payment;

public class ProductTests : PaymentTest
{
    private readonly List<string> reports = [];
    /// <summary>
    /// Takes only the list of the final callback; a cached list is merely counted in reports.
    /// </summary>
    private List<TrelvanGameItem> loaded = [];

    [Fact]
    public void TenAttemptsWait3And3AndThen20Seconds()
    {
        // Fills the cache, so that the broken load can first report 5 cached items. The report of
        // this load is left out by reports[1..].
        Load();
        Break(CardList);
        var (start, before) = (Time.RealTime, RequestsTo(CardList).Count);
        Assert.True(Load());
        // Refused while the load before it is still retrying, and it adds no report.
        Assert.False(Load());
        List<float> attempts = [0];
        // The broken load's cached and final reports bring the count to three. Ten attempts take 3
        // + 3 + 7 * 20 = 146 seconds, so 200 leaves room and still ends the loop if no result
        // comes.
        while (reports.Count < 3 && Time.RealTime - start < 200)
        {
            Step(0.1f);
            if (RequestsTo(CardList).Count - before > attempts.Count) attempts.Add(Time.RealTime - start);
        }

        // Ten attempts have nine gaps between them. The 0.05 offsets the drift of the frames
        // before the cast cuts off the fraction.
        Assert.Equal([3, 3, 20, 20, 20, 20, 20, 20, 20], attempts.Zip(attempts.Skip(1), (earlier, later) => (int)(later - earlier + 0.05f)));
        Assert.Equal(["cached 5", "120102-4000 0"], reports[1..]);
    }

    [Fact]
    public void PricesAreAskedForInPages()
    {
        // 250 in-app ids make pages of 100, 100 and 50, and the 30 subscription ids fit into the
        // first.
        ServeCards(Enumerable.Range(0, 250).Select(n => Card("c" + n)), Enumerable.Range(0, 30).Select(n => Card("s" + n, type: 2)));
        Reply(UserLimit, 0, """[{"type":11,"limit":true},{"type":20,"limit":true},{"type":10,"limit":false},{"type":30,"limit":true}]""");
        Load();

        Assert.Equal(["100+30", "100+0", "50+0"], Store.ArgumentsOf("prices"));
        // Subscriptions come before the in-app items, although the hub lists them separately.
        Assert.Equal(("s0", 280), (loaded[0].GetId(), loaded.Count));
        Assert.All(loaded, item => Assert.Equal("$" + item.GetId(), item.GetPurchase().GetPlatformOriginalCurrencyPrice()));
        // Three of the four limits are true, yet the result holds two bits, 4 | 2 = 6.
        Assert.Equal(4 | 2, Module.GetPurchaseLimit());
    }

    [Fact]
    public void WantedProductsComeInTheirOrderAlsoWithoutAStore()
    {
        // Without a store the cards still load with error 0, and only their prices stay null. The
        // unknown id is dropped, and the order is that of the request, not of the card list.
        Store.Failing["init"] = "3";
        Load([OtherPack, "unknown", Pack]);

        Assert.Equal(["0 2"], reports);
        Assert.Equal([(OtherPack, null), (Pack, null)], loaded.Select(item => (item.GetId(), item.GetPurchase().GetPlatformOriginalCurrencyPrice())));
    }

    [Fact]
    public void ABadCardListFailsAsAWhole()
    {
        (string Reply, string Error)[] cases =
        [
            ("""{"error":{"code":17}}""", "120104-17"),
            ("""{"error":{"code":0},"data":{"card_list":[]}}""", "120103--1"),
            ("""{"error":{"code":0},"data":{"card_list":[{"id":"1","name":"n","category":1,"type":0}],"sub_card_list":[]}}""", "120103--1"),
            ("", "120103--1"),
            ("""{"error":{"code":0},"data":{"card_list":[],"sub_card_list":[]}}""", "0"),
        ];
        // A missing sub_card_list or one card without its point spoils the whole list, while two
        // empty lists are valid.
        foreach (var (reply, expected) in cases)
        {
            Player.Services.PrepareStanding(CardList, PreparedReply.Status(200, reply));
            var answer = "";
            // Appending would turn a second callback into a longer text, so the comparison also
            // proves that there was a single answer.
            new PaymentService(Configuration).LoadItems("1", "android", (error, _, _) => answer += error);
            Settle();
            Assert.Equal((reply, expected), (reply, answer));
        }
    }

    [Fact]
    public void ACardsKindAndCategoryAreCrossed()
    {
        // The JSON category 2 becomes the type, and the JSON type 99 the category. The free points
        // add up the presents, 5 + 7 = 12. Amounts may be numbers or text, and a currency that is
        // absent throws.
        var item = TrelvanGameItem.CreateFromJsonNew(JObject.Parse("""
            {"id":7,"name":"Pass","point":1,"category":2,"type":99,"credit_rate":3,"price_usd":"0.99","price_cfg":{"USD":0.99,"TWD":"30"},
             "present_list":[{"point":5,"end_time":0,"percent":10,"memo":"a"},{"point":7,"end_time":0,"percent":20,"memo":"b"}]}
            """));

        Assert.StartsWith("id:7,associatedSubscriptionItemId:,title:Pass,point:1,freePoint:12,type:2,category:99,flag:0,creditRate:3,", item.ToString());
        var prices = item.GetPurchase();
        Assert.Equal((0.99, "0.99", 30), (prices.GetUsdPrice(), prices.GetFormattedPrice(), prices.GetPriceByCurrency(TrelvanCurrency.Currency.TWD)));
        Assert.Contains("EUR", Assert.Throws<KeyNotFoundException>(() => prices.GetPriceByCurrency(TrelvanCurrency.Currency.EUR)).Message);
    }

    [Fact]
    public void TheGamesValuesCannotReplaceTheBuyer()
    {
        var payload = new TrelvanPaymentPayload("a b", 7);
        // The fixed cha_id and u_id win over the game's values, the first value for a key stands,
        // and an empty one is dropped. The value for "last" does not come through either.
        foreach (var (key, value) in new[] { ("cha_id", "x"), ("first", "1"), ("first", "2"), ("empty", ""), ("u_id", "thief"), ("last", "3") })
            payload.SetValue(key, value);

        Assert.Equal(
            """{"u_id":"5","server_id":7,"cha_id":"ab","game_item_id":null,"pm_type":"5","rmid":"r","first":"1"}""",
            IAPPayload.GenerateInAppItemPayload(Configuration, "5", OrderType.FraudRepay, "r", payload).Replace("\n", ""));
    }

    /// <summary>
    /// Gives what LoadItems returned at once: true if a load was started, false if one was already
    /// running.
    /// </summary>
    private bool Load(List<string>? wanted = null)
    {
        var isStarted = Module.LoadItems(wanted, new OnLoadPaymentItemsListener(
            cached => reports.Add("cached " + cached.Count),
            (error, items) => reports.Add($"{error} {(loaded = items!).Count}")));
        Settle();
        return isStarted;
    }
}
