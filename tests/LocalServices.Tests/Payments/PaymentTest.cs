/*
 * Drives the test store and the payment gateway over HTTP for tests about purchases. Sell makes a
 * sale and yields a Bought, whose signed receipt Notify hands to the gateway and whose order and
 * token Tell sends to a store call. Buy runs that path to its end, while Sales and Orders show
 * what the server has recorded. Store calls name their device in the form, so they can go through
 * Ann's client and still act for another device.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

/// <summary>The sample's catalogue, a device that buys at the test store, and the ways to claim what it has bought.</summary>
public abstract class PaymentTest(bool isOnDisk = false) : GameServerTest(isOnDisk)
{
    protected const string Pass = "20000001", Gift = "gift.starter";

    protected IReadOnlyList<Sale> Sales => Server.Area<StoreLedger>().Sales;

    protected IReadOnlyList<Order> Orders => Server.Area<OrderBook>().Orders;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // The store helpers below act for the device "phone" unless told otherwise, so that device
        // gets its guest account before a test begins.
        using var phone = new TestClient(Server, "phone");
        await phone.Account("POST", "/ums/member/guest");
    }

    private protected static string Form(params (string Name, string Value)[] fields) =>
        string.Join('&', fields.Select(field => $"{field.Name}={Uri.EscapeDataString(field.Value)}"));

    /// <summary>A player with an account and empty balances.</summary>
    private protected async Task<TestPlayer> Buyer(string name)
    {
        var player = await LogIn(name, hasAccount: true);
        Server.Game.SetBalances(player.Id, new());
        return player;
    }

    /// <summary>
    /// The reply is parsed for status 200 only and is null otherwise, so callers that read it with
    /// "!" rely on the call having succeeded.
    /// </summary>
    protected async Task<(int Status, JObject? Reply)> AskStore(string call, string form, string device = "phone")
    {
        var (status, text) = await Ann.Client.Post("/teststore/" + call, $"device={device}&{form}");
        return (status, status == 200 ? JObject.Parse(text) : null);
    }

    private protected async Task<Bought> Sell(string product, string payload, string more = "")
    {
        // A new request id makes each call a sale of its own. The extra text is appended unescaped
        // and must bring its own ampersand, as in "&pay=later".
        var (status, reply) = await AskStore(
            "sell", Form(("product", product), ("type", product == Pass ? "subs" : "inapp"), ("payload", payload), ("request", $"{Guid.NewGuid()}")) + more);
        Assert.Equal(200, status);
        return Bought.From(reply!);
    }

    private protected Task<Bought> Sell(string product, TestPlayer buyer, string more = "") => Sell(product, $$"""{"u_id":"{{buyer.Client.Session.Id}}"}""", more);

    private protected async Task<Bought[]> Owned(string road = "main", string device = "phone") =>
        [.. (await AskStore("purchases", "road=" + road, device)).Reply!["purchases"]!.Select(Bought.From)];

    private protected async Task<int> Tell(string call, Bought sale, string device = "phone") =>
        (await AskStore(call, Form(("order", sale.OrderId), ("token", sale.Token)), device)).Status;

    /// <returns>The gateway's code.</returns>
    private protected async Task<int> Notify(Bought sale, string kind = "app", string query = "") =>
        (int)(await Ann.Client.Account("POST", $"/pay/gateway/android/{kind}/notify{query}", sale.Claim))["error"]!["code"]!;

    /// <summary>The whole main road.</summary>
    private protected async Task Buy(string product, TestPlayer buyer)
    {
        var sale = await Sell(product, buyer);
        // Tuple members are evaluated from left to right, so the gateway hears of the sale before
        // the store is told to consume it.
        Assert.Equal((2, 200), (await Notify(sale), await Tell("consume", sale)));
    }

    private protected sealed record Bought(string Receipt, string Signature)
    {
        public string OrderId => this["orderId"];

        public string Token => this["purchaseToken"];

        public string Claim => Form(("signed_data", Receipt), ("signature", Signature));

        /// <summary>
        /// Parses the receipt on each read and leaves the text itself untouched, because Claim must
        /// send exactly the text that came with the signature.
        /// </summary>
        public string this[string member] => (string)JObject.Parse(Receipt)[member]!;

        public static Bought From(JToken purchase) => new((string)purchase["receipt"]!, (string)purchase["signature"]!);
    }
}
