/*
 * Tests the detail panel of a book by itself, on a copy of its template, with stub scripts in
 * place of the real ones. The constructor starts the scripts, caches two chapters and the server's
 * detail of the book, then copies the panel. Show fills the panel with callbacks that write to a
 * list, while the script stubs write to the Lua string told. A test sets what the player owns or
 * which pass runs, calls Show, taps, and compares both records with what the panel displays.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Content.Scripting;

namespace Hushery.Game.Tests.Reading.Books;

/// <summary>The panel on its template. Every chapter of the book costs 3 keys, and the first is paid for.</summary>
public sealed class DetailPanelTests : HostTest
{
    /// <summary>
    /// Chapter 9 is not among the cached chapters, so the panel finds no price for it.
    /// </summary>
    private const int Book = 5, Paid = 1, Unpaid = 2, Unknown = 9;

    /// <summary>
    /// Each stub appends its call to told, closed by a semicolon, so that one string gives the
    /// calls in order. GetActivityInfo returns the global activity, which is nil until a test
    /// assigns it.
    /// </summary>
    private const string Scripts = """
        told = ''
        local function tell(text) told = told .. text .. ';' end
        EnumActivity = {}
        Cache = { LimitTimeActivityCache = { GetActivityInfo = function() return activity end } }
        GameHelper = { ShowNewBg1 = function() tell('tag') end, SetEnterBookId = function(values) tell('enter ' .. values[0]) end }
        logic = {
            uiid = { Comment = 'comments', UINewbiePerksForm = 'perks' },
            UIMgr = { Open = function(_, id) tell(id) end },
            bookReadingMgr = { SetSelectBookId = function(_, id) tell('select ' .. id) end },
        }
        """;

    private readonly List<string> called = [];
    private readonly BookDisplayGridChild panel;

    public DetailPanelTests()
    {
        Start(Scripts);
        CTextManager.Instance.LoadBuiltin();
        JsonDTManager.Instance.SaveLocalVersionChapter(Book, [.. new[] { Paid, Unpaid }.Select(number => new JDT_Chapter { bookid = Book, chapter = number, payamount = 3 })]);
        // The cost_max_chapter of 1 is what makes chapter 1 paid and chapter 2 unpaid. The 1500
        // readers are shown as 1.5k.
        User.Set_BookDetailInfo("""{"code":200,"data":{"cost_max_chapter":1,"read_count":1500,"publish":"Fridays"}}""");
        panel = SceneObject.Copy(Resources.Load<SceneObject>(UIFormName.BookDisplayForm)!, null).GetBelow<BookDisplayGridChild>()!;
    }

    public enum State { Playable, Read, Locked, Announced }

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>
    /// A propType counts only while is_use_prop is set, so a type left over from an earlier choice
    /// reads as 0 here. 2 is the coupon and 4 the key pass.
    /// </summary>
    private static int ChosenProp => User.is_use_prop ? User.propType : 0;

    /// <summary>
    /// The price depends on the chapter and not on the state: unpaid chapter 2 shows it even when
    /// locked or announced, while paid chapter 1 and unknown chapter 9 do not.
    /// </summary>
    [Theory]
    [InlineData(State.Playable, Paid, "Play", false, "start 1")]
    [InlineData(State.Playable, Unpaid, "Play", true, "start 2")]
    [InlineData(State.Read, Paid, "Read again", false, "read")]
    [InlineData(State.Locked, Unpaid, "Locked", true, "locked 2")]
    [InlineData(State.Announced, Unpaid, "Coming soon", true, "soon")]
    [InlineData(State.Announced, Unknown, "Coming soon", false, "soon")]
    public void PlayButtonFollowsTheChapter(State state, int chapter, string label, bool hasPrice, string call)
    {
        Show(state, chapter);
        Tap(panel.PlayButton.SceneObject);

        Assert.Equal((label, hasPrice), (panel.PlayButtonText.SceneObject.Get<Label>()!.Text, panel.PlayKeyShowImage.ActiveSelf));
        Assert.Equal(state == State.Playable ? "bg_jsnale_03" : "bg_manek_03", panel.PlayButton.SceneObject.Get<Image>()!.Sprite!.Name);
        Assert.Equal([call], called);
        // The script's tag is asked for in each state but Read.
        Assert.Equal(state == State.Read ? "" : "tag;", Print("return told"));
    }

    /// <summary>
    /// The unit is chosen from the full number and the rounding comes after it. 999,999 is still
    /// below a million, so it becomes 999.999 thousand and is shown as 1000.0k.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1.0k")]
    [InlineData(999_999, "1000.0k")]
    [InlineData(1_000_000, "1.0m")]
    public void CountsAreShortened(int comments, string shown)
    {
        Show(State.Playable, Paid, comments);
        Assert.Equal((shown, "1.5k", "Fridays"), (panel.CommentNum.Text, panel.ReaderNumberText.Text, panel.mUpdateTimeTxt.Text));
    }

    /// <summary>
    /// Each round lists the prop before the first tap and after each further one. With both owned
    /// it goes from pass (4) to coupon (2) to none (0) and back to the pass; a kind that is not
    /// owned is left out.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "4 2 0 4")]
    [InlineData(1, 0, "2 0 2 0")]
    [InlineData(0, 1, "4 0 4 0")]
    public void PropButtonGoesRoundWhatThePlayerOwns(int coupons, int passes, string round)
    {
        Own(coupons, passes);
        Show(State.Playable, Unpaid);
        Assert.True(panel.btnKeyProp.ActiveSelf);

        foreach (var prop in round.Split(' ').Select(int.Parse))
        {
            // The check comes before the tap, so the first number is what the panel chose by
            // itself. The pass brings up its own play button, the coupon a line through the price.
            Assert.Equal((prop, prop == 4, prop == 2), (ChosenProp, panel.PlayButton3.SceneObject.ActiveSelf, panel.objKeyPropDeleteLine.ActiveSelf));
            Assert.Equal(prop switch { 4 => "act_keypass_icon", 2 => "Props_icon_Key Coupon_1", _ => "com_icon_kyes1" }, panel.propImage.Sprite!.Name);
            Tap(panel.btnKeyProp);
        }
    }

    [Fact]
    public void NoPropGoesToAChapterThatCostsNothingOrIsLocked()
    {
        Own(1, 1);
        // This first showing makes the panel choose a prop, so that the next ones have a choice to
        // withdraw.
        Show(State.Playable, Unpaid);
        Show(State.Locked, Unpaid);
        Assert.False(panel.btnKeyProp.ActiveSelf || panel.PlayButton3.SceneObject.ActiveSelf);

        Show(State.Playable, Paid);
        Assert.False(panel.btnKeyProp.ActiveSelf);
        Tap(panel.PlayButton.SceneObject);
        Assert.Equal(0, ChosenProp);
    }

    /// <summary>
    /// A day pass shows its countdown while the activity is closed. With is_open = 1 keys are free
    /// and neither countdown is seen. A key pass shows its own on the third button.
    /// </summary>
    [Theory]
    [InlineData("key_pass", "nil", false, true)]
    [InlineData("day", "{ is_open = 0 }", true, false)]
    [InlineData("day", "{ is_open = 1 }", false, false)]
    public void RunningPassShowsItsCountdownUnlessKeysAreFree(string type, string activity, bool showsDayPass, bool showsKeyPass)
    {
        // The activity has to be set before Show, because the stub returns whatever the global
        // holds when the panel asks.
        Print("activity = " + activity);
        Own(coupons: 1, passes: 0);
        LuaHelper.DayPassTypAdd(Book, type);
        LuaHelper.DayPassAdd(Book, "05h:07m");
        Show(State.Playable, Unpaid);

        Assert.Equal((showsDayPass, showsKeyPass), (panel.TimeText.SceneObject.ActiveInTree, panel.Btn3Text.SceneObject.ActiveInTree));
        // Both labels receive the time even when hidden, which is why visibility is compared
        // separately above.
        Assert.Equal(("05h:07m", "05h:07m"), (panel.TimeText.Text, panel.Btn3Text.Text));
        // The player owns a coupon, yet it is not offered in any of the three cases.
        Assert.Equal((showsDayPass || showsKeyPass, false, 0), (panel.DayPassBg.ActiveSelf, panel.btnKeyProp.ActiveSelf, ChosenProp));
    }

    /// <summary>
    /// Chapter 1 is already paid, but restarting it costs its price again, so the coupon (2) is
    /// chosen. Chapter 9 has no price, so neither key nor prop is offered.
    /// </summary>
    [Theory]
    [InlineData(Paid, true, 2)]
    [InlineData(Unknown, false, 0)]
    public void ResetPanelOffersAPropOnlyForAPrice(int chapter, bool hasPrice, int prop)
    {
        Own(coupons: 1, passes: 0);
        Show(State.Playable, chapter);
        Tap(panel.returns.SceneObject);
        Assert.Equal((hasPrice, hasPrice), (panel.NeedKey.ActiveInTree, panel.btnKeyProp2.ActiveInTree));

        Tap(panel.ResetChapterBtn.SceneObject);
        Assert.Equal((prop, false), (ChosenProp, panel.isShow));
        // Restarting the chapter has closed the reset panel. It must be opened again, or Tap would
        // fail on a hidden button.
        panel.OpenReseGame();
        Tap(panel.ResetBookBtn.SceneObject);
        Assert.False(panel.isShow);
        Assert.Equal([$"reset {chapter}", "reset book"], called);
    }

    [Fact]
    public void CommentsAndPerksOpenTheScriptsViews()
    {
        Assert.False(panel.NewbiePerksBg.ActiveSelf);
        User.SetSwitchStatus("""{"code":200,"data":{"novice_discount_privilege":{"privilege_switch":1}}}""");
        panel.NewbiePerks();
        // Read is used because the other states would add the tag to told.
        Show(State.Read, Paid);
        Tap(panel.btnComment.SceneObject);
        Tap(panel.NewbiePerksBg);

        Assert.Equal("select 5;comments;enter 5;perks;", Print("return told"));
        Assert.Equal(["back"], called);
    }

    [Fact]
    public void PictureIsReleasedForTheNextAndAtTheEnd()
    {
        EngineObjectRefCount first = EngineObjectRefCount.Create(null), second = EngineObjectRefCount.Create(null);
        panel.cacheImage = first;
        // Assigning a picture takes a reference to it and gives back the one to its predecessor.
        // Destroying the panel gives back the last.
        panel.cacheImage = second;
        Assert.Equal((0, 1), (first.GetRefCount(), second.GetRefCount()));

        panel.SceneObject.DestroyNow();
        Assert.Equal(0, second.GetRefCount());
    }

    /// <summary>
    /// Replaces both prop lists with a single entry each; a count of 0 stands for owning none. Call
    /// it before Show, which makes the first choice from these lists.
    /// </summary>
    private static void Own(int coupons, int passes) =>
        (User.userPropInfo_Key, User.userPropInfo_KeyPass) =
            (new() { discount_list = [new() { prop_num = coupons }] }, new() { discount_list = [new() { prop_num = passes }] });

    /// <summary>
    /// Calls the click handler directly, without a hit test. The check for visibility comes first,
    /// because the handler would otherwise run on a control that the player cannot see.
    /// </summary>
    private static void Tap(SceneObject control)
    {
        Assert.True(control.ActiveInTree, control.Path + " is hidden.");
        ((IPointerClick)control.Get<UIEventTrigger>()!).OnPointerClick(new PointerEvent());
    }

    /// <summary>
    /// Announced is the state with none of the three flags set, and Read sets two of them. The
    /// start, locked and chapter reset callbacks also record the chapter number they are given, so
    /// a test sees which chapter the panel passed on.
    /// </summary>
    private void Show(State state, int chapter, int comments = 0) => panel.Init(
        new JDT_Book(), Book, "Title", chapter, "Chapter", "About", state is State.Playable or State.Read, state == State.Read, state == State.Locked,
        0, comments, "", null, number => called.Add($"start {number}"), _ => called.Add("soon"), _ => called.Add("read"), _ => called.Add("back"),
        number => called.Add($"locked {number}"), _ => called.Add("reset book"), (number, _) => called.Add($"reset {number}"));
}
