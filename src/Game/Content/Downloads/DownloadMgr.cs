using Framework;
using Hushery.Engine;

/// <summary>
/// Fetches files, one at a time on a pool thread, and keeps each with its version in a file beside it.
/// Tasks complete on the main thread. Where a picture stands still, all else passes.
/// </summary>
[ScriptVisible]
public partial class DownloadMgr : CMonoSingleton<DownloadMgr>
{
    /// <summary>What the player reads when content doesn't come.</summary>
    public const string UnstableNetworkText = "The current network condition is unstable. Restart Inkmoth or try again later.";

    private const int OwnFailureCode = 500, PictureFailedText = 4015;

    private readonly OrderedDictionary<string, Task> m_taskMap = [];

    /// <summary>Whose transfer runs.</summary>
    private Task? current;

    /// <summary>The task for the address; one that is queued already keeps its own file, version and size.</summary>
    /// <param name="filename">Outside the writable folder it is refused: the task then completes with an error.</param>
    /// <param name="version">Without one the file is fetched every time.</param>
    /// <param name="size">An estimate in bytes, or 0.</param>
    /// <param name="autoConnectVersion">Appends "?" and the version to the address.</param>
    public Task Download(string url, string filename, string? version, int size, bool stopIfError, bool autoConnectVersion)
    {
        var folder = GameUtility.WritablePath;
        var name = filename.Length == 0 || filename.Contains('\0') ? filename : Path.GetRelativePath(folder, filename);
        return DownloadInto(folder, name, url, version, size, stopIfError, autoConnectVersion);
    }

    public float GetProgress()
    {
        long downloaded = 0, size = 0;
        foreach (var task in m_taskMap.Values)
        {
            downloaded += task.downloadedBytes;
            size += task.size;
        }

        return size == 0 ? 1 : (float)downloaded / size;
    }

    public bool IsCompleted() => m_taskMap.Values.All(task => task.isDone);

    /// <summary>Does nothing while another transfer runs, or while readers wait for what the file holds now.</summary>
    public void StartDownload(Task task)
    {
        if (task.isDone || task.isDownload || current != null || IsStillRead(task.filename))
            return;

        var run = Begin(task);
        ThreadPool.QueueUserWorkItem(_ => run());
    }

    /// <summary>Only takes the mark away: a running transfer goes on, and a task that gave up starts again.</summary>
    public void StopDownload(Task task) => task.isDownload = false;

