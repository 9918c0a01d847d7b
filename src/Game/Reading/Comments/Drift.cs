using Hushery.Engine;

/// <summary>What floats over a story moves in steps of a sixtieth of a second, whatever the frame rate.</summary>
internal static class Drift
{
    private const int StepsInASecond = 60;

    /// <summary>How many steps this frame is long.</summary>
    public static float Steps => Time.FrameTime * StepsInASecond;
}
