using System.Numerics;

namespace Hushery.Desktop;

/// <summary>Where the logical screen lies in the window: as large as fits, centred. In real pixels from the window's lower left.</summary>
internal readonly record struct Letterbox(int X, int Y, float Scale, int WindowHeight)
{
    public static Letterbox Fit((int Width, int Height) window, int logicalWidth, int logicalHeight)
    {
        var scale = Math.Min((float)window.Width / logicalWidth, (float)window.Height / logicalHeight);
        int x = (int)((window.Width - logicalWidth * scale) / 2), y = (int)((window.Height - logicalHeight * scale) / 2);
        return new Letterbox(x, y, scale, window.Height);
    }

    /// <summary>A pointer position, counted from the window's upper left, in logical pixels from the lower left.</summary>
    public Vector2 ToLogical(Vector2 pointer) =>
        new Vector2(pointer.X - X, WindowHeight - pointer.Y - Y) / Scale;

    /// <summary>The way back.</summary>
    public Vector2 ToWindow(Vector2 logical) => new(logical.X * Scale + X, WindowHeight - logical.Y * Scale - Y);
}
