using Framework;
using Hushery.Engine;

public enum enTimerType
{
    /// <summary>Advanced every frame.</summary>
    Normal,
    /// <summary>Advanced only by whoever calls <see cref="CTimerManager.UpdateLogic"/>.</summary>
    FrameSync,
}

/// <summary>Timers in whole milliseconds. Callers keep only a timer's number; 0 stands for none.</summary>
[HotPatchable]
public class CTimerManager : CSingleton<CTimerManager>
{
    internal List<CTimer>[] m_timers = [];
    private int m_timerSequence;

    protected override void Init()
    {
        m_timers = [[], []];
        m_timerSequence = 0;
    }

    public void Update() => UpdateTimer((int)(Time.FrameTime * 1000f), enTimerType.Normal);

    public void UpdateLogic(int delta) => UpdateTimer(delta, enTimerType.FrameSync);

    public int AddTimer(int time, int loop, CTimer.OnTimeUpHandler? onTimeUpHandler) => AddTimer(time, loop, onTimeUpHandler, false);

    public int AddTimer(int time, int loop, CTimer.OnTimeUpHandler? onTimeUpHandler, bool useFrameSync)
    {
        m_timerSequence++;
        ListOf(useFrameSync).Add(new CTimer(time, loop, onTimeUpHandler, m_timerSequence));
        return m_timerSequence;
    }

    // Removing only marks a timer, so that handlers may remove any; the next pass drops it.
    public void RemoveTimer(int sequence) => GetTimer(sequence)?.Finish();

    public void RemoveTimerSafely(ref int sequence)
    {
        if (sequence == 0)
            return;

        RemoveTimer(sequence);
        sequence = 0;
    }

    public void RemoveTimer(CTimer.OnTimeUpHandler onTimeUpHandler) => RemoveTimer(onTimeUpHandler, false);

    public void RemoveTimer(CTimer.OnTimeUpHandler onTimeUpHandler, bool useFrameSync)
    {
        foreach (var timer in ListOf(useFrameSync))
        {
            if (timer.IsDelegateMatched(onTimeUpHandler))
                timer.Finish();
        }
    }

    public void RemoveAllTimer(bool useFrameSync) => ListOf(useFrameSync).Clear();

    public void RemoveAllTimer()
    {
        foreach (var timers in m_timers)
            timers.Clear();
    }

    public CTimer? GetTimer(int sequence)
    {
        foreach (var timers in m_timers)
        {
            foreach (var timer in timers)
            {
                if (timer.IsSequenceMatched(sequence))
                    return timer;
            }
        }

        return null;
    }

    public void PauseTimer(int sequence) => GetTimer(sequence)?.Pause();
    public void ResumeTimer(int sequence) => GetTimer(sequence)?.Resume();
    public void ResetTimer(int sequence) => GetTimer(sequence)?.Reset();
    public void ResetTimerTotalTime(int sequence, int totalTime) => GetTimer(sequence)?.ResetTotalTime(totalTime);

    /// <summary>Milliseconds since the last fire, or -1 for an unknown number.</summary>
    public int GetTimerCurrent(int sequence) => GetTimer(sequence)?.CurrentTime ?? -1;

    /// <summary>Whole seconds until the next fire, or -1 for an unknown number.</summary>
    public int GetLeftTime(int sequence) => GetTimer(sequence) is { } timer ? timer.GetLeftTime() / 1000 : -1;

    private List<CTimer> ListOf(bool useFrameSync) => m_timers[(int)(useFrameSync ? enTimerType.FrameSync : enTimerType.Normal)];

    private void UpdateTimer(int delta, enTimerType timerType)
    {
        // Handlers add timers, which this pass still advances, and may empty the list.
        var timers = m_timers[(int)timerType];
        var index = 0;
        while (index < timers.Count)
        {
            var timer = timers[index];
            if (timer.IsFinished())
            {
                timers.RemoveAt(index);
                continue;
            }

            try
            {
                timer.Update(delta);
                index++;
            }
            catch (Exception e)
            {
                timers.Remove(timer);
                Log.Exception(e, nameof(CTimerManager));
            }
        }
    }
}
