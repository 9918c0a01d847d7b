using Hushery.Engine;

public partial class DownloadMgr
{
    /// <summary>One address on its way into one file. It can complete with half a file: look at <see cref="strError"/>.</summary>
    [ScriptVisible]
    public partial class Task(string url, string filename, string? version, int size, bool stopIfError) : IRefCount
    {
        private const float TIMEOUT = 30, TIMEOUT_MAX = 120, TIMEOUT_STEP = 10;

        // How long other files, and other pictures, wait for a picture of which nothing comes. On a slow line that can be any picture.
        private const float MostSecondsForFiles = 5, MostSecondsForPictures = 10;

        /// <summary>Empty when the name was refused.</summary>
        public string filename = filename;
        public string url = url;
        public string? version = version;

        /// <summary>The caller's estimate, until a reply tells of more.</summary>
        public int size = size;
        public bool stopIfError = stopIfError;
        public int downloadedBytes;
        public bool isDone;

        /// <summary>Seconds without data, and how many of them <see cref="CheckTimeOut"/> bears.</summary>
        public float waitTime, TIME = TIMEOUT;
        public string? strError;
        public int unDownloadNum = 1;

        /// <summary>A transfer owns the task, or gave it up and waits for the player.</summary>
        public bool isDownload;

        /// <summary>
        /// Set by a caller that tells the player itself: no alert is shown then. It is called in place of the completion when
        /// nothing came, and a later request begins anew.
        /// </summary>
        public Action? onGivenUp;

        /// <summary>
        /// Set for all but the first request of a caller that asks again and again until the file comes. It doesn't pass the late
        /// pictures before it, which would never be answered otherwise.
        /// </summary>
        public bool isRepeated;

        /// <summary>Before it was done. A later request for the same file begins anew.</summary>
        internal bool IsGivenUp { get; private set; }

        /// <summary>Null while none runs.</summary>
        internal Transfer? transfer;

        // Of all its transfers since the last data.
        private float stillSeconds;

        private int m_refCount;

        /// <summary>Nothing is pending any more.</summary>
        public event Action? onCompleted;

        /// <summary>The file itself is finished.</summary>
        public event Action? onDownloaded;

        /// <summary>The request under way.</summary>
        public HttpDownload? webReq => transfer?.Request;

        /// <summary>What announces more is not fetched.</summary>
        internal long MostBytes { get; set; } = BundleFormat.MostEntryBytes;

        /// <summary>A picture that other files pass, until something comes of it.</summary>
        internal bool StandsStill => stillSeconds >= MostSecondsForFiles && IsPicture;

        /// <summary>Other pictures pass it, too.</summary>
        internal bool GoesLast => stillSeconds >= MostSecondsForPictures && IsPicture;

        internal bool IsPicture => url.Contains("jpg") || url.Contains("png");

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

        public float Progress() => size > 0 ? (float)downloadedBytes / size : 0;

        public bool IsNeedDownload()
        {
            if (string.IsNullOrEmpty(version))
                return true;
            if (IsCurrent())
                return false;

            downloadedBytes = 0;
            return true;
        }

        /// <summary>Runs the handlers. One that fails is logged and ends that.</summary>
        public void Downloaded()
        {
            try
            {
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
            if (isDone || (waitTime += Time.FrameTime) <= TIME)
                return;

            strError = $"下载超时:{waitTime}-url->{url}";
            Log.Error(strError);
            waitTime = 0;
            if (TIME < TIMEOUT_MAX)
                TIME += TIMEOUT_STEP;
            webReq?.Abort();
        }

        public void Retain() => m_refCount++;

        public void Retain(object? referrer) => Retain();

        public void Release() => m_refCount--;

        public void Release(object? referrer) => Release();

        public int GetRefCount() => m_refCount;

        /// <summary>Gives the download up: nobody is called any more, and its request ends.</summary>
        public void DestroyHeld()
        {
            onCompleted = onDownloaded = onGivenUp = toDecode = null;
            IsGivenUp |= !isDone;
            if (!isDone)
                strError ??= "The download was given up.";
            isDone = true;
            transfer?.Stop();
        }

        internal bool IsCurrent() => !string.IsNullOrEmpty(version) && FileVersion.Of(filename) == version && CFileManager.IsFileExist(filename);

        /// <summary>Takes over how far the transfer has come.</summary>
        internal void Follow()
        {
            if (transfer == null)
                return;

            stillSeconds += Time.FrameTime;
            if (downloadedBytes != transfer.Bytes)
                waitTime = stillSeconds = 0;
            (downloadedBytes, size) = (transfer.Bytes, Math.Max(size, transfer.Total));
        }

        internal void TakeAsCurrent()
        {
            downloadedBytes = size = Math.Max(size, 1);
            isDone = true;
        }

        internal void Refuse(string reason)
        {
            Log.Error($"'{url}' is not fetched: {reason}");
            strError = reason;
            isDone = true;
        }

        private static void Fire(ref Action? handlers) => Interlocked.Exchange(ref handlers, null)?.Invoke();
    }
}
