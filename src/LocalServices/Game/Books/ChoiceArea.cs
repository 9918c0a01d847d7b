namespace Hushery.LocalServices;

/// <summary>
/// The options that players have taken and paid. They are kept by the choice's label, which stays with it when an edit of
/// the story moves the line ids.
/// </summary>
internal sealed class ChoiceArea(ServiceContext services) : ServiceArea(services)
{
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS choices_taken (
            player INTEGER NOT NULL REFERENCES players, book INTEGER NOT NULL,
            choice TEXT NOT NULL, option INTEGER NOT NULL, PRIMARY KEY (player, book, choice));
        CREATE TABLE IF NOT EXISTS choices_paid (
            player INTEGER NOT NULL REFERENCES players, book INTEGER NOT NULL,
            choice TEXT NOT NULL, option INTEGER NOT NULL, PRIMARY KEY (player, book, choice, option));
        """;

    internal override void Start()
    {
        TakeOver("options_taken", "choices_taken");
        TakeOver("options_paid", "choices_paid");
    }

    /// <summary>Gives the option taken at a line, or 0. It reads only the chapters of the lines that it is asked for.</summary>
    internal Func<int, int> Taken(int player, Book book)
    {
        var options = Rows("choices_taken", player, book).ToDictionary(row => row.Label, row => row.Option);
        return line =>
        {
            var choice = book.FindChapterOfLine(line)?.Lines[line];
            return choice != null && options.TryGetValue(choice.Label, out var option) && option <= choice.Options ? option : 0;
        };
    }

    internal IEnumerable<(int Line, int Option)> AllTaken(int player, Book book) =>
        Read("choices_taken", player, book).Select(each => (each.Choice.Id, each.Option));

    internal IEnumerable<(int Line, int Option)> AllPaid(int player, Book book) =>
        Read("choices_paid", player, book).Select(each => (each.Choice.Id, each.Option));

    internal void Take(int player, Book book, Line choice, int option) => Write("OR REPLACE INTO choices_taken", player, book.Id, choice, option);

    /// <summary>False when the player has paid for this option before.</summary>
    internal bool Pay(int player, Book book, Line choice, int option) => Write("OR IGNORE INTO choices_paid", player, book.Id, choice, option);

    /// <summary>Forgets the options taken from a line on. Paid stays paid.</summary>
    internal void Reset(int player, Book book, int firstLine)
    {
        var labels = Read("choices_taken", player, book).Select(each => each.Choice).Where(choice => choice.Id >= firstLine).Select(choice => choice.Label);
        Db.Execute(
            "DELETE FROM choices_taken WHERE player = @player AND book = @Id AND choice IN (SELECT value FROM json_each(@labels))",
            new { player, book.Id, labels = ServiceJson.Write(labels) });
    }

    // An edit may have taken out a choice, or some of its options.
    private List<(Line Choice, int Option)> Read(string table, int player, Book book) =>
    [
        .. from row in Rows(table, player, book)
           let choice = book.FindLabelled(row.Label)
           where row.Option <= choice?.Options
           orderby choice.Id, row.Option
           select (choice, row.Option),
    ];

    private IEnumerable<(string Label, int Option)> Rows(string table, int player, Book book) =>
        Db.Query<(string, int)>($"SELECT choice, option FROM {table} WHERE player = @player AND book = @Id", new { player, book.Id });

    private bool Write(string where, int player, int book, Line choice, int option) =>
        Db.Execute($"INSERT {where} VALUES (@player, @book, @Label, @option)", new { player, book, choice.Label, option }) > 0;

    /// <summary>Brings over what an older store has kept by line ids. A row that fits no choice stays where it is.</summary>
    private void TakeOver(string old, string table)
    {
        if (!Db.ExecuteScalar<bool>("SELECT 1 FROM sqlite_master WHERE name = @old", new { old }))
            return;
        foreach (var (row, player, book, line, option) in Db.Query<(long, int, int, int, int)>($"SELECT rowid, player, book, line, option FROM {old}").AsList())
        {
            if (Area<CatalogueArea>().FindBook(book)?.FindChapterOfLine(line)?.Lines[line] is not { } choice || option > choice.Options)
                continue;
            Write($"OR REPLACE INTO {table}", player, book, choice, option);
            Db.Execute($"DELETE FROM {old} WHERE rowid = @row", new { row });
        }
    }
}
