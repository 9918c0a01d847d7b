/*
 * Takes a reader on by one line or one chosen option and settles the diamonds. SaveStep hands a
 * new step to Step, which checks it and goes on to Choose, to Finish or to a plain change of
 * place. Price, reward and chapter end are kept in the progress, so a repeated step is answered
 * from there and not paid twice.
 */
namespace Hushery.LocalServices;

// Going through a chapter, which is what diamonds are for.
public sealed partial class ReadingArea
{
    private object SaveStep(ServiceCall call, Book book, Progress progress)
    {
        var (chapter, line, option) = (call.Number("chapterid"), call.Number("dialogid"), call.Number("option", 0, Line.MostOptions));
        var step = $"{book.DialogueVersion}/{chapter}/{line}/{option}";
        // LastStep is set only after Step returns, so a refused step can be sent again. The
        // dialogue version is in the key because the same line id may mean another line after an
        // edit.
        if (step != progress.LastStep)
        {
            Step(call, book, progress, book.Chapter(chapter), line, option);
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

    private void Step(ServiceCall call, Book book, Progress progress, Chapter chapter, int lineId, int option)
    {
        var line = chapter.Lines.GetValueOrDefault(lineId) ?? throw Refusal.NoSuch("line");
        if (chapter.Number != progress.Finished + 1 || chapter.Number > progress.Opened)
            throw Refusal.OutOfTurn("This chapter is not open.");
        var taken = Choices.Taken(progress.Player, book);
        if (!chapter.Leads(chapter.PlaceFor(progress.Place, taken), line, taken))
            throw Refusal.OutOfTurn("This line does not follow from your place in the story.");
        if (option > line.Options)
            throw Refusal.BadField("option");

        (progress.LastPrice, progress.LastReward, progress.LastEndedChapter) = (0, 0, false);
        // EndsAt is false for a line with options, so a choice sent with option 0 only becomes the
        // new place.
        if (option > 0)
            Choose(call, book, progress, line, option);
        else if (chapter.EndsAt(line, taken))
            Finish(book, progress, chapter);
        else
            progress.Place = line.Id;
    }

    private void Choose(ServiceCall call, Book book, Progress progress, Line line, int option)
    {
        var price = line.Price(option);
        // Pay is false for an option paid before, which then costs nothing, and LastPrice stays 0.
        if (price > 0 && Choices.Pay(progress.Player, book, line, option))
        {
            CheckShownPrice(call, price, "diamond");
            Wallet.Change(progress.Player, new(Diamonds: -price), $"choice {book.Id}/{line.Label}/{option}");
            progress.LastPrice = price;
        }
        Choices.Take(progress.Player, book, line, option);
        // The place must be behind the choice, since Leads stops at a choice and would refuse the
        // lines after it.
        progress.Place = line.Target(option);
        Area<Deeds>().Note(progress.Player, Deed.Choice);
    }

    private static string EndingOf(int book, int chapter) => $"ending {book}/{chapter}";

    private void Finish(Book book, Progress progress, Chapter chapter)
    {
        if (Wallet.Change(progress.Player, new(Diamonds: chapter.Reward), EndingOf(book.Id, chapter.Number)))
            progress.LastReward = chapter.Reward;
        progress.LastEndedChapter = true;
        // After chapter 3, Finished is 3 and the place is in chapter 4. Step refuses that chapter
        // until Opened has reached 4.
        progress.MoveTo(book, chapter.Number + 1);
        Area<Deeds>().Note(progress.Player, Deed.Chapter);
    }
}
