/*
 * Stores the short comments on single lines and gives them out by page, with counts for a chapter.
 * Post adds those of players and Seed those of the seed file; both go through Add, where the
 * UNIQUE rules of the table drop duplicates. Seed takes the complete set, since it deletes the
 * seeded rows that are missing from it. The calls that read don't look at who asks, so players see
 * the same lists.
 */
namespace Hushery.LocalServices;

/// <summary>The short comments that float over a line of a story.</summary>
internal sealed class LiveCommentArea(ServiceContext services) : ServiceArea(services)
{
    // "seed" tells a seeded text from the others, and knows it again at the next start.
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS live_comments (
            id INTEGER PRIMARY KEY, book INTEGER NOT NULL, line INTEGER NOT NULL,
            player INTEGER REFERENCES players, name TEXT NOT NULL, face INTEGER NOT NULL,
            text TEXT NOT NULL, time INTEGER NOT NULL, seed TEXT UNIQUE,
            UNIQUE (player, book, line, text));
        CREATE INDEX IF NOT EXISTS live_comments_by_line ON live_comments (book, line);
        """;

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getBookBarrageCountList", (call, _) => Counts(call));
        routes.Player("GET", "api_getBookBarrageList", (call, _) => List(call));
        routes.Player("POST", "api_createBookBarrage", Post);
    }

    /// <summary>Makes these the seeded live comments. Those that are there already stay as they are.</summary>
    internal void Seed(IEnumerable<(int Book, int Line, Author Author, string Text)> seeds)
    {
        // Keys of the seeds to keep. They are gathered while the rows are added, and the deletion
        // afterwards goes by them.
        var kept = new List<string>();
        foreach (var (book, line, author, text) in seeds)
        {
            // The key is made of everything that is shown. Correcting a typo in a text therefore
            // adds a new row and removes the old one, whereas an unchanged seed keeps its id and
            // time.
            kept.Add($"{book}/{line}/{author.Name}/{author.Face}/{text}");
            Add(book, line, author, text, kept[^1]);
        }
        // Rows of players have no seed and are spared. An empty list removes every seeded row.
        Db.Execute(
            "DELETE FROM live_comments WHERE seed IS NOT NULL AND seed NOT IN (SELECT value FROM json_each(@kept))",
            new { kept = ServiceJson.Write(kept) });
    }

    /// <summary>
    /// True when a row was added, false when the same player already has this text on the line or
    /// the seed is already there. NULLs don't clash in a UNIQUE rule, so seeds, which have no
    /// player, are compared by their key alone.
    /// </summary>
    private bool Add(int book, int line, Author author, string text, string? seed = null) =>
        Db.Execute(
            "INSERT INTO live_comments VALUES (NULL, @book, @line, @Player, @Name, @Face, @text, @Now, @seed) ON CONFLICT DO NOTHING",
            new { book, line, author.Player, author.Name, author.Face, text, Now, seed }) > 0;

    private object? Post(ServiceCall call, Player player)
    {
        var (book, line) = Area<CatalogueArea>().LineOf(call, "book_id", "dialog_id");
        // TextOf refuses an unfit text before anything is stored. A repeated text adds no row and
        // so earns no deed, but the call still succeeds.
        if (Add(book, line, Author.Of(player), Author.TextOf(call, Author.LongestLiveComment)))
            Area<Deeds>().Note(player.Id, Deed.Comment);
        return null;
    }

    /// <summary>
    /// Counts the live comments of a chapter's lines in one query. The line ids go in as one JSON
    /// array that json_each unfolds. Lines without live comments are missing from the answer
    /// instead of standing there with 0.
    /// </summary>
    private object Counts(ServiceCall call)
    {
        var chapter = Area<CatalogueArea>().Book(call.Number("book_id")).Chapter(call.Number("chapter_id"));
        return new
        {
            data_list = Db.Query(
                """
                SELECT line AS dialog_id, count(*) AS barrage_count FROM live_comments
                WHERE book = @Book AND line IN (SELECT value FROM json_each(@lines)) GROUP BY line ORDER BY line
                """,
                new { chapter.Book, lines = ServiceJson.Write(chapter.Lines.Keys) }),
        };
    }

    private object List(ServiceCall call)
    {
        var page = Page.Of(call);
        var (book, line) = Area<CatalogueArea>().LineOf(call, "book_id", "dialog_id");
        // The same condition as in the query below, so that the page count fits the list. With 41
        // live comments there are 3 pages, and page 3 skips 40 and shows the last one.
        var total = Db.ExecuteScalar<int>("SELECT count(*) FROM live_comments WHERE book = @book AND line = @line", new { book, line });
        return new
        {
            total,
            per_page = Page.Size,
            current_page = page.Number,
            page_count = Page.CountFor(total),
            data = Db.Query(
                """
                SELECT id, time AS create_time, text AS content, name AS nickname, face AS avatar,
                    0 AS avatar_frame, 0 AS barrage_frame, 0 AS comment_frame
                FROM live_comments WHERE book = @book AND line = @line ORDER BY id DESC LIMIT @Size OFFSET @Skipped
                """,
                new { book, line, Page.Size, page.Skipped }),
        };
    }
}
