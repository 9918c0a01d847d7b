using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;
using static Trelvan.SDK.Core.TrelvanPaymentServiceEnumeration;

namespace Hushery.Sdk.Tests.Payment;

public class WireFormTests : PaymentTest
{
    private const string Receipt = "signed_data=secret-receipt1", Signature = "signature=secret+signature1";
    private const string BazaarFields = $"{Receipt} {Signature} server_id=3 cha_id=hero u_id=ME payload=PAYLOAD";

    private static string Payload =>
        $"{{\n\"u_id\":\"{Account}\",\n\"server_id\":3,\n\"cha_id\":\"hero\",\n\"game_item_id\":null,\n\"pm_type\":\"1\",\n\"rmid\":null\n}}";

    [Theory]
    [InlineData(GooglePlay, Pack, "android", $"Android {Notify} trelvanid=ME game_id=GAME payment_type=google_play {Receipt} {Signature} payload=PAYLOAD")]
    [InlineData(Huawei, Pack, "android", $"Android {Notify} trelvanid=ME game_id=GAME payment_type=huawei {Receipt} {Signature} payload=PAYLOAD")]
    [InlineData(Bazaar, Pack, "android", $"Android /cafebazaar/callback.php gameid=GAME {BazaarFields} {BazaarFields}")]
    [InlineData(Samsung, Pack, "samsung", "Android /pay/gateway/samsung/app/notify protocol_version=5.0 purchase_id=id1")]
    [InlineData(IOS, Pack, "apple", "iOS /pay/gateway/apple/app/notify trelvanid=ME game_id=GAME transaction_id=order1 receipt_data=secret-receipt1 payload=PAYLOAD")]
    [InlineData(GooglePlay, Pass, "android", $"Android {SubNotify} trelvanid=ME game_id=GAME {Signature} transaction_id=order1 {Receipt} payload=PAYLOAD")]
    public void EachStoreSendsItsOwnForm(TrelvanPaymentServiceEnumeration kind, string product, string channel, string expected)
    {
        var path = expected.Split(' ')[1];
        Reply(path, product == Pass ? 0 : 2, """{"u_id":"7"}""");
        Reply("/pay/gateway/samsung/app/create", "\"0\"", """{"sn":"S-1"}""");
        Prepare(kind);
        Buy(product);

        Assert.Equal(["order1 Delivered by Processor"], Heard);
        Assert.Equal(expected, Describe(Assert.Single(RequestsTo(path))));
        Assert.Equal($"{(channel == "android" ? "Android" : "iOS")} {CardList} trelvanid=ME game_id=GAME pay_method={channel}", Describe(RequestsTo(CardList)[0]));
        Assert.Equal($"Android {UserLimit} trelvanid=ME pc_id=0 anti_addiction_enabled=0 anti_addiction_pcq=0", Describe(RequestsTo(UserLimit)[0]));
        var (type, storePayload) = product == Pass
            ? ("subs", $"{{\n  \"u_id\": \"{Account}\",\n  \"game_id\": \"{Player.GameId}\",\n  \"payload\": \"{Payload.Replace("\"", "\\\"").Replace("\n", "\\n")}\"\n}}")
            : ("inapp", Payload);
        Assert.Equal(
            [$"{product}|{type}|{MD5Helper.GetMd5String("TrelvanID:" + Account)}|{(kind == Samsung ? "S-1" : "")}|{storePayload}"],
            Store.ArgumentsOf("purchaseFlow"));
        Assert.Equal(["7,-1"], Store.ArgumentsOf("activityResult"));
        Assert.Equal(product == Pass ? 1 : 0, Store.Owned.Count);
    }

    [Fact]
    public void AnAppStoreSubscriptionIsNotifiedAndConsumed()
    {
        const string path = "/pay/gateway/apple/sub/notify";
        Reply(path, 0);
        Store.Sell(Pass, "subs");
        Prepare(IOS);
        LetPass(16);

        Assert.Equal(["order1 Delivered by Scheduler"], Heard);
        Assert.StartsWith($"iOS {path} trelvanid=ME game_id=GAME transaction_id=order1 receipt_data=secret-receipt1 payload=", Describe(RequestsTo(path)[0]));
        Assert.Empty(Store.Owned);
    }

    [Fact]
    public void TheGatewaysCodesAreReadForEachStore()
    {
        (TrelvanPaymentType Kind, string Reply, string Expected)[] cases =
        [
            (TrelvanPaymentType.GooglePlay, """{"error":{"code":0}}""", "True RequestAck"),
            (TrelvanPaymentType.GooglePlay, """{"error":{"code":"1"}}""", "True Processing"),
            (TrelvanPaymentType.GooglePlay, """{"error":{"code":3}}""", "False None"),
            (TrelvanPaymentType.GooglePlay, """{"error":{"code":null}}""", "False None"),
            (TrelvanPaymentType.IOS, """{"error":{"code":-98}}""", "True Processing"),
            (TrelvanPaymentType.IOS, """{"error":{"code":5}}""", "True Delivered"),
            (TrelvanPaymentType.IOS, "{}", "False None"),
            (TrelvanPaymentType.IOS, "<html>", "False None"),
            (TrelvanPaymentType.IOS, "", "False None"),
        ];
        foreach (var (kind, reply, expected) in cases)
        {
            Player.Services.PrepareStanding(kind == TrelvanPaymentType.IOS ? PurchaseGatewayService.GetAppleSubmitApi() : Notify, PreparedReply.Status(200, reply));
            var answer = "";
            new InAppItemNotifyService(Configuration, kind).NotifyInAppItem(new(), "1", "2", 0, null, "", (isSuccess, state, _) => answer += $"{isSuccess} {state}");
            Settle();
            Assert.Equal((reply, expected), (reply, answer));
        }
    }

    [Theory]
    [InlineData(200, """{"error":{"code":0},"data":{"u_id":"7","is_available":true,"has_subscription":true}}""", "0 Success 7", "0 True", "0 True True")]
    [InlineData(200, """{"error":{"code":120413}}""", "0 Success ", "120604-120413 False 0", "120704-120413 False False")]
    [InlineData(200, """{"error":{"code":7,"retryable":true,"retry_interval":9}}""", "120504-7 Fail ", "120604-7 False 9", "120704-7 False False")]
    [InlineData(200, "<html>", "120503-5001 Fail ", "120603-5001 False", "120703-5001 False False")]
    [InlineData(204, "", "120502-6000 Fail ", "120602-5001 False", "120702-5001 False False")]
    public void EachSubscriptionRequestHasItsOwnCodes(int status, string reply, string notify, string available, string canPurchase)
    {
        const string canPurchasePath = "/pay/gateway/apple/sub/is_subscription_available";
        foreach (var path in new[] { "/pay/gateway/apple/sub/notify", IsHeld, canPurchasePath })
            Player.Services.PrepareStanding(path, PreparedReply.Status(status, reply));
        var gateway = SubscriptionGatewayService.For(Configuration, TrelvanPaymentType.IOS);
        var answers = new string?[3];

        gateway.NotifySubscription(new("1", "", "2", "r", "s", "o", "p"), (error, result, _) => answers[0] += $"{error} {result.State} {result.TrelvanID}");
        gateway.IsSubscriptionAvailable(new("1", "2", Pass), (error, isHeld, retry) => answers[1] += $"{error} {isHeld} {retry?.RetryInterval}".TrimEnd());
        gateway.IsCanPurchase(new("u", "g", "r", Pass), (error, isAvailable, isHeld, _) => answers[2] += $"{error} {isAvailable} {isHeld}");
        Settle();

        Assert.Equal(new[] { notify, available, canPurchase }, answers);
        Assert.Equal($"iOS {canPurchasePath} trelvanid=u game_id=g item_id={Pass} receipt_data=r", Describe(RequestsTo(canPurchasePath)[0]));
    }

    /// <summary>The device's system, the path, then the fields of query and form, with names in place of what varies.</summary>
    private static string Describe(RecordedRequest request)
    {
        var fields = $"{request.Query}&{request.Text}".Split('&', StringSplitOptions.RemoveEmptyEntries)
            .Select(field => System.Net.WebUtility.UrlDecode(field).Split('=', 2))
            .Select(field => $"{field[0]}={(field[1] == Payload ? "PAYLOAD" : field[1] == Account ? "ME" : field[1] == Player.GameId ? "GAME" : field[1])}");
        return string.Join(' ', [request.Header("X-Trelvan-DEVICE").Split('&')[0]["OS=".Length..], request.Path, .. fields]);
    }
}
