/*
 * Drives the footer of the reading screen through the running client, with taps, keys and
 * simulated time. The constructor opens the first chapter and waits for the counts, because the
 * tests parse them from the labels at once. Tests of floating comments then open the overlay with
 * OpenLiveComments and read what is on the screen through Floating. The reaction test stays in the
 * footer and compares counts before and after its taps.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Reading.Comments;

/// <summary>The footer on the first line of the first book, whose live comments fill two pages.</summary>
public sealed class FooterRoads : CommentTest
{
    public FooterRoads()
    {
        Client.OpenChapter(1);
        Client.Until(() => TextOf("Live/Count") != "" && TextOf("Reactions/1/Count") != "");
    }

    private static string[] Floating => [.. RunningClient.Shown<DanmakuItemView>().Select(item => item.GetItemInfo()!.content!)];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void BothPagesFloatByAndNoCommentIsDoubled(int mode)
    {
        var (count, seen) = (int.Parse(TextOf("Live/Count")), new HashSet<string>());
        // More than twenty and at most forty, so that the comments need a second page but no
        // third.
        Assert.InRange(count, 21, 40);
        OpenLiveComments();
        Client.Tap($"Type{mode}Btn");

        // At the true frame rate, with which the queue of a full page never runs short.
        for (var seconds = 0; seen.Count < count; seconds++)
        {
            Assert.True(seconds < 90, $"Only {seen.Count} of {count} were shown.");
            // Sixty frames of 1/60 second make one second, which is what the loop counter and its
            // limit of 90 measure.
            Frames(60);
            Assert.Distinct(Floating);
            seen.UnionWith(Floating);
        }
    }

    [Fact]
    public void MovingCommentsAllocateNothing()
    {
        OpenLiveComments();
        Client.Tap("Type1Btn");
        Client.Run(3);
        Frames(20);
        var item = RunningClient.Shown<DanmakuItemView>().First();
        // The tuple is filled from left to right, so the byte counter is read last and reading the
        // position is not measured.
        var (x, allocated) = (item.GetCurPosX(), GC.GetAllocatedBytesForCurrentThread());
        for (var frame = 0; frame < 30; frame++)
            Loop.Step(1 / 60f);

        Assert.Equal(allocated, GC.GetAllocatedBytesForCurrentThread());
        // Without movement the allocation check would prove nothing, since a comment at rest could
        // pass it too.
        Assert.True(item.GetCurPosX() < x);
    }

    [Fact]
    public void APastedCommentIsShownAsTextCountedAndThereOnReopening()
    {
        const string Pasted = "<b>mine</b>";
        Client.ReadOn();
        Client.Tap("Footer/Live");
        Client.Sees("No comments yet.");
        Client.Run(1);
        Client.Tap("InputTxt");
        Device.Clipboard = Pasted;
        PointerInput.KeyDown(Key.Control);
        Client.PressKey(Key.V);
        PointerInput.KeyUp(Key.Control);
        Client.Tap("SendBtn");
        Client.Until(() => Floating.Contains(Pasted));
        Assert.False(RunningClient.FindText(Pasted).Get<Label>()!.Markup);

        Client.Tap("ReturnBtn");
        Client.Run(1);
        Assert.Equal("1", TextOf("Live/Count"));
        Assert.Empty(Floating);
        OpenLiveComments();
        Client.Until(() => Floating.Contains(Pasted));
    }

    [Fact]
    public void ACommentThatIsAnsweredAfterTheChapterWasOpenedAgainIsCounted()
    {
        var count = int.Parse(TextOf("Live/Count"));
        OpenLiveComments();
        var release = Client.Hold("/api_createBookBarrage");
        Client.Tap("InputTxt");
        Client.Type("Late");
        Client.Tap("SendBtn");
        // The request must be on its way before the reading screen closes, or there would be no
        // held answer to arrive late.
        Client.Until(() => Client.RequestsFor("/api_createBookBarrage") == 1);
        Client.Lua("logic.UIMgr:Close('BookReading')");
        Client.OpenChapter(1);
        release();
        Client.Sees("It will float by");
        Client.Run(0.5f);
        Assert.Equal($"{count + 1}", TextOf("Live/Count"));
    }

    [Fact]
    public void ABannedWordIsMaskedWhereverItIsWritten()
    {
        OpenLiveComments();
        Client.Tap("InputTxt");
        Client.Type("An idot!");
        for (var step = 0; step < 3; step++)
            Client.PressKey(Key.Left);
        Client.Type("i");
        Client.Type("c");
        // Three steps left put the caret after "An id". The "i" completes "An idiot!", which
        // becomes "An *****!" with the caret still at 6, behind the third star, so the "c" lands
        // there.
        Assert.Equal("An ***c**!", RunningClient.Find("InputTxt").Get<InputField>()!.Text);
    }

    [Fact]
    public void AReactionFliesAndIsCountedInPlaceOfTheEarlierOne()
    {
        var (before, line) = (Counts(), Client.Line);
        Client.Tap("Reactions/1/Icon");
        Client.Until(() => Counts()[0] == before[0] + 1);
        Client.Tap("Reactions/4/Icon");
        Client.Until(() => Counts()[3] == before[3] + 1);

        // The second reaction takes the place of the first, so the first count must be back at its
        // old value.
        Assert.Equal(before[..3], Counts()[..3]);
        Assert.Equal(["face_999_01", "face_999_04"], RunningClient.Shown<EmojiMsgItemForm>().Select(emoji => emoji.FaceItem.Sprite!.Name).Order());
        // Tapping a reaction must not also turn to the next line.
        Assert.Same(line, Client.Line);

        // An empty label counts as zero: "" is parsed as "0", and "12" as "012", which is still
        // 12.
        static int[] Counts() => [.. Enumerable.Range(1, 4).Select(number => int.Parse("0" + TextOf($"Reactions/{number}/Count")))];
    }

    private void OpenLiveComments()
    {
        Client.Tap("Footer/Live");
        Client.Run(1);
    }
}
