using Hushery.Engine;

public partial class DownloadMgr
{
    /// <summary>One run of the worker for one task: request after request, each going on where the last one ended.</summary>
    private sealed class Transfer(DownloadMgr manager, Task task)
    {
        private const int MostTries = 3;
        private const int MostFruitlessRequests = 3;
        private const int LargestBuffer = 32768;
        private const int PartialContent = 206;
        private const int OwnFailureCode = 500;
        private const int PictureFailedText = 4015;

        private int total;
        private byte[]? buffer;

        private enum Outcome { Whole, Stopped, NetworkFailed, OwnFailure }

        public void Run()
        {
            Outcome outcome;
            try
            {
                using var file = Open();
                outcome = Fetch(file);
            }
            catch (Exception e)
            {
                task.strError = $"{task.url}\n{e.Message}";
                outcome = Outcome.OwnFailure;
            }

            task.webReq = null;
            if (outcome == Outcome.Stopped || !manager.m_alive)
                return;

            if (outcome != Outcome.Whole)
            {
                Log.Error("下载失败:" + task.strError);
                // Told apart here: by then a task that brought something may have been begun anew.
                var isFruitless = task.downloadedBytes == 0;
                LoomUtil.QueueOnMainThread(_ => Alert(outcome, isFruitless), null);
            }

            if (task.downloadedBytes > 0)
            {
                LOG.Info($"下载完成:{task.downloadedBytes} {task.url}");
                task.isDone = true;
            }
        }

        private FileStream Open()
        {
            Files.CreateFolder(Path.GetDirectoryName(task.filename)!);
            // From here on the file is not what its version says, however this run ends.
            Files.Delete(task.VersionFile);
            return new FileStream(task.filename, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);
        }

        private Outcome Fetch(FileStream file)
        {
            int tries = 0, fruitless = 0, furthest = task.downloadedBytes;
            while (manager.m_alive && !task.isDone)
            {
                try
                {
                    if (Request(file))
                        return Outcome.Whole;

                    // Measured against the furthest byte: a server that ignores ranges can send the same half for ever.
                    fruitless = task.downloadedBytes > furthest ? 0 : fruitless + 1;
                    if (fruitless == MostFruitlessRequests)
                    {
                        task.strError ??= $"WebException:{task.url}\nThe reply ends after {task.downloadedBytes} of {total} bytes.";
                        return Outcome.NetworkFailed;
                    }
                }
                catch when (task.isMakingWay)
                {
                    return Outcome.Stopped;
                }
                catch (Exception e)
                {
                    var isNetwork = e is HttpFailure;
                    task.strError = $"{(isNetwork ? "WebException:" : "")}{task.url}\n{e.Message}";
                    LOG.Error("下载失败:" + task.strError);
                    if (e.Message.Contains("Not Satisfiable") && !task.stopIfError)
                        LOG.Error($"offset:{task.downloadedBytes}/{total}");
                    if (++tries == MostTries)
                    {
                        LOG.Error((isNetwork ? "下载不下来的2 url:" : "下载不下来的3 url :") + task.url);
                        return isNetwork ? Outcome.NetworkFailed : Outcome.OwnFailure;
                    }
                }

                furthest = Math.Max(furthest, task.downloadedBytes);
            }

            return Outcome.Stopped;
        }

        /// <summary>Whether the file is whole afterwards.</summary>
        private bool Request(FileStream file)
        {
            var offset = task.downloadedBytes;
            if (offset < 0 || (total > 0 && offset >= total))
            {
                LOG.Error($"offset不合法:{offset},max={total}\n{task.url}");
                offset = 0;
            }

            using var reply = Connect(offset);
            if (offset > 0 && !reply.Continues(offset, total))
            {
                LOG.Warn($"服务器不支持断点下载:StatusCode={reply.Status}\n{task.url}");
                offset = 0;
                if (reply.Status == PartialContent)
                {
                    // It belongs elsewhere in the file, or to another version of it.
                    task.downloadedBytes = 0;
                    return false;
                }
            }

            if (reply.Length <= 0 || reply.Length > task.MostBytes - offset)
            {
                var reason = reply.Length > 0 ? $"It is larger than {task.MostBytes >> 20} MiB." : $"{reply.Status}";
                task.strError = $"获取文件错误:{reason}\n{task.url}";
                return false;
            }

            // A file that is sent anew need not be as long as before.
            if (total == 0 || offset == 0)
            {
                total = offset + (int)reply.Length;
                file.SetLength(total);
                task.size = Math.Max(task.size, total);
            }

            if (offset > 0)
                LOG.Info($"断点位置:{offset}/{total} {task.url}");
            file.Position = offset;
            buffer ??= new byte[Math.Min(reply.Length, LargestBuffer)];
            while (reply.Read(buffer) is > 0 and var count)
            {
                task.waitTime = 0;
                file.Write(buffer, 0, count);
                task.downloadedBytes = offset += count;
            }

            task.strError = null;
            return offset >= total;
        }

        private HttpDownload Connect(int offset)
        {
            var request = new HttpRequest("GET", task.url) { Redirects = RedirectPolicy.All };
            if (offset > 0)
                request.SetHeader("Range", $"bytes={offset}-");
            var reply = task.webReq = HttpTransport.Shared.OpenStream(request);
            task.waitTime = 0;
            // Given up a moment ago, when there was no request to end.
            if (task.isDone)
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

        // Left in the queue without a retry, a task that brought nothing would swallow every later request for its file.
        private bool LeaveQueue(bool isFruitless) => isFruitless && !task.isDone && manager.m_taskMap.Remove(task.url);

        private void Alert(Outcome outcome, bool isFruitless)
        {
            if (!manager.m_alive)
                return;

            if (task.onGivenUp != null)
            {
                if (LeaveQueue(isFruitless))
                    task.onGivenUp();
            }
            else if (outcome == Outcome.OwnFailure)
            {
                UIAlertMgr.Instance.ShowNetworkAlert(OwnFailureCode, () => manager.StopDownload(task));
            }
            else if (task.IsPicture)
            {
                LOG.Info("含有图片，直接跳过");
                LeaveQueue(isFruitless);
                UIAlertMgr.Instance.ShowNetworkAlert(CTextManager.Instance.GetText(PictureFailedText), null);
            }
            else
            {
                UIAlertMgr.Instance.ShowNetworkAlert(UnstableNetworkText, () => manager.StopDownload(task));
            }
        }
    }
}
