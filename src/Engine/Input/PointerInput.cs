using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Takes what the window or a test feeds in and plays it to the scene at the start of the next frame, in order.
/// </summary>
public static partial class PointerInput
{
    /// <summary>Two presses that are closer fall in the same place. In screen pixels.</summary>
    public const float Fingertip = 40;

    private enum Kind : byte { Move, Press, Release, Wheel, Text, Unfinished, KeyDown, KeyUp, LetGo }

    private readonly record struct Signal(Kind Kind, int Pointer, Vector2 Value, Key Key = Key.None, string Text = "");

    private const int Mouse = 0;

    private static readonly List<Touch> touches = [];
    private static List<Signal> arriving = [], running = [];
    private static Vector2 fedPosition;
    private static bool hasMouse;

    static PointerInput() => ProcessState.Register(Clear);

    /// <summary>Where the mouse stands in this frame, in screen pixels from the bottom left.</summary>
    public static Vector2 Position { get; private set; }

    /// <summary>Where what is typed will stand, in screen pixels; null while nobody takes it.</summary>
    public static Rect? TypingArea => EventSystem.Current?.Selected?.Get<ITyping>()?.TypingArea;

    /// <summary>Fingers on the screen, and the mouse as number 0 while its primary button is down.</summary>
    public static IReadOnlyList<Touch> Touches => touches;

    public static void MoveTo(Vector2 position)
    {
        if (hasMouse && position == fedPosition)
            return;
        hasMouse = true;
        fedPosition = position;
        TouchMove(Mouse, position);
    }

    public static void Press(int button = 0) => arriving.Add(new(Kind.Press, PointerOf(button), fedPosition));

    public static void Release(int button = 0) => arriving.Add(new(Kind.Release, PointerOf(button), fedPosition));

    /// <param name="notches">Positive when turned away from the user.</param>
    public static void Wheel(float notches) => arriving.Add(new(Kind.Wheel, Mouse, new(0, notches)));

    public static void TouchDown(int id, Vector2 position) => arriving.Add(new(Kind.Press, id, position));

    public static void TouchMove(int id, Vector2 position) => arriving.Add(new(Kind.Move, id, position));

    public static void TouchUp(int id, Vector2 position) => arriving.Add(new(Kind.Release, id, position));

    public static void TypeText(string text) => arriving.Add(new(Kind.Text, Mouse, default, Text: text));

    /// <summary>An input method has this much of a word. <see cref="TypeText"/> brings what becomes of it.</summary>
    public static void ShowUnfinished(string text) => arriving.Add(new(Kind.Unfinished, Mouse, default, Text: text));

    /// <summary>Also called again and again while a held key repeats.</summary>
    public static void KeyDown(Key key) => arriving.Add(new(Kind.KeyDown, Mouse, default, key));

    public static void KeyUp(Key key) => arriving.Add(new(Kind.KeyUp, Mouse, default, key));

    /// <summary>Nobody will tell how the presses of now end: each ends without a click, and no key is held any more.</summary>
    public static void LetGo() => arriving.Add(new(Kind.LetGo, Mouse, default));

    public static void Run()
    {
        Keys.BeginFrame();
        mouseMoved = false;
        (running, arriving) = (arriving, running);
        for (var i = 0; i < running.Count; i++)
        {
            if (IsOnlyPassing(i))
                continue;
            Note(running[i]);
            if (EventSystem.Current is { } system)
                Play(running[i], system);
        }
        running.Clear();
        LookAgain();
    }

    // The state of the devices goes on while no input reaches the scene.
    private static void Note(in Signal signal)
    {
        var (pointer, position) = (signal.Pointer, signal.Value);
        switch (signal.Kind)
        {
            case Kind.Move:
                if (pointer == Mouse)
                    (Position, mouseMoved) = (position, true);
                for (var i = 0; i < touches.Count; i++)
                    if (touches[i].Id == pointer)
                        touches[i] = new(pointer, position);
                break;
            case Kind.Press:
                if (pointer >= Mouse)
                    touches.Add(new(pointer, position));
                break;
            case Kind.Release:
                for (var i = touches.Count - 1; i >= 0; i--)
                    if (touches[i].Id == pointer)
                        touches.RemoveAt(i);
                break;
            case Kind.Unfinished:
                isComposing = signal.Text.Length > 0;
                break;
            case Kind.KeyDown:
                Keys.Down(signal.Key);
                break;
            case Kind.KeyUp:
                Keys.Up(signal.Key);
                break;
            case Kind.LetGo:
                touches.Clear();
                Keys.ReleaseAll();
                CancelAll();
                break;
        }
    }

    private static int PointerOf(int button) => button switch
    {
        0 => Mouse,
        1 => PointerEvent.RightButtonId,
        _ => PointerEvent.MiddleButtonId,
    };

    private static PointerButton ButtonOf(int pointer) => pointer switch
    {
        PointerEvent.RightButtonId => PointerButton.Right,
        PointerEvent.MiddleButtonId => PointerButton.Middle,
        _ => PointerButton.Left,
    };

    private static void Clear()
    {
        trackers.Clear();
        touches.Clear();
        arriving.Clear();
        (fedPosition, Position, hasMouse, seenChanges, isComposing) = (default, default, false, 0, false);
    }
}
