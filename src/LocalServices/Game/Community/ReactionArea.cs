/*
 * Counts the emoji reactions to a line. What players choose is stored in the table, while the
 * starting counts lie in Seeded, which CommunitySeeds fills at the start. Both calls answer
 * through Counts, which adds the two together.
 */
namespace Hushery.LocalServices;

/// <summary>The four emoji with which readers react to a line. A player has one reaction on a line.</summary>
internal sealed class ReactionArea(ServiceContext services) : ServiceArea(services)
{
    /// <summary>
    /// Bounds the option that a player may send and fixes the length of the seeded counts. Counts
    /// names its four fields one by one, so a new number has to be carried through there too.
    /// </summary>
    public const int Emoji = 4;

    /// <summary>The counts that a line has before any player reacts.</summary>
    internal Dictionary<(int Book, int Line), int[]> Seeded { get; } = [];

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS reactions (
            book INTEGER NOT NULL, line INTEGER NOT NULL, player INTEGER NOT NULL REFERENCES players, option INTEGER NOT NULL,
            PRIMARY KEY (book, line, player));
        """;

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getBookPhiz", (call, _) => Counts(call));
        routes.Player("POST", "api_addBookPhiz", React);
    }

    private (int Book, int Line) LineOf(ServiceCall call) => Area<CatalogueArea>().LineOf(call, "bookid", "dialogid");

    private object React(ServiceCall call, Player player)
    {
        var (book, line) = LineOf(call);
        // The primary key is book, line and player, so a second choice replaces the first instead
        // of adding to it.
        Db.Execute(
            "INSERT OR REPLACE INTO reactions VALUES (@book, @line, @Id, @option)",
            new { book, line, player.Id, option = call.Number("option", 1, Emoji) });
        return Counts(call);
    }

    private object Counts(ServiceCall call)
    {
        var (book, line) = LineOf(call);
        // The spread makes a new array. Adding to the seeded one itself would raise its counts
        // again at each call.
        int[] counts = [.. Seeded.GetValueOrDefault((book, line)) ?? new int[Emoji]];
        var rows = Db.Query<(int, int)>(
            "SELECT option, count(*) FROM reactions WHERE book = @book AND line = @line GROUP BY option", new { book, line });
        // Options run from 1 and the array from 0. Seeded counts of 5, 0, 0, 2 and one player with
        // option 4 give 5, 0, 0, 3.
        foreach (var (option, count) in rows)
            counts[option - 1] += count;
        return new { bookid = book, dialogid = line, phiz1 = counts[0], phiz2 = counts[1], phiz3 = counts[2], phiz4 = counts[3] };
    }
}
