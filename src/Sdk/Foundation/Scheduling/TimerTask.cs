using Trelvan.SDK.Foundation;

namespace TrelvanUtils;

/// <summary>Work that waits for its time.</summary>
public class TimerTask
{
    /// <summary>Seconds since the program's start.</summary>
    public float nextExecutionTime;

    /// <summary>It has run.</summary>
    public bool isScheduled;
    public Runnable? runnable;
}
