/*
 * Plays the end of a chapter and the comment list in a running client against local services: the
 * reward, the way on to the next chapter, and posting, praising and reporting comments. OpenEnd
 * jumps to the end of chapter 1 without reading it, and TapABubble opens one of the comments that
 * rise there; the list is opened by a script or from a book's detail. A refusal or a held reply
 * has to be set up before the action that sends the request.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.Reading.Comments;

public sealed class ChapterEndRoads : CommentTest
{
    /// <summary>
    /// The text as it should come out: the tags stay visible as they were typed, and the asterisks
    /// cover a word of the same length that the test types in their place.
    /// </summary>
    private const string Own = "Mine, and <i>only</i> mine, *****";

    private static UserData Player => UserDataManager.Instance.UserData;

    private static BarrageItemForm[] Bubbles => [.. RunningClient.Shown<BarrageItemForm>()];

    [Fact]
    public void TheEndShowsItsRewardAndLeadsOnForOneKey()
    {
        // Taken before the chapter is opened, as reading to its end already adds the diamond.
        var (keys, diamonds) = (Player.KeyNum, Player.DiamondNum);
        Client.OpenChapter(1);
        Client.ReadToEnd();
        Client.Sees("Next chapter");
        Assert.Equal(("+1 diamond", "1", diamonds + 1), (TextOf("Reward/Amount"), TextOf("Next/Price/Amount"), Player.DiamondNum));

        Client.Press("Next chapter");
        Client.SeesALine();
        Assert.Equal((2, keys - 1), (MyBooksDisINSTANCE.Instance.chapterIDGet(), Player.KeyNum));
        // Searches all registered objects, not just those on the screen, so a bubble left behind
        // by the closed end would be found.
        Assert.DoesNotContain(ObjectRegistry.All<BarrageItemForm>(), bubble => !bubble.SceneObject.IsTemplate);
    }

    [Fact]
    public void WithoutAKeyTheEndStaysOpen()
    {
        Client.Services.Game.SetBalances(Client.Services.Game.Players.Single(), default);
        Client.Services.Area<ReadingArea>().SetFinished(Client.Services.Game.Players.Single(), 1, 1);
        // The services and the client each hold a balance, so emptying only the one above would
        // leave the client with its old keys.
        UserDataManager.Instance.ResetMoney(1, 0);
        OpenEnd();

        Client.Press("Next chapter");
        Client.Sees("This costs 1 key. You have 0.");
        Client.Press("Not now");
        Client.Sees("Next chapter", within: 1);
    }

    [Fact]
    public void APassThatHasEndedSinceIsNotMadeUpForInKeys()
    {
        Client.Services.Area<ReadingArea>().SetFinished(Client.Services.Game.Players.Single(), 1, 1);
        // The pass lasts 3 more seconds: long enough for the end to open without a price, and over
        // after the wait below. The press must then state the new price and buy nothing yet.
        Client.Lua("require('library.passes').SetEnd(1, host.GameDataMgr.Instance:GetCurrentUTCTime() + 3)");
        OpenEnd();
        Assert.DoesNotContain(RunningClient.Shown<Label>(), label => label.SceneObject.Path.EndsWith("Next/Price/Amount"));

        Client.Run(3);
        Client.Press("Next chapter");
        Client.Sees("This chapter costs 1 key now.");
        Assert.Equal(0, Client.RequestsFor("/api_buyChapter"));
    }

    [Fact]
    public void ACommentIsRepeatedAsALiveOneAndGoneOnceReported()
    {
        var lastLine = OpenEnd();
        var text = TapABubble();
        Client.Press("Add as a live comment");
        Client.Sees("Added");
        string? live = null;
        // Live comments belong to a line of the story, so the one just added is looked for under
        // the chapter's last line.
        GameHttpNet.Instance.GetBookBarrageInfoList(1, lastLine, 1, reply => live = (string?)reply);
        Client.Until(() => live != null);
        // A live comment holds 60 characters. A text of 61 is cut to 59 and an ellipsis, while one
        // of exactly 60 stays whole.
        Assert.Equal(text.Length > 60 ? text[..59] + "…" : text, JsonHelper.JsonToObject<HttpInfoReturn<BookBarrageInfoList>>(live)!.data!.data![0].content);

        text = TapABubble();
        Client.Press("Report");
        // Cancelling first shows that the question can be asked again afterwards.
        Client.Press("Cancel");
        Client.Press("Report");
        Client.Press("Yes, report");
        Client.Sees(GameDataMgr.Instance.table.GetLocalizationById(136));
        Client.Run(0.5f);
        Assert.DoesNotContain(Bubbles, bubble => bubble.BarrageTexte.Text == text);
    }

    [Fact]
    public void ARefusedCommentStaysInTheFieldAndAnAcceptedOneIsInTheListBehindTheDetail()
    {
        OpenEnd();
        // Meant for the first attempt only; the second one, after the text was found unharmed, is
        // answered by the service itself.
        Client.Services.Prepare("/api_setcomment", PreparedReply.Code(400, "Not just now."));
        Client.Tap("Composer/Field");
        Client.Type(Own.Replace("*****", "moron"));
        Client.Tap("Composer/Send");
        Client.Sees("Not just now.");
        Assert.Equal((Own, true), (TextOf("Composer/Field/Text"), IsSendLit));

        Client.Run(0.5f);
        Client.Tap("Composer/Send");
        Client.Until(() => Bubbles.Any(bubble => bubble.BarrageTexte.Text == Own));
        Assert.Equal("", TextOf("Composer/Field/Text"));

        Client.Tap("Ways/Library");
        Client.Lua("require('library.detail').Open(1)");
        Client.Run(1);
        Client.Tap(RunningClient.Shown<BookDisplayGridChild>().Single().btnComment.SceneObject);
        Client.Until(() => Rows.Length > 0);
        // The player's own comment is expected at the top of the list.
        Assert.Equal(Own, Rows[0].Transform.FindChild("Text")!.SceneObject.Get<Label>()!.Text);

        Client.Run(0.5f);
        var praise = Rows[0].Transform.FindChild("Praise")!.SceneObject;
        // The second tap must neither raise the number nor send another request.
        for (var tap = 0; tap < 2; tap++)
        {
            Client.Tap(praise);
            Client.Run(0.5f);
        }
        Assert.Equal(("1", 1), (praise.GetBelow<Label>()!.Text, Client.RequestsFor("/api_setcommentpraise")));

        Client.Tap("Header/Back");
        Client.Until(() => RunningClient.Shown<BookDisplayGridChild>().Any());
    }

    [Fact]
    public void TheListTriesAgainAfterARefusalAndPagesWhileItIsScrolled()
    {
        // With 25 comments there is more than the 20 that a page holds, so the list has to ask for
        // a second page.
        for (var i = 0; i < 25; i++)
            GameHttpNet.Instance.Setcomment(1, 2, 1, $"Number {i}", 1, null);
        Client.Run(0.5f);
        Client.Services.Prepare("/api_getcomment", PreparedReply.Code(202));
        Client.Lua("logic.UIMgr:Open(logic.uiid.Comment, 1, 1)");
        Client.Sees("could not be loaded");
        Client.Press("Try again");
        Client.Until(() => Rows.Length > 0);
        var list = RunningClient.Shown<CUIList>().Single();
        Assert.Equal(20, list.GetElementAmount());

        for (var i = 0; i < 30; i++)
            Client.Wheel(RunningClient.MiddleOf(list.SceneObject), -3);
        Assert.InRange(list.GetElementAmount(), 26, 40);
        // The refused request, the first page and the second page. Thirty turns of the wheel must
        // not ask for a page twice.
        Assert.Equal(3, Client.RequestsFor("/api_getcomment"));
        Assert.True(list.IsElementInScrollArea(list.GetElementAmount() - 1));
    }

    [Fact]
    public void ASlowCommentIsPostedOnceAndTheNextTextStays()
    {
        const string Post = "/api_setcomment";
        Client.Lua("logic.UIMgr:Open(logic.uiid.Comment, 1, 1)");
        Client.Run(0.5f);
        // Replies to this address wait until release is called, which keeps the first comment
        // under way while the field is used again.
        var (release, field) = (Client.Hold(Post), RunningClient.Shown<InputField>().Single());
        Client.TypeInto(field, "Once");
        Assert.True(IsSendLit);
        Client.Tap("Send");
        Client.Pass(8);
        // The text is still the one being sent, so the button stays dark and the next tap does
        // nothing. Typing another text lights it again.
        Assert.False(IsSendLit);
        Client.Tap("Send");
        Client.TypeInto(field, "Next");
        Assert.True(IsSendLit);
        // A second hold for the second comment, so that the two replies can be let through one at
        // a time.
        var releaseNext = Client.Hold(Post);
        Client.Tap("Send");
        release();
        Client.Pass(8);
        Client.Tap("Send");
        Client.Pass(1);
        // The taps before and after the first reply add up to one request for "Next", and that
        // reply must not clear a field which holds a newer text. Only the reply to "Next" itself
        // empties it.
        Assert.Equal((2, "Next"), (Client.RequestsFor(Post), field.Text));

        releaseNext();
        Client.Pass(1);
        Assert.Equal("", field.Text);
    }

    [Fact]
    public void WhoHasLeftHearsThatHisCommentIsRefused()
    {
        Client.Lua("logic.UIMgr:Open(logic.uiid.Comment, 1, 1)");
        Client.Run(0.5f);
        var hasLeft = new TaskCompletionSource();
        // The service waits for hasLeft before it answers, so the refusal is certain to arrive
        // after the form has been left.
        Client.Services.Prepare("/api_setcomment", PreparedReply.Code(400, "Not just now.").Then(hasLeft.Task.Wait));
        Client.TypeInto(RunningClient.Shown<InputField>().Single(), "Too late");
        Client.IsImpatient = true;
        Client.Tap("Send");
        // Longer than the wait covers the screen.
        Client.Run(8);
        Client.Tap("Header/Back");
        Client.Run(1);
        hasLeft.SetResult();
        Client.IsImpatient = false;
        Client.Sees("Not just now.");
        Client.LoggedNoError();
    }

    [Fact]
    public void AddedButtonsAreShownInTheirOrderWhenTheyWantToBe()
    {
        OpenEnd();
        // The lower order comes first, so -2 stands before -1 although it was added later.
        // Pressing First makes its isShown false, and Redraw then moves Second up to the first
        // place. Second's action raises an error, so it must not be run by that press.
        Client.Lua("""
            local ChapterEnd, isUsed = require "comments.chapterend"
            ChapterEnd.AddButton({ order = -1, title = "Second", action = error })
            ChapterEnd.AddButton({ order = -2, title = "First", isShown = function() return not isUsed end, action = function(ending)
                isUsed = ending.book == 1
                ChapterEnd.Redraw()
            end })
            """);
        Assert.Equal("First", TextOf("Head/Buttons/1/Text"));
        Client.Press("First");
        Assert.Equal("Second", TextOf("Head/Buttons/1/Text"));
    }

    private static bool IsSendLit =>
        RunningClient.Find("Composer/Send").Get<Image>()!.Sprite == ResourceManager.Instance.GetUISprite("Common1/com_bnt_send1");

    /// <summary>
    /// Sorted by index, so that Rows[0] is the top comment whatever order the objects are found in.
    /// </summary>
    private static CUIListElement[] Rows => [.. RunningClient.Shown<CUIListElement>().OrderBy(row => row.m_index)];

    /// <summary>
    /// Opens the end of book 1, chapter 1 by script and returns its last line, under which its live
    /// comments are kept. The chapter's data has to be loaded first, because that line comes from
    /// it. The last wait lets the first bubbles grow to full size.
    /// </summary>
    private int OpenEnd()
    {
        Client.Until(() => JsonDTManager.Instance.GetJDTChapterInfo(1, 1) != null);
        var lastLine = JsonDTManager.Instance.GetJDTChapterInfo(1, 1)!.chapterfinish;
        Client.Lua($"require('comments.chapterend').Open({{ book = 1, chapter = 1, line = {lastLine}, reward = 0 }})");
        Client.Until(() => Bubbles.Length > 0);
        Client.Run(0.6f);
        return lastLine;
    }

    private string TapABubble()
    {
        Client.Run(0.5f);
        // Bubbles that are still growing have a scale below 1 and are passed over. Of the rest the
        // lowest is taken, as it has the longest way left to rise before it returns to the pool.
        var bubble = Bubbles.Where(bubble => bubble.Transform.LocalScale.X == 1).MinBy(bubble => bubble.Transform.LocalPosition.Y)!;
        Client.Tap(bubble.Bg.SceneObject);
        return bubble.BarrageTexte.Text;
    }
}
