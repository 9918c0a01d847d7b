namespace Hushery.Engine;

/// <summary>The frame's clocks.</summary>
public static class Time
{
    public const float FixedStep = 0.02f;
    internal const long FixedStepTicks = TimeSpan.TicksPerSecond / 50;

    private static double gameSeconds;
    private static float scale = 1;

    static Time() => ProcessState.Register(Clear);

    /// <summary>Where real time comes from.</summary>
    public static Clock Clock { get; set; } = new ManualClock();

    /// <summary>Seconds that this frame is long, times <see cref="Scale"/>.</summary>
    public static float FrameTime { get; private set; }

    public static float UnscaledFrameTime { get; private set; }

    /// <summary>Frames since the start.</summary>
    public static int FrameNumber { get; private set; }

    /// <summary>Seconds of game time since the start, the same for a whole frame. Readable from any thread.</summary>
    public static float GameTime => (float)Volatile.Read(ref gameSeconds);

    /// <summary>Seconds since the start, whatever the scale, a pause or the machine's sleep.</summary>
    public static float RealTime => (float)Clock.RealSeconds;

    public static long UnixMilliseconds => Clock.UnixMilliseconds;
    public static long BootMilliseconds => Clock.BootMilliseconds;

    /// <summary>How fast game time runs: 1, or 0 to hold it.</summary>
    public static float Scale
    {
        get => scale;
        set => scale = Math.Max(0, value);
    }

    internal static double GameSeconds => gameSeconds;
    internal static double UnscaledSeconds { get; private set; }

    internal static void BeginFrame(float seconds, bool paused)
    {
        Clock.Step(seconds);
        FrameNumber++;
        UnscaledFrameTime = paused ? 0 : seconds;
        FrameTime = UnscaledFrameTime * scale;
        UnscaledSeconds += UnscaledFrameTime;
        Volatile.Write(ref gameSeconds, gameSeconds + FrameTime);
    }

    private static void Clear()
    {
        Clock = new ManualClock();
        FrameTime = UnscaledFrameTime = 0;
        FrameNumber = 0;
        gameSeconds = UnscaledSeconds = 0;
        scale = 1;
    }
}
