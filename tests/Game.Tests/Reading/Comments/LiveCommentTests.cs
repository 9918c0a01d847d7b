/*
 * Tests the overlay of floating comments in the running client, with its page requests caught
 * before they reach a server. The constructor replaces the request method, so that each call is
 * kept in a list with its line, page and callback. A test calls Open, which fills the form field
 * and lets time pass, and then Answer, which hands a page to the callback of a request by its
 * index. What floats is read from the shown items through Items and Texts. Sending a comment is
 * not replaced and still goes through the client's services.
 */
using System.Numerics;
using System.Reflection;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.Reading.Comments;

/// <summary>The overlay on its real template. The test answers its requests for pages.</summary>
public sealed class LiveCommentTests : CommentTest
{
    private readonly List<(int Line, int Page, Action<string> Answer)> requests = [];
    private DanmakuForm form = null!;

    public LiveCommentTests()
    {
        var request = typeof(GameHttpNet).GetMethod(nameof(GameHttpNet.PeekBookBarrageInfoList), BindingFlags.Instance | BindingFlags.NonPublic)!;
        MethodReplacement.Replace(request, (_, arguments) =>
        {
            // Nothing is answered here: the callback waits until a test calls Answer or invokes
            // it, so a test decides when a reply comes and in what order.
            requests.Add(((int)arguments[1]!, (int)arguments[2]!, (Action<string>)arguments[3]!));
            return null;
        }, this);
    }

    private static DanmakuItemView[] Items => [.. RunningClient.Shown<DanmakuItemView>()];

    private static string[] Texts => [.. Items.Select(item => item.GetItemInfo()!.content!).Order()];

    private static bool IsOpen => CUIManager.Instance.GetForm(UIFormName.DanmakuForm) != null;

