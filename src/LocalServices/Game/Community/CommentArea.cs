/*
 * Stores comments on books and their chapters, with the praise and reports that players give them.
 * Players' comments come in through Post and seeded ones through Seed, and both end in Add, where
 * the table's UNIQUE rules drop duplicates. Praise and reports are rows of one marks table,
 * written by Mark. Count and List read through the same Visible condition, so the total and the
 * pages agree on what a reader may see, and a report hides a comment from the player who made it.
 */
namespace Hushery.LocalServices;

/// <summary>Comments on the chapters of a book, with their praise and reports.</summary>
internal sealed class CommentArea(ServiceContext services) : ServiceArea(services)
{
    private const int OnABook = 2, NoReply = 1, SecondsBetweenSeeds = 2400;
    /// <summary>
    /// These words are stored in comment_marks. If Report were changed, reports already stored
    /// would no longer hide anything.
    /// </summary>
    private const string Praise = "praise", Report = "report";

    /// <summary>The comments of @book and @chapter (0: all) that @reader has not reported.</summary>
    private const string Visible =
        $"""
        FROM comments WHERE book = @book AND @chapter IN (0, chapter)
        AND NOT EXISTS (SELECT 1 FROM comment_marks WHERE comment = id AND mark = '{Report}' AND marker = @reader)
        """;

