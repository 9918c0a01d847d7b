using Hushery.Engine;

public partial class DownloadMgr
{
    internal enum Outcome { Whole, Stopped, NetworkFailed, OwnFailure }

    /// <summary>
    /// One run of the worker: request after request for one file, each going on where the last one ended. The main thread may watch it and
    /// break it off; the rest is for the outcome.
    /// </summary>
    internal sealed class Transfer(string url, string file, int bytes, long mostBytes)
    {
        private const int MostTries = 3;
        private const int MostFruitlessRequests = 3;
        private const int LargestBuffer = 32768;
        private const int PartialContent = 206, TooManyRequests = 429;
        private const int PauseMilliseconds = 2000;

        private readonly ManualResetEventSlim stopped = new();
        private volatile int bytes = bytes, total;
        private volatile HttpDownload? request;
        private byte[]? buffer;

        /// <summary>What the file holds so far.</summary>
        public int Bytes => bytes;

        /// <summary>0 until a reply has told it.</summary>
        public int Total => total;

        public HttpDownload? Request => request;

        /// <summary>What went wrong last.</summary>
        public string? Error { get; private set; }

        /// <summary>No request follows the present one, which ends.</summary>
        public void Stop()
        {
            stopped.Set();
            request?.Abort();
        }

        public Outcome Run()
        {
            try
            {
                Files.CreateFolder(Path.GetDirectoryName(file)!);
                // From here on the file is not what its version says, however this run ends.
                Files.Delete(FileVersion.PathFor(file));
                using var target = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);
                return Fetch(target);
            }
            catch (Exception e)
            {
                return Fail(e);
            }
        }

        private Outcome Fetch(FileStream target)
        {
            int tries = 0, fruitless = 0, furthest = bytes;
            while (!stopped.IsSet)
            {
                try
                {
                    Error = null;
                    if (Receive(target))
                        return Outcome.Whole;

                    // Measured against the furthest byte: a server that ignores ranges can send the same half for ever.
                    fruitless = bytes > furthest ? 0 : fruitless + 1;
                    if (fruitless == MostFruitlessRequests)
                        return Fail(new HttpFailure(Error ?? $"The reply ends after {bytes} of {total} bytes."));
                }
                catch when (stopped.IsSet)
                {
                    break;
                }
                catch (Exception e)
                {
                    var failure = Fail(e);
                    if (++tries == MostTries)
                        return failure;
                    if (e is HttpFailure { Status: TooManyRequests })
                        stopped.Wait(PauseMilliseconds);
                }

                furthest = Math.Max(furthest, bytes);
            }

            return Outcome.Stopped;
        }

        private Outcome Fail(Exception e)
        {
            var isNetwork = e is HttpFailure;
            Error = $"{(isNetwork ? "WebException:" : "")}{url}\n{e.Message}";
            return isNetwork ? Outcome.NetworkFailed : Outcome.OwnFailure;
        }

        /// <summary>Makes one request. True when the file is whole afterwards.</summary>
        private bool Receive(FileStream target)
        {
            var offset = total > 0 && bytes >= total ? 0 : bytes;
            using var reply = Connect(offset);
            if (offset > 0 && !reply.Continues(offset, total))
            {
                offset = 0;
                if (reply.Status == PartialContent)
                {
                    // It belongs elsewhere in the file, or to another version of it.
                    bytes = 0;
                    return false;
                }
            }

            if (reply.Length <= 0 || reply.Length > mostBytes - offset)
            {
                Error = "获取文件错误:" + (reply.Length > 0 ? $"It is larger than {mostBytes >> 20} MiB." : $"{reply.Status}, without a length");
                return false;
            }

            // A file that is sent anew need not be as long as before.
            if (total == 0 || offset == 0)
            {
                total = offset + (int)reply.Length;
                target.SetLength(total);
            }

            target.Position = offset;
            buffer ??= new byte[Math.Min(reply.Length, LargestBuffer)];
            // Not once more at the end: a file that is whole stays whole, also when it is stopped in that moment.
            while (offset < total && reply.Read(buffer) is > 0 and var count)
            {
                target.Write(buffer, 0, count);
                bytes = offset += count;
            }

            return offset >= total;
        }

        private HttpDownload Connect(int offset)
        {
            var asked = new HttpRequest("GET", url) { Redirects = RedirectPolicy.All };
            if (offset > 0)
                asked.SetHeader("Range", $"bytes={offset}-");
            var reply = request = HttpTransport.Shared.OpenStream(asked);
            // Stopped a moment ago, when there was no request to end.
            if (stopped.IsSet)
                reply.Abort();
            try
            {
                reply.Connect();
                return reply;
            }
            catch
            {
                reply.Dispose();
                throw;
            }
        }
    }
}
