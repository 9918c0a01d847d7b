using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.DeviceServices;

/// <summary>
/// One pass over a store's closed files, oldest first. A stream that fails is left out from there on, so that its records
/// keep their order; the others go on. The main thread only hands the work on, one step at a time.
/// </summary>
/// <param name="ended">Hears whether all went up.</param>
internal sealed class RecordUpload(RecordFile[] files, StreamKey key, Action<bool> ended) : IDisposable
{
    private readonly SdkSettings settings = SdkSettings.Current;
    private readonly Queue<RecordFile> queue = new(files);
    private readonly HashSet<StreamAddress> failedStreams = [];
    private Task work = Task.CompletedTask;
    private bool hasDiskFailed, isDisposed;

    public void Start() => TakeNextFiles();

    /// <summary>Waits for the step that is at the disk, and takes no further one.</summary>
    public void Dispose()
    {
        isDisposed = true;
        work.Wait();
    }

    private void TakeNextFiles()
    {
        var taken = new List<RecordFile>();
        for (long size = 0; queue.TryPeek(out var file) && (size == 0 || size + file.Size <= RecordStore.FileSize); size += file.Size)
        {
            // A full folder may have dropped it meanwhile.
            if (queue.Dequeue().Size == 0)
                continue;
            file.IsInUse = true;
            taken.Add(file);
        }
        if (taken.Count == 0)
            ended(failedStreams.Count == 0 && !hasDiskFailed);
        else
            Step(taken, new RecordLoad([.. taken.Select(file => file.Path)]), null);
    }

    /// <summary>Takes in the last reply, if there is one. Then sends the next request, or puts the rest back.</summary>
    private void Step(List<RecordFile> taken, RecordLoad load, (PutRecords Batch, HttpTransfer Reply)? last)
    {
        var (now, pending) = (EventRecorders.Now, PendingWork.Begin());
        work = Task.Run(() =>
        {
            using (pending)
            {
                if (Advance(load, last, now) is var (batch, request))
                {
                    OnMainThread(() => HttpTransport.Shared.Send(request, reply => Step(taken, load, (batch, reply))));
                    return;
                }
                long[] sizes = [.. taken.Select(file => Files.Size(file.Path))];
                OnMainThread(() => Release(taken, sizes));
            }
        });
    }

    private void Release(List<RecordFile> taken, long[] sizes)
    {
        foreach (var (file, size) in taken.Zip(sizes))
            (file.Size, file.IsInUse) = (size, false);
        TakeNextFiles();
    }

    private (PutRecords, HttpRequest)? Advance(RecordLoad load, (PutRecords Batch, HttpTransfer Reply)? last, DateTimeOffset now)
    {
        try
        {
            if (last is var (sent, reply))
                TakeIn(load, sent, reply);
            while (load.Next(failedStreams) is { } batch)
            {
                if (Build(batch, now) is { } request)
                    return (batch, request);
            }
            load.PutBack();
            hasDiskFailed |= load.IsIncomplete;
        }
        catch (Exception failure)
        {
            hasDiskFailed = true;
            Log.Warning($"Recorded events can't be read or written: {failure.Message}");
        }
        return null;
    }

    private void TakeIn(RecordLoad load, PutRecords sent, HttpTransfer reply)
    {
        var accepted = reply.Status == 200 ? sent.AcceptedBy(reply.Body) : [];
        load.Remove(accepted);
        if (accepted.Count < sent.Records.Count)
            Fail(sent.Stream, reply.Error != "" ? reply.Error : $"{accepted.Count} of {sent.Records.Count} were accepted.");
    }

    private HttpRequest? Build(PutRecords batch, DateTimeOffset now)
    {
        try
        {
            return batch.Build(settings, key, now);
        }
        catch (Exception failure) when (failure is InvalidOperationException or ArgumentException or UriFormatException)
        {
            Fail(batch.Stream, failure.Message);
            return null;
        }
    }

    private void Fail(StreamAddress stream, string reason)
    {
        failedStreams.Add(stream);
        Log.Warning($"Events for {stream} stay on the device: {reason}");
    }

    private void OnMainThread(Action action) => MainThread.Post(() =>
    {
        if (!isDisposed)
            action();
    });
}
