/*
 * Plays the rewards page in the whole client: tasks, stars, chests, the wheel, the daily key and
 * the free key. A test starts a client, prepares the server's state, opens the page with
 * ShowRewards and then taps by path or presses by label. SeesBalances closes most steps by
 * comparing the server's purse with the top bar. Late replies are made with Hold, which returns
 * the function that lets the reply go, and longer waits with Wait, which moves the services' clock
 * and the client's server time together.
 */
using System.Globalization;
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Reading.Activities;

public sealed class RewardsRoadTests
{
    [Fact]
    public void TasksAreCollectedByEitherButtonAndTheirStarsOpenAChest()
    {
        using var client = Start();
        // The deeds must be noted before the page loads its tasks, so that these arrive finished.
        client.Services.Game.NoteDeeds(client.Services.Game.Players.Single(), Deed.Chapter, Deed.Choice, Deed.Choice, Deed.Choice);
        ShowRewards(client);
        var before = Balances(client);
        // At 0 stars this tap must do nothing. The single request counted further down belongs to
        // Chest2 and proves it.
        client.Tap("Chest1/Place/Box");
        client.Sees("0 / 100");

        client.Tap("Task1/Collect");
        client.Press("CANCEL");
        client.Sees("40 / 100");
        // The first task was collected without a video and gave 40 stars. This one goes through
        // the video, which doubles its 3 diamonds, and its 30 stars make 70.
        client.Tap("Task2/Collect");
        client.Press("Watch AD");
        client.WatchVideo();
        client.Sees("70 / 100");
        client.Run(1);
        // The bar moves to its value over time, hence the second that runs before this: 70 / 100 =
        // 0.7.
        Assert.Equal(0.7f, Find("Stars/Bar/Fill").Get<Image>()!.FillAmount, 0.001f);
        SeesBalances(client, before + new Amounts(Keys: 1, Diamonds: 2 * 3));

        client.Tap("Chest2/Place/Box");
        SeesBalances(client, before + new Amounts(Keys: 2, Diamonds: 9));
        Assert.Equal(1, client.RequestsFor("/api_achieveboxprice"));

        // Leaving and coming back builds the list anew: the collected tasks now stand below the
        // open one, and the opened chest keeps its mark.
        client.Tap("Tabs/Me");
        ShowRewards(client);
        Assert.Equal(["Task3", "Task1", "Task2"], Find("Column/Tasks").Transform.Children.Select(row => row.SceneObject.Name));
        Assert.Equal([false, true, false], Shown<EveryDayBox>().OrderBy(chest => chest.Number).Select(chest => chest.OpenedMark.ActiveSelf));
        client.LoggedNoError();
    }

    [Fact]
    public void TheWheelStopsOnThePrizeAndOnlyThenPays()
    {
        using var client = Start();
        // A fixed seed makes the server draw the same prize in each run.
        client.Services.Area<WheelArea>().Chance = new Random(1234);
        ShowRewards(client);
        var before = Balances(client);

        client.Press("Free spin");
        client.Press("Spin");
        client.Run(2);
        // The server has paid as soon as it has drawn, but the top bar must keep the old amounts
        // until the wheel stops, or it would give the prize away.
        Assert.NotEqual(before, Balances(client));
        Assert.Equal(before, TopBar);

        client.Sees("You won");
        var top = MiddleOf(Find("Stand/Pointer"));
        // The winner is found by what the player sees, the icon nearest to the pointer, and its
        // kind and count then give the amount expected.
        var prize = Shown<LuckRollerItemForm>().MinBy(cell => Vector2.Distance(MiddleOf(cell.AwardIcon.SceneObject), top))!;
        Assert.Equal(top.X, MiddleOf(prize.AwardIcon.SceneObject).X, 1f);
        var (kind, count) = (prize.mItemInfo!.price_type, prize.mItemInfo.price_count);
        SeesBalances(client, before + new Amounts(kind == 1 ? count : 0, kind == 2 ? count : 0, kind == 3 ? count : 0));
        // The comparison minds capitals, so this is about the Spin button and not about "Free
        // spin".
        Assert.DoesNotContain("Spin", Text);

        client.Tap("Header/Back");
        client.Sees("See prizes");
        client.LoggedNoError();
    }