    [Fact]
    public void LanesStartInTurnAtTheirOwnSpeedsAndTakeOneMoreThanTheirCap()
    {
        Open();
        // Too wide to be gone before the next.
        Answer(0, pages: 1, Enumerable.Range(1, 30), text: new string('a', 150));
        Client.Tap(form.Type1Btn.SceneObject);
        Client.Run(3);
        // The four lanes lie 85 apart, and after three seconds each has started one comment.
        Assert.Equal([0, -85, -170, -255], Items.OrderBy(item => item.GetItemIndex()).Select(item => item.GetCurPosY()));

        var before = Items.ToDictionary(item => item, item => item.GetCurPosX());
        Frames(10);
        // Ten frames last a sixth of a second, so 14 units are about 84 a second. The expected
        // values differ by lane, which shows that the lanes don't share one speed.
        Assert.Equal([14, 22, 18, 25], Items.OrderBy(item => item.GetItemIndex()).Select(item => MathF.Round(before[item] - item.GetCurPosX())));

        // Indexed by lane number. The lanes count from 1 to 4, so slot 0 stays at zero.
        var most = new int[5];
        // Two hundred steps of 0.3 seconds give a minute of play, enough for the lanes to fill up.
        for (var i = 0; i < 200; i++)
        {
            Client.Step(0.3f);
            foreach (var (lane, count) in Items.CountBy(item => item.GetItemIndex()))
                most[lane] = Math.Max(most[lane], count);
        }
        Assert.Equal([0, 5, 5, 5, 5], most);
        // Neighbours in a lane must not overlap. Positions are taken as centres, so two comments
        // need at least half the sum of their widths between them; 0.1 allows for rounding.
        foreach (var lane in Items.GroupBy(item => item.GetItemIndex()).Select(lane => lane.OrderBy(item => item.GetCurPosX()).ToList()))
            Assert.All(lane.Zip(lane.Skip(1)), pair =>
                Assert.True(pair.Second.GetCurPosX() - pair.First.GetCurPosX() >= (pair.First.GetItemWidth() + pair.Second.GetItemWidth()) / 2 - 0.1f));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(60)]
    [InlineData(144)]
    public void RisingCommentsKeepTheirDistanceAtAnyFrameRate(int rate)
    {
        Open();
        Answer(0, pages: 1, Enumerable.Range(1, 30));
        // Eight seconds at any rate: 40 frames at 5 a second, 1152 frames at 144.
        for (var frame = 0; frame < 8 * rate; frame++)
            Client.Step(1f / rate);

        // The newest is still on its way in.
        var heights = Items.Select(item => item.GetCurPosY()).Order().Skip(1).ToList();
        Assert.InRange(heights.Count, 3, 4);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 70, 100));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void ACommentStaysOnTheScreenEndsAndComesAgainInTheSameItem(int mode)
    {
        Open();
        Client.Tap($"Type{mode}Btn");
        Answer(0, pages: 1, [1]);
        Client.Until(() => Items.Length > 0);
        Client.Run(1);
        var item = Items.Single();
        Assert.Equal(1, item.ItemCGroup.Alpha);
        // The distance from the centre plus half the width is the outer edge, so the whole comment
        // lies within 375 on either side.
        Assert.InRange(Math.Abs(item.GetCurPosX()) + item.GetItemWidth() / 2, 0, 375);

        // These frames take 11.5 seconds. Mode 2 keeps a comment longer, and with that time passed
        // first the same limit of 3.5 seconds serves both modes.
        if (mode == 2)
            Frames(690);
        Client.Until(() => Items.Length == 0, within: 3.5f);
        Client.Until(() => Items.Length > 0, within: 2);
        Assert.Same(item, Items.Single());
    }

    [Fact]
    public void APageCountsOnceAndOnlyForItsOwnLine()
    {
        Open(line: 1);
        Close();
        Open(line: 2);
        Answer(0, pages: 1, [90]);
        Answer(1, pages: 2, [1, 2]);
        Client.Tap(form.Type3Btn.SceneObject);
        Client.Run(3);
        Assert.Equal([(1, 1), (2, 1), (2, 2)], requests.Select(request => (request.Line, request.Page)));

        // The second comment has slipped onto the next page.
        Answer(2, pages: 2, [2, 3]);
        Client.Until(() => Texts.Length == 3, within: 5);
        Assert.Equal(["1", "2", "3"], Texts);
        // Comment 2 came twice but is shown once, and no page is requested beyond the announced
        // two.
        Assert.Equal(3, requests.Count);
    }

    [Fact]
    public void APageThatDoesNotComeIsAskedForAgainAfterAPause()
    {
        Open();
        requests[0].Answer("");
        // Four seconds after the failure there is still only the first request; the repeat must
        // come within the next three.
        Client.Run(4);
        Assert.Single(requests);
        Client.Run(3);
        Answer(1, pages: 2, [1]);
        Client.Run(2);
        // A well-formed reply with an error code is treated like an empty one: the same page is
        // asked for again, not the next and not the first.
        requests[2].Answer("""{"code":500,"msg":"Busy."}""");
        Client.Run(7);
        Assert.Equal([1, 1, 2, 2], requests.Select(request => request.Page));
    }

    [Fact]
    public void ARefusedCommentComesBackWithTheReasonAndIsNotCounted()
    {
        var sent = 0;
        EventDispatcher.AddMessageListener(EventEnum.CreateBookBarrageSuccess, _ => sent++);
        // The HTTP status is 200 and only the code in the body refuses the comment, so the client
        // has to look at the body. The second send meets no such reply and succeeds.
        Client.Services.Prepare("/api_createBookBarrage", PreparedReply.Status(200, """{"code":203,"msg":"Not in this tone, please."}"""));
        Open();
        form.InputTxt.Text = "grr";
        Client.Tap(form.SendBtn);
        Client.Sees("Not in this tone, please.");
        Assert.Equal(("grr", 0), (form.InputTxt.Text, sent));

        // Lets the pause between two sends run out, or the second tap would be held back.
        Client.Run(3);
        Client.Tap(form.SendBtn);
        Client.Until(() => sent == 1);
        Assert.Equal("", form.InputTxt.Text);
    }

    [Fact]
    public void ReopenedItKeepsItsModeButNoCommentsAndItsItemsStillHearOfAChange()
    {
        GameDataMgr.Instance.InAutoPlay = true;
        Open();
        // Auto play is suspended while the overlay is open and restored when it closes.
        Assert.False(GameDataMgr.Instance.InAutoPlay);
        Answer(0, pages: 1, [1]);
        Client.Tap(form.Type1Btn.SceneObject);
        Client.Until(() => Items.Length > 0);
        var item = Items.Single();
        Close();
        Assert.True(GameDataMgr.Instance.InAutoPlay);

        Open(line: 2);
        Assert.Empty(Items);
        Assert.Equal(["barrage_btn_sort1", "barrage_btn_sort2_2", "barrage_btn_sort3_3"], new[] { form.Type1Btn, form.Type2Btn, form.Type3Btn }.Select(button => button.Sprite!.Name));
        Answer(1, pages: 1, [5]);
        Client.Tap(form.Type1Btn.SceneObject);
        Client.Until(() => Items.Length > 0);
        // The item of the first opening is used again. It must still react to the change of mode
        // below, so its listener has to survive the closing.
        Assert.Same(item, Items.Single());

        Client.Tap(form.Type2Btn.SceneObject);
        Client.Run(0.5f);
        Assert.Empty(Items);
    }

    [Theory]
    [InlineData("the button")]
    [InlineData("the shade")]
    public void AnEarlyCloseOnlyHidesTheBarAndTheNextTapCloses(string where)
    {
        // Only 0.6 seconds pass here instead of one, so the tap in Close comes too early to close
        // the form.
        Open(seconds: 0.6f);
        Close();
        Assert.True(IsOpen);

        Client.Tap(where == "the shade" ? RunningClient.MiddleOf(form.Shade.SceneObject) : RunningClient.MiddleOf(form.ReturnBtn) + new Vector2(20, 0));
        Client.Run(1);
        Assert.False(IsOpen);
    }

    [Fact]
    public void ASecondSendWithinThreeSecondsKeepsItsText()
    {
        Open(line: 0);
        // The texts are sent one after the other as the comparison runs. "one" empties the field;
        // "two" follows at once, is held back and stays.
        Assert.Equal(["", "two"], new[] { "one", "two" }.Select(Send));
        Client.Run(3.5f);
        Assert.Equal("", Send("three"));
        Client.Until(() => Items.Length == 2);

        Assert.Equal(["one", "three"], Texts);
        Assert.Equal(0, Client.RequestsFor("/api_createBookBarrage") + requests.Count);

        string Send(string text)
        {
            form.InputTxt.Text = text;
            Client.Tap(form.SendBtn);
            return form.InputTxt.Text;
        }
    }

    [Fact]
    public void ALongCommentBreaksOnceAndNeverInsideACharacter()
    {
        Open();
        var item = SceneObject.Copy(form.ItemChild, form.ItemFather.Transform).Get<DanmakuItemView>()!;
        // A break falls after 30 characters at most, and only once, so 90 become 30 and 60. The
        // emoji takes two UTF-16 units, at 29 and 30; a break at 30 would split it, so it moves to
        // 29 and leaves 2.
        foreach (var (text, lengths) in new (string, int[])[]
        {
            (new('a', 30), [30]), (new('a', 31), [30, 1]), (new('a', 90), [30, 60]), (new string('a', 29) + "😀", [29, 2]),
        })
        {
            item.Init(DanmakuMode.Across, 0, 0, 0, new() { content = text }, default, null);
            Assert.Equal(lengths, item.DanmakuTxt.Text.Split('\n').Select(line => line.Length));
        }
    }

    [Fact]
    public void WhatStandsOnTheScreenFitsItAlsoInWideLetters()
    {
        Open();
        var item = SceneObject.Copy(form.ItemChild, form.ItemFather.Transform).Get<DanmakuItemView>()!;
        // A rising comment must fit the screen at its full width, while one that moves across may
        // be wider. The lower bound of 600 catches a text squeezed too narrow.
        Assert.InRange(WidthIn(DanmakuMode.Rising), 600, Screen.Width);
        Assert.True(WidthIn(DanmakuMode.Across) > Screen.Width);

        float WidthIn(DanmakuMode mode)
        {
            item.Init(mode, 0, 0, 0, new() { content = new('海', 60) }, default, null);
            return item.GetItemWidth();
        }
    }

    private void Open(int line = 1, float seconds = 1)
    {
        form = CUIManager.Instance.OpenForm(UIFormName.DanmakuForm, true, true, false)!.SceneObject.Get<DanmakuForm>()!;
        form.SetData(1, line);
        Client.Run(seconds);
    }

    private void Close()
    {
        Client.Tap(form.ReturnBtn);
        Client.Run(1);
    }

    /// <summary>
    /// Replies to the request with this index, counted from zero in the order of arrival; it must
    /// have been made already. The page number is taken from the request itself. Each content
    /// starts with its id, so id 7 with the text "a" reads "7a".
    /// </summary>
    private void Answer(int request, int pages, IEnumerable<int> ids, string text = "")
    {
        var page = new { current_page = requests[request].Page, page_count = pages, data = ids.Select(id => new { id, content = $"{id}{text}" }) };
        requests[request].Answer(JsonHelper.ObjectToJson(new { code = 200, msg = "", data = page }));
    }
}
