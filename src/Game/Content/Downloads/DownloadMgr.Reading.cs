using Hushery.Engine;

public partial class DownloadMgr
{
    public partial class Task
    {
        private bool isSecond;

        /// <summary>
        /// Calls back with what the file gives. One that gives nothing is not kept: it is fetched once more, and only then
        /// the call brings null.
        /// </summary>
        internal void Read<T>(Func<string, T?> read, Action<T?> then) where T : class => AddComplete(() =>
        {
            if (TryRead(read) is { } content)
                then(content);
            else if (FetchAgain() is { } again)
                again.Read(read, then);
            else
                then(null);
        });

        private T? TryRead<T>(Func<string, T?> read) where T : class
        {
            // A refused download has no file.
            if (filename.Length == 0)
                return null;

            var reason = strError ?? "It holds nothing of use.";
            try
            {
                if (strError == null && read(filename) is { } content)
                    return content;
            }
            catch (Exception e)
            {
                reason = e.Message;
            }

            Log.Error($"'{filename}' can't be read and is not kept. {reason}");
            AbUtility.ForgetVersion(filename);
            return null;
        }

        /// <summary>The task that fetches the file anew: this one, or one that was begun meanwhile. Null after the second time.</summary>
        private Task? FetchAgain()
        {
            if (Instance.m_taskMap.TryGetValue(url, out var queued))
                return queued;
            if (isSecond || filename.Length == 0)
                return null;

            isSecond = true;
            // The error stays until something whole has come: other readers of this half file are still to be called.
            (isDone, wasCurrent, downloadedBytes, unDownloadNum) = (false, false, 0, 1);
            Instance.m_taskMap.Add(url, this);
            return this;
        }
    }
}