    [Fact]
    public void ATicketThatComesLateGivesNoSecondSpin()
    {
        using var client = Start();
        ShowRewards(client);
        client.Press("Free spin");
        client.Run(0.5f);
        client.Tap("Tabs/Me");
        // The page is left and opened again while the answer about the ticket is held back. It is
        // released only when the wheel already turns, and must not bring the Spin button back.
        var release = client.Hold("/api_getuserticket");
        ShowRewards(client);
        client.Pass(7);

        client.Press("Spin");
        client.Run(0.5f);
        release();
        client.Sees("You won");
        client.Run(1);
        Assert.DoesNotContain("Spin", Text);
        Assert.Equal(1, client.RequestsFor("/api_luckydraw"));
        client.LoggedNoError();
    }

    [Fact]
    public void AnAcceptanceWithoutDataEmptiesNoPurse()
    {
        using var client = Start();
        client.Services.Game.NoteDeeds(client.Services.Game.Players.Single(), Deed.Chapter);
        ShowRewards(client);
        // The reply reports success but names no balances. If missing fields were read as 0, the
        // top bar would drop to 0 and differ from the server.
        client.Services.Prepare("/api_achievetaskprice", PreparedReply.Status(200, """{"code":200,"msg":"","data":{}}"""));
        client.Tap("Task1/Collect");
        client.Press("CANCEL");
        SeesBalances(client, Balances(client));
    }

    /// <summary>
    /// The first value is the call whose reply is held. The first tap is a path, and those after it
    /// are labels of buttons.
    /// </summary>
    [Theory]
    [InlineData("/api_userdayloginprice", "DayKey/Claim")]
    [InlineData("/api_achievetaskprice", "Task1/Collect", "CANCEL")]
    [InlineData("/api_luckydraw", "Spin/Claim", "Spin")]
    public void ALateRewardTakesNothingBackThatHasChangedSince(string call, params string[] taps)
    {
        using var client = Start();
        var player = client.Services.Game.Players.Single();
        client.Services.Game.NoteDeeds(player, Deed.Chapter);
        client.Services.Area<ReadingArea>().SetFinished(player, book: 1, chapters: 1);
        ShowRewards(client);
        var release = client.Hold(call);
        client.Tap(taps[0]);
        foreach (var label in taps[1..])
            client.Press(label);
        client.Until(() => client.RequestsFor(call) == 1);

        // A chapter is bought between the request and its reply, so the balances in the held reply
        // are out of date when it arrives.
        client.Lua("local view = logic.UIMgr:GetView2('Rewards') view.book = 1 require('reading.steps').Buy(view, 2, 0, function() end)");
        client.Run(1);
        // The first request for fresh balances fails too, and the time after the release leaves
        // room for another. The 503 lines are therefore allowed in the log.
        client.Services.Prepare("/api_getUserInfo", PreparedReply.Status(503));
        release();
        client.Run(6);
        client.Pass(20);

        SeesBalances(client, Balances(client));
        client.LoggedNoError("503", "api_getUserInfo");
    }

    [Fact]
    public void TodaysKeyComesAgainAtMidnight()
    {
        using var client = Start();
        ShowRewards(client);
        var before = Balances(client);

        client.Tap("DayKey/Claim");
        client.Sees("Claimed");
        SeesBalances(client, before + new Amounts(Keys: 1));

        // A whole day brings the next date whatever the time of the start, and the second key adds
        // to the first.
        Wait(client, TimeSpan.FromDays(1));
        client.Tap("DayKey/Claim");
        SeesBalances(client, before + new Amounts(Keys: 2));
        client.LoggedNoError();
    }