    public void QueueWorkItem(WaitCallback action, object? state) => ThreadPool.QueueUserWorkItem(_ =>
    {
        try
        {
            action(state);
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(QueueWorkItem));
        }
    });

    /// <summary>Runs one transfer of the task to its end, on the caller's thread.</summary>
    public void DoWork(object? state) => Begin((Task)state!)();

    /// <summary>As <see cref="Download"/>, for a name that came from outside and must not lead out of its folder.</summary>
    internal Task DownloadInto(string folder, string outsideName, string url, string? version, int size, bool stopIfError, bool autoConnectVersion)
    {
        if (autoConnectVersion)
            url += "?" + version;
        if (!m_taskMap.TryGetValue(url, out var task) || task.IsGivenUp)
        {
            m_taskMap[url] = task = new Task(url, FileIn(folder, outsideName), version, size, stopIfError);
            if (task.filename.Length == 0)
            {
                task.Refuse($"'{outsideName}' names no file in '{folder}'.");
            }
            // What is being replaced is current no longer, whatever its version file still says.
            else if (current?.filename != task.filename && !task.IsNeedDownload())
            {
                task.TakeAsCurrent();
            }
        }

        task.Retain();
        return task;
    }

    protected override void OnUpdate()
    {
        var wasLate = current is { GoesLast: true };
        current?.Follow();
        // To the end of the queue, once: whoever waits already goes first, also a repeated request, but none that is made after this.
        if (!wasLate && current is { GoesLast: true, isDone: false } && m_taskMap.Remove(current.url))
            m_taskMap.Add(current.url, current);

        for (var i = 0; i < m_taskMap.Count;)
        {
            var task = m_taskMap.GetAt(i).Value;
            if (!task.isDone)
            {
                i++;
                continue;
            }

            // Whoever waits for a later file is called after this one's readers.
            if (task.IsDecoding)
                break;

            task.isDownload = false;
            m_taskMap.RemoveAt(i);
            task.Downloaded();
        }

        if (current is { StandsStill: false } || Next() is not { } next || next == current)
            return;
        if (current == null)
            StartDownload(next);
        else
            current.transfer!.Stop();
    }

    protected override void UnInit() => current?.transfer?.Stop();

    /// <summary>Gives what the worker has to do.</summary>
    private Action Begin(Task task)
    {
        var (transfer, work) = (new Transfer(task.url, task.filename, task.downloadedBytes, task.MostBytes), PendingWork.Begin());
        (current, task.transfer, task.isDownload, task.waitTime) = (task, transfer, true, 0);
        return () =>
        {
            var outcome = transfer.Run();
            work.End(() => Settle(task, transfer, outcome));
        };
    }

    private void Settle(Task task, Transfer transfer, Outcome outcome)
    {
        task.Follow();
        (current, task.transfer) = (null, null);
        if (outcome == Outcome.Whole)
            FileVersion.Keep(task.filename, task.version);

        // Given up, or in the way of other files.
        if (task.isDone || outcome == Outcome.Stopped)
        {
            task.isDownload = false;
            return;
        }

        task.strError = transfer.Error;
        task.isDone = task.downloadedBytes > 0;
        if (outcome == Outcome.Whole)
        {
            task.Decode();
            return;
        }

        Log.Error("下载失败:" + task.strError);
        var isPicture = outcome == Outcome.NetworkFailed && task.IsPicture;
        Action? retry = isPicture || task.onGivenUp != null ? null : () => StopDownload(task);
        // Left in the queue without a retry, a task that brought nothing would swallow every later request for its file.
        var isLost = !task.isDone && retry == null && m_taskMap.Remove(task.url);

        if (task.onGivenUp != null)
        {
            if (isLost)
                task.onGivenUp();
        }
        else if (outcome == Outcome.OwnFailure)
            UIAlertMgr.Instance.ShowNetworkAlert(OwnFailureCode, retry);
        else
            UIAlertMgr.Instance.ShowNetworkAlert(isPicture ? CTextManager.Instance.GetText(PictureFailedText) : UnstableNetworkText, retry);
    }

    /// <summary>Another task has brought this file, and its readers wait for their turn.</summary>
    private bool IsStillRead(string file)
    {
        for (var i = 0; i < m_taskMap.Count; i++)
        {
            var task = m_taskMap.GetAt(i).Value;
            if (task.isDone && task.filename == file)
                return true;
        }

        return false;
    }

    /// <summary>Whose turn it is: the first in the queue, or, behind a picture that stands still, whoever passes it.</summary>
    private Task? Next() => First(static task => task.StandsStill) == null
        ? First(static _ => true)
        : First(static task => !task.IsPicture)
            ?? First(static task => !task.GoesLast && !task.isRepeated)
            ?? First(static _ => true);

    /// <summary>The first of this kind that runs, or could.</summary>
    private Task? First(Predicate<Task> isMeant)
    {
        for (var i = 0; i < m_taskMap.Count; i++)
        {
            var task = m_taskMap.GetAt(i).Value;
            if (!task.isDone && (!task.isDownload || task == current) && isMeant(task) && !IsStillRead(task.filename))
                return task;
        }

        return null;
    }

    /// <summary>Empty when the name leads out of the folder, or to the folder itself.</summary>
    private static string FileIn(string folder, string name) =>
        Files.Resolve(folder, name) is { } path && Path.GetRelativePath(folder, path) != "." && !Path.EndsInDirectorySeparator(path) ? path : "";
}
