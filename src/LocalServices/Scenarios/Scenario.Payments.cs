namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    /// <summary>What can go wrong between the store and the balance.</summary>
    public static IReadOnlyList<Scenario> OfPayments =>
    [
        new("gateway-down", "payments are not accepted for 20 seconds") { Prepare = server => Outage(server, GatewayArea.NotifyPath, seconds: 20) },
        new("slow-delivery", "what was paid comes after 35 seconds") { Prepare = server => server.Area<OrderBook>().DeliveryDelay = TimeSpan.FromSeconds(35) },
        // Longer than the SDK goes on trying by itself.
        new("hub-down", "the shop's goods can't be had for 160 seconds") { Prepare = server => Outage(server, HubArea.CardListPath, seconds: 160) },
    ];

    /// <summary>The path answers status 503 for this long from its first request.</summary>
    private static void Outage(LocalServer server, string path, int seconds)
    {
        var end = new Lazy<DateTimeOffset>(() => server.Clock.Now.AddSeconds(seconds));
        server.ReplyTo = request => request.Path == path && server.Clock.Now < end.Value ? PreparedReply.Status(503) : null;
    }
}
