/*
 * Keeps a progress row for a player and a book, and answers the calls that read or change it. A
 * call goes through InBook, which finds the book and loads its Progress before the handler runs. A
 * handler that changes something alters that object and passes it to Save, which writes the whole
 * row back. PlaceOf and SetFinished are the public way in and wrap their work in Store.Use
 * themselves. Choices, endings seen and the catalogue belong to other areas, reached through Area.
 */
namespace Hushery.LocalServices;

/// <summary>What each player has read, chosen, paid for and marked.</summary>
public sealed partial class ReadingArea : ServiceArea
{
    internal ReadingArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>
    /// The order of these columns is a contract with Save, whose INSERT names none and fills them
    /// by position. IF NOT EXISTS leaves a table that is already there as it is, so a column added
    /// here doesn't reach an existing database.
    /// </summary>
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS progress (
            player INTEGER NOT NULL REFERENCES players, book INTEGER NOT NULL,
            finished INTEGER NOT NULL, opened INTEGER NOT NULL, place INTEGER NOT NULL,
            last_step TEXT NOT NULL, last_price INTEGER NOT NULL, last_reward INTEGER NOT NULL, last_ended_chapter INTEGER NOT NULL,
            has_stepped INTEGER NOT NULL, resets INTEGER NOT NULL, key_pass_end INTEGER NOT NULL,
            is_favourite INTEGER NOT NULL, is_subscribed INTEGER NOT NULL,
            PRIMARY KEY (player, book));
        """;

    private Wallet Wallet => Area<Wallet>();

    private ChoiceArea Choices => Area<ChoiceArea>();

    /// <summary>How many chapters of the book the player has finished, and his saved line of the next.</summary>
    public (int Finished, int Line) PlaceOf(int player, int book) =>
        Store.Use(() =>
        {
            // The line is given as it was stored. It isn't checked against later edits of the
            // story, as PlaceIn does.
            var progress = Load(player, book);
            return (progress.Finished, progress.Place);
        });

    /// <summary>Puts the player behind so many chapters, as if he had read them. Nothing is paid or won.</summary>
    public void SetFinished(int player, int book, int chapters) =>
        Store.Use(() =>
        {
            var progress = Load(player, book);
            // MoveTo gets the chapter to be read next: with 3 chapters finished, that is chapter
            // 4.
            progress.MoveTo(Area<CatalogueArea>().Book(book), chapters + 1);
            // Opened only rises here. A player who has opened 5 chapters and is put behind 3 keeps
            // his 5.
            progress.Opened = Math.Max(progress.Opened, chapters);
            progress.HasStepped |= chapters > 0;
            progress.LastStep = "";
            Save(progress);
        });

    internal override void Register(Routes routes)
    {
        InBook("POST", "api_buyChapter", OpenChapter);
        InBook("POST", "api_saveStep", SaveStep);
        // Both resets share one method. This one begins at the chapter that the call names and
        // isn't free, while that of the whole book begins at chapter 1 and is.
        InBook("POST", "api_resetChapter", (call, book, progress) => Reset(call, book, progress, call.Number("chapterid"), isFree: false));
        InBook("POST", "api_resetBook", (call, book, progress) => Reset(call, book, progress, 1, isFree: true));
        InBook("GET", "api_getBookInfo", (_, book, progress) => Details(book, progress));
        InBook("POST", "api_userBookFav", MarkFavourite);
        InBook("POST", "api_setSubscribe", Subscribe);

        // Wraps a handler so that it gets the book and the player's progress ready loaded. The
        // Progress may be a new one that has no row yet, and changes to it are lost unless the
        // handler calls Save.
        void InBook(string method, string name, Func<ServiceCall, Book, Progress, object?> answer) =>
            routes.Player(method, name, (call, player) =>
            {
                var book = Area<CatalogueArea>().Book(call.Number("bookid"));
                return answer(call, book, Load(player.Id, book.Id));
            });
    }

    /// <summary>Also when he has begun the book anew since.</summary>
    internal bool HasEnded(int player, int book, int chapter) => Load(player, book).Finished >= chapter || Wallet.HasSeen(player, EndingOf(book, chapter));

    /// <summary>
    /// When no row matches, the query has no scalar, which becomes false.
    /// </summary>
    internal bool HasSavedAStep(int player) =>
        Db.ExecuteScalar<bool>("SELECT 1 FROM progress WHERE player = @player AND has_stepped", new { player });

    /// <summary>The books that the player has begun or marked, the latest first.</summary>
    internal IEnumerable<Progress> Shelf(int player) =>
        Db.Query<Progress>(
            "SELECT * FROM progress WHERE player = @player AND (opened > 0 OR is_favourite) ORDER BY rowid DESC", new { player });

    /// <summary>An edit of the story may have left the saved line off the player's way. He then begins the chapter anew.</summary>
    internal int PlaceIn(Book book, Chapter chapter, Progress progress) => chapter.PlaceFor(progress.Place, Choices.Taken(progress.Player, book));

    /// <summary>
    /// Without a row the player gets a blank Progress that carries just the two keys. Nothing is
    /// inserted, so merely looking at a book leaves no trace in the table.
    /// </summary>
    internal Progress Load(int player, int book) =>
        Db.QuerySingleOrDefault<Progress>("SELECT * FROM progress WHERE player = @player AND book = @book", new { player, book })
        ?? new Progress { Player = player, Book = book };

    /// <summary>
    /// REPLACE deletes the old row and inserts a new one, which thereby gets the highest rowid.
    /// Shelf sorts by rowid, so the book saved last comes first; an UPDATE in place would break
    /// that order.
    /// </summary>
    private void Save(Progress progress) =>
        Db.Execute(
            """
            INSERT OR REPLACE INTO progress VALUES (
                @Player, @Book, @Finished, @Opened, @Place, @LastStep, @LastPrice, @LastReward, @LastEndedChapter,
                @HasStepped, @Resets, @KeyPassEnd, @IsFavourite, @IsSubscribed)
            """,
            progress);

    /// <summary>Nobody pays more than he was shown: the book may have been published anew since.</summary>
    private static void CheckShownPrice(ServiceCall call, int price, string currency)
    {
        // An empty shown_price skips the check, and a price that has fallen passes. If 3 was shown
        // and the price is 5, the call is refused; if 5 was shown and it is 3, it goes on.
        if (call.Text("shown_price") != "" && price > call.Number("shown_price"))
            throw new Refusal(204, $"This costs {price} {currency}{(price == 1 ? "" : "s")} now.");
    }

    /// <summary>
    /// The read count is the book's own figure plus the players here who have opened a chapter of
    /// it. A key pass that HasKeyPass doesn't accept is given as 0, whatever end is stored.
    /// </summary>
    private object Details(Book book, Progress progress) => new
    {
        current_chapter = progress.CurrentChapter(book),
        finish_max_chapter = progress.Finished,
        cost_max_chapter = progress.Opened,
        read_count = book.ReadCount
            + Db.ExecuteScalar<int>("SELECT count(*) FROM progress WHERE book = @Book AND opened > 0", progress),
        isfav = progress.IsFavourite ? 1 : 0,
        book_comment_count = Area<CommentArea>().Count(progress.Player, book.Id),
        book_barrage_status = 1,
        publish = "",
        key_pass_end = HasKeyPass(progress) ? progress.KeyPassEnd : 0,
    };

    /// <summary>
    /// Sets the mark to the value sent instead of flipping it, so a repeated call changes nothing
    /// about it. Unmarking a book with no opened chapter takes it off the Shelf, though its row
    /// stays.
    /// </summary>
    private object MarkFavourite(ServiceCall call, Book book, Progress progress)
    {
        var isfav = call.Number("isfav", 0, 1);
        progress.IsFavourite = isfav == 1;
        Save(progress);
        return new { isfav };
    }

    private object? Subscribe(ServiceCall call, Book book, Progress progress)
    {
        progress.IsSubscribed = true;
        Save(progress);
        return null;
    }
}
