using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>Hands the window's pointer, wheel, keys and typed text to the engine, after each look at them.</summary>
internal sealed class InputFeed
{
    private static readonly (KeyboardKey Native, Key Key)[] keys = [.. Map()];
    // In the engine's order.
    private static readonly MouseButton[] buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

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

        foreach (var (native, key) in keys)
        {
            if (Raylib.IsKeyPressed(native) || Raylib.IsKeyPressedRepeat(native))
                PointerInput.KeyDown(key);
        }
        foreach (var (native, key) in keys)
        {
            if (Raylib.IsKeyReleased(native))
                PointerInput.KeyUp(key);
        }
        for (var struck = Raylib.GetKeyPressed(); struck != 0; struck = Raylib.GetKeyPressed())
            FeedIfMissed((KeyboardKey)struck);
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            PointerInput.TypeText(char.ConvertFromUtf32(character));
    }

    // A key that went down and up between two looks shows only in the queue.
    private static void FeedIfMissed(KeyboardKey struck)
    {
        foreach (var (native, key) in keys)
        {
            if (native != struck || Raylib.IsKeyDown(native))
                continue;
            PointerInput.KeyDown(key);
            PointerInput.KeyUp(key);
        }
    }

    private static IEnumerable<(KeyboardKey, Key)> Map()
    {
        // These first: they must be held by the time that a key of the same frame goes down.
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
