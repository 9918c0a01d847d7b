/*
 * Checks short messages that come and go by themselves: toasts that stack, and pop tips that start
 * one after another. The constructor opens the service for each test, which then sends texts and
 * lets time run with Pass. Layer and Texts show what is on screen at that moment.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Services;

public class TipsTests : FormTest
{
    private readonly UITipsMgr tips;

    public TipsTests() => tips = UITipsMgr.Open()!;

    private RectTransform Layer => tips.layers[1];

    /// <summary>
    /// Spent pop tips stay in the layer as inactive children, so they are filtered out.
    /// </summary>
    private IEnumerable<string> Texts => Layer.Children.Where(child => child.SceneObject.ActiveSelf).Select(child => child.SceneObject.GetBelow<Label>()!.Text);

    [Fact]
    public void ToastsStackAndGoByThemselves()
    {
        var height = ((RectTransform)tips.itemTemplate[0].Transform).Size.Y;
        tips.PopupTips("first", false, 0);
        tips.ShowTips("", false, 2);
        tips.ShowTips("second", false, 2);
        tips.PopupTips("third", false, 0);
        // There is no toast of kind 7, and the one without text above is dropped too, so three of
        // five calls show something.
        tips.PopupTips("of no kind", false, 7);
        Assert.Equal(["first", "second", "third"], Texts);
        Assert.Equal([-height, -2 * height, -3 * height], Layer.Children.Select(toast => ((RectTransform)toast).AnchoredPosition.Y));
        Assert.Equal(3 * height, Layer.Size.Y);

        // At 1.7 seconds the toasts are all there, and by 1.9 they are gone and the layer has no
        // height left.
        Pass(1.7f);
        Assert.Equal(3, Layer.ChildCount);
        Pass(0.2f);
        Assert.Equal((0, 0f), (Layer.ChildCount, Layer.Size.Y));
    }

    [Fact]
    public void ALongToastTakesTheRoomItNeeds()
    {
        tips.PopupTips(string.Concat(Enumerable.Repeat("Read this. ", 20)), false, 0);
        tips.ShowTips("short", false, 2);
        Step();
        var rects = Layer.Children.Select(toast => (Toast: Manager.GetRect(toast.SceneObject), Text: Manager.GetRect(toast.SceneObject.GetBelow<Label>()!.SceneObject))).ToArray();
        Assert.All(rects, rect => Assert.True(rect.Text.Y > rect.Toast.Y && rect.Text.YMax < rect.Toast.YMax));
        Assert.True(rects[0].Text.Height > 150);
        Assert.InRange(rects[0].Toast.Y, 79.9f, 80.1f);
        // The second toast begins where the first ends, so a tall one pushes the next down instead
        // of covering it.
        Assert.InRange(rects[1].Toast.Y - rects[0].Toast.YMax, -0.1f, 0.1f);
    }

    [Fact]
    public void EachToastLivesItsOwnTime()
    {
        tips.PopupTips("fading", true, 0);
        Pass(0.1f);
        tips.PopupTips("rising", false, 0);
        // "rising" is 1.85 seconds old and gone, while "fading" still shows at 1.95 and ends
        // before 2.05. Neither waits for the other.
        Pass(1.85f);
        Assert.Equal(["fading"], Texts);
        Pass(0.1f);
        Assert.Empty(Texts);
    }

    [Fact]
    public void PopTipsStartOneAfterTheOther()
    {
        var form = (RectTransform)tips.Transform;
        tips.ShowUIPopTips("+1", new Vector3(-100, 50, 0));
        tips.ShowUIPopTips("+2", new Vector3(0, 0, 0));
        tips.ShowUIPopTips("+3", new Vector3(100, -60, 0));
        Assert.Equal(["+1"], Texts);
        Assert.True(Vector3.Distance(new Vector3(-100, 50, 0), form.ToLocal(Layer.GetChild(0).Position)) < 0.1f);

        Pass(1.05f);
        Assert.Equal(["+1", "+2"], Texts);
        // "+2" was asked for at X 0 but appears at 100, the place that came with the last request.
        Assert.InRange(form.ToLocal(Layer.GetChild(1).Position).X, 99, 101);
        Pass(1);
        Assert.Equal(["+1", "+2", "+3"], Texts);

        Pass(5);
        Assert.Empty(Texts);
        tips.ShowUIPopTips("+4", Vector3.Zero);
        Assert.Equal(["+4"], Texts);
        // "+4" takes one of the three objects made before instead of adding a fourth.
        Assert.Equal(3, Layer.ChildCount);
    }

    /// <summary>
    /// Runs frames of 0.01 seconds, 100 for each second, so that each timer ends close to its time.
    /// </summary>
    private static void Pass(float seconds)
    {
        for (var passed = 0; passed < seconds * 100; passed++)
            Step(0.01f);
    }
}
