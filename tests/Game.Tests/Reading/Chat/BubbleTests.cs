/*
 * Checks single bubbles built from the real templates: side and arrow by kind of line, box by
 * trigger, the sizes of pictures and texts, the speaker's name and head, and a script's patch of a
 * box. Tests get a bubble from Show, which waits for its arrival, and may refill it with SetData.
 * Part finds its pieces by their path, so renaming an object in a template breaks these tests.
 */
using System.Numerics;
using Hushery.Engine;
using UI;

namespace Hushery.Game.Tests.Reading.Chat;

public class BubbleTests : ChatTest
{
    [Theory]
    [InlineData(Narration, EBubbleType.Middle, 1)]
    [InlineData(5, EBubbleType.Middle, 1)]
    [InlineData(Other, EBubbleType.Left, 2)]
    [InlineData(Reader, EBubbleType.Right, 3)]
    [InlineData(Phone, EBubbleType.Left, 4)]
    public void TheKindOfLineGivesSideAndShape(int kind, EBubbleType side, int shape)
    {
        var bubble = Show(Line(kind));
        Assert.Equal(side, bubble.type);
        // Two kinds share the left side but not the arrow: the other speaker has shape 2 and the
        // phone shape 4.
        Assert.Same(ResourceManager.Instance.GetUISprite("Email/call_bg_chat_phonecall" + shape), Part<Image>(bubble, "box/text/bg/Arrow").Sprite);
        Assert.Equal(side != EBubbleType.Middle, Part<Image>(bubble, "head").IsActive);
    }

    [Theory]
    [InlineData(100, "text")]
    [InlineData(101, "image")]
    [InlineData(102, "voice")]
    [InlineData(103, "text")]
    [InlineData(1000, "text")]
    public void TheTriggerShowsOneBox(int trigger, string box)
    {
        var bubble = Show(new() { trigger = trigger });
        // The boxes are siblings under one object. Single fails when none is active and also when
        // a second one was left on.
        Assert.Equal(box, Assert.Single(bubble.transform.FindChild("box")!.Children, child => child.SceneObject.ActiveSelf).Name);
        Assert.Equal(bubble.curBox.size, bubble.curBox.transform.Size);
    }

    [Theory]
    [InlineData(660, 440, 330, 220)]
    [InlineData(300, 500, 300, 500)]
    public void OnlyAWidePictureShrinks(int width, int height, float shownWidth, float shownHeight)
    {
        GivePicture("UI/PhoneCallImage/iconmug", width, height);
        var bubble = Show(Picture("mug"));
        Assert.Equal(new Vector2(shownWidth, shownHeight), bubble.curBox.size);
        // The box hangs below the bubble's top, so its Y is negative and subtracting it adds the
        // offset: at -8, a box 220 high needs a bubble of 228.
        Assert.Equal(new Vector2(750, shownHeight - bubble.curBox.transform.AnchoredPosition.Y), bubble.size);
    }

    [Fact]
    public void ATextBoxHugsItsTextAndWrapsAtTheLabelsWidth()
    {
        var (brief, lengthy) = (Show(Line(Other, "Hi, {name}")), Show(Line(Other, string.Concat(Enumerable.Repeat("on and ", 12)))));
        var (one, many) = (Part<LinkLabel>(brief, "box/text/hypertext"), Part<LinkLabel>(lengthy, "box/text/hypertext"));
        // Margins are measured on the text of one row and then added to the wrapped one, where the
        // label's own width takes the place of the preferred width.
        var margins = brief.curBox.size - new Vector2(one.PreferredWidth, one.PreferredHeight);
        Assert.Equal("Hi, Wilhelmina Woodward", one.Text);
        Assert.True(Vector2.Distance(new Vector2(many.RectTransform.Size.X, many.PreferredHeight) + margins, lengthy.curBox.size) < 0.01f);
        Assert.True(many.PreferredHeight > 2 * one.PreferredHeight);
    }

    [Fact]
    public void ARoleGivesNameAndHeadAndAMissingHeadIsNotTheLastSpeakers()
    {
        var head = GivePicture("UI/PhoneCallHeadIcon/2", 176, 176);
        var bubble = Show(Line(Other, role: 2));
        // The same bubble is refilled on purpose: role 0 leaves the name and head of role 2 in
        // place, whereas role 3, which was given no picture, has to replace both.
        bubble.SetData(new(Line(Other, role: 0)));
        Assert.Equal(("Role 2", head), (Part<Label>(bubble, "head/name").Text, Part<Image>(bubble, "head").Sprite));

        bubble.SetData(new(Line(Other, role: 3)));
        Assert.Equal(("Role 3", ResourceManager.Instance.GetUISprite("Email/unknownHead")), (Part<Label>(bubble, "head/name").Text, Part<Image>(bubble, "head").Sprite));
    }

    [Fact]
    public void ScriptsCanGiveTheVoiceBoxItsBehaviour()
    {
        // The patch comes before Show, so that RefreshUI adds the handler when the new box is
        // filled.
        Print("""
            host.patch(host.UI.UIBubbleBox_Voice, 'RefreshUI', function(box)
                box.btnImage.Clicked:Add(function() told[1] = box.item.data.bookCfg.dialog end)
            end)
            """);
        Tap(Show(new() { trigger = 102, dialog = "bell" }).curBox.transform);
        Assert.Equal("bell", Told());
    }

    private static T Part<T>(UIBubbleItem bubble, string path) where T : Component => bubble.transform.FindChild(path)!.SceneObject.Get<T>()!;
}
