/*
 * Raises or lowers prices in the story text while a client is running, and checks what the client
 * shows and what is paid. StartWith serves a copy of the packed sample, starts the client and
 * returns an action that publishes the edited story. Each test picks the moment for that action:
 * before a price is seen, while it is on screen, or while a chapter loads. The player begins with
 * 10 keys and 50 diamonds, so the expected balances are these less the price that was agreed to.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Content;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Reading.Roads;

/// <summary>Prices change while a player is online. He needs no more than is asked now, and pays no more than a button has said.</summary>
public class ChangedPriceTests : ChapterRoad
{
    private const string Story = "books/1/story.txt";

    private readonly EditedSample sample;

    public ChangedPriceTests() => sample = new(Temp);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChapterThatHasBecomeCheaperNeedsNoMoreKeys(bool isAtTheEndBefore)
    {
        // Twelve keys are more than the player's ten, so at the old price the chapter is out of
        // reach. At the new one 10 - 2 leaves 8. The edit has to come before StartWith, which
        // packs the sample at once.
        sample.Replace(Story, "| keys 1 ", "| keys 12 ");
        var publish = StartWith("| keys 12 ", "| keys 2 ");
        Finish(1);
        publish();
        if (isAtTheEndBefore)
        {
            Client.Lua($"require('comments.chapterend').Open({{ book = {Book}, chapter = 1, line = 1, reward = 0 }})");
            Client.Run(1);
            Client.Press("Next chapter");
        }
        else
        {
            OpenDetail();
            PlayForKeys();
        }
        Client.SeesALine();
        Assert.Equal((8, 50), Balances);
    }

    [Fact]
    public void ADetailDoesWithoutNewPrices()
    {
        // Publishes right after the start, so the client still knows the old price while the
        // server has the new one.
        StartWith("| keys 0 ", "| keys 3 ")();
        // While this answer is held back, the detail has to open with the price it knows.
        var release = Client.Hold("/api_getBookVersion");
        OpenDetail();
        Assert.Equal("0", Detail!.PlayKeyShowImageText.Text);
        release();
        foreach (var reply in new[] { PreparedReply.BrokenText, PreparedReply.Code(500), PreparedReply.Status(503) })
        {
            Client.Tap("Panel/Close");
            Client.Services.Prepare("/api_getBookVersion", reply);
            OpenDetail();
            // From the answer that came too late for the first.
            Assert.Equal("3", Detail!.PlayKeyShowImageText.Text);
        }
        // One request was held and three were answered badly: each opening asks once, and a
        // failure isn't followed by a second try.
        Assert.Equal(4, Client.RequestsFor("/api_getBookVersion"));
        Assert.DoesNotContain("Network link failed", RunningClient.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARestartCostsWhatItsButtonSays(bool isSeenBefore)
    {
        var publish = StartWith("| keys 0 ", "| keys 3 ");
        Finish(1);
        // The new price is out before the detail opens, so the panel shows 3 from the beginning.
        // In the other case the panel is already open when the price rises.
        if (!isSeenBefore)
            publish();
        OpenDetail();
        Client.Tap("Row/1");
        Client.TapText("Read again");
        if (isSeenBefore)
        {
            publish();
            // Keeps the new price from the client until release, so the old panel can be met after
            // the refusal.
            var release = Client.Hold("/api_getBookInfo");
            Client.Press("Restart chapter 1");
            Sees("This costs 3 keys now.");
            // The wait gives the screen back before the new price has come. No panel that still says "Free" takes it.
            Client.Pass(7);
            Client.TapText("Read again");
            release();
            Client.Until(() => !Detail!.isShow);
            Client.TapText("Read again");
        }
        Assert.Equal("3", RunningClient.Find("NeedKey/Amount").Get<Label>()!.Text);
        // As long as a prop would pay, the keys stay untouched. Without props the restart takes 3
        // of the 10.
        while (UserDataManager.Instance.is_use_prop)
            Client.Tap("NeedKey/btnKeyProp");
        Client.Press("Restart chapter 1");
        Client.Run(1);
        Assert.Equal((7, 50), Balances);
    }

    [Fact]
    public void AnOptionThatWasPaidBeforeCostsNothingWhereAnotherHasTakenItsPlace()
    {
        const string Paid = "choice wade: The water is low where she is.";
        // The new choice goes in front of the paid one, and its second option costs 10 where the
        // old second option cost 12.
        var publish = StartWith(Paid, "choice gull: A gull looks in.\n  Wave -> flown\n  [10] Feed it -> flown\n# flown\nIt leaves.\n" + Paid);
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        Client.Choose(2);
        Client.Lua($"require('logic.server').Call('ResetBook', {{ {Book} }})");
        Client.Until(() => SavedPlace.Line == 1);
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        publish();
        Client.Tap(RunningClient.Option(2).SceneObject);
        // Goes to the client directly, since the Sees of this class insists on 50 diamonds, and 12
        // are spent by now.
        Client.Sees("This costs 10 diamonds now.");
        Assert.Equal((10, 38), Balances);
    }

    [Fact]
    public void APassThatHasJustEndedIsNotPaidInKeys()
    {
        StartToTheEnd();
        Finish(1);
        OpenDetail();
        // Two seconds are enough to open the row while the pass still runs, and less than a
        // minute, so it shows 00h:00m.
        Client.Lua($"require('library.passes').SetEnd({Book}, host.GameDataMgr.Instance:GetCurrentUTCTime() + 2)");
        Client.Tap("Row/2");
        Client.Sees("00h:00m", within: 1);
        // Only a real false ends the wait; a nil from Lua would not match.
        Client.Until(() => Client.Lua($"return require('library.passes').IsRunning({Book})") is false);
        // The row still looks as if the pass ran. The tap below must therefore bring the price as
        // news and take no key.
        Assert.Contains("00h:00m", RunningClient.Text);
        Client.Tap("PlayButton3");
        Sees("This chapter costs 1 key now.");
    }

    [Fact]
    public void APriceThatRisesWhileItsChapterLoadsIsShownFirst()
    {
        const string Lines = "/resources/dialog/1/2.json.gz";
        var publish = StartWith("| keys 1 ", "| keys 3 ");
        Finish(1);
        OpenDetail();
        var release = Client.Hold(Lines);
        PlayForKeys();
        // The client has to be past its look at the old price before the new one is published.
        Client.Until(() => Client.RequestsFor(Lines) > 0);
        publish();
        release();
        Sees("This costs 3 keys now.");
        Client.Until(() => Detail?.PlayKeyShowImageText.Text == "3");
    }

    [Theory]
    [InlineData(1, "  Ask her to check", "  [30] Ask her to check", 30)]
    [InlineData(2, "  [12] Ask her to wade", "  [40] Ask her to wade", 40)]
    public void AnOptionThatHasBecomeDearerIsShownAnewFirst(int option, string old, string now, int price)
    {
        var publish = StartWith(old, now);
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        publish();
        Client.Tap(RunningClient.Option(option).SceneObject);
        Sees($"This costs {price} diamonds now.");
        // The price on a line of its own is the one on the option; the news above has it in the
        // middle of a sentence.
        Client.Sees($"\n{price}\n");
        Client.SeesALine();
        Client.Choose(option);
        Assert.Equal((10, 50 - price), Balances);
    }

    /// <summary>
    /// Fits only before anything is bought, as it also checks that the news came without a charge.
    /// </summary>
    private void Sees(string news)
    {
        Client.Sees(news);
        Assert.Equal((10, 50), Balances);
    }

    /// <returns>Publishes the book anew, with another text in the place of the old one.</returns>
    private Action StartWith(string old, string now)
    {
        // The server reads this folder, not the one that Pack writes to, so an edit stays unseen
        // until it is copied.
        var served = Path.Combine(Temp, "live");
        sample.Pack();
        Copy(sample.Served, served);
        StartToTheEnd(served: served);
        return () =>
        {
            sample.Replace(Story, old, now);
            sample.Pack();
            Copy(sample.Served, served);
            // As when anybody asks for the books.
            _ = Client.Services.Area<CatalogueArea>().Versions;
        };
    }
}
