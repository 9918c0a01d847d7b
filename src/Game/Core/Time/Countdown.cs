using Hushery.Engine;

/// <summary>Seconds that run down to 0 in real time, whatever the frames do.</summary>
internal struct Countdown
{
    /// <summary>How often a screen looks, so that it skips no second.</summary>
    public const int TickMilliseconds = 250;

    private long end;

    /// <summary>Those left now. A new value starts anew.</summary>
    public int Seconds
    {
        readonly get => (int)Math.Max(0, (end - Time.BootMilliseconds + 999) / 1000);
        set => end = Time.BootMilliseconds + value * 1000L;
    }
}
