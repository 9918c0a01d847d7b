using System.Threading;

namespace Trelvan.SDK.Foundation;

/// <summary>Works on a pool thread and delivers the result on the main thread.</summary>
public abstract class AsyncTask<TParams, TResult>(ITaskManager taskManager)
{
    public void Excute(TParams parameters) => ThreadPool.QueueUserWorkItem(_ => Work(parameters));

    /// <summary>Runs on a pool thread: no scene, no SDK state.</summary>
    protected abstract TResult DoInBackground(TParams parameters);

    /// <summary>Left out when the work failed.</summary>
    protected abstract void OnPostExecute(TResult result);

    private void Work(TParams parameters)
    {
        try
        {
            var result = DoInBackground(parameters);
            taskManager.AddRunnable(() => OnPostExecute(result));
        }
        catch (Exception e)
        {
            // It would end the process.
            UniformLoggerForNotMainThread.Exception(GetType().Name, "The background work failed.", e);
        }
    }
}
