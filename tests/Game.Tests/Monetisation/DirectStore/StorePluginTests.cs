/*
 * Plays the store plugin's part: Send hands a text to PurchaseManager by the name of its scene
 * object, and the tests compare the requests, records and messages that follow. Send settles after
 * each message, so the queued replies are used up in the order of the messages. The order number
 * and the callback are fields of the one PurchaseManager instance, and a test sets them before the
 * message that needs them.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Monetisation.DirectStore;

/// <summary>The texts that a store plugin sends to <see cref="PurchaseManager"/>.</summary>
public sealed class StorePluginTests : DirectStoreTest
{
    private readonly List<bool> ends = [];

    private static PurchaseManager Manager => PurchaseManager.Instance;

    [Theory]
    [InlineData(200, "", "")]
    [InlineData(201, "T", "")]
    [InlineData(202, "T", "")]
    [InlineData(211, "T", "No.")]
    public void APurchaseIsOnRecordUntilItIsCredited(int code, string pending, string told)
    {
        Answer(Finish, code);
        (Manager.mOrderId, Manager.mPayCallBack) = ("777", (isOk, _) => ends.Add(isOk));
        // Two fields instead of three: this text causes no request and does not end the purchase,
        // so the callback is heard once, for the next message.
        Send("BuyProductSucc", "gift#too few");
        Send("BuyProductSucc", "gift#token#T");

        Assert.Equal("777 gift 2 token T", Sent(Finish, "recharge_no", "productid", "payment_type", "datasignature", "ios_orderid"));
        Assert.Equal([code == 200], ends);
        Assert.Equal((pending, told, code == 200), (Pending, Told, HasNewTotals));
    }

    [Fact]
    public void EachPurchaseGoesOutUnderItsOwnNumberAndOneWithoutIsRestored()
    {
        Answer(Finish, 200, 200);
        Answer(Recover, 200, 200);
        Answer(Cancel, 0);
        // The key is the product's id and the value its order number, so A goes out under 1 and B
        // under 2.
        KeyValueStore.SetText("a", "1");
        KeyValueStore.SetText("b", "2");
        // Restoring a sale of b must leave b's stored number alone, because the purchase of b
        // below still needs it.
        Send("TransactionRestored", "b#token#R");
        Send("BuyProductSucc", "a#token#A");
        Send("BuyProductSucc", "b#token#B");
        Manager.mOrderId = "3";
        Send("BuyProductFail", "declined");
        // Number 3 went with the failed purchase and nothing is stored for c, so C is sent to
        // Recover instead of Finish.
        Send("BuyProductSucc", "c#token#C");

        Assert.Equal(("1; 2", "R; C", "3 declined"), (Sent(Finish, "recharge_no"), Sent(Recover, "order_id"), Sent(Cancel, "recharge_no", "remark")));
        Assert.Equal("148", Told);
    }

    [Fact]
    public void ProductsComeFromTheShopsListAndWholeOnesFromTheStores()
    {
        Assert.Equal("", Manager.NeedRequestProductListStr());
        UserDataManager.Instance.shopList = new()
        {
            data = new() { diamond_list = [new() { id = 7, product_id = "d", price = "0.99" }], key_list = [new() { product_id = "k" }] },
        };
        // The keys come before the diamonds, and each id is followed by a comma, also the last.
        Assert.Equal(("k,d,", "0.99", 7), (Manager.NeedRequestProductListStr(), Manager.CheckPriceByProduct("d"), Manager.GetStoreCommodityByProductId("d")));

        // Rows are parted by # and fields by ^. The row for k has two fields of four and is
        // dropped; d is there twice, which makes the count 2, and the lookup finds the first.
        Send("ReturnProductList", "d^USD^$1^1#k^USD#d^EUR^2^2");
        Assert.Equal((true, 2, "$1", null), (Manager.HasProductList, Manager.PlatformProductList.Count, Manager.GetProductInfo("d")?.price, Manager.GetProductInfo("k")));
        Send("ReturnProductList", "");
        Assert.False(Manager.HasProductList);
    }

    [Fact]
    public void BuyingIsAllowedEveryTwoSecondsAndNotDuringAPurchase()
    {
        GameDataMgr.Instance.SetServerTime(1000);
        // A permitted check itself starts the wait, so the second one in the same second is
        // refused.
        Assert.Equal((true, false), (Manager.CheckCanBuy(), Manager.CheckCanBuy()));
        GameDataMgr.Instance.SetServerTime(1002);
        // The two seconds are over by now, so it is the waiting callback that causes the refusal.
        // The refusal starts no new wait: after PayComplete the same second is good enough.
        Manager.mPayCallBack = (_, _) => { };
        Assert.False(Manager.CheckCanBuy());
        Manager.PayComplete(true, "");
        Assert.True(Manager.CheckCanBuy());
    }

    private void Send(string message, string text)
    {
        SceneMessages.Send(Manager.SceneObject.Name, message, text);
        Settle();
    }
}
