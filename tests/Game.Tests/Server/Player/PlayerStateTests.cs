/*
 * Calls UserDataManager directly, with replies given as text instead of coming from a server, and
 * checks both its state and what it announces. Overheard notes calls and, once a test asks for
 * them, messages and reports; Take hands over the notes so far and starts afresh, so each expected
 * list covers just the steps since the last Take. The order within a list matters. Several tests
 * build on the state their own earlier steps left behind.
 */
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Server.Player;

public sealed class PlayerStateTests : CoreTest
{
    private readonly Overheard heard;
    private readonly UserDataManager user;

    /// <summary>
    /// The manager is fetched in the constructor body because the base constructor has run by then;
    /// a field initializer would run before it.
    /// </summary>
    public PlayerStateTests() => (heard, user) = (new(), UserDataManager.Instance);

    [Fact]
    public void BalancesAreAnnounced()
    {
        heard.ListenToMessage("OnDiamondNumChange");
        user.SetSendPlayerProgress("""{"code":200,"data":{"user_key":30,"user_diamond":50}}""");
        // After this call the balances are 30 keys and 50 diamonds, and the later totals in this
        // test are counted from there.
        user.OptionCostResultMoneyReset();
        Assert.Equal(["GameHelper.KeyCountChange(30, True)", "OnDiamondNumChange 50 ''", "GameHelper.DiamondCountChange(50, True)"], heard.Take());

        heard.Listen<UserDataManager>(nameof(user.GamePointKeyNum), total => $"reported {total[0]} keys");
        heard.Listen<UserDataManager>(nameof(user.GamePointDiamondNum), total => $"reported {total[0]} diamonds");
        user.ResetMoney(2, 40, false);
        Assert.Equal(["OnDiamondNumChange 40 'LoginChangeMoney'", "GameHelper.DiamondCountChange(40, False)", "reported 40 diamonds"], heard.Take());

        user.AddMoney(null, 1, 5, true);
        // Kind 1 is announced with its new total, 30 + 5 = 35, and reported. Kind 3 is announced
        // with the bare change of -2 and not reported.
        user.AddMoney(null, 3, -2, false);
        Assert.Equal(["GameHelper.AddMoney(, 35, 1, True)", "reported 35 keys", "GameHelper.AddMoney(, -2, 3, False)"], heard.Take());

        // Both balances would fall below zero, 35 - 50 and 40 - 50, and both are announced as 0.
        user.CalculateKeyNum(-50);
        user.CalculateDiamondNum(-50);
        user.ResetMoney(3, 7, true);
        // Kind 4 announces nothing, so the list below ends with the clover count of kind 3.
        user.ResetMoney(4, 9, true);
        Assert.Equal(["GameHelper.KeyCountChange(0, True)", "OnDiamondNumChange 0 ''", "GameHelper.CloverCountChange(7, True)"], heard.Take());
    }

    [Fact]
    public void RefusedStepLeavesTheBalances()
    {
        user.UserData.DiamondNum = 5;
        // A refusal carries no data at all, so the reset that follows has to cope with a reply
        // without balances.
        user.SetSendPlayerProgress("""{"code":203,"msg":"Too few."}""");
        user.OptionCostResultMoneyReset();
        Assert.Equal(5, user.UserData.DiamondNum);
    }

    [Fact]
    public void PropIsChosenAndPutBack()
    {
        heard.ListenToMessage("SetPropItem");
        heard.ListenToMessage("AddProp");
        GameHttpNet.Instance.SendSeq = 6;
        user.SetLuckyPropItem(true, 4, new PropInfoItem());
        // SendSeq is one more than the number GameHttpNet holds, 6 + 1 = 7.
        Assert.Equal((true, 4, 7), (user.is_use_prop, user.propType, user.SendSeq));

        // Without an item the prop counts as unused even though true is passed, and propType keeps
        // the earlier 4 instead of taking the 2.
        user.SetLuckyPropItem(true, 2, null);
        // The second number is limited to 99 before it goes behind the point, so 12 and 150 are
        // sent as 12.99.
        user.AddProp(12, 150);
        Assert.Equal((false, 4, null), (user.is_use_prop, user.propType, user.propInfoItem));
        Assert.Equal(["SetPropItem PropInfoItem ''", "SetPropItem  ''", "AddProp 12.99 ''"], heard.Take());
    }

    [Fact]
    public void PaidChoiceIsKeptOnce()
    {
        user.AddDialogOptionHadCost(7, 12, 2);
        user.AddDialogOptionHadCost(7, 12, 2);
        Assert.Single(user.bookChapterOptionCostList!.data!.costarr!);
        // All three numbers have to match: another option or another book counts as unpaid.
        Assert.Equal((true, false, false), (user.CheckDialogOptionHadCost(7, 12, 2), user.CheckDialogOptionHadCost(7, 12, 1), user.CheckDialogOptionHadCost(8, 12, 2)));
    }

    [Fact]
    public void CommaListsHoldOnlyIds()
    {
        // Zero and negative numbers are dropped, but text that is no number throws instead of
        // being skipped.
        Assert.Equal("3,7", user.ConvertList2Str(user.ConvertStr2List("3,0,7,-1")));
        Assert.Empty(user.ConvertStr2List(""));
        Assert.Throws<FormatException>(() => user.ConvertStr2List("3,x"));
    }

