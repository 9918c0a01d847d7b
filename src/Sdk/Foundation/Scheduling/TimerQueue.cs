using Hushery.Engine;
using TrelvanUtils;

namespace Trelvan.SDK.Foundation;

/// <summary>Runnables that wait for their time, in real seconds since the start. One is looked at in each turn.</summary>
public sealed class TimerQueue
{
    private readonly List<TimerTask> tasks = [];

    public void Add(Runnable? runnable, float delay)
    {
        lock (tasks) tasks.Add(new TimerTask { nextExecutionTime = Time.RealTime + delay, runnable = runnable });
    }

    /// <summary>Takes the first task with an equal runnable off the queue.</summary>
    public void Remove(Runnable runnable)
    {
        lock (tasks)
        {
            var index = tasks.FindIndex(x => runnable.Equals(x.runnable));
            if (index >= 0) tasks.RemoveAt(index);
        }
    }

    /// <summary>Runs the first task when its time has come; else it goes to the end of the queue.</summary>
    public void RunNext()
    {
        TimerTask task;
        lock (tasks)
        {
            if (tasks.Count == 0) return;
            task = tasks[0];
            tasks.RemoveAt(0);
            if (task.nextExecutionTime >= Time.RealTime)
            {
                tasks.Add(task);
                return;
            }
        }
        task.isScheduled = true;
        RunnableQueue.Run(task.runnable);
    }
}