    // Ids are never used again, as a client may still hold that of a seed which has gone.
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS comments (
            id INTEGER PRIMARY KEY AUTOINCREMENT, book INTEGER NOT NULL, chapter INTEGER NOT NULL,
            player INTEGER REFERENCES players, name TEXT NOT NULL, face INTEGER NOT NULL,
            text TEXT NOT NULL, time INTEGER NOT NULL, seed TEXT UNIQUE, seeded_praise INTEGER NOT NULL,
            UNIQUE (player, book, chapter, text));
        CREATE INDEX IF NOT EXISTS comments_by_book ON comments (book);
        CREATE TABLE IF NOT EXISTS comment_marks (
            comment INTEGER NOT NULL REFERENCES comments ON DELETE CASCADE, mark TEXT NOT NULL,
            marker INTEGER NOT NULL REFERENCES players, PRIMARY KEY (comment, mark, marker));
        """;

    internal override void Register(Routes routes)
    {
        routes.Player("POST", "api_getcomment", List);
        routes.Player("POST", "api_setcomment", Post);
        routes.Player("POST", "api_setcommentpraise", (call, player) => Mark(call, player, Praise));
        routes.Player("POST", "api_setcommentreport", (call, player) => Mark(call, player, Report));
    }

    /// <summary>
    /// Leaving out the chapter counts the comments of the whole book, those on its chapters
    /// included.
    /// </summary>
    internal int Count(int reader, int book, int chapter = 0) =>
        Db.ExecuteScalar<int>($"SELECT count(*) {Visible}", new { reader, book, chapter });

    /// <summary>Makes these the seeded comments. Those that are there already keep their ids, and so their marks.</summary>
    internal void Seed(IReadOnlyList<(int Book, int Chapter, Author Author, string Text, int Praise)> seeds)
    {
        // The keys of the seeds that belong in the table. Whatever seeded row isn't among them is
        // deleted at the end, so an empty list of seeds removes them all.
        var kept = new List<string>();
        foreach (var (book, chapter, author, text, praise) in seeds)
        {
            // The key holds all that makes up the seed. A seed with a new text or praise is thus a
            // new comment with a new id, and the old one goes.
            kept.Add($"{book}/{chapter}/{author.Name}/{author.Face}/{praise}/{text}");
            // Spaces the seeds 40 minutes apart, the first being the oldest. With three seeds the
            // ages are 7200, 4800 and 2400 seconds. A seed that is already stored keeps its first
            // time, as Add then does nothing.
            Add(book, chapter, author, text, kept[^1], praise, age: (seeds.Count - kept.Count + 1) * SecondsBetweenSeeds);
        }
        Db.Execute(
            "DELETE FROM comments WHERE seed IS NOT NULL AND seed NOT IN (SELECT value FROM json_each(@kept))",
            new { kept = ServiceJson.Write(kept) });
    }

    /// <summary>This server knows only comments on books, and no replies to them.</summary>
    private static void CheckKind(ServiceCall call)
    {
        // The two equal bounds leave one value that fits. The result is dropped, as the call is
        // made for its check.
        call.Number("com_type", OnABook, OnABook);
        call.Number("com_reply", NoReply, NoReply);
    }

    /// <summary>
    /// True only when a row was added. Players' rows are told apart by player, place and text, and
    /// seeds by their key: NULLs never clash in a UNIQUE rule, so neither rule touches the other
    /// kind.
    /// </summary>
    private bool Add(int book, int chapter, Author author, string text, string? seed = null, int praise = 0, int age = 0) =>
        Db.Execute(
            "INSERT INTO comments VALUES (NULL, @book, @chapter, @Player, @Name, @Face, @text, @Now - @age, @seed, @praise) ON CONFLICT DO NOTHING",
            new { book, chapter, author.Player, author.Name, author.Face, text, Now, age, seed, praise }) > 0;

    private (int Book, int Chapter) PlaceOf(ServiceCall call)
    {
        var book = Area<CatalogueArea>().Book(call.Number("com_value"));
        var chapter = call.Number("com_extend");
        // Chapter 0 stands for the book as a whole and isn't looked up.
        return (book.Id, chapter == 0 ? 0 : book.Chapter(chapter).Number);
    }

    private object? Post(ServiceCall call, Player player)
    {
        CheckKind(call);
        var (book, chapter) = PlaceOf(call);
        // The deed counts only for a new row. Posting the same text again in the same place gets
        // the same answer but no second deed.
        if (Add(book, chapter, Author.Of(player), Author.TextOf(call, Author.LongestComment)))
            Area<Deeds>().Note(player.Id, Deed.Comment);
        return null;
    }

    /// <summary>
    /// Lists the newest first. Seeds have no player and show uid 0, and the praise shown is the
    /// seeded number plus the marks of players.
    /// </summary>
    private object List(ServiceCall call, Player player)
    {
        call.Number("com_type", OnABook, OnABook);
        var page = Page.Of(call);
        var (book, chapter) = PlaceOf(call);
        var count = Count(player.Id, book, chapter);
        return new
        {
            count,
            pages_total = Page.CountFor(count),
            commentlist = Db.Query(
                $"""
                SELECT id AS commentid, coalesce(player, 0) AS uid, name AS username, CAST(face AS TEXT) AS face, text AS content,
                    seeded_praise + (SELECT count(*) FROM comment_marks WHERE comment = id AND mark = @Praise) AS bestests,
                    EXISTS (SELECT 1 FROM comment_marks WHERE comment = id AND mark = @Praise AND marker = @reader) AS is_praise,
                    datetime(time, 'unixepoch') AS ctime, 0 AS replies, 0 AS is_vip
                {Visible} ORDER BY id DESC LIMIT @Size OFFSET @Skipped
                """,
                new { reader = player.Id, book, chapter, Praise, Page.Size, page.Skipped }),
        };
    }

    private object? Mark(ServiceCall call, Player player, string mark)
    {
        CheckKind(call);
        var comment = call.Number("com_value");
        // INSERT OR IGNORE passes over duplicates but not a broken foreign key, so an unknown id
        // has to be caught before it.
        if (!Db.ExecuteScalar<bool>("SELECT 1 FROM comments WHERE id = @comment", new { comment }))
            throw Refusal.NoSuch("comment");
        // The primary key allows a player one mark of a kind on a comment, so a repeated call adds
        // nothing.
        Db.Execute("INSERT OR IGNORE INTO comment_marks VALUES (@comment, @mark, @Id)", new { comment, mark, player.Id });
        return null;
    }
}
