namespace Hushery.LocalServices;

/// <summary>Every paid sale, once, by whichever road it came. Only here does a purchase become a balance.</summary>
public sealed class OrderBook : ServiceArea
{
    internal OrderBook(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>How long an order that comes through the gateway waits for its delivery.</summary>
    public TimeSpan DeliveryDelay { get; set; }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<Order> Orders => Store.Use(() => Db.Query<Order>("SELECT * FROM orders ORDER BY rowid").ToArray());

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS orders (
            id TEXT PRIMARY KEY, product TEXT NOT NULL, account TEXT REFERENCES accounts, player INTEGER REFERENCES players,
            due INTEGER NOT NULL, is_delivered INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX IF NOT EXISTS orders_of_players ON orders (player);
        CREATE INDEX IF NOT EXISTS waiting_orders ON orders (due) WHERE NOT is_delivered;
        CREATE TABLE IF NOT EXISTS reader_passes (
            player INTEGER NOT NULL REFERENCES players, pass TEXT NOT NULL, ends INTEGER NOT NULL, PRIMARY KEY (player, pass));
        """;

    // No clock of the services ticks: what has fallen due is delivered before a player can ask about it.
    internal override void Start() => Area<PlayerArea>().Calling += DeliverWhatIsDue;

    internal Order? Find(string id) => Db.QuerySingleOrDefault<Order>("SELECT * FROM orders WHERE id = @id", new { id });

    /// <summary>Books the order unless it is known, and delivers it unless it has to wait or was delivered.</summary>
    /// <returns>The order as it now stands in the book.</returns>
    internal Order Book(Order order, TimeSpan delay = default)
    {
        Db.Execute(
            "INSERT INTO orders (id, product, account, player, due) VALUES (@Id, @Product, @Account, @Player, @due) ON CONFLICT (id) DO NOTHING",
            new { order.Id, order.Product, order.Account, order.Player, due = Now + (long)delay.TotalSeconds });
        DeliverWhatIsDue();
        return Find(order.Id)!;
    }

    /// <returns>False while it has to go on waiting: its account has no player yet, or the catalogue has lost its product.</returns>
    internal bool Deliver(Order order)
    {
        if (order.IsDelivered)
            return true;
        if ((order.Player ?? Area<PlayerArea>().OfAccount(order.Account!)) is not { } player
            || Area<ProductCatalogue>().Find(order.Product) is not { } product)
            return false;

        Area<Wallet>().Change(player, product.Gives(isFirst: !Bought(player).Contains(product.Id)), order.Id);
        if (product.Pass != null)
            Extend(player, product.Pass, product.Days);
        Db.Execute("UPDATE orders SET player = @player, is_delivered = 1 WHERE id = @Id", new { player, order.Id });
        return true;
    }

    /// <summary>The ids of the products that were delivered to the player.</summary>
    internal HashSet<string> Bought(int player) =>
        [.. Db.Query<string>("SELECT product FROM orders WHERE player = @player AND is_delivered", new { player })];

    internal bool Holds(int player, string pass) =>
        Db.ExecuteScalar<bool>("SELECT 1 FROM reader_passes WHERE player = @player AND pass = @pass AND ends > @Now", new { player, pass, Now });

    private void DeliverWhatIsDue()
    {
        foreach (var order in Db.Query<Order>("SELECT * FROM orders WHERE NOT is_delivered AND due <= @Now ORDER BY due, rowid", new { Now }))
            Deliver(order);
    }

    // Days that were paid for twice are held twice.
    private void Extend(int player, string pass, int days) =>
        Db.Execute(
            """
            INSERT INTO reader_passes VALUES (@player, @pass, @Now + @seconds)
            ON CONFLICT (player, pass) DO UPDATE SET ends = max(ends, @Now) + @seconds
            """,
            new { player, pass, Now, seconds = days * TimeSpan.SecondsPerDay });
}
