/*
 * Repeats one task through a chain of routines: each Wait sleeps one period, runs the task and
 * starts the next Wait. The task stays stored after Cancel, so a Timer takes only one.
 */
using System.Collections;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Runs a task at once and then every period, until it is cancelled for good.</summary>
public sealed class Timer(ITaskManager taskManager)
{
    private ITimerTask? scheduleTask;
    private int period;
    private bool isCanceled;

    public interface ITimerTask
    {
        void Run();
    }

    public void Schedule(ITimerTask task, int period)
    {
        if (scheduleTask != null) return;
        scheduleTask = task;
        this.period = period;
        // The first run happens inside Schedule, on the caller's thread.
        task.Run();
        taskManager.AddRunnable(StartWaiting);
    }

    public void Cancel() => isCanceled = true;

    private void StartWaiting() => taskManager.StartRoutine(Wait());

    private IEnumerator Wait()
    {
        yield return new WaitSeconds(period);
        // Cancel does not cut the wait short; it stops the run that would follow.
        if (isCanceled) yield break;
        scheduleTask!.Run();
        StartWaiting();
    }
}
