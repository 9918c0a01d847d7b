/*
 * Adds up elapsed milliseconds until they reach the period, then calls the handler with the
 * timer's number and begins the next period. CTimerManager drives Update and drops the timer once
 * IsFinished is true. Finish only sets that flag, so a handler may end its own timer while Update
 * is still running.
 */
using Hushery.Engine;

/// <summary>Counts milliseconds and calls its handler each time the period is over.</summary>
[HotPatchable]
public class CTimer
{
    public delegate void OnTimeUpHandler(int timerSequence);

    private readonly OnTimeUpHandler? m_timeUpHandler;
    private readonly int m_sequence;
    private int m_loop;
    private int m_totalTime;
    private int m_currentTime;
    private bool m_isFinished;
    private bool m_isRunning = true;

    /// <param name="loop">How often to fire; 0 and less mean without end.</param>
    public CTimer(int time, int loop, OnTimeUpHandler? timeUpHandler, int sequence)
    {
        m_totalTime = time;
        // A negative count moves away from 0 with each fire, so the test for 0 in Update does not
        // end it.
        m_loop = loop != 0 ? loop : -1;
        m_timeUpHandler = timeUpHandler;
        m_sequence = sequence;
    }

    public int CurrentTime => m_currentTime;

    public void Update(int deltaTime)
    {
        if (m_isFinished || !m_isRunning)
            return;

        // Met one update after the last fire: with a loop of 2 the second fire leaves 0, and the
        // next update marks the end.
        if (m_loop == 0)
        {
            m_isFinished = true;
            return;
        }

        m_currentTime += deltaTime;
        if (m_currentTime < m_totalTime)
            return;

        try
        {
            // The handler still sees the full CurrentTime, which is cleared only afterwards. If it
            // throws, the fire counts all the same.
            m_timeUpHandler?.Invoke(m_sequence);
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(CTimer));
        }

        // Time beyond the period is dropped: one fire an update at most, however long the frame.
        m_currentTime = 0;
        m_loop--;
    }

    public int GetLeftTime() => m_totalTime - m_currentTime;

    public void Finish() => m_isFinished = true;
    public bool IsFinished() => m_isFinished;

    public void Pause() => m_isRunning = false;
    public void Resume() => m_isRunning = true;

    public void Reset() => m_currentTime = 0;

    public void ResetTotalTime(int totalTime)
    {
        // Setting the same period again keeps the time already counted.
        if (m_totalTime == totalTime)
            return;

        m_totalTime = totalTime;
        m_currentTime = 0;
    }

    public bool IsSequenceMatched(int sequence) => sequence == m_sequence;
    public bool IsDelegateMatched(OnTimeUpHandler timeUpHandler) => m_timeUpHandler == timeUpHandler;
}
