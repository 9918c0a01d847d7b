/*
 * Lets a player draw one prize a day and pays it into the wallet. Start loads the prizes; Draw
 * first looks for today's row in draws and calls Win only when there is none. A repeated draw is
 * therefore answered with the same prize and pays nothing more.
 */
namespace Hushery.LocalServices;

/// <summary>The lucky wheel: one free draw a day.</summary>
public sealed class WheelArea : ServiceArea
{
    private Prize[] prizes = [];

    internal WheelArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>
    /// Stored in draws as well as sent, so a changed number would alter the meaning of old rows.
    /// </summary>
    private enum Currency
    {
        Keys = 1,
        Diamonds = 2,
        Clovers = 3,
    }

    public Random Chance { get; set; } = new();

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS draws (
            player INTEGER NOT NULL REFERENCES players, day INTEGER NOT NULL,
            prize INTEGER NOT NULL, currency INTEGER NOT NULL, count INTEGER NOT NULL, PRIMARY KEY (player, day));
        """;

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getticketoption", (_, _) => new
        {
            ticketarr = Array.ConvertAll(
                prizes, prize => new { pid = prize.Id, pname = prize.Name, price_type = prize.Currency, price_count = prize.Count }),
        });
        routes.Player("POST", "api_getuserticket", (_, player) => new
        {
            isfreeticket = DrawnToday(player.Id) == null ? 1 : 0,
            user_ticket = Area<Wallet>().Of(player.Id).Clovers,
        });
        routes.Player("POST", "api_luckydraw", (_, player) => Draw(player.Id));
    }

    internal override void Start() =>
        prizes = Services.Files.ReadList<Prize>(
            "rewards.json", "prizes", prize => prize is { Id: > 0, Count: > 0, Weight: > 0 } && Enum.IsDefined(prize.Currency));

    /// <summary>
    /// Gives null when nothing was drawn today. Name and Weight keep their defaults, as the row
    /// doesn't hold them.
    /// </summary>
    private Prize? DrawnToday(int player) =>
        Db.QuerySingleOrDefault<Prize>(
            "SELECT prize AS id, currency, count FROM draws WHERE player = @player AND day = @Today", new { player, Today });

    private object Draw(int player)
    {
        var prize = DrawnToday(player) ?? Win(player);
        var balances = Area<Wallet>().Of(player);
        return new
        {
            option = prize.Id,
            price_type = prize.Currency,
            price_count = prize.Count,
            bkey = balances.Keys,
            diamond = balances.Diamonds,
            ticket = balances.Clovers,
        };
    }

    private Prize Win(int player)
    {
        if (prizes.Length == 0)
            throw Refusal.OutOfTurn("The wheel has no prizes today.");
        var lot = Chance.Next(prizes.Sum(prize => prize.Weight));
        // Walks the list and takes weights off the lot until it falls below 0. With weights 5, 3
        // and 2 the lot is 0 to 9; a 6 becomes 1, then -2, and the second prize wins. Weights
        // above 0 make sure that one is found.
        var won = prizes.First(prize => (lot -= prize.Weight) < 0);
        // Currency and count are copied, so an edited prize list doesn't change what was won
        // today.
        Db.Execute(
            "INSERT INTO draws VALUES (@player, @Today, @Id, @Currency, @Count)", new { player, Today, won.Id, won.Currency, won.Count });
        Area<Wallet>().Change(player, won.Amounts, $"wheel {Today}");
        return won;
    }

    private sealed record Prize
    {
        public int Id { get; init; }

        public string Name { get; init; } = "";

        public Currency Currency { get; init; }

        public int Count { get; init; }

        /// <summary>Its share of the draws, against the sum of all.</summary>
        public int Weight { get; init; }

        /// <summary>
        /// Start checks that the currency is defined, so the last arm means clovers; a new currency
        /// needs its own arm.
        /// </summary>
        public Amounts Amounts => Currency switch
        {
            Currency.Keys => new(Keys: Count),
            Currency.Diamonds => new(Diamonds: Count),
            _ => new(Clovers: Count),
        };
    }
}
