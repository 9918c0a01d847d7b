/*
 * Pays a player free diamonds on request and reports how long the next payout is away. A claim is
 * stored as a row in free_awards, and the wait and the day's count are both worked out from those
 * rows, so a restart that keeps the database loses neither. Start reads the terms that the checks
 * depend on. Both routes answer with State, so a claim that pays nothing still tells the client
 * where it stands.
 */
namespace Hushery.LocalServices;

/// <summary>The shop's free diamonds: a few times a day, with a wait between.</summary>
internal sealed class FreeAwardArea(ServiceContext services) : ServiceArea(services)
{
    private const int DiamondItem = 2;

    private Terms terms = new();

    internal override string Tables =>
        "CREATE TABLE IF NOT EXISTS free_awards (player INTEGER NOT NULL REFERENCES players, time INTEGER NOT NULL, PRIMARY KEY (player, time));";

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getNewMallAwardStatus", (_, player) => State(player.Id));
        routes.Player("POST", "api_receiveNewMallAward", (_, player) => Claim(player.Id));
    }

    internal override void Start() =>
        terms = Services.Files.ReadTerms<Terms>(ProductCatalogue.File, "freeAward", read => read is { Diamonds: > 0, WaitSeconds: > 0 });

    // Claims that lie ahead are those of a clock that has since been put back.
    private long LastClaim(int player) =>
        Db.ExecuteScalar<long?>("SELECT max(time) FROM free_awards WHERE player = @player AND time <= @Now", new { player, Now }) ?? 0;

    /// <summary>
    /// With a wait of 600 and a last claim at 1000, this gives 200 at 1400 and 0 from 1600 on. A
    /// player without claims counts from 0.
    /// </summary>
    private long SecondsLeft(int player) => Math.Max(0, LastClaim(player) + terms.WaitSeconds - Now);

    /// <summary>
    /// Counts from midnight of Today. With TimesADay at 0, as in the initial terms, 0 &gt;= 0 holds
    /// and nobody can claim.
    /// </summary>
    private bool IsFinished(int player) =>
        Db.ExecuteScalar<int>(
            "SELECT count(*) FROM free_awards WHERE player = @player AND time BETWEEN @midnight AND @Now",
            new { player, midnight = Today * TimeSpan.SecondsPerDay, Now }) >= terms.TimesADay;

    // A claim out of turn may be the repeat of one that was paid, so it is no refusal.
    private object Claim(int player)
    {
        if (!IsFinished(player) && SecondsLeft(player) == 0)
        {
            // The row just written makes the wait start over, so a second claim within the same
            // second is stopped before it can break the primary key.
            Db.Execute("INSERT INTO free_awards VALUES (@player, @Now)", new { player, Now });
            Area<Wallet>().Change(player, new(Diamonds: terms.Diamonds), $"free award {Now}");
        }
        return State(player);
    }

    /// <summary>
    /// Balances are read after any payment, so they include it. On a finished day countdown is 0,
    /// and only finish tells that nothing can be taken.
    /// </summary>
    private object State(int player)
    {
        var (balances, isFinished) = (Area<Wallet>().Of(player), IsFinished(player));
        return new
        {
            finish = isFinished ? 1 : 0,
            diamond = terms.Diamonds,
            key = 0,
            last_receive_time = LastClaim(player),
            countdown = isFinished ? 0 : SecondsLeft(player),
            user_info = new { bkey = balances.Keys, diamond = balances.Diamonds, leaf = balances.Clovers },
            item_list = new[] { new { id = DiamondItem, num = terms.Diamonds, name = "Diamonds" } },
        };
    }

    private sealed record Terms
    {
        public int Diamonds { get; init; }

        public int WaitSeconds { get; init; }

        public int TimesADay { get; init; }
    }
}