    [Fact]
    public void APlayerWithoutKeysWaitsForAFreeOne()
    {
        using var client = Start("no-funds");
        ShowRewards(client);
        // The wait is about two hours. The range is wide because the services' clock also runs by
        // itself.
        Assert.InRange(Countdown(), TimeSpan.FromMinutes(110), TimeSpan.FromMinutes(130));
        Wait(client, TimeSpan.FromHours(1));
        Assert.InRange(Countdown(), TimeSpan.FromMinutes(50), TimeSpan.FromHours(1));

        Wait(client, TimeSpan.FromHours(1));

        // One key is still few enough for the next wait. Its card keeps its place while the server has yet to start it.
        client.Services.Prepare("/api_userFirstGiftApply", PreparedReply.Status(503));
        var stars = MiddleOf(Find("Column/Stars"));
        client.Tap("FreeKey/Claim");
        // Just the keys are fixed at 1; the other amounts are taken from the server as they are.
        SeesBalances(client, Balances(client) with { Keys = 1 });
        Assert.Equal(stars, MiddleOf(Find("Column/Stars")));

        // Opening the page again asks for the wait once more. The prepared 503 served one request,
        // so this time the countdown starts.
        client.Tap("Tabs/Me");
        ShowRewards(client);
        Assert.InRange(Countdown(), TimeSpan.FromMinutes(110), TimeSpan.FromMinutes(130));
        client.LoggedNoError("503", "api_userFirstGiftApply");

        static TimeSpan Countdown() => TimeSpan.Parse(Find("FreeKey/Idle/Text").Get<Label>()!.Text, CultureInfo.InvariantCulture);
    }

    [Fact]
    public void TasksThatDoNotLoadCanBeTriedAgainAndOtherModulesRowsStay()
    {
        using var client = Start();
        // The row has to be registered before the page opens. It belongs to another section and
        // must survive the failure of the tasks.
        client.Lua("require('frame.rows').Rewards:Add({ section = 'More', order = 1, title = 'Invite a friend' })");
        // A refusal by code writes no error line, so the log check at the end needs no exceptions,
        // unlike the tests with Status(503).
        client.Services.Prepare("/api_getusertask", PreparedReply.Code(500));

        ShowRewards(client);
        client.Sees("could not be loaded");
        client.Sees("Invite a friend");
        client.Press("Try again");

        client.Sees("0 / 100");
        Assert.DoesNotContain("could not be loaded", Text);
        client.LoggedNoError();
    }

    private static Amounts TopBar => new(Amount("Keys"), Amount("Diamonds"), Amount("Clovers"));

    /// <summary>
    /// Reads the label itself, so an amount that is still counting up gives a value in between.
    /// </summary>
    private static int Amount(string currency) => int.Parse(Find($"Bar/{currency}/Amount").Get<Label>()!.Text, CultureInfo.InvariantCulture);

    private static Amounts Balances(RunningClient client) => client.Services.Game.Balances(client.Services.Game.Players.Single());

    private static RunningClient Start(string scenario = "normal")
    {
        var client = new RunningClient(scenario);
        client.SeesTheEnd();
        return client;
    }

    private static void ShowRewards(RunningClient client)
    {
        client.Run(0.5f);
        client.Tap("Tabs/Rewards");
        client.Run(1);
    }

    /// <summary>
    /// The run gives the top bar time to count to its end. A caller that passes Balances(client)
    /// has it read before this run, so a later change on the server fails the test as well.
    /// </summary>
    private static void SeesBalances(RunningClient client, Amounts wanted)
    {
        client.Run(1.5f);
        Assert.Equal((wanted, wanted), (Balances(client), TopBar));
    }

    /// <summary>
    /// Both clocks must be moved: the services decide what is due, and the client counts down from
    /// the server time it was told.
    /// </summary>
    private static void Wait(RunningClient client, TimeSpan time)
    {
        client.Services.Clock.Offset += time;
        GameDataMgr.Instance.SetServerTime((int)client.Services.Clock.Now.ToUnixTimeSeconds());
        client.Run(1);
    }
}
