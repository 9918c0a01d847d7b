using Hushery.Engine;

/// <summary>Counts frames over a period. The periods run from the program's start, so a late counter shows too little until it has caught up.</summary>
public sealed class EFPSCounter
{
    public float FPSMeasurePeriod = 1;
    public int currentFPS = 60;

    /// <summary>Milliseconds between the last two updates.</summary>
    public float deltaTime;

    private int FPSAccumulator;
    private float FPSNextPeriod, lastUpdateTime;

    public static EFPSCounter Create(float period) => new() { FPSMeasurePeriod = period };

    /// <summary>Once in each frame.</summary>
    public void Update()
    {
        var now = Time.RealTime;
        FPSAccumulator++;
        (deltaTime, lastUpdateTime) = ((now - lastUpdateTime) * 1000, now);
        if (now <= FPSNextPeriod)
            return;

        currentFPS = (int)(FPSAccumulator / FPSMeasurePeriod);
        FPSAccumulator = 0;
        FPSNextPeriod += FPSMeasurePeriod;
    }
}
