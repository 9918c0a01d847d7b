namespace Hushery.LocalServices;

// Going through a chapter, which is what diamonds are for.
public sealed partial class ReadingArea
{
    private object SaveStep(ServiceCall call, Book book, Progress progress)
    {
        var (chapter, line, option) = (call.Number("chapterid"), call.Number("dialogid"), call.Number("option", 0, Line.MostOptions));
        var step = $"{chapter}/{line}/{option}";
        if (step != progress.LastStep)
        {
            Step(book, progress, book.Chapter(chapter), line, option);
            (progress.LastStep, progress.HasStepped) = (step, true);
            Save(progress);
        }

        var balances = Wallet.Of(progress.Player);
        var chapterEnd = progress.LastEndedChapter ? 1 : 0;
        return new
        {
            user_key = balances.Keys,
            user_diamond = balances.Diamonds,
            diamond_price = progress.LastPrice,
            diamond_amount = progress.LastReward,
            key_amount = 0,
            chapter_end = chapterEnd,
            show_ad = chapterEnd,
        };
    }

    private void Step(Book book, Progress progress, Chapter chapter, int lineId, int option)
    {
        var line = chapter.Lines.GetValueOrDefault(lineId) ?? throw Refusal.NoSuch("line");
        if (chapter.Number != progress.Finished + 1 || chapter.Number > progress.Opened)
            throw Refusal.OutOfTurn("This chapter is not open.");
        var taken = OptionsTaken(progress).ToDictionary();
        if (!chapter.Leads(progress.PlaceIn(chapter), line, taken))
            throw Refusal.OutOfTurn("This line does not follow from your place in the story.");
        if (option > line.Options)
            throw Refusal.BadField("option");

        (progress.LastPrice, progress.LastReward, progress.LastEndedChapter) = (0, 0, false);
        if (option > 0)
            Choose(progress, chapter, line, option);
        else if (chapter.EndsAt(line, taken))
            Finish(book, progress, chapter);
        else
            progress.Place = line.Id;
    }

    private void Choose(Progress progress, Chapter chapter, Line line, int option)
    {
        var choice = new { progress.Player, progress.Book, chapter = chapter.Number, line = line.Id, option };
        var price = line.Price(option);
        if (price > 0 && Wallet.Change(progress.Player, new(Diamonds: -price), $"option {progress.Book}/{line.Id}/{option}"))
        {
            progress.LastPrice = price;
            Db.Execute("INSERT INTO options_paid VALUES (@Player, @Book, @line, @option)", choice);
        }
        Db.Execute("INSERT OR REPLACE INTO options_taken VALUES (@Player, @Book, @chapter, @line, @option)", choice);
        progress.Place = line.Target(option);
        Area<Deeds>().Note(progress.Player, Deed.Choice);
    }

    private static string EndingOf(int book, int chapter) => $"ending {book}/{chapter}";

    private void Finish(Book book, Progress progress, Chapter chapter)
    {
        if (Wallet.Change(progress.Player, new(Diamonds: chapter.Reward), EndingOf(book.Id, chapter.Number)))
            progress.LastReward = chapter.Reward;
        progress.LastEndedChapter = true;
        progress.MoveTo(book, chapter.Number + 1);
        Area<Deeds>().Note(progress.Player, Deed.Chapter);
    }

    private IEnumerable<(int Line, int Option)> OptionsTaken(Progress progress) =>
        Db.Query<(int, int)>("SELECT line, option FROM options_taken WHERE player = @Player AND book = @Book ORDER BY line", progress);

    private IEnumerable<(int Line, int Option)> OptionsPaid(Progress progress) =>
        Db.Query<(int, int)>("SELECT line, option FROM options_paid WHERE player = @Player AND book = @Book ORDER BY line, option", progress);
}
