using Hushery.Engine;

public partial class DownloadMgr
{
    public partial class Task
    {
        // One for each reader.
        private Action? toDecode;
        private int decodings;

        internal bool IsDecoding => decodings > 0;

        /// <summary>
        /// Calls back with what the file gives. One that gives nothing is not kept: it is fetched once more, and only then
        /// the call brings null.
        /// </summary>
        internal void Read<T>(Func<string, T?> read, Action<T?> then) where T : class => Read(read, then, isLastTry: false);

        /// <summary>The same for a picture. It is decoded beside the frames as soon as the file is there, and the task completes after that.</summary>
        internal void ReadPicture(Action<Sprite?> then)
        {
            Texture? decoded = null;
            DecodeBeside(done => Texture.DecodeAsync(() => Files.ReadBytes(filename), readable: false, (picture, _) =>
            {
                decoded = picture;
                done();
            }));
            // What could not be decoded is read once more, which tells the reason.
            Read(file => decoded == null ? LuaHelper.LoadSprite(file) : LuaHelper.NamedSprite(decoded, file), then);
        }

        /// <summary>The same for what any thread can decode.</summary>
        internal void Read<TDecoded, T>(Func<string, TDecoded> decode, Func<TDecoded, T?> read, Action<T?> then)
            where TDecoded : class
            where T : class
        {
            TDecoded? decoded = null;
            DecodeBeside(done =>
            {
                var work = PendingWork.Begin();
                ThreadPool.QueueUserWorkItem(_ =>
                {
                    TDecoded? early = null;
                    try
                    {
                        early = decode(filename);
                    }
                    catch (Exception)
                    {
                        // Read decodes it once more, which tells the reason.
                    }

                    work.End(() =>
                    {
                        decoded = early;
                        done();
                    });
                });
            });
            Read(file =>
            {
                var content = decoded ?? decode(file);
                // A file that is fetched anew is another.
                decoded = null;
                return read(content);
            }, then);
        }

        internal void Decode() => Fire(ref toDecode);

        private void DecodeBeside(Action<Action> begin)
        {
            toDecode += () =>
            {
                decodings++;
                begin(() => decodings--);
            };
            if (isDone && strError == null)
                Decode();
        }

        private void Read<T>(Func<string, T?> read, Action<T?> then, bool isLastTry) where T : class => AddComplete(() =>
        {
            // Another reader may be having it fetched anew already.
            if (isDone && TryRead(read) is { } content)
                then(content);
            else if (!isLastTry && FetchAgain() is { } again)
                again.Read(read, then, isLastTry: true);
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
            FileVersion.Forget(filename);
            return null;
        }

        /// <summary>The task that fetches the file anew: this one, or one that was begun meanwhile. Null for a refused one.</summary>
        private Task? FetchAgain()
        {
            if (Instance.m_taskMap.TryGetValue(url, out var queued))
                return queued;
            if (filename.Length == 0)
                return null;

            (isDone, IsGivenUp, strError, downloadedBytes, unDownloadNum) = (false, false, null, 0, 1);
            Instance.m_taskMap.Add(url, this);
            return this;
        }
    }
}
