/*
 * Opens chapters and sets readers back to the start of one, taking keys, a coupon or a pass for
 * it. OpenChapter and Reset first check the chapter against Finished and Opened, then call Pay,
 * and only then move and save the progress. Pay changes the progress in memory alone, so its
 * callers must call Save afterwards.
 */
namespace Hushery.LocalServices;

// Opening and resetting chapters, which is what keys are for.
public sealed partial class ReadingArea
{
    private const long KeyPassSeconds = TimeSpan.SecondsPerDay;

    /// <summary>The values of "is_use_prop".</summary>
    private enum Payment
    {
        Keys = 0,
        KeyCoupon = 1,
        KeyPass = 2,
    }

    private static Payment PaymentOf(ServiceCall call) => (Payment)call.OptionalNumber("is_use_prop", (int)Payment.KeyPass);

    private static string Written(IEnumerable<(int Line, int Option)> options) =>
        string.Join(',', options.Select(each => $"{each.Line}_{each.Option}"));

    private object OpenChapter(ServiceCall call, Book book, Progress progress)
    {
        var chapter = book.Chapter(call.Number("chapterid"));
        if (chapter.Number > book.Released)
            throw Refusal.OutOfTurn("This chapter has not been released yet.");
        if (chapter.Number != progress.Finished + 1)
            throw Refusal.OutOfTurn("This is not the chapter that you have come to.");
        // No key goes to a chapter that can't be read.
        if (chapter.Lines.Count == 0)
            throw Refusal.NoSuch("chapter");

        // A chapter up to Opened costs nothing again: with Opened at 5, chapter 4 is free after a
        // reset and chapter 6 has its price.
        Pay(call, progress, chapter.Number > progress.Opened ? chapter.Price : 0, $"chapter {book.Id}/{chapter.Number}");
        progress.Opened = Math.Max(progress.Opened, chapter.Number);
        progress.Place = PlaceIn(book, chapter, progress);
        Save(progress);

        var balances = Wallet.Of(progress.Player);
        return new
        {
            bkey = balances.Keys,
            diamond = balances.Diamonds,
            step_info = new
            {
                bookid = book.Id,
                chapterid = chapter.Number,
                dialogid = progress.Place,
                isfav = progress.IsFavourite ? 1 : 0,
                dialogid_step_option = Written(Choices.AllTaken(progress.Player, book)),
            },
            pay_options = Written(Choices.AllPaid(progress.Player, book)),
        };
    }

    private object Reset(ServiceCall call, Book book, Progress progress, int number, bool isFree)
    {
        var chapter = book.Chapter(number);
        // With 3 chapters finished and 6 opened, chapter 4 can be reset but 5 can't, though it is
        // paid.
        if (number > progress.Opened || number > progress.Finished + 1)
            throw Refusal.OutOfTurn("You have not begun this chapter yet.");

        // A reader who already stands at the first line has nothing to undo, so a repeated reset
        // is not charged.
        var isAtItsStart = number == progress.Finished + 1 && PlaceIn(book, chapter, progress) == chapter.FirstLine;
        if (!isFree && !isAtItsStart)
            Pay(call, progress, chapter.Price, $"reset {book.Id}/{number}/{++progress.Resets}");
        // Finished falls and Opened stays. Resetting chapter 3 leaves Finished at 2, and the
        // chapters after it must be read again but cost no keys.
        progress.MoveTo(book, number);
        // Otherwise a first step equal to the last one before the reset would pass for a repeat,
        // and SaveStep would not carry it out.
        progress.LastStep = "";
        Save(progress);
        Choices.Reset(progress.Player, book, chapter.FirstLine);
        return Wallet.Totals(progress.Player);
    }

    private bool HasKeyPass(Progress progress) => progress.KeyPassEnd > Now;

    private void Pay(ServiceCall call, Progress progress, int keys, string reason)
    {
        var payment = PaymentOf(call);
        if (payment == Payment.KeyPass && !HasKeyPass(progress))
        {
            Area<Props>().Spend(progress.Player, Prop.KeyPass);
            progress.KeyPassEnd = Now + KeyPassSeconds;
        }
        // A pass that was begun just above counts here too. As this comes before the coupon, no
        // coupon is spent while a pass runs.
        if (keys == 0 || HasKeyPass(progress))
            return;
        if (payment == Payment.KeyCoupon)
        {
            Area<Props>().Spend(progress.Player, Prop.KeyCoupon);
        }
        else
        {
            CheckShownPrice(call, keys, "key");
            Wallet.Change(progress.Player, new(Keys: -keys), reason);
        }
    }
}
