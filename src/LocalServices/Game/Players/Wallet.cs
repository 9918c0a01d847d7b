namespace Hushery.LocalServices;

/// <summary>The only code that changes a balance. Every change has a reason, and a reason counts once for a player.</summary>
internal sealed class Wallet(ServiceContext services) : ServiceArea(services)
{
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS balances (
            player INTEGER PRIMARY KEY REFERENCES players,
            keys INTEGER NOT NULL CHECK (keys >= 0),
            diamonds INTEGER NOT NULL CHECK (diamonds >= 0),
            clovers INTEGER NOT NULL CHECK (clovers >= 0));
        CREATE TABLE IF NOT EXISTS ledger (
            player INTEGER NOT NULL REFERENCES players, reason TEXT NOT NULL,
            keys INTEGER NOT NULL, diamonds INTEGER NOT NULL, clovers INTEGER NOT NULL, time INTEGER NOT NULL,
            UNIQUE (player, reason));
        """;

    internal Amounts Of(int player)
    {
        var (keys, diamonds, clovers) = Db.QuerySingleOrDefault<(int, int, int)>(
            "SELECT keys, diamonds, clovers FROM balances WHERE player = @player", new { player });
        return new(keys, diamonds, clovers);
    }

    /// <summary>Adds the amounts, or takes those below 0, in the caller's transaction. Refuses the call when there is too little.</summary>
    /// <returns>False when the reason was seen before, and nothing has changed.</returns>
    internal bool Change(int player, Amounts change, string reason)
    {
        if (HasSeen(player, reason))
            return false;

        var after = Of(player) + change;
        if (after.Keys < 0 || after.Diamonds < 0 || after.Clovers < 0)
            throw Refusal.TooFew(after.Keys < 0 ? "keys" : after.Diamonds < 0 ? "diamonds" : "clovers");
        Db.Execute(
            "INSERT INTO ledger VALUES (@player, @reason, @Keys, @Diamonds, @Clovers, @Now)",
            new { player, reason, change.Keys, change.Diamonds, change.Clovers, Now });
        Db.Execute(
            "INSERT OR REPLACE INTO balances VALUES (@player, @Keys, @Diamonds, @Clovers)",
            new { player, after.Keys, after.Diamonds, after.Clovers });
        return true;
    }

    internal bool HasSeen(int player, string reason) =>
        Db.ExecuteScalar<bool>("SELECT 1 FROM ledger WHERE player = @player AND reason = @reason", new { player, reason });

    internal (string Reason, Amounts Change)[] Ledger(int player) =>
    [
        .. Db.Query<(string Reason, int Keys, int Diamonds, int Clovers)>(
                "SELECT reason, keys, diamonds, clovers FROM ledger WHERE player = @player ORDER BY rowid", new { player })
            .Select(row => (row.Reason, new Amounts(row.Keys, row.Diamonds, row.Clovers))),
    ];

    /// <summary>The balances as most replies name them.</summary>
    internal object Totals(int player)
    {
        var balances = Of(player);
        return new { bkey = balances.Keys, diamond = balances.Diamonds, ticket = balances.Clovers };
    }
}
