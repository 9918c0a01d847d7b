/*
 * Plays lines in the chat view and touches it as a player would, to tell apart touches that go on
 * with the story from those that scroll, choose, replay a voice or open a picture. Show brings a
 * line in completely, while DialogNextStep alone leaves its bubble still arriving. Told gives what
 * the view has reported since it was last asked, where Choice stands for going on, and empties
 * that record. Time passes only through Step, Run and the helpers that use them, so the pauses
 * between touches are part of each case.
 */
using System.Numerics;
using Hushery.Engine;
using UI;

namespace Hushery.Game.Tests.Reading.Chat;

public class BubbleFormTests : ChatTest
{
    /// <summary>
    /// The screen is 750 by 1334, so Middle is its centre. Cross lies near the upper right corner,
    /// where a tap closes an open picture.
    /// </summary>
    private static readonly Vector2 Middle = new(375, 667), Cross = new(700, 1270);

    private static BaseDialogData Voice => new() { dialog_type = Other, trigger = 102 };

    public BubbleFormTests() =>
        JsonDTManager.Instance.SetDialogByJson(3, 2, """[{"dialogid":7,"dialog":"The end."},{"dialogid":8,"trigger":1,"selection_num":2}]""");

    [Fact]
    public void ATapAdvancesOnlyOnceTheBubbleHasArrived()
    {
        View.DialogNextStepByDialogID(3, 2, 7);
        Run(0.4f);
        // At 0.4 s the bubble is still on its way, so this tap is not reported. After another 0.3
        // s the same kind of tap goes on.
        Stroke(Middle);
        Assert.Equal(("", true), (Told(), View.tapHint!.ActiveSelf));

        Run(0.3f);
        Tap(List.Items[0].ui!.curBox.transform);
        Assert.Equal(("Choice", false), (Told(), View.tapHint.ActiveSelf));
        Assert.Equal(("The end.", 1), (List.Items[0].ui!.curBox.ToString(), List.Items[0].ui!.faderGroup.Alpha));
    }

    [Fact]
    public void DragsAndTheWheelScrollButNeverAdvance()
    {
        // Twelve lines are more than the view holds, so there is something to scroll; it rests at
        // the bottom, which is 0.
        for (var i = 0; i < 12; i++)
            Show(Line(Other));
        Assert.Equal(0, View.scrollView.NormalizedY, 3);

        PointerInput.MoveTo(Middle);
        PointerInput.Wheel(1);
        Step();
        var turned = View.scrollView.NormalizedY;
        Stroke(Middle, Middle - new Vector2(0, 20), Middle - new Vector2(0, 80));
        Assert.True(turned > 0 && View.scrollView.NormalizedY > turned);
        Assert.Equal("", Told());
    }

    /// <summary>
    /// The padding grows from 200 to make room for the options. Six are cut to four buttons, and a
    /// count without trigger 1 gives none. Without buttons a tap goes on; with them it is ignored.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 310, 3)]
    [InlineData(1, 6, 410, 4)]
    [InlineData(1, 0, 200, 0)]
    [InlineData(0, 2, 200, 0)]
    public void OptionsGetRoomAndHoldTheStory(int trigger, int count, int room, int buttons)
    {
        for (var i = 0; i < 9; i++)
            Show(Line(Other));
        var question = Show(new() { trigger = trigger, selection_num = count, dialog = "Well?" });
        Stroke(Middle + new Vector2(0, 300));
        Assert.Equal((room, buttons, buttons > 0 ? "" : "Choice"), (List.padding.Bottom, Options.Count, Told()));
        Assert.All(Options, option => Assert.True(Area(option.Transform).YMax <= Area(question.transform).YMin));
    }

    [Theory]
    [InlineData(7, "Choice, Enable, save 3 2 7", 0)]
    [InlineData(8, "Choice, Enable", 0)]
    [InlineData(9, "Choice, Enable", 1)]
    public void EndingSavesACachedLineWithoutOptions(int line, string told, int errors)
    {
        var calls = 0;
        View.ShowOrHideView(false, () => calls++, 3, 2, line);
        Step();
        Assert.Equal((told, 1, errors, 0), (Told(), calls, Errors.Count, View.SelectionButtonGroup!.Transform.ChildCount));
    }

