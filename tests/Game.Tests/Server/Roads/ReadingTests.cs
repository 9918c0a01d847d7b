/*
 * Plays through the small library as a reader would, and checks balances, places and stored tables
 * on the way. The first test goes through both chapters and a restart, the next two reset a paid
 * chapter with different means of payment, and the last one drives the timer by hand. The reset
 * tests share PrepareReset, which leaves the player in the middle of chapter 2 with a panel marked
 * complete. Balances follow from the numbers in LibraryTest's archive and lines, so a change there
 * shifts the expectations here.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server.Roads;

public sealed class ReadingTests : LibraryTest
{
    [Fact]
    public void PlayerReadsPaysAndGoesOnAfterARestart()
    {
        // The served version is known only after the book list has arrived, so the same question
        // is asked before and after the wait.
        Assert.NotEqual("77", User.GetBookVersion(Book));
        Client.Until(() => User.bookItemsInfo != null);
        Assert.Equal("77", User.GetBookVersion(Book));
        LoadArchive();
        Client.Frame(0.5f);
        Assert.Equal(("Tides", 3), (Table.GetJDTBookDetailInfo(Book)!.bookname, Table.GetJDTChapterInfo(Book, 2)!.payamount));

        var place = Open(1).step_info!.dialogid;
        AssertBalances(10, 50);
        FetchLines(1);
        var free = Line(Line(place).next);
        Step(1, free.dialogid, option: 1);
        AssertBalances(10, 50);

        var paid = Line(free.next_1);
        Assert.Equal(paid.requirement2, Step(1, paid.dialogid, option: 2).diamond_price);
        AssertBalances(10, 38);

        Assert.Equal(1, Step(1, Line(paid.next_2).next).chapter_end);
        AssertBalances(10, 40);
        Assert.Equal("3_2", Open(2).pay_options);
        // Chapter 2 costs 3 keys, 10 - 3 = 7. Opening it again after the restart must not charge
        // them a second time.
        AssertBalances(7, 40);
        Step(2, 7);

        Restart();
        AssertBalances(7, 40);
        LoadArchive();
        Assert.Equal(7, Open(2).step_info!.dialogid);
        AssertBalances(7, 40);
        // The archive has been requested once in spite of two loads, so the second one was met
        // from what the client had kept.
        Assert.Equal(("Tides", 1), (Table.GetJDTBookDetailInfo(Book)!.bookname, Client.Count(ArchivePath)));

        static JDT_Dialog Line(int id) => Table.GetDialogItem(Book, 1, id)!;
    }

    /// <summary>
    /// Prop 0 pays 3 of the 7 keys and leaves 4. Prop 2 uses up the one coupon and prop 4 the one
    /// pass, both leaving the keys at 7.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 1, 1)]
    [InlineData(2, 7, 0, 1)]
    [InlineData(4, 7, 1, 0)]
    public void ResetIsPaidOnceWithWhatThePlayerChose(int prop, int keys, int coupons, int passes)
    {
        var (heard, panel) = PrepareReset(prop);
        // Cutting the first reply makes the client send the reset twice, so a second charge would
        // show in the counts below.
        Client.Services.Prepare("/api_resetChapter", PreparedReply.CutBody);
        var reply = Client.Reply<ResetBookOrChapterResultInfo>(done => Net.ResetChapter(Book, 2, done, panel));

        var game = Client.Services.Game;
        Assert.Equal((200, keys, keys), (reply.code, reply.data!.bkey, game.Balances(PlayerId).Keys));
        Assert.Equal((coupons, passes), (game.PropCount(PlayerId, Prop.KeyCoupon), game.PropCount(PlayerId, Prop.KeyPass)));
        Assert.False(panel.mIsComplete);
        Assert.Equal(prop == 4 ? 1 : 0, heard.Take().Count(chunk => chunk.Contains("info2:AddData(3)")));
        // Only the pass leaves an entry for the book. In the other cases both lookups give null,
        // which equals the default tuple.
        Assert.Equal(prop == 4 ? ("key_pass", "23h:59m") : default, (LuaHelper.DayPassTypeDic.GetValueOrDefault(Book), LuaHelper.DayPassDic.GetValueOrDefault(Book)));
    }

    [Fact]
    public void RefusedResetIsAnsweredButGrantsNoPass()
    {
        var (heard, panel) = PrepareReset(prop: 4);
        // Without a pass the server answers 203. The callback still gets that reply, but the panel
        // stays complete and no pass time is noted.
        Client.Services.Game.SetPropCount(PlayerId, Prop.KeyPass, 0);

        Assert.Equal(203, Client.Reply<ResetBookOrChapterResultInfo>(done => Net.ResetChapter(Book, 2, done, panel)).code);
        Assert.True(panel.mIsComplete);
        Assert.Empty(heard.Take());
        Assert.Empty(LuaHelper.DayPassDic);
    }

    [Fact]
    public void TimerQueuesTheLoopingBroadcastAndKeepsTheHeartBeating()
    {
        User.AddLoopBroadcast(Client.Reply<Home>(Net.GetSelfBookInfo).data!.broadcast_list[0]);
        User.SigningIn = true;
        Ticks(10);
        Assert.NotEmpty(Assert.Single(User.BroadcastQueue)!);

        User.SigningIn = false;
        // 60 frames of 5 make 300 without a heartbeat, and one more frame brings it. The 10 frames
        // spent signing in don't count, or the limit would have been passed already.
        Ticks(60);
        // Lets a request that is on its way arrive, since otherwise the count of 0 could come too
        // early.
        Client.Settle();
        Assert.Equal(0, Client.Count("/api_setUserHeartBeat"));
        Ticks(1);
        Client.Until(() => Client.Services.Game.LastSeen(PlayerId) > 0);

        void Ticks(int count)
        {
            for (var i = 0; i < count; i++)
                Client.Frame(5);
        }
    }

    /// <summary>Brings the player into the middle of the paid chapter, with 7 keys.</summary>
    private (Overheard, BookDisplayGridChild) PrepareReset(int prop)
    {
        Open(1);
        Step(1, 2, option: 2);
        Step(1, 5);
        Open(2);
        Step(2, 7);
        User.SetLuckyPropItem(prop != 0, prop, new PropInfoItem());
        var panel = SceneObject.Copy(Resources.Load<SceneObject>(UIFormName.BookDisplayForm)!, null).GetBelow<BookDisplayGridChild>()!;
        // Set beforehand so that tests can tell whether the reset cleared it.
        panel.mIsComplete = true;
        return (new Overheard(), panel);
    }

    private sealed record Home(LoopBroadcastItemInfo[] broadcast_list);
}
