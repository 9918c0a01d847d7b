/*
 * Plays the book detail in a whole running client against local services, from the list of
 * chapters to paying, reading and restarting. Each test makes its own client through Started,
 * brings up the detail with Open, and taps controls by path or by text. Results are read from two
 * sides: the panel and the visible text show what the player sees, while Purse, PlaceOf and
 * RequestsFor show what the services hold or were asked. Leave goes from a chapter back to the
 * detail, which must be opened anew to show the new state.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Reading.Books;

/// <summary>The detail of the sample books. The first has two chapters that cost a key; the second has an announced one.</summary>
public sealed class DetailRoadTests
{
    private const int Serial = 1, Announcing = 2;

    /// <summary>
    /// Looked up afresh at each use, since the detail may have been opened again in between. Single
    /// throws unless exactly one panel is shown.
    /// </summary>
    private static BookDisplayGridChild Panel => Shown<BookDisplayGridChild>().Single();

    [Fact]
    public void LaterChaptersAreLockedOrComingSoon()
    {
        using var client = Started();
        Open(client, Serial);
        Assert.Equal((1, "48.2k"), (Panel.ChapterId, Panel.ReaderNumberText.Text));
        client.Tap("Row/3");
        client.TapText("Locked");
        client.Sees("Finish chapter 1 first.");

        client.Tap("Panel/Close");
        Open(client, Announcing);
        client.Tap("Row/2");
        client.TapText("Coming soon");
        client.Sees("You will be told when the next chapter is out.");
        // Tapping the announced chapter subscribes once and buys nothing.
        Assert.Equal((1, 0), (client.RequestsFor("/api_setSubscribe"), client.RequestsFor("/api_buyChapter")));
        client.LoggedNoError();
    }

    [Fact]
    public void ABookThatBoastsOfChaptersShowsThoseItHas()
    {
        using var client = Started();
        // The false count is set before the detail opens. Rows made from it would number two
        // billion; the row's parent must hold 3, one for each chapter there is.
        JsonDTManager.Instance.GetJDTBookDetailInfo(Serial)!.chaptercount = 2_000_000_000;
        Open(client, Serial);
        client.Tap("Row/3");
        client.Sees("Chapter 3: ");
        Assert.Equal(3, Find("Row/3").Transform.Parent!.ChildCount);
        client.LoggedNoError();
    }

    [Fact]
    public void CardLeadsToTheDetailAndItsCommentsBackToIt()
    {
        using var client = Started();
        client.Run(1);
        client.TapText("Low Water");
        client.Sees("Chapter 1: ");
        client.Run(0.3f);
        // Parsing works only for fewer than 1000 comments, as larger counts are shortened to a
        // form such as 1.0k.
        var before = int.Parse(Panel.CommentNum.Text);

        client.Tap("Counts/Comments");
        client.Sees("Write a comment");
        client.Run(0.5f);
        client.Tap(Shown<InputField>().Single().SceneObject);
        client.Type("Who left the mug?");
        client.Tap("Send");
        client.Run(0.5f);
        client.Tap("Header/Back");
        client.Run(0.5f);
        Assert.Equal($"{before + 1}", Panel.CommentNum.Text);
        client.LoggedNoError();
    }

    /// <summary>
    /// The pass is chosen first, so no tap spends it. One tap moves on to the coupon, two to no
    /// prop, which costs a key (10 to 9), and three come round to the pass again.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 1, 0)]
    [InlineData(1, 10, 0, 1)]
    [InlineData(2, 9, 1, 1)]
    [InlineData(3, 10, 1, 0)]
    public void ChosenPropPaysInPlaceOfAKey(int taps, int keys, int coupons, int passes)
    {
        // Chapter 1 counts as finished, so the detail opens at chapter 2, which costs a key.
        using var client = Started(finished: 1);
        Open(client, Serial);
        for (var i = 0; i < taps; i++)
            client.Tap("propObj/btnKeyProp");
        client.TapText("Play");
        client.SeesALine();
        Assert.Equal((keys, coupons, passes), Purse(client));
        // The choice is cleared by the purchase, so that it cannot pay for another chapter.
        Assert.False(UserDataManager.Instance.is_use_prop);

        Leave(client);
        // No pass left in the purse means that it was spent, and then its countdown runs from just
        // under a day. The chapter itself is now paid, so price and prop button are gone.
        Assert.Equal(passes == 0, Text.Contains("23h:59m"));
        Assert.False(Panel.btnKeyProp.ActiveSelf || Panel.PlayKeyShowImage.ActiveSelf);
        client.LoggedNoError();
    }

    [Fact]
    public void PassCountsDownAndGoesWhenItEnds()
    {
        using var client = Started(finished: 1);
        Open(client, Serial);
        // 63 seconds are just over a minute, so the label starts at 00h:01m and falls to 00h:00m
        // some three seconds later. The step of 61 seconds below then goes past the end.
        client.Lua($"require('library.passes').SetEnd({Serial}, host.GameDataMgr.Instance:GetCurrentUTCTime() + 63)");
        client.Tap("Row/2");
        client.Sees("00h:01m", within: 0);
        client.Sees("00h:00m", within: 5);

        client.Step(61);
        client.Run(1.5f);
        Assert.DoesNotContain("00h:", Text);
        // With the pass over, the chapter costs a key again and the props are back on offer.
        Assert.True(Panel.btnKeyProp.ActiveSelf);
        client.LoggedNoError();
    }

    [Fact]
    public void ReadAgainResetsTheChapterForAKeyAndTheBookAfterAsking()
    {
        using var client = Started(finished: 2);
        // The next chapter's offer of a key pass must not pay for this one.
        Open(client, Serial);
        client.Tap("Row/2");
        client.TapText("Read again");
        client.Press("Restart chapter 2");
        client.Run(0.8f);
        // One key of ten is gone, while coupon and pass are untouched.
        Assert.Equal((9, 1, 1), Purse(client));
        Assert.Equal((2, false, "9"), (Panel.ChapterId, Panel.mIsComplete, Find("Panel/Keys/Number").Get<Label>()!.Text));

        client.Tap("Row/1");
        // Restarting chapter 2 has left one chapter finished. Declining keeps it at 1, agreeing
        // takes it to 0.
        foreach (var (answer, finished) in new[] { ("Not now", 1), ("Restart", 0) })
        {
            client.TapText("Read again");
            client.Press("Restart the book");
            client.Press(answer);
            client.Run(0.8f);
            Assert.Equal(finished, client.Services.Area<ReadingArea>().PlaceOf(Player(client), Serial).Finished);
        }

        client.Sees("Play");
        // The purse is as it was after the chapter's restart, so restarting the book was free.
        Assert.Equal((9, 1, 1), Purse(client));
        client.LoggedNoError();
    }

    [Fact]
    public void AResetIsPaidAsWasChosenWhenItWasTapped()
    {
        using var client = Started(finished: 2);
        Open(client, Serial);
        // Holding the answer to a save keeps the restart waiting until release. Meanwhile the
        // player moves to chapter 3, where another way of paying is chosen.
        var release = client.Hold("/api_saveStep");
        client.Lua($"require('reading.places').Save({Serial}, 1, 1)");
        client.Tap("Row/2");
        client.TapText("Read again");
        client.Press("Restart chapter 2");
        client.Pass(7);

        // Its pass is on offer, and would pay.
        client.Tap("Row/3");
        // Makes sure that a prop really is chosen at this moment; otherwise the key spent below
        // would prove nothing.
        Assert.True(UserDataManager.Instance.is_use_prop);
        release();
        client.Run(0.8f);
        Assert.Equal((9, 1, 1), Purse(client));
        client.LoggedNoError();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ResetShowsAPassOnlyWhenTheServerBeganOne(bool hasReadOn)
    {
        using var client = Started(finished: 1);
        client.OpenChapter(Serial, 2);
        if (hasReadOn)
            client.ReadOn();
        Leave(client);
        // The button for starting over appears only after the player has read on in the chapter.
        // In the other case the reset panel has to be opened by a direct call.
        Assert.Equal(hasReadOn, Panel.returns.SceneObject.ActiveSelf);

        if (hasReadOn)
            client.Press("Start over");
        else
            Panel.OpenReseGame();
        client.Press("Restart chapter 2");
        client.Run(0.8f);
        // Having read on, the player has spent a key and the pass in all; without that, a key
        // alone, and no countdown may appear.
        Assert.Equal((9, 1, hasReadOn ? 0 : 1), Purse(client));
        Assert.Equal(hasReadOn, Text.Contains("23h:59m"));
        client.LoggedNoError();
    }

    [Fact]
    public void WithoutFundsOnlyWhatIsFreeGoesOn()
    {
        using var client = new RunningClient("no-funds");
        client.SeesTheEnd();
        Open(client, Serial);
        client.TapText("Play");
        client.Sees("This costs 1 key. You have 0.");
        client.Press("Not now");
        client.Run(0.8f);
        // Declining leaves the panel at chapter 2, and the purchase is not even sent.
        Assert.Equal((2, 0), (Panel.ChapterId, client.RequestsFor("/api_buyChapter")));

        client.Tap("Panel/Close");
        Open(client, Announcing);
        client.TapText("Play");
        client.SeesALine();
        client.ReadToPaidChoice();
        // Kept in a variable because client.Line is another line once the choice is made, and
        // next_1 is needed after that.
        var choice = client.Line!;
        client.Tap(Option(2).SceneObject);
        client.Sees($"This costs {choice.requirement2} diamonds. You have 0.");
        client.Press("Not now");
        client.Run(0.8f);
        // The first option is free, so the story goes on with it after the paid one was declined.
        client.Choose(1);
        Assert.Equal(choice.next_1, client.Line!.dialogid);
        Assert.Equal(default, client.Services.Game.Balances(Player(client)));
        client.LoggedNoError();
    }

    /// <summary>
    /// Finished chapters are written straight into the service once the client has started. The
    /// detail has to be opened after this to show them.
    /// </summary>
    private static RunningClient Started(int finished = 0)
    {
        var client = new RunningClient();
        client.SeesTheEnd();
        if (finished > 0)
            client.Services.Area<ReadingArea>().SetFinished(Player(client), Serial, finished);
        return client;
    }

    private static int Player(RunningClient client) => client.Services.Game.Players.Single();

    /// <summary>
    /// Reads the services' own books and not the numbers on screen, in the order keys, coupons,
    /// passes.
    /// </summary>
    private static (int Keys, int Coupons, int Passes) Purse(RunningClient client)
    {
        var (game, player) = (client.Services.Game, Player(client));
        return ((int)game.Balances(player).Keys, game.PropCount(player, Prop.KeyCoupon), game.PropCount(player, Prop.KeyPass));
    }

    /// <summary>
    /// The view may have to wait for an answer, so this waits until a panel for the wanted book is
    /// shown, and then a little longer for it to settle.
    /// </summary>
    private static void Open(RunningClient client, int book)
    {
        client.Lua($"require('library.detail').Open({book})");
        client.Until(() => Shown<BookDisplayGridChild>().Any(panel => panel.mBookId == book));
        client.Run(0.3f);
    }

    /// <summary>From a chapter back to its book's detail.</summary>
    private static void Leave(RunningClient client)
    {
        // Closes the reading view by script and opens the first book, whichever was being read, so
        // it suits only tests that read Serial.
        client.Lua("logic.UIMgr:Close(logic.uiid.BookReading)");
        client.Run(0.3f);
        Open(client, Serial);
    }
}
