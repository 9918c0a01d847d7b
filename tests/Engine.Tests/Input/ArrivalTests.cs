/*
 * Plays out short scripts of taps, waits and screen changes to check that a button which has just
 * appeared under the finger ignores taps for a while. Each case builds three canvases with the
 * same spot in use on each, feeds one step per frame through Do, and compares the names in the
 * static Listener.Heard with the expected text. A tap that is swallowed leaves no name, so the
 * expected text tells how many taps counted but not which.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class ArrivalTests : IDisposable
{
    private static readonly Vector2 Here = new(100, 100);

    /// <summary>
    /// "Next" starts switched off and holds the button that "open" brings up. "Waiting" carries the
    /// mask, which takes hits but has no button, so a tap on it is heard by nobody.
    /// </summary>
    private readonly RectTransform screen = Rects.AddCanvas("Screen"), next = Rects.AddCanvas("Next"), waiting = Rects.AddCanvas("Waiting");
    private readonly SceneObject mask;
    private readonly Group offer;
    /// <summary>
    /// Not readonly, because "redraw" destroys it and puts an equal one in its place.
    /// </summary>
    private SceneObject button;

    public ArrivalTests()
    {
        new SceneObject("Events").AddComponent<EventSystem>();
        button = AddButton("old", screen);
        offer = AddButton("new", next).AddComponent<Group>();
        mask = Rects.Add("mask", waiting, new(500, 500), Here).SceneObject;
        mask.AddComponent<HitArea>();
        next.Parent!.SceneObject.ActiveSelf = mask.ActiveSelf = false;
    }

    public void Dispose()
    {
        // The list is static and would carry its names over into the next case.
        Listener.Heard.Clear();
        ProcessState.ClearAll();
    }

    /// <summary>Numbers are seconds that pass; "slow" follows a frame that has taken long.</summary>
    [Theory]
    [InlineData("tap tap redraw tap", "old old old")]
    [InlineData("tap mask tap 2 unmask tap", "old old")]
    [InlineData("tap open 0.4 tap", "old")]
    [InlineData("tap open 0.6 tap tap", "old new new")]
    [InlineData("tap open slow tap", "old")]
    // In another place he may know what comes, but nobody is that quick.
    [InlineData("tap open 0.1 aside", "old")]
    [InlineData("tap open 0.3 aside", "old new")]
    [InlineData("tap cover 2 uncover 0.4 tap 0.6 tap", "old old")]
    [InlineData("panel tap 0.4 tap 0.6 tap", "panel old")]
    [InlineData("hide tap 2 fade 0.4 tap 0.6 tap", "old")]
    // A screen that waits for its picture is not seen yet.
    [InlineData("hide 0.3 aside", "")]
    [InlineData("hide fade 0.3 aside", "")]
    [InlineData("hide fade 2 tap off 2 on tap", "old")]
    // Who taps on and on is kept waiting, but not forever.
    [InlineData("tap open 0.3 tap 0.3 tap 0.3 tap", "old new")]
    [InlineData("open drag", "new dragged")]
    // What costs something waits for a pause, or three seconds; but not for who has moved to it, even if he came too soon.
    [InlineData("price tap open 1.2 tap 1.2 tap 0.4 tap 0.3 tap", "old new")]
    [InlineData("price tap open 1 tap 1.6 tap", "old new")]
    [InlineData("price tap aside open 0.3 tap 0.3 aside", "old old")]
    [InlineData("price tap open 0.1 aside 0.5 aside", "old new")]
    // One tap that strays has not moved, and where the last offer was taken the next one is new.
    [InlineData("price tap tap open 0.6 tap 0.2 aside", "old old")]
    [InlineData("price tap open 0.7 aside open 0.7 aside", "old new")]
    public void WhatHasJustComeUpTakesNoTap(string steps, string heard)
    {
        foreach (var step in steps.Split(' '))
        {
            Do(step);
            // A step is handled in the frame that follows it, so even two taps in a row lie 0.02
            // seconds apart.
            Loop.Step(step == "slow" ? 0.6f : 0.02f);
        }
        Assert.Equal(heard, string.Join(' ', Listener.Heard));
    }

    private void Do(string step)
    {
        switch (step)
        {
            case "tap" or "aside" or "drag":
                // 45 to the side still lies on the button, which is 100 wide, but is far enough to
                // count as another place.
                var place = Here + (step == "aside" ? new Vector2(45, 0) : default);
                PointerInput.MoveTo(place);
                PointerInput.Press();
                // A tap is pressed and released within one frame. The 20 of "drag" are enough to
                // begin a drag instead of a click.
                PointerInput.MoveTo(place + (step == "drag" ? new Vector2(20, 0) : default));
                PointerInput.Release();
                break;
            case "panel":
                AddButton("panel", screen);
                break;
            case "slow":
                break;
            case "redraw":
                button.Destroy();
                button = AddButton("old", screen);
                break;
            case "mask" or "unmask":
                mask.ActiveSelf = step == "mask";
                break;
            case "open":
                // Switching off first makes a second "open" a new arrival, even though the canvas
                // is already on.
                next.Parent!.SceneObject.ActiveSelf = false;
                next.Parent.SceneObject.ActiveSelf = true;
                break;
            case "cover" or "uncover":
                // Without its raycaster the screen stays active but takes no hits. After "uncover"
                // it has to wait again: the tap after 0.4 seconds is lost, the one 0.6 later
                // counts.
                screen.Parent!.SceneObject.Get<Raycaster>()!.Enabled = step == "uncover";
                break;
            case "hide" or "fade":
                (button.Get<Group>() ?? button.AddComponent<Group>()).Alpha = step == "hide" ? 0 : 0.1f;
                break;
            case "price":
                offer.MustBeRead = true;
                break;
            case "off" or "on":
                button.ActiveSelf = step == "on";
                break;
            default:
                // Time passes in ordinary frames, since one long frame is a case of its own: "0.6
                // tap" reaches the new button, "slow tap" does not.
                for (var seconds = float.Parse(step); seconds > 0; seconds -= 0.02f)
                    Loop.Step(0.02f);
                break;
        }
    }

    private static SceneObject AddButton(string name, RectTransform parent)
    {
        var button = Rects.Add(name, parent, new(100, 100), Here).SceneObject;
        button.AddComponent<HitArea>();
        button.AddComponent<Button>();
        return button;
    }

    private class Button : Component, IPointerClick, IBeginDrag, IDrag
    {
        public void OnPointerClick(PointerEvent e)
        {
            Listener.Heard.Add(SceneObject.Name);
            // A panel closes itself when tapped and so lays bare the old button beneath; other
            // buttons stay on.
            SceneObject.ActiveSelf = SceneObject.Name != "panel";
        }

        public void OnBeginDrag(PointerEvent e) => Listener.Heard.Add(SceneObject.Name + " dragged");
        public void OnDrag(PointerEvent e) { }
    }
}
