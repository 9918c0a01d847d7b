namespace Hushery.Engine;

/// <summary>
/// The one fixed logical screen. The window scales and letterboxes it; nothing in the scene knows the real pixels.
/// </summary>
public static class Screen
{
    public const int DefaultWidth = 750, DefaultHeight = 1334;

    private static float pixelScale = 1;

    static Screen() => ProcessState.Register(Clear);

    /// <summary>The window shows the screen at another scale: what is rasterised must be made anew.</summary>
    public static event Action? PixelScaleChanged;

    public static int Width { get; private set; } = DefaultWidth;
    public static int Height { get; private set; } = DefaultHeight;

    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>Real pixels for each logical one.</summary>
    public static float PixelScale
    {
        get => pixelScale;
        set
        {
            if (value == pixelScale || !(value > 0))
                return;
            pixelScale = value;
            PixelScaleChanged?.Invoke();
        }
    }

    public static int RequestedWidth { get; private set; }
    public static int RequestedHeight { get; private set; }
    public static bool RequestedFullScreen { get; private set; }

    /// <summary>Fixes the logical size, once, before the first scene.</summary>
    public static void SetUp(int width, int height) => (Width, Height) = (width, height);

    /// <summary>Recorded and without effect: the logical screen stays as it is.</summary>
    public static void RequestResolution(int width, int height, bool fullScreen) =>
        (RequestedWidth, RequestedHeight, RequestedFullScreen) = (width, height, fullScreen);

    private static void Clear()
    {
        SetUp(DefaultWidth, DefaultHeight);
        RequestResolution(0, 0, false);
        pixelScale = 1;
    }
}
