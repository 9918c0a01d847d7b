using System.Security.Cryptography;

namespace Hushery.LocalServices;

/// <summary>The game server's orders: those of the direct road, which it makes and checks itself, and the question about any.</summary>
public sealed class OrderArea : ServiceArea
{
    private const int NotDelivered = 201, NotThisPlayers = 202, Failed = 208;

    // The client looks for an order number anywhere in its records, so a short one would be found by chance.
    private const int NumberLength = 24;

    private const string NotConfirmed = "This purchase could not be confirmed.";

    internal OrderArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<GameOrder> GameOrders => Store.Use(() => Db.Query<GameOrder>("SELECT * FROM game_orders ORDER BY rowid").ToArray());

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS game_orders (
            number TEXT PRIMARY KEY, player INTEGER NOT NULL REFERENCES players, product TEXT NOT NULL, is_cancelled INTEGER NOT NULL DEFAULT 0);
        """;

    // What else was due has been delivered in the same call.
    private static Refusal NotYet => new(NotDelivered, "This order has not been delivered yet.") { WorkStands = true };

    private OrderBook Book => Area<OrderBook>();

    internal bool Has(string number) => Db.ExecuteScalar<bool>("SELECT 1 FROM game_orders WHERE number = @number", new { number });

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_queryOrder", Query);
        routes.Player("POST", "api_devFinishOrder", DeliverNow);
        routes.Player("POST", "api_createOrder", Create);
        routes.Player("POST", "api_finishOrder", Finish);
        routes.Player("POST", "api_recoverOrder", Recover);
        routes.Player("POST", "api_cancelOrder", Cancel);
    }

    // Another player gets no totals: that ends his check and changes none of his balances.
    private object? Query(ServiceCall call, Player player) =>
        Book.Find(call.Text("order_id")) is not { IsDelivered: true } order ? throw NotYet
        : order.Player == player.Id ? Totals(order.Id, player)
        : null;

    private object DeliverNow(ServiceCall call, Player player) =>
        Book.Find(call.Text("sn")) is { } order && Book.Deliver(order) ? Totals(order.Id, player) : throw NotYet;

    private object Create(ServiceCall call, Player player)
    {
        var shopId = call.Number("mallid");
        var product = Area<ProductCatalogue>().Products.FirstOrDefault(product => shopId > 0 && product.ShopId == shopId)
            ?? throw Refusal.NoSuch("offer");
        if (product.Kind == ProductKind.Gift && Book.Bought(player.Id).Contains(product.Id))
            throw new Refusal(Failed, "You already have this gift.");

        var number = RandomNumberGenerator.GetString("0123456789", NumberLength);
        Db.Execute("INSERT INTO game_orders (number, player, product) VALUES (@number, @player, @Id)", new { number, player = player.Id, product.Id });
        return new { paytype = 1, account = product.PriceText, paycount = 1, payment_name = "google", recharge_no = number, notify_url = "", sign = "" };
    }

    private object Finish(ServiceCall call, Player player)
    {
        var (orderId, token, signature) = call.Text("payment_type") == "2"
            ? (call.Text("ios_orderid"), call.Text("datasignature"), "")
            : (call.Text("google_orderid"), call.Text("order_token"), call.Text("datasignature"));
        var ledger = Area<StoreLedger>();
        return Secrets.AreEqual(call.Text("secretword"), Services.Options.ProofWord)
            && ledger.Find(orderId, token) is { } sale
            && (signature == "" || ledger.IsSignatureOf(sale, signature))
            && sale.Product == call.Text("productid") && sale.Payload == call.Text("recharge_no")
            && PaidBy(sale) is { } order
                ? Credit(sale, order, player)
                : throw new Refusal(Failed, NotConfirmed);
    }

    private object Recover(ServiceCall call, Player player) =>
        Area<StoreLedger>().Find(call.Text("order_id"), call.Text("datasignature")) is { } sale && PaidBy(sale) is { } order
            ? Credit(sale, order, player)
            : throw new Refusal(NotThisPlayers, NotConfirmed);

    // Only a mark: the client may have been told "cancelled" about a sale that went through.
    private object? Cancel(ServiceCall call, Player player) =>
        Db.Execute("UPDATE game_orders SET is_cancelled = 1 WHERE number = @number AND player = @Id", new { number = call.Text("recharge_no"), player.Id }) > 0
            ? null
            : throw Refusal.NoSuch("order");

    /// <summary>The game order that the sale's payload names, when the sale has paid for just that product.</summary>
    private GameOrder? PaidBy(Sale sale) =>
        sale is { IsDirect: true, IsPaid: true }
            ? Db.QuerySingleOrDefault<GameOrder>("SELECT * FROM game_orders WHERE number = @Payload AND product = @Product", sale)
            : null;

    private object Credit(Sale sale, GameOrder order, Player caller)
    {
        // Booked is safe: an order that can't be delivered now waits in the book.
        Book.Book(new Order { Id = sale.OrderId, Product = sale.Product, Player = order.Player });
        Area<StoreLedger>().End(sale);
        return order.Player == caller.Id
            ? Totals(sale.OrderId, caller)
            : throw new Refusal(NotThisPlayers, "This purchase was credited to the account that made it.") { WorkStands = true };
    }

    private object Totals(string orderId, Player player)
    {
        var balances = Area<Wallet>().Of(player.Id);
        return new { bkey = balances.Keys, diamond = balances.Diamonds, ticket = balances.Clovers, google_orderid = orderId };
    }
}
