/*
 * Checks the comment bubbles and the two emoji forms on a small stage inside a running client.
 * Bubbles come from the shared pool through TakeBubble, are set up with Inite or sendBarrage, and
 * go back to the pool when they have risen. The emoji forms sit together on one object of the
 * stage and share its image, so each test uses just one of them.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using UGUI;

namespace Hushery.Game.Tests.Reading.Comments;

public sealed class BubbleAndEmojiTests : CommentTest
{
    private readonly SceneObject stage;

    public BubbleAndEmojiTests() => stage = SceneObject.Copy(Templates.Load("""
        <Object name="Stage" layer="UI"> <Canvas/> <Raycaster/>
          <Object name="Emoji" size="88 88"> <Image/> <EmojiMsgItemForm faceItem="."/> <EmojiMsgSelectItemForm iconImage="."/> </Object>
        </Object>
        """, "test"), null);

    [Fact]
    public void AFaceThatIsUnknownBecomesOneOfTheFirstTwo()
    {
        var bubble = TakeBubble();
        // The expected text lists the endings of the sprite names that 20 tries produced, sorted
        // and without repeats. "12" therefore asks for both of the first two faces; if they are
        // equally likely, 20 tries miss one of them about once in 500,000 runs.
        foreach (var (face, expected) in new (string?, string)[] { ("0", "1"), ("3", "3"), ("7", "12"), ("", "12"), (null, "12"), ("-1", "12"), ("cat", "12") })
        {
            var picked = Enumerable.Range(0, 20).Select(_ =>
            {
                bubble.Inite(new() { face = face }, null);
                return bubble.TopFace!.Sprite!.Name[^1];
            });
            Assert.Equal(expected, string.Concat(picked.Distinct().Order()));
        }
    }

    [Fact]
    public void ABubbleRisesIntoThePoolAndThenActsForItsNewCommentOnly()
    {
        var bubble = TakeBubble();
        bubble.Inite(new() { content = "old" }, stage);
        Client.Run(0.6f);
        Assert.Equal(80, bubble.thisRect.Size.Y);
        bubble.gameMoveFalse();
        // The two waits bracket the end of the rise: still active after 330 frames, back in the
        // pool by 340.
        Frames(330);
        Assert.True(bubble.SceneObject.ActiveSelf);
        Frames(10);
        Assert.False(bubble.SceneObject.ActiveSelf);

        Assert.Same(bubble, TakeBubble());
        // The bubble carried "old" before. A tap that opened a form now would be acting for that
        // earlier comment.
        bubble.sendBarrage("own");
        TapWhenGrown();
        Assert.Empty(RunningClient.Shown<BarrageForm>());

        bubble.Inite(new() { content = "new", commentid = int.MaxValue }, stage);
        TapWhenGrown();
        Assert.Equal("new", RunningClient.Shown<BarrageForm>().Single().Contern.Text);

        // The server knows no such comment.
        Client.Press("Report");
        Client.Press("Yes, report");
        Client.Run(0.5f);
        // The refused report leaves the question open.
        Assert.True(CUIManager.Instance.GetForm<BarrageForm>(UIFormName.BarrageForm)!.SureUI.ActiveSelf);

        void TapWhenGrown()
        {
            // The bubble has to grow before it can be tapped at its full size.
            Client.Run(0.6f);
            Client.Tap(bubble.Bg.SceneObject);
        }
    }

    [Fact]
    public void AnEmojiZigzagsAcrossAndSaysOnceThatItHasLeft()
    {
        var (emoji, ends, heights) = (stage.GetBelow<EmojiMsgItemForm>()!, 0, new List<float>());
        emoji.Init(0, 0, _ => ends++);
        Assert.Equal("face_999_01", emoji.FaceItem.Sprite!.Name);
        Client.Run(0.9f);
        // The height is noted in each frame, as the end position alone would not show the zigzag.
        // The limits below ask for a swing to both sides of 0, and 850 frames leave time for a
        // second, unwanted end call.
        for (var i = 0; i < 850; i++)
        {
            Frames(1);
            heights.Add(emoji.Transform.LocalPosition.Y);
        }

        Assert.Equal(1, ends);
        Assert.InRange(emoji.Transform.LocalPosition.X, -452.5f, -450);
        Assert.InRange(heights.Min(), -152, -1);
        Assert.InRange(heights.Max(), 1, 151);
    }

    [Fact]
    public void ACellThatWasSetUpTwiceReportsATapOnce()
    {
        var (cell, taps) = (stage.GetBelow<EmojiMsgSelectItemForm>()!, new List<int>());
        cell.Init(0, 0, taps.Add);
        // The second Init must replace the first handler as well as the picture: one tap gives a
        // single 2, with no 0 before it. The index counts from 0, so 2 shows the face ending in
        // 03.
        cell.Init(0, 2, taps.Add);
        Assert.Equal("face_999_03", cell.IconImage.Sprite!.Name);
        Client.Tap(cell.SceneObject);
        cell.Dispose();
        Client.Tap(cell.SceneObject);

        Assert.Equal([2], taps);
    }

    private BarrageItemForm TakeBubble()
    {
        var bubble = MyBooksDisINSTANCE.Instance.GetPrefb()!;
        bubble.Transform.SetParent(stage.Transform, false);
        bubble.Transform.LocalPosition = default;
        bubble.ActiveSelf = true;
        return bubble.Get<BarrageItemForm>()!;
    }
}