    [Fact]
    public void PetFormsStackAndOnlyChangedValuesAreNoted()
    {
        Assert.Equal((-1, false), (user.GetCatFormListTop(), user.RemoveCatFormByIndex(-1)));
        Array.ForEach([9, 4, 9], user.SetCatUiFormDic);
        // The values are taken from left to right. After 9, 4, 9 the top is 9; removing -1 takes
        // the top away, so removing 9 by its number then finds nothing and only 4 is left.
        Assert.Equal((9, true, false), (user.GetCatFormListTop(), user.RemoveCatFormByIndex(-1), user.RemoveCatFormByIndex(9)));
        Assert.Equal([4], user.CatUiFormDic!);

        // The first 0 is noted because pet 3 had no value yet, the second is no change, and 5 is
        // one: two notes.
        Array.ForEach([0, 0, 5], value => user.SaveCatValue(3, value));
        Assert.Equal([3, 3], user.GetChangValueList());
        Array.ForEach([6, 7], action => user.CatAtionInfoSave(3, action));
        // The action saved first, 6, is the one returned, and a pet without a saved action gives
        // 1.
        Assert.Equal((6, 1), (user.GetCatAtion(3), user.GetCatAtion(4)));
    }

    [Fact]
    public void BannedWordsBecomeStarsHoweverManyThereAre()
    {
        var assets = new GivenAssets();
        // Without a word table the text still comes back in lower case.
        Assert.Equal("a bad day", user.CheckBannedWords("A BAD Day"));

        // The text is put in lower case before the search, so the entry "Day" with its capital
        // matches nothing. The empty entry and the star must neither change the text nor keep the
        // search going for ever.
        assets[XlsxData.CONF_DIR + "t_Banned_Words.bytes"] = GivenAssets.Table(2, (1, ""), (2, "bad"), (3, "Day"), (4, "*"));
        Assert.Equal("a ***, *** day", user.CheckBannedWords("A BAD, bad Day"));
        Assert.Equal(new string('*', 300_000), user.CheckBannedWords(string.Concat(Enumerable.Repeat("bad", 100_000))));
    }

    [Fact]
    public void CountryDecidesWhichBooksAreOpen()
    {
        Assert.Equal((false, true, "US"), (user.BookOpenState(0), user.BookOpenState(1), GameHttpNet.Instance.LANG));
        // Before this, with no user info, the country counts as US and book state 0 is closed; SG
        // opens it.
        user.userInfo = new() { data = new() { ipinfo = new() { country_code = "SG" } } };
        Assert.Equal((true, "SG"), (user.BookOpenState(0), GameHttpNet.Instance.LANG));
    }

    /// <summary>
    /// Type 1 is queued as often as times says, written as number or text, but at most 100 times.
    /// Type 2 is queued once whatever times says, and unreadable facts queue an empty text instead
    /// of the message. The name LuckyTurntable outweighs type 1.
    /// </summary>
    [Theory]
    [InlineData("""{"type":1,"times":3}""", 3, "")]
    [InlineData("""{"type":"1","times":"2000000000"}""", 100, "")]
    [InlineData("""{"type":2,"times":3}""", 0, "[hi]")]
    [InlineData("""{"color":"ff0000"}""", 0, "[<color='#ff0000'>hi</color>]")]
    [InlineData("no JSON", 0, "[]")]
    [InlineData("""{"type":1,"name":"LuckyTurntable"}""", 0, "GameHelper.AddBroadcast(hi)")]
    public void PushedBroadcastGoesWhereItsFactsSay(string facts, int fromGameMaster, string elsewhere)
    {
        user.OnReceiveBroadcast(facts, "hi");
        Assert.Equal(Enumerable.Repeat("hi", fromGameMaster), user.GMBroadcastQueue);
        // Brackets mark entries of BroadcastQueue, so they can be told from overheard calls and an
        // empty entry still shows.
        Assert.Equal(elsewhere, string.Concat(user.BroadcastQueue.Select(text => $"[{text}]").Concat(heard.Take())));
    }

    [Fact]
    public void LoopingBroadcastKeepsItsWindowAndGap()
    {
        var lasting = new LoopBroadcastItemInfo { begin = 500, end = 600 };
        user.LoopBroadcastList = [null, lasting, new() { msg = "sale", begin = 100, end = 200, gap = 50, type = 1 }];
        List<int> shown = [];
        // At 99 the window is not open yet. The text shows at 100, at 149 the gap of 50 is one
        // short, and it shows again at 150 and at 200, since the end belongs to the window. At 201
        // the entry is removed.
        foreach (var now in (int[])[99, 100, 149, 150, 199, 200, 201])
        {
            GameDataMgr.Instance.SetServerTime(now);
            user.OnTimeUpHandler(0);
            if (user.GMBroadcastQueue.TryDequeue(out _))
                shown.Add(now);
        }

        Assert.Equal([100, 150, 200], shown);
        // The null entry is passed over and kept, and so is the one whose window is still to come.
        Assert.Equal([null, lasting], user.LoopBroadcastList);
    }
}
