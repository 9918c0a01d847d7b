/*
 * Runs queued delegates on eight threads, started by Init and joined by UnInit.
 * AddBackgroudOperation only queues an item; whichever thread next looks into PendingWork takes it
 * out. Items can therefore overlap and end in another order than they were added.
 */
using Framework;
using Hushery.Engine;

public delegate void BackgroudDelegate();

/// <summary>A few threads that work off one queue, each at most one item in 60 ms.</summary>
public class BackgroundWorker : CSingleton<BackgroundWorker>
{
    private const int threadNum = 8;
    private const int RestMilliseconds = 60;

    private readonly Queue<BackgroudDelegate> PendingWork = [];
    private Thread[]? WorkingThread;
    private volatile bool bRequestExit;

    public void AddBackgroudOperation(BackgroudDelegate InDelegate)
    {
        lock (PendingWork)
            PendingWork.Enqueue(InDelegate);
    }

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    protected override void Init()
    {
        WorkingThread = new Thread[threadNum];
        for (var i = 0; i < threadNum; i++)
        {
            WorkingThread[i] = new Thread(Entry) { IsBackground = true, Name = nameof(BackgroundWorker) };
            WorkingThread[i].Start();
        }
    }

    /// <summary>Returns when every thread has finished its present item.</summary>
    protected override void UnInit()
    {
        // Set before the joins, because the threads leave their loop only on this flag; items
        // still queued are not run.
        bRequestExit = true;
        foreach (var thread in WorkingThread ?? [])
            thread.Join();
        WorkingThread = null;
    }

    private void Entry()
    {
        while (!bRequestExit)
        {
            BackgroudDelegate? work;
            lock (PendingWork)
                PendingWork.TryDequeue(out work);

            // Runs outside the lock, so that a long item holds up neither the other threads nor
            // callers adding work. An exception leaving the thread would end the process.
            try
            {
                work?.Invoke();
            }
            catch (Exception e)
            {
                Log.Exception(e, nameof(BackgroundWorker));
            }

            // Eight threads resting 60 ms start at most about 133 items a second.
            Thread.Sleep(RestMilliseconds);
        }
    }
}
