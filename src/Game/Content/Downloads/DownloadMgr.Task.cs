using Hushery.Engine;

public partial class DownloadMgr
{
    /// <summary>One address on its way into one file. It can complete with half a file: look at <see cref="strError"/>.</summary>
    [ScriptVisible]
    public partial class Task(string url, string filename, string? version, int size, bool stopIfError) : IRefCount
    {
        private const float TIMEOUT = 30, TIMEOUT_MAX = 120, TIMEOUT_STEP = 10;

        private static readonly Lock m_lock = new();

        /// <summary>Empty when the name was refused.</summary>
        public string filename = filename;
        public string url = url;
        public string? version = version;

        /// <summary>The caller's estimate, until a reply tells of more.</summary>
        public int size = size;
        public bool stopIfError = stopIfError;
        public int downloadedBytes;

        /// <summary>The worker sets it last, with the file closed; all else may be read once it is seen.</summary>
        public volatile bool isDone;

        /// <summary>Seconds without data, and how many of them <see cref="CheckTimeOut"/> bears.</summary>
        public float waitTime, TIME = TIMEOUT;
        public string? strError;
        public int unDownloadNum = 1;
        public HttpDownload? webReq;

        /// <summary>A transfer owns the task, or gave it up and waits for the player.</summary>
        public bool isDownload;

        /// <summary>
        /// Set by a caller that tells the player itself: no alert is shown then. It is called in place of the completion when
        /// nothing came, and a later request begins anew.
        /// </summary>
        public Action? onGivenUp;

        private int m_refCount;
        private bool wasCurrent;

        /// <summary>Nothing is pending any more.</summary>
        public event Action? onCompleted;

        /// <summary>The file itself is finished.</summary>
        public event Action? onDownloaded;

        /// <summary>What announces more is not fetched.</summary>
        internal long MostBytes { get; set; } = BundleFormat.MostEntryBytes;

        internal string VersionFile => filename + ".txt";

        internal bool IsPicture => url.Contains("jpg") || url.Contains("png");

        /// <summary>Its run ends, and another follows when no other kind of file waits.</summary>
        internal volatile bool isMakingWay;

        public void AddComplete(Action action)
        {
            if (unDownloadNum <= 0)
                action();
            else
                onCompleted += action;
        }

        public void AddSelfComplete(Action action)
        {
            if (isDone)
                action();
            else
                onDownloaded += action;
        }

        public bool IsDone() => isDone;

        public int GetAllSize() => size;

        public float Progress()
        {
            lock (m_lock)
                return size > 0 ? (float)downloadedBytes / size : 0;
        }

        public bool IsNeedDownload()
        {
            if (string.IsNullOrEmpty(version))
                return true;
            if (IsCurrent())
                return false;

            downloadedBytes = 0;
            return true;
        }

        /// <summary>Writes the version file and runs the handlers. A failure is logged and ends that.</summary>
        public void Downloaded()
        {
            try
            {
                // A current file has its version, unless somebody found the file damaged meanwhile.
                if (strError == null && !wasCurrent)
                    CFileManager.WriteFileString(VersionFile, version);
                Fire(ref onDownloaded);
                ReduceUnDowloadNum();
            }
            catch (Exception e)
            {
                Log.Exception(e, $"Completing the download of '{url}'");
            }
        }

        public void ReduceUnDowloadNum()
        {
            if (--unDownloadNum <= 0)
                Fire(ref onCompleted);
        }

        /// <summary>For callers that watch a task each frame: breaks off a request that stands still, which costs it a try.</summary>
        public void CheckTimeOut()
        {
            lock (m_lock)
            {
                if (isDone || (waitTime += Time.FrameTime) <= TIME)
                    return;

                strError = $"下载超时:{waitTime}-url->{url}";
                Log.Error(strError);
                waitTime = 0;
                if (TIME < TIMEOUT_MAX)
                    TIME += TIMEOUT_STEP;
                Interlocked.Exchange(ref webReq, null)?.Abort();
            }
        }

        public void Retain() => m_refCount++;

        public void Retain(object? referrer) => Retain();

        public void Release() => m_refCount--;

        public void Release(object? referrer) => Release();

        public int GetRefCount() => m_refCount;

        /// <summary>Gives the download up: nobody is called any more, and its request ends.</summary>
        public void DestroyHeld()
        {
            onCompleted = onDownloaded = null;
            isDone = true;
            // No version may be written for a file that never came.
            if (downloadedBytes < size || downloadedBytes == 0)
                strError ??= "The download was given up.";
            webReq?.Abort();
        }

        internal bool IsCurrent() => !string.IsNullOrEmpty(version) && StoredVersion() == version && CFileManager.IsFileExist(filename);

        internal void TakeAsCurrent()
        {
            downloadedBytes = size = Math.Max(size, 1);
            isDone = wasCurrent = true;
        }

        internal void Refuse(string reason)
        {
            Log.Error($"'{url}' is not fetched: {reason}");
            strError = reason;
            isDone = true;
        }

        private static void Fire(ref Action? handlers) => Interlocked.Exchange(ref handlers, null)?.Invoke();

        private string StoredVersion()
        {
            try
            {
                return CFileManager.ReadFileString(VersionFile);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return "";
            }
        }
    }
}
