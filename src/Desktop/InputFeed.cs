using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>Hands the window's pointer, wheel, keys and typed text to the engine, after each look at them.</summary>
internal sealed class InputFeed
{
    private static readonly Dictionary<KeyboardKey, Key> keys = Map().ToDictionary();
    // In the engine's order.
    private static readonly MouseButton[] buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private readonly HashSet<KeyboardKey> held = [];

    public void Run(Letterbox letterbox)
    {
        PointerInput.MoveTo(letterbox.ToLogical(Raylib.GetMousePosition()));
        for (var i = 0; i < buttons.Length; i++)
        {
            if (Raylib.IsMouseButtonPressed(buttons[i]))
                PointerInput.Press(i);
            if (Raylib.IsMouseButtonReleased(buttons[i]))
                PointerInput.Release(i);
        }
        if (Raylib.GetMouseWheelMove() is not 0 and float wheel)
            PointerInput.Wheel(wheel);
        FeedKeys();
    }

    private void FeedKeys()
    {
        // Keys and characters wait in two queues. Taken in step, Enter can't overtake the letter before it.
        for (var struck = (KeyboardKey)Raylib.GetKeyPressed(); struck != KeyboardKey.Null; struck = (KeyboardKey)Raylib.GetKeyPressed())
        {
            if (keys.TryGetValue(struck, out var key))
            {
                PointerInput.KeyDown(key);
                held.Add(struck);
            }
            if (struck is <= KeyboardKey.Grave or >= KeyboardKey.Kp0 and <= KeyboardKey.KpAdd)
                FeedCharacter();
        }
        while (FeedCharacter())
        {
        }

        foreach (var native in held)
        {
            if (Raylib.IsKeyPressedRepeat(native))
                PointerInput.KeyDown(keys[native]);
            if (Raylib.IsKeyDown(native))
                continue;
            PointerInput.KeyUp(keys[native]);
            held.Remove(native);
        }
    }

    private static bool FeedCharacter()
    {
        var character = Raylib.GetCharPressed();
        if (character != 0)
            PointerInput.TypeText(char.ConvertFromUtf32(character));
        return character != 0;
    }

    private static IEnumerable<(KeyboardKey, Key)> Map()
    {
        yield return (KeyboardKey.LeftShift, Key.Shift);
        yield return (KeyboardKey.RightShift, Key.Shift);
        yield return (KeyboardKey.LeftControl, Key.Control);
        yield return (KeyboardKey.RightControl, Key.Control);
        yield return (KeyboardKey.LeftAlt, Key.Alt);
        yield return (KeyboardKey.RightAlt, Key.Alt);
        yield return (KeyboardKey.LeftSuper, Key.Super);
        yield return (KeyboardKey.RightSuper, Key.Super);
        for (var i = 0; i < 26; i++)
            yield return (KeyboardKey.A + i, Key.A + i);
        for (var i = 0; i < 10; i++)
        {
            yield return (KeyboardKey.Zero + i, Key.Digit0 + i);
            yield return (KeyboardKey.Kp0 + i, Key.Digit0 + i);
        }
        for (var i = 0; i < 12; i++)
            yield return (KeyboardKey.F1 + i, Key.F1 + i);
        yield return (KeyboardKey.Left, Key.Left);
        yield return (KeyboardKey.Right, Key.Right);
        yield return (KeyboardKey.Up, Key.Up);
        yield return (KeyboardKey.Down, Key.Down);
        yield return (KeyboardKey.Home, Key.Home);
        yield return (KeyboardKey.End, Key.End);
        yield return (KeyboardKey.PageUp, Key.PageUp);
        yield return (KeyboardKey.PageDown, Key.PageDown);
        yield return (KeyboardKey.Escape, Key.Escape);
        yield return (KeyboardKey.Enter, Key.Enter);
        yield return (KeyboardKey.KpEnter, Key.Enter);
        yield return (KeyboardKey.Tab, Key.Tab);
        yield return (KeyboardKey.Space, Key.Space);
        yield return (KeyboardKey.Backspace, Key.Backspace);
        yield return (KeyboardKey.Delete, Key.Delete);
        yield return (KeyboardKey.Insert, Key.Insert);
    }
}
