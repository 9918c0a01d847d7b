namespace Hushery.LocalServices;

/// <summary>The bonus after a chapter. Nobody here knows whether a video was watched: time and count are the only limits.</summary>
internal sealed class ChapterBonusArea(ServiceContext services) : ServiceArea(services)
{
    // The client repeats a claim whose reply is lost.
    private const int RepeatSeconds = 60;

    // Without sound numbers in the file, nothing is paid.
    private Terms terms = new();

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS chapter_bonuses (
            player INTEGER NOT NULL REFERENCES players, book INTEGER NOT NULL, chapter INTEGER NOT NULL, time INTEGER NOT NULL,
            PRIMARY KEY (player, book, chapter));
        """;

    internal override void Register(Routes routes) => routes.Player("POST", "api_chapterEndAdReward", Claim);

    internal override void Start() =>
        terms = Services.Files.ReadTerms<Terms>("rewards.json", "chapterBonus", read => read is { Diamonds: > 0, TimesADay: >= 0 });

    // The popup takes 202 and 203 for the daily limit, so the usual refusals don't serve.
    private object Claim(ServiceCall call, Player player)
    {
        var (book, chapter) = (call.Number("bookid", least: int.MinValue), call.Number("chapterid", least: int.MinValue));
        if (Area<CatalogueArea>().FindBook(book)?.FindChapter(chapter) == null)
            throw new Refusal(207, "This chapter could not be found.");
        if (!Area<ReadingArea>().HasEnded(player.Id, book, chapter))
            throw Refusal.OutOfTurn("Finish the chapter first.");

        var collected = Db.ExecuteScalar<long?>(
            "SELECT time FROM chapter_bonuses WHERE player = @Id AND book = @book AND chapter = @chapter", new { player.Id, book, chapter });
        if (collected == null)
            Pay(player.Id, book, chapter);
        else if (Now - collected > RepeatSeconds)
            throw new Refusal(206, "You have collected this bonus before.");
        return Area<Wallet>().Totals(player.Id);
    }

    private void Pay(int player, int book, int chapter)
    {
        var midnight = Today * TimeSpan.SecondsPerDay;
        if (Db.ExecuteScalar<int>("SELECT count(*) FROM chapter_bonuses WHERE player = @player AND time >= @midnight", new { player, midnight }) >= terms.TimesADay)
            throw new Refusal(202, "There are no more bonuses today.");
        Db.Execute("INSERT INTO chapter_bonuses VALUES (@player, @book, @chapter, @Now)", new { player, book, chapter, Now });
        Area<Wallet>().Change(player, new(Diamonds: terms.Diamonds), $"bonus {book}/{chapter}");
    }

    private sealed record Terms
    {
        public int Diamonds { get; init; }

        public int TimesADay { get; init; }
    }
}