    [Fact]
    public void ALineThatIsNotCachedShowsNothing()
    {
        View.DialogNextStepByDialogID(0, 2, 7);
        View.DialogNextStepByDialogID(3, 2, 9);
        Assert.Empty(List.Items);
        Assert.Contains("no line 9", Assert.Single(Errors));
    }

    [Fact]
    public void ACallbackCanNeitherReenterNorJamTheView()
    {
        View.ShowOrHideView(false, () => View.ShowOrHideView(false, () => Assert.Fail("Re-entered."), 3, 2, 7), 3, 2, 8);
        Assert.Equal("Choice, Enable", Told());

        Assert.Throws<FormatException>(() => View.ShowOrHideView(true, () => throw new FormatException(), 3, 2, 7));
        View.ShowOrHideView(false, null, 3, 2, 7);
        Assert.EndsWith("save 3 2 7", Told());
    }

    [Theory]
    [InlineData(Narration)]
    [InlineData(Other)]
    [InlineData(Reader)]
    public void APictureZoomsFromItsBubbleAndCloses(int kind)
    {
        var sprite = GivePicture("UI/PhoneCallImage/iconmug", 660, 440);
        var small = ((UIBubbleBox_Image)Show(Picture("mug", kind)).curBox).imgPicture.Transform;
        var layer = View.btnShowImage.Transform;

        List.OnItemClick!(List.Items[0].ui!);
        // Before any time passes the layer lies where the small picture is, within a tenth of a
        // unit. After 0.3 s it fills the screen, and 660 by 440 has become 750 by 500, as wide as
        // the screen in the same proportions.
        Assert.True(Vector2.Distance(Area(small).Min, Area(layer).Min) < 0.1f);
        Run(0.3f);
        Assert.Equal((new Rect(0, 0, 750, 1334), new Vector2(750, 500), sprite), (Area(layer), View.picture.RectTransform.Size, View.picture.Sprite));

        Stroke(Middle);
        Assert.False(layer.SceneObject.ActiveSelf);
        Tap(small);
        Assert.Equal((true, ""), (layer.SceneObject.ActiveSelf, Told()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhoTapsOnOverAPictureOrAVoiceGoesOn(int thumbs)
    {
        GivePicture("UI/PhoneCallImage/iconmug", 660, 440);
        FillTheView();
        foreach (var line in new[] { Picture("mug"), Voice })
        {
            // The next of its kind comes there too. A voice is drawn, and so hit, beyond its box.
            var places = new[] { new(600, 500), Area(Show(line).curBox.transform).Min + new Vector2(20, -10 * (line.trigger - 101)) }[^thumbs..];
            Show(Line(Other));
            for (var thumb = 0; thumb < thumbs; thumb++)
            {
                TapWith(thumb);
                // The second thumb is quicker than this.
                View.DialogNextStep(Line(Other));
            }
            Run(0.7f);
            // Called to empty the record, so that the check below sees just the taps on the new
            // bubble.
            Told();

            var (box, taps) = (Show(line).curBox, 0);
            box.sceneObject.Get<Button>()!.Clicked.Add(() => taps++);
            for (var i = 0; i < 8; i++)
                TapWith(i % thumbs);
            Assert.StartsWith("Choice, Choice", Told());

            // Nor may it take one that comes while the next line pushes it up.
            View.DialogNextStep(Line(Other));
            TapWith(thumbs - 1);
            // Of the eight taps and the one after the next line, a single one has reached the
            // bubble's own button.
            Assert.Equal(1, taps);

            void TapWith(int thumb)
            {
                PointerInput.TouchDown(thumb + 1, places[thumb]);
                Step();
                PointerInput.TouchUp(thumb + 1, places[thumb]);
                Run(0.5f);
            }
        }
    }

    [Fact]
    public void WhoMeansAVoiceHearsItAgain()
    {
        FillTheView();
        // The last tap before the voice comes is in the middle of the screen and not on the voice,
        // so the three presses that follow count as meant for it.
        Stroke(Middle);
        var (box, taps) = (Show(Voice).curBox, 0);
        box.sceneObject.Get<Button>()!.Clicked.Add(() => taps++);
        Told();
        Press(times: 3);
        Assert.Equal((3, ""), (taps, Told()));

        // Whose thumb has only just come there, such as after he has resumed, goes on in the end.
        Press(times: 2);
        // The fourth and fifth press in the same place no longer replay the voice but go on. After
        // a new line, presses replay it again.
        Assert.Equal((3, "Choice, Choice"), (taps, Told()));
        Show(Line(Other));
        Press(times: 3);
        Assert.Equal((6, ""), (taps, Told()));

        void Press(int times)
        {
            for (var i = 0; i < times; i++)
            {
                Stroke(Area(box.transform).Center);
                Run(0.5f);
            }
        }
    }

    [Fact]
    public void WhoMeansAPictureOpensIt()
    {
        GivePicture("UI/PhoneCallImage/iconmug", 660, 440);
        FillTheView();
        var first = Show(Picture("mug")).curBox.transform;
        Look(first);
        Look(first);
        // Another one in the same place.
        Look(Show(Picture("mug")).curBox.transform);
        Look(first);

        // The picture must open as well while a choice is pending, and after the view has been
        // scrolled halfway.
        Show(Choice(5, 0, 0));
        Look(first);
        Look(first);
        Show(Line(Other));
        View.scrollView.NormalizedY = 0.5f;
        Look(first);
        Look(first);
        Assert.Equal("", Told());

        // Opens the picture and closes it at the cross, away from where it was opened. Closing it
        // in the same place would count towards going on.
        void Look(Transform box)
        {
            Step();
            foreach (var (place, isOpen) in new[] { (Area(box).Center, true), (Cross, false) })
            {
                Run(1);
                Stroke(place);
                Assert.Equal(isOpen, View.btnShowImage.SceneObject.ActiveSelf);
            }
        }
    }

    [Fact]
    public void WhoClosesAPictureWhereHeOpenedItGoesOn()
    {
        GivePicture("UI/PhoneCallImage/iconmug", 660, 440);
        FillTheView();
        var place = Area(Show(Picture("mug")).curBox.transform).Center;
        // Three taps in one place: the first opens the picture, the second closes it, and the
        // third goes on instead of opening it again.
        foreach (var told in new[] { "", "", "Choice" })
        {
            Stroke(place);
            Run(1);
            Assert.Equal(told, Told());
        }
    }

    [Fact]
    public void NothingElseZooms()
    {
        GivePicture("UI/PhoneCallImage/iconmug", 660, 440);
        // A text, a voice and a picture whose image is missing have nothing to enlarge.
        foreach (var step in new[] { Line(Other), new() { trigger = 102 }, Picture("missing") })
            List.OnItemClick!(Show(step));
        // Here the image exists, but no time has passed and the bubble is still arriving, so the
        // click does nothing.
        View.DialogNextStep(Picture("mug"));
        List.OnItemClick!(List.Items[^1].ui!);
        Assert.False(View.btnShowImage.SceneObject.ActiveSelf);
    }

    [Fact]
    public void TheSceneIsSmallerOnATablet()
    {
        // View was made before the replacement and keeps its scale of 1. The form placed
        // afterwards sees the ratio of 0.75 and shrinks to 0.7.
        MethodReplacement.Replace(typeof(GameUtility).GetMethod(nameof(GameUtility.AspectRatio))!, (_, _) => 0.75f, this);
        Assert.Equal((1, 0.7f), (View.PhoneCallBG.LocalScale.X, Place<BubbleForm>("ChatView").PhoneCallBG.LocalScale.X));
    }

    /// <summary>
    /// Nine lines fill the view, so that the next bubble comes in at the bottom and pushes the
    /// others up.
    /// </summary>
    private void FillTheView()
    {
        for (var i = 0; i < 9; i++)
            Show(Line(Other));
    }
}
