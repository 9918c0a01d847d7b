/*
 * Follows a direct purchase from order to credit, with the test itself as the store, which only
 * notes what it is asked. Pay makes the order and returns while the store's answer is still open;
 * the test then gives that answer through CallPayEvent and calls Settle to let the requests
 * finish. Replies have to be prepared before the step that asks for them. The checks compare the
 * outcome, the message shown, the orders on record and the screen mask.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;

namespace Hushery.Game.Tests.Monetisation.DirectStore;

public sealed class DirectOrderTests : DirectStoreTest
{
    private const string Create = "/api_createOrder";
    /// <summary>
    /// Each value can be told apart in the request that reports the purchase. There is no
    /// purchaseState, which is sent as 0.
    /// </summary>
    private const string Receipt = """{"orderId":"A","productId":"gift","packageName":"app","purchaseTime":1700000000000,"purchaseToken":"s3cret","signature":"s1gn"}""";

    /// <summary>
    /// Gets one entry for each call of the purchase's callback, so comparing it with a single value
    /// also shows that a purchase ends only once.
    /// </summary>
    private readonly List<bool> ends = [];

    /// <summary>
    /// Only 201 and 208 leave order A on record, to be sent again later. 200 without totals and 202
    /// clear it, though neither counts as credited.
    /// </summary>
    [Theory]
    [InlineData(200, true, "", "")]
    [InlineData(0, false, "", "")]
    [InlineData(202, false, "", "")]
    [InlineData(201, false, "148", "A")]
    [InlineData(208, false, "No.", "A")]
    public void APaidOrderIsOnRecordUntilItIsCredited(int code, bool isCredited, string told, string pending)
    {
        Answer(Finish, code);
        Pay();
        Assert.Equal(["gift for 777"], AskedOfStore);
        Assert.True(RunningClient.IsMasked);
        SdkMgr.Instance.google.CallPayEvent(true, StoreSays(0, Receipt));
        // The store may report a sale twice. A second finish request would show as a second group
        // in Sent, and a second end in ends.
        SdkMgr.Instance.google.CallPayEvent(true, StoreSays(0, Receipt));
        // Checked before Settle: the order is on record before the server has answered, so a crash
        // in between doesn't lose a paid purchase.
        Assert.Equal("A", Pending);
        Settle();

        Assert.Equal(
            "777 gift app 1 s1gn 1700000000000 0 A s3cret",
            Sent(Finish, "recharge_no", "productid", "packagename", "payment_type", "datasignature", "purchasetime", "purchaseState", "google_orderid", "order_token"));
        Assert.Equal([isCredited], ends);
        Assert.Equal((isCredited, told, pending, ""), (HasNewTotals, Told, Pending, KeyValueStore.GetText("A")));
        Assert.False(RunningClient.IsMasked);
    }

    /// <summary>
    /// The order is cancelled for -1005 and for 6 with a purchaseState of 1. A 6 with a full
    /// receipt, or a success that can't be read, shows 148 and cancels nothing, since something may
    /// have been paid.
    /// </summary>
    [Theory]
    [InlineData("Exception: gone", null, "", 0)]
    [InlineData("-1005", null, "", 1)]
    [InlineData("6", """{"purchaseState":1}""", "", 1)]
    [InlineData("6", Receipt, "148", 0)]
    [InlineData("0", """{"purchaseTime":"s3cret"}""", "148", 0)]
    [InlineData("s3cret, not JSON", null, "148", 0)]
    public void WhatTheStoreHasNotSoldEndsWithoutTheMask(string answer, string? receipt, string told, int cancels)
    {
        Answer(Cancel, 0);
        Pay();
        // A number is wrapped as the store's JSON, so "-1005" becomes a response of -1005 with no
        // purchase; other text goes in as it stands. The flag says success even for the unreadable
        // answer.
        SdkMgr.Instance.google.CallPayEvent(answer is "0" or "s3cret, not JSON", int.TryParse(answer, out var response) ? StoreSays(response, receipt) : answer);
        Settle();

        Assert.Equal([false], ends);
        Assert.Equal((told, cancels, 0, false), (Told, Client.Count(Cancel), Client.Count(Finish), RunningClient.IsMasked));
        // Part of the rows carry this word in a receipt or a broken answer, and neither may be
        // quoted in the log.
        Assert.DoesNotContain(Client.LogLines, line => line.Contains("s3cret"));
    }

    [Theory]
    [InlineData(0, "147")]
    [InlineData(202, "146")]
    [InlineData(208, "147")]
    [InlineData(205, "No.")]
    public void WithoutAnOrderNumberTheStoreStaysShut(int code, string told)
    {
        // Goes ahead of the standing reply that Pay sets for the same path, so this one order
        // fails.
        Answer(Create, code);
        Pay();

        Assert.Equal([false], ends);
        Assert.Equal((told, 0), (Told, AskedOfStore.Count));
    }

    [Theory]
    [InlineData(Create, 377)]
    [InlineData(Finish, 277)]
    [InlineData(Finish, 280)]
    [InlineData(Finish, 281)]
    [InlineData(Finish, 377)]
    public void ACodeThatTakesTheReplyAwayTakesTheMaskToo(string path, int code)
    {
        Client.Services.Prepare(path, PreparedReply.Code(code, "No."));
        Pay();
        // In the Create row no purchase is open by now, and the store's answer must not bring the
        // mask back.
        SdkMgr.Instance.google.CallPayEvent(true, StoreSays(0, Receipt));
        Settle();
        Assert.Equal((1, false), (Client.Count(path), RunningClient.IsMasked));

        // And the next purchase is free to begin.
        Pay();
        // One order from each Pay. Had the first purchase stayed open, the second would have been
        // refused without a request.
        Assert.Equal(2, Client.Count(Create));
    }

    [Fact]
    public void NothingTakesThePlaceOfTheOpenPurchase()
    {
        List<string> answers = [];
        var google = SdkMgr.Instance.google;
        google.Pay("gift", "777", (isOk, _) => answers.Add($"first {isOk}"));
        // Refused at once, while the first is open, so its answer comes before that of the first.
        // "consumed" is missing from the list because that callback is never called.
        google.Pay("gift", "778", (isOk, _) => answers.Add($"second {isOk}"));
        google.ConsumePurchase(null, (_, _) => answers.Add("consumed"));
        google.CallPayEvent(true, "");

        Assert.Equal(["second False", "first True"], answers);
        Assert.Equal(["gift for 777"], AskedOfStore);
    }

    [Fact]
    public void AnOrderThatIsOnRecordIsSentAgainAndNotSoldAgain()
    {
        // Carries the same order number, 777, that the server gives out in Pay. The match sends
        // the recorded purchase to be finished instead of asking the store again.
        Records.AddPurchaseRecord("777", "A", "token", "gift", "app", "", "", "", 1);
        Answer(Finish, 200);
        Pay();

        Assert.Equal((0, "", true), (AskedOfStore.Count, Pending, HasNewTotals));
    }

    [Fact]
    public void WithRealServersTheStoreIsUnavailable()
    {
        DeviceStandIns.Install(null);
        new SceneObject("Listener").AddComponent<GoogleSdkListener>();
        (bool IsOk, string Text)? answer = null;
        SdkMgr.Instance.google.Pay("gift", "777", (isOk, text) => answer = (isOk, text));
        Client.Until(() => answer != null);

        // The result is JSON inside a JSON string, so it is parsed twice before the response of 3
        // can be read.
        Assert.Equal((false, 3), (answer!.Value.IsOk, (int)JObject.Parse((string)JObject.Parse(answer.Value.Text)["result"]!)["response"]!));
    }

    /// <summary>
    /// -1000 reads as "0:OK" rather than under its own number, and a code outside the table, such
    /// as 9, keeps its number and is called unknown.
    /// </summary>
    [Theory]
    [InlineData(-1005, "-1005:User cancelled")]
    [InlineData(-1000, "0:OK")]
    [InlineData(-1011, "-1011:Unknown IAB Helper Error")]
    [InlineData(9, "9:Unknown")]
    public void AResponseIsNamedFromItsTable(int code, string text) => Assert.Equal(text, IabResult.getResponseDesc(code));

    /// <summary>
    /// Both parts are strings that hold JSON: StoreSays(0, Receipt) has {"response":0} as the text
    /// of "result" and the whole receipt as the text of "purchase". A null receipt gives a JSON
    /// null.
    /// </summary>
    private static string StoreSays(int response, string? receipt) =>
        new JObject { ["result"] = $$"""{"response":{{response}}}""", ["purchase"] = receipt }.ToString();

    /// <summary>
    /// The order reply is a standing one, so a test can pay twice. Settle waits for the requests
    /// only, not for the store, so a purchase that reached the store is still open on return.
    /// </summary>
    private void Pay()
    {
        Client.Services.PrepareStanding(Create, PreparedReply.Status(200, """{"code":200,"msg":"","data":{"recharge_no":"777"}}"""));
        SdkMgr.Instance.Pay(41, "gift", 3, "1.99", (isCredited, _) => ends.Add(isCredited));
        Settle();
    }
}
