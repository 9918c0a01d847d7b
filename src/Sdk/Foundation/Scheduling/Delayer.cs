/*
 * Holds one task, waits on the main thread and then runs it. Schedule may only queue StartWaiting,
 * which starts the Wait routine in a later frame, so the delay counts from then.
 */
using System.Collections;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Runs a task once after a delay. Usable again afterwards, unless it was cancelled.</summary>
public sealed class Delayer(ITaskManager taskManager)
{
    private IDelayerTask? task;
    private int delay;
    private bool isCanceled;

    public interface IDelayerTask
    {
        void Run();
    }

    public void Schedule(IDelayerTask task, int delay)
    {
        // A second call is ignored while a task is pending.
        if (this.task != null) return;
        this.task = task;
        this.delay = delay;
        taskManager.AddRunnable(StartWaiting);
    }

    public void Cancel() => isCanceled = true;

    private void StartWaiting() => taskManager.StartRoutine(Wait());

    private IEnumerator Wait()
    {
        yield return new WaitSeconds(delay);
        try
        {
            // The flag is read after the wait, so Cancel works until the task starts.
            if (!isCanceled) task!.Run();
        }
        finally
        {
            task = null;
        }
    }
}
