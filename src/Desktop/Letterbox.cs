using System.Numerics;

namespace Hushery.Desktop;

/// <summary>Where the logical screen lies in the window: as large as fits, centred. In real pixels from the window's lower left.</summary>
internal readonly record struct Letterbox(int X, int Y, int Width, int Height, int WindowHeight, float Scale)
{
    public static Letterbox Fit(int windowWidth, int windowHeight, int logicalWidth, int logicalHeight)
    {
        float scale = Math.Min((float)windowWidth / logicalWidth, (float)windowHeight / logicalHeight);
        int width = Math.Max(1, (int)MathF.Round(logicalWidth * scale));
        int height = Math.Max(1, (int)MathF.Round(logicalHeight * scale));
        return new Letterbox((windowWidth - width) / 2, (windowHeight - height) / 2, width, height, windowHeight, scale);
    }

    /// <summary>A pointer position, counted from the window's upper left, in logical pixels from the lower left.</summary>
    public Vector2 ToLogical(Vector2 pointer) =>
        new Vector2(pointer.X - X, WindowHeight - pointer.Y - Y) / Scale;
}
