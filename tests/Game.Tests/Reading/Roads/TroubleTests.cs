/*
 * Plays chapters against a prepared server that stalls, fails, refuses or answers late, and checks
 * what the player sees, pays and keeps. A test starts the client, sets replies through
 * Client.Services, and then lets frames pass with Run, Until or Wait until the trouble shows.
 * Prepared replies must be in place before the request they are meant for, and are lifted when the
 * network is to come back. The outcome is read from the screen text, from request counts, from
 * Balances as (keys, diamonds) and from SavedPlace as (finished chapters, line).
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.LocalServices;
using UGUI;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Reading.Roads;

public class TroubleTests : ChapterRoad
{
    private const string NotLoaded = "This chapter could not be loaded.", SecondChapter = "/resources/dialog/1/2.json.gz";

    /// <summary>
    /// The second chapter costs a key, so leaving while its lines are still awaited must not have
    /// bought it.
    /// </summary>
    [Fact]
    public void ASlowChapterShowsTipsAndCanBeLeftUnpaid()
    {
        StartIn("slow-chapter");
        Finish(chapters: 1);
        // Impatience lasts only while the lines are outstanding, and is taken back before the
        // downloads are waited for.
        Client.IsImpatient = true;
        BeginLoading(2);
        // Other threads send the request for the lines. Time stands still until they have.
        Wait(() =>
        {
            // A step of zero seconds lets the frame's work go on without using up any of the time
            // that the tips are measured by.
            Client.Step(0);
            return Client.RequestsFor(SecondChapter) == 1;
        });
        var tip = Find("Working/Tip").Get<Label>()!;
        Client.Run(2);
        var first = tip.Text;
        Client.Run(4);
        // Three distinct texts out of "", the first and the later one prove two things at once:
        // neither tip is empty, and the tip has changed in the four seconds between.
        Assert.Equal(3, new[] { "", first, tip.Text }.Distinct().Count());

        Client.Press("Back");
        Client.IsImpatient = false;
        Client.Until(DownloadMgr.Instance.IsCompleted);
        Client.Run(1);

        Assert.Contains(FirstScreen, Text);
        // Lines that are still awaited are asked for again after half a minute.
        Assert.Equal((1, 0), (Client.RequestsFor(SecondChapter), Client.RequestsFor("/api_buyChapter")));
        Client.LoggedNoError();
    }

    [Fact]
    public void TheBarCountsTheBytesOfABundleThatIsOnItsWay()
    {
        StartToTheEnd();
        Client.IsImpatient = true;
        var never = new TaskCompletionSource().Task;
        // Frames pass faster here than bytes come.
        ABLoader_WebEngine.TIME_OUT = 0;
        // The first run measures how far the bar comes with no byte of the bundle. The second gets
        // half of it, and the difference is what the bytes add.
        var without = BarWith(PreparedReply.HeldUntil(never), atLeast: 0.3f);
        // Nothing else is missing then, so half of the bundle is half of the rest.
        var half = (1 + without) / 2;
        // If the bar stands at 0.6 without the bundle, half is 0.8: the second run waits for 0.79
        // and must end between 0.62 and 0.81. The upper bound catches a bar that runs ahead of the
        // bytes.
        Assert.InRange(BarWith(PreparedReply.HalfUntil(never), atLeast: half - 0.01f), without + 0.02f, half + 0.01f);

        // Once all else is there and the bar has come this far.
        float BarWith(PreparedReply pictures, float atLeast)
        {
            const string bundle = "assets/bundle/book/1/ui/phonecallimage/1.ab";
            // The count is taken before loading, because the second run must not take the first
            // run's request for its own.
            var asked = Fetched.Count(bundle.Equals);
            Client.Services.Prepare(bundle, pictures);
            BeginLoading(1);
            var bar = Find("Working/Bar/Fill").Get<Image>()!;
            Wait(() =>
            {
                Client.Step();
                return Fetched.Count(bundle.Equals) > asked && PendingWork.Count == 1 && bar.FillAmount >= atLeast;
            });
            // Thirty more frames give the bar time to settle, so that a value still on the move is
            // not read. Waiting for the one pending piece of work keeps other loading from
            // slipping in between.
            for (var frame = 0; frame < 30; frame++)
            {
                Wait(() => PendingWork.Count == 1);
                Client.Step();
            }
            var reached = bar.FillAmount;
            // Going back ends this try, so the next call begins a new loading.
            Client.Press("Back");
            Client.Run(1);
            return reached;
        }
    }

    /// <summary>
    /// The key is spent only once the chapter can be read: the keys stay at 10 through the failed
    /// try and are 9 after the good one.
    /// </summary>
    [Fact]
    public void AChapterWhosePicturesDoNotComeCostsNothingAndTheBarGoesOnWithTheNextTry()
    {
        StartToTheEnd();
        Finish(chapters: 1);
        // The index, whose path ends in "config", is let through, so the loading gets as far as
        // the pictures and fails there. A null reply leaves a request to the usual answer.
        Client.Services.ReplyTo = request => request.Path.Contains("/book_1/") && !request.Path.EndsWith("config") ? PreparedReply.Status(503) : null;
        BeginLoading(2);
        Client.Run(0.1f);
        var bar = Find("Working/Bar/Fill").Get<Image>()!;
        Client.Sees(NotLoaded);
        Client.Run(1);
        Assert.Equal((10, 50), Balances);
        var reached = bar.FillAmount;
        // The bar must have stopped somewhere in the middle, or the comparison after the next try
        // would prove little.
        Assert.InRange(reached, 0.3f, 0.9f);

        Client.Services.ReplyTo = null;
        // Holding this request stops the second try near its start. The bar can then be seen to
        // keep its old value instead of falling back to empty.
        var release = Client.Hold("/api_getBookVersion");
        Client.Press("Try again");
        Client.Run(1);
        Assert.Equal(reached, bar.FillAmount);
        release();
        Client.SeesALine();
        Assert.Equal((9, 50), Balances);
        // The picture must be there in the end: the failure of the first try must not stick to the
        // bundle.
        Assert.NotNull(BookReadingWrapper.Instance.GetUITexture("UI/PhoneCallHeadIcon/1", true));
    }

    /// <summary>
    /// A damaged chapter comes from its own scenario, a missing one from three 404 replies in the
    /// ordinary one. Both must cost nothing, and a new try must fetch the lines again rather than
    /// reuse the failed result.
    /// </summary>
    [Theory]
    [InlineData("damaged", "can't be read")]
    [InlineData("missing", "下载失败")]
    public void AChapterThatDoesNotLoadCostsNothingAndIsFetchedAnew(string fault, string logged)
    {
        StartIn(fault == "damaged" ? "broken-chapter" : "normal");
        if (fault == "missing")
            Spoil(SecondChapter, PreparedReply.Status(404));
        Finish(chapters: 1);
        BeginLoading(2);
        Client.Sees(NotLoaded);
        Assert.Equal((10, 50), Balances);

        Client.Press("Try again");
        Client.SeesALine();

        Assert.Equal((9, 50), Balances);
        // The texts passed here are those of the errors that this fault is expected to log; other
        // errors still fail the test.
        Client.LoggedNoError(logged, "下载不下来");
    }

    /// <summary>
    /// The retry must repeat the same step and not pay a second time. At a price of 20, 30 of the
    /// 50 diamonds remain; a double charge would leave 10.
    /// </summary>
    [Fact]
    public void AChoiceWhoseReplyIsLostGoesOnAndIsChargedOnce()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        var paid = Client.Line!;
        // The scenario is applied by hand only now, because the lines before the choice have to be
        // saved in the ordinary way.
        Scenario.Find("lost-save")!.Prepare!(Client.Services);

        Client.Tap(Option(2).SceneObject);
        Client.Sees("Network link failed");
        Client.Press("Retry");
        Client.Until(() => Client.Line != paid);

        Assert.Equal((paid.next_2, (10, 50 - paid.requirement2)), (Client.Line!.dialogid, Balances));
    }

    [Fact]
    public void WithoutTheNetworkLinesGoOnUpToTheNextChoice()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.Services.ReplyToAll = PreparedReply.Status(503);
        Client.ReadToChoice();
        var choice = Client.Line!;
        Assert.DoesNotContain("Network link failed", Text);
        Assert.Equal(1, SavedPlace.Line);

        Client.Services.ReplyToAll = null;

        // The save that failed last gives up its turn, and the newest line follows.
        Client.Until(() => SavedPlace.Line == choice.dialogid);
        // The choice is made only after the server has caught up, since it would otherwise be a
        // step out of turn.
        Client.Choose(1);
        Assert.Equal(choice.next_1, Client.Line!.dialogid);
    }

    /// <summary>
    /// The unsaved place has to outlive the reading screen, and in the second case a new start of
    /// the client as well.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasReadWithoutTheNetworkIsSavedAfterTheScreenHasClosed(bool isStartedAnew)
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.Services.ReplyToAll = PreparedReply.Status(503);
        Client.ReadToChoice();
        var place = Client.Line!.dialogid;
        Client.Pass(6);
        Client.Tap("Header/Back");
        Client.Run(1);
        // Checked before the network returns, so that the later save cannot be one that had got
        // through earlier.
        Assert.Equal(1, SavedPlace.Line);

        Client.Services.ReplyToAll = null;
        if (isStartedAnew)
            StartToTheEnd();
        Client.Pass(10);
        Assert.Equal(place, SavedPlace.Line);
    }

    /// <summary>
    /// The save stays unanswered when the client is killed, so the next start has to send the place
    /// from what was stored.
    /// </summary>
    [Fact]
    public void ALineThatIsBeingSavedOutlivesAKill()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.Services.PrepareStanding("/api_saveStep", PreparedReply.Silence);
        Client.IsImpatient = true;
        Client.ReadOn();
        var place = Client.Line!.dialogid;
        // Flush has to come before Kill, because the next start depends on what the store has
        // written out.
        KeyValueStore.Flush();
        Client.Kill();

        StartToTheEnd();
        Client.Pass(1);
        Assert.Equal(place, SavedPlace.Line);
    }

    /// <summary>
    /// While a save is on its way, neither opening nor resetting the chapter may overtake it.
    /// Otherwise the book could open at an old line, or a late save could undo the reset.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABookWaitsForItsPlaceBeforeItIsOpenedOrReset(bool isOpened)
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        var release = Client.Hold("/api_saveStep");
        Client.ReadToChoice();
        var place = Client.Line!.dialogid;
        Client.Tap("Header/Back");
        Client.Run(1);

        if (isOpened)
            BeginLoading(1);
        else
            Client.Lua($"require('library.resets').Chapter({Book}, 1, nil, function() end)");
        Client.Run(2);
        // Still the one held save: the lines read after it wait for their turn instead of being
        // sent side by side.
        Assert.Equal(1, Client.RequestsFor("/api_saveStep"));
        release();
        Client.Run(2);

        Assert.Equal(isOpened ? place : 1, SavedPlace.Line);
        Assert.Equal(isOpened ? place : null, Client.Line?.dialogid);
        Client.LoggedNoError();
    }

    /// <summary>
    /// Only the saving call fails here. Opening must insist on delivering the place first, or the
    /// player would be put back to where the server last knew him.
    /// </summary>
    [Fact]
    public void WithoutTheNetworkABookIsOpenedWhereThePlayerStoodOnceItIsBack()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.Services.PrepareStanding("/api_saveStep", PreparedReply.Status(503));
        Client.ReadToChoice();
        var place = Client.Line!.dialogid;
        Client.Tap("Header/Back");
        Client.Run(1);
        BeginLoading(1);
        Client.Sees("Network link failed");

        // The standing reply has to be removed before Retry, as it would answer that request with
        // 503 too.
        Client.Services.TakeAway("/api_saveStep");
        Client.Press("Retry");
        Client.SeesALine();
        Assert.Equal(place, Client.Line!.dialogid);
    }

    /// <summary>
    /// The end of a chapter pays a diamond, so it has to wait for the server: 50 becomes 51 once,
    /// however often the step is sent.
    /// </summary>
    [Fact]
    public void WithoutTheNetworkTheEndWaitsAndPaysOnce()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        var last = JsonDTManager.Instance.GetJDTChapterInfo(Book, 1)!.chapterfinish;
        Client.ReadTo(line => line.dialogid == last);
        // The network goes only when the last line is on screen, so the tap that follows is the
        // step that ends the chapter.
        Client.Services.ReplyToAll = PreparedReply.Status(503);
        Client.Tap(new Vector2(8, Screen.Height / 2f));
        Client.Sees("Network link failed");

        Client.Services.ReplyToAll = null;
        Client.Press("Retry");
        Client.Sees("+1 diamond");
        Assert.Equal((1, (10, 51)), (SavedPlace.Finished, Balances));
    }

    /// <summary>
    /// The server has already taken option 2 when the player taps option 1. The reader must then go
    /// on at next_2, not at next_1.
    /// </summary>
    [Fact]
    public void AChoiceOutOfTurnLeadsToWhereTheServerStands()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadToChoice();
        var choice = Client.Line!;
        // As from another device.
        Client.Lua($"require('reading.steps').New({Book}, 1):Take({choice.dialogid}, 2, function() end)");
        Client.Run(0.5f);

        var library = (CUIForm)Client.Lua("return logic.UIMgr:GetView2('Library').form")!;
        Client.Tap(Option(1).SceneObject);
        Client.Until(() =>
        {
            // Checked on each poll, because the library must not flash up even for a moment while
            // the chapter is loaded again.
            Assert.True(library.IsHided());
            return Client.Line?.dialogid == choice.next_2;
        });
        Client.SeesALine();

        // The list must go straight from the choice to the server's line, with neither a line of
        // the refused option nor a repeated one between.
        Assert.Equal([choice.dialogid, choice.next_2], ListedLines[^2..]);
        Assert.NotNull(Bubbles.Items[^1].ui!.sceneObject.GetInAncestors<BubbleForm>()!.PhoneCallBG.SceneObject.Get<Image>()!.Sprite);
        Client.ReadOn();
        Client.LoggedNoError();
    }

    /// <summary>The chat is still in sight then, but its story has ended.</summary>
    [Fact]
    public void WhoGoesBackRightAfterARefusedStepLeavesTheChatToo()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadToChoice();
        // The refusal is prepared for one request. It sends the reader to the loading form, and
        // the test closes that form before the chapter is back.
        Client.Services.Prepare("/api_saveStep", PreparedReply.Code(500, "Not now."));
        Client.Tap(Option(1).SceneObject);
        Client.Until(() => Shown<BookLoadingForm>().Any());
        Assert.NotNull(Client.Line);
        Client.Lua("logic.UIMgr:GetView2('BookLoading'):Close()");
        Client.Run(1);
        Assert.Null(Client.Line);
        Assert.Contains(FirstScreen, Text);
        Client.LoggedNoError();
    }

    /// <summary>
    /// Both prices are beyond the player's means, 3 diamonds and no key. Each refusal has to name
    /// price and balance, and leave the free option open.
    /// </summary>
    [Fact]
    public void TooLittleIsToldAndSpendsNothing()
    {
        StartToTheEnd();
        Client.Services.Game.SetBalances(Player, new(Keys: 0, Diamonds: 3));
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        Client.Tap(Option(2).SceneObject);
        Client.Sees($"This costs {Client.Line!.requirement2} diamonds. You have 3.");
        Client.Press("Not now");
        Client.Run(0.6f);
        Client.Choose(1);

        Finish(chapters: 1);
        BeginLoading(2);
        Client.Sees("This costs 1 key. You have 0.");
        Assert.Equal((0, 3), Balances);
        Client.LoggedNoError();
    }

    /// <summary>
    /// The options dim to half only when an answer takes long: they are at 1 after 0.9 seconds, at
    /// 0.5 after 7.9, and at 1 again once it is there.
    /// </summary>
    [Fact]
    public void OptionsLookUnavailableWhileASlowChoiceIsOnItsWay()
    {
        StartToTheEnd();
        // As a publisher's script may do.
        Client.Lua("host.patch(host.UIBubbleChoicesBtnGroup, 'ButtonGroupTween', function() end)");
        Client.Services.Game.SetBalances(Player, new(Keys: 0, Diamonds: 3));
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        var options = Option(1).SceneObject.GetInAncestors<Group>()!;
        // Option 2 comes first because it is refused for want of diamonds and leaves the options
        // standing. Option 1 is accepted and puts them away.
        foreach (var option in new[] { 2, 1 })
        {
            var answer = Client.Hold("/api_saveStep");
            Client.Tap(Option(option).SceneObject);
            Client.Run(0.9f);
            Assert.Equal(1, options.Alpha);
            // Longer than the wait covers the screen.
            Client.Run(7);
            Assert.Equal(0.5f, options.Alpha);
            answer();
            Client.Run(1);
            Assert.Equal(1, options.Alpha);
            if (option == 2)
                Client.Press("Not now");
            Client.Run(0.6f);
        }
        Assert.False(options.SceneObject.ActiveSelf);
        Client.LoggedNoError();
    }

    /// <summary>
    /// Unreadable replies to these two calls must neither raise a message nor block the choice.
    /// </summary>
    [Fact]
    public void WhatOnlyAdornsTheStoryFailsInSilence()
    {
        StartToTheEnd();
        foreach (var call in new[] { "/api_getBookBarrageCountList", "/api_getBookPhiz" })
            Client.Services.PrepareStanding(call, PreparedReply.BrokenText);
        Client.OpenChapter(Book);
        Client.ReadToChoice();
        Client.Run(3);

        // Without proof that both calls were made, the missing message would say nothing.
        Assert.All(["/api_getBookBarrageCountList", "/api_getBookPhiz"], call => Assert.NotEqual(0, Client.RequestsFor(call)));
        Assert.DoesNotContain("Request return data error", Text);
        Client.Choose(1);
    }

    [Fact]
    public void MissingPicturesAndSoundsDoNotStopTheStory()
    {
        StartToTheEnd();
        Client.Services.ReplyTo = request =>
            request.Path.Contains("/book_scene/") || (request.Path.Contains("/book_1/") && !request.Path.EndsWith("config")) ? PreparedReply.Status(404) : null;
        Client.OpenChapter(Book);

        // Free second options are preferred, and the first is taken where the second costs
        // diamonds, so that reading is not held up by a price.
        Client.ReadTo(line => line.trigger == Sound, choice => choice.requirement2 == 0 ? 2 : 1);
        Client.ReadOn();

        // Null shows that the pictures really were missing while the story went on.
        Assert.Null(BookReadingWrapper.Instance.GetUITexture("UI/PhoneCallImage/iconmug", true));
        Assert.DoesNotContain("Something went wrong", Text);
        Client.LoggedNoError("book_scene", "book_1", "assets/bundle/book/1");
    }

    /// <summary>
    /// The cover fails in two ways: by status 404, and by a 200 whose body is text instead of a
    /// picture.
    /// </summary>
    [Theory]
    [InlineData(404)]
    [InlineData(200)]
    public void ACoverThatNeverComesKeepsNoChapterShutWhoseSceneIsAnsweredLate(int status)
    {
        const string Cover = "/resources/image/book_cover/2.jpg", Scene = "/resources/image/book_scene/1_kitchen.jpg";
        StartToTheEnd(new Scenario("no cover") { Prepare = server => server.PrepareStanding(Cover, PreparedReply.Status(status, "no picture")) });
        var answers = new List<Action>();
        HoldNext();
        BeginLoading(1);
        Client.Until(() => Client.RequestsFor(Scene) == 1);

        // The cover may pass it once. The library goes on asking for it.
        HoldNext();
        // Frames pass faster here than a request that is given up ends.
        Wait(() =>
        {
            Client.Step();
            return Client.RequestsFor(Scene) == 2;
        });
        // It let others pass. Left alone, its request would be repeated after half a minute.
        Assert.Contains("/resources/image/book_scene/1_lamp-room.jpg", Fetched);
        // Twenty-five seconds stay below the half minute after which a request is repeated, so a
        // third one would have another cause.
        Client.Run(25);
        Assert.Equal(2, Client.RequestsFor(Scene));
        // Both held requests are answered, so it does not matter which of them the client still
        // listens to.
        answers.ForEach(answer => answer());
        Client.SeesALine();

        void HoldNext() => answers.Add(Client.Hold(Scene));
    }

    /// <summary>
    /// An unreadable index is asked for twice and a missing one three times before the player is
    /// told, which makes five requests over the two tries. Going back must leave the third try
    /// unharmed.
    /// </summary>
    [Fact]
    public void WithoutTheBooksIndexThePlayerTriesAgainOrGoesBack()
    {
        const string Index = "/resources/book/android/book_1/config";
        StartToTheEnd();
        Client.Services.Prepare(Index, PreparedReply.BrokenText);
        Client.Services.Prepare(Index, PreparedReply.BrokenText);
        BeginLoading(1);
        Client.Sees(NotLoaded);
        Spoil(Index, PreparedReply.Status(404));
        Client.Press("Try again");
        Client.Until(() => Client.RequestsFor(Index) == 5);
        Client.Sees(NotLoaded);
        Client.Press("Back");
        Client.Run(1);
        Assert.Contains(FirstScreen, Text);

        BeginLoading(1);
        Client.SeesALine();
        Assert.NotNull(BookReadingWrapper.Instance.GetUITexture("UI/PhoneCallHeadIcon/1", true));
    }

    [Fact]
    public void ALineThatLeadsNowhereEndsInTheDetailAndKeepsThePlace()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadOn();
        var line = Client.Line!;
        line.next = 9999;

        Client.ReadOn();

        Client.Sees("This chapter is damaged.");
        Client.Until(() => Shown<BookDisplayGridChild>().Any());
        // No chapter counts as finished, and the saved line is the last one that could be shown.
        Assert.Equal((0, line.dialogid), SavedPlace);
        Client.LoggedNoError();
    }

    /// <summary>
    /// Gives the same reply to three requests in a row, as a failed download is tried three times
    /// before the loading gives up. With fewer, the last attempt would succeed and hide the fault.
    /// </summary>
    private void Spoil(string path, PreparedReply reply)
    {
        for (var attempt = 0; attempt < 3; attempt++)
            Client.Services.Prepare(path, reply);
    }
}
