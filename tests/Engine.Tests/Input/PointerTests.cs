/*
 * Checks how raw pointer, touch and key input becomes events on objects. Input is fed through
 * PointerInput, Loop.Step handles it, and the listeners write what reaches them into the static
 * Listener.Heard, which is compared as one text. Gestures are scripts that Feed reads word by
 * word; the other tests feed input through Do, one frame at a time.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class PointerTests : IDisposable
{
    private static readonly Vector2 InA = new(100, 100), InB = new(300, 100), Nowhere = new(600, 1000);

    /// <summary>
    /// Kept in a field so that "off" and "on" can switch it in the middle of a gesture.
    /// </summary>
    private readonly EventSystem events = new SceneObject("Events").AddComponent<EventSystem>();
    private readonly RectTransform canvas = Rects.AddCanvas("Canvas");

    public void Dispose()
    {
        Listener.Heard.Clear();
        ProcessState.ClearAll();
    }

    /// <summary>Commas part frames, "&amp;" what happens within one.</summary>
    public static TheoryData<string, string> Gestures => new()
    {
        { "press A, release A", "A down, A up, A click" },
        { "press A, move A+9, release A+9", "A down, A up, A click" },
        { "press A, move A+12, release A+12", "A down, View begin, A up taken, View drag, View drop, View end" },
        { "press B, move B+12, move B+20, release B+20", "B down, B begin, B drag, B drag, B up, B click, B drop, B end" },
        { "press B, move A, release A", "B down, B begin, B drag, B up, View drop, B end" },
        { "press A, release nowhere", "A down, View begin, A up taken, View drag, View end" },
        { "press nowhere, release A", "" },
        { "right press A, right release A", "A down, A up, A Right click" },
        { "press A, off, on, release A", "A down, A up taken" },
        { "press B, move B+12, off, on, move B+20, release B+20", "B down, B begin, B drag, B up taken, B end" },
        { "off, press A, release A", "" },
        { "press A & release A & press B & release B & press B & release B", "A down, A up, A click, B down, B up, B click, B down, B up, B click" },
        { "press A & move A+9 & move A+40 & move A+20 & move A & release A", "A down, View begin, A up taken, View drag, View drag, View drop, View end" },
        { "press A, let go, release A", "A down, A up taken" },
    };

    [Theory]
    [MemberData(nameof(Gestures))]
    public void GesturesBecomeEvents(string gesture, string expected)
    {
        var view = Rects.Add("View", canvas, new(200, 200), InA);
        // The view has no hit area and is reached through A, its child. A drag that begins on A
        // therefore goes to the view, and A's press is taken away.
        view.SceneObject.AddComponent<DragOnly>();
        var a = Rects.Add("A", view, new(100, 100));
        a.SceneObject.AddComponent<HitArea>();
        a.SceneObject.AddComponent<Listener>();
        var b = Rects.Add("B", canvas, new(100, 100), InB);
        b.SceneObject.AddComponent<HitArea>();
        // B handles its own drag, so it keeps its press and still gets its click after moving by
        // 20.
        b.SceneObject.AddComponent<DragListener>();

        foreach (var frame in gesture.Split(", "))
        {
            foreach (var step in frame.Split(" & "))
                Feed(step);
            // One step for the whole group: what "&" joins must come out in order although it
            // arrives in a single frame.
            Loop.Step(0.02f);
        }

        Assert.Equal(expected, string.Join(", ", Listener.Heard));
    }

    [Fact]
    public void EnterAndExitReachTheWholeChain()
    {
        var outer = Rects.Add("outer", canvas, new(200, 200), InA);
        outer.SceneObject.AddComponent<HoverListener>();
        // The two parts fill the left and right half of outer, which has no hit area itself and is
        // entered through them.
        foreach (var (name, x) in new[] { ("left", -50), ("right", 50) })
        {
            var part = Rects.Add(name, outer, new(100, 100), new(x, 0));
            part.SceneObject.AddComponent<HitArea>();
            part.SceneObject.AddComponent<HoverListener>();
        }

        // Passing from left to right stays within outer, so it may hear one enter and one exit
        // only.
        foreach (var at in new[] { InA - new Vector2(50, 0), InA + new Vector2(50, 0), Nowhere })
            Do(() => PointerInput.MoveTo(at));

        Assert.Equal("outer enter, left enter, left exit, right enter, right exit, outer exit", string.Join(", ", Listener.Heard));
    }

    [Fact]
    public void TouchesAndKeysAreKnownForTheFrame()
    {
        var began = new List<Vector2>();
        EventSystem.TouchBegan += began.Add;
        Do(() =>
        {
            PointerInput.MoveTo(Nowhere);
            PointerInput.Press();
            PointerInput.Press(1);
            PointerInput.TouchDown(3, InA);
            PointerInput.KeyDown(Key.Escape);
        });
        // The left button counts as touch 0. The right button, pressed in the same frame, is no
        // touch.
        Assert.Equal([Nowhere, InA], began);
        Assert.Equal([new Touch(0, Nowhere), new Touch(3, InA)], PointerInput.Touches);
        Assert.True(Keys.WentDown(Key.Escape));

        Do(() => PointerInput.TouchUp(3, InB));
        Assert.Equal([new Touch(0, Nowhere)], PointerInput.Touches);
        // Going down is known for one frame, being held lasts until the key is let go.
        Assert.False(Keys.WentDown(Key.Escape));
        Assert.True(Keys.IsHeld(Key.Escape));

        // Ends held buttons and keys together, without an up for each.
        Do(PointerInput.LetGo);
        Assert.Empty(PointerInput.Touches);
        Assert.False(Keys.IsHeld(Key.Escape));
    }

    private void Feed(string step)
    {
        // These steps name no place and have to be dealt with before the words are taken apart.
        if (step is "on" or "off")
        {
            events.SceneObject.ActiveSelf = step == "on";
            return;
        }
        if (step == "let go")
        {
            PointerInput.LetGo();
            return;
        }
        // "right press A" gives right, press, A, so button is 1 and also the number of words to
        // skip. "move B+12" gives move, B, 12 and ends at 300 + 12 = 312.
        var words = step.Split(' ', '+');
        var button = words[0] == "right" ? 1 : 0;
        var place = words[button + 1] switch { "A" => InA, "B" => InB, _ => Nowhere };
        if (step.Contains('+'))
            place.X += int.Parse(words[^1]);
        // A press or release first moves there, so it needs no "move" before it.
        PointerInput.MoveTo(place);
        if (words[button] == "press")
            PointerInput.Press(button);
        else if (words[button] == "release")
            PointerInput.Release(button);
    }

    private static void Do(Action feed)
    {
        feed();
        Loop.Step(0.02f);
    }

    /// <summary>
    /// Hears drags and drops but neither presses nor clicks, so those stay with the child that was
    /// hit.
    /// </summary>
    private class DragOnly : Component, IBeginDrag, IDrag, IEndDrag, IDrop
    {
        public void OnBeginDrag(PointerEvent e) => Listener.Heard.Add("View begin");
        public void OnDrag(PointerEvent e) => Listener.Heard.Add("View drag");
        public void OnEndDrag(PointerEvent e) => Listener.Heard.Add("View end");
        public void OnDrop(PointerEvent e) => Listener.Heard.Add("View drop");
    }
}
