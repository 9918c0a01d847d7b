using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.DeviceServices;

/// <summary>Decides when a folder's records go up: one upload at a time, and none soon after a failure.</summary>
internal sealed class RecordUploader(RecordStore store) : IDisposable
{
    // Once too much is waiting, the volume rule asks at every event.
    private const int PauseMilliseconds = 30_000;

    private RecordUpload? upload;
    private StreamKey? askedMeanwhile;
    private long pausedUntil = long.MinValue;

    public RecordStore Store => store;

    public bool IsUploading => upload != null;

    public void Flush(StreamKey key)
    {
        if (!key.IsSet || SdkSettings.Current.EventHost == "" || Time.BootMilliseconds < pausedUntil)
            return;
        if (upload != null)
        {
            askedMeanwhile = key;
            return;
        }
        upload = new RecordUpload(store.TakeStock(), key, OnEnded);
        upload.Start();
    }

    public void Dispose()
    {
        upload?.Dispose();
        store.Dispose();
    }

    private void OnEnded(bool isAllSent)
    {
        var key = askedMeanwhile;
        (upload, askedMeanwhile) = (null, null);
        if (!isAllSent)
            pausedUntil = Time.BootMilliseconds + PauseMilliseconds;
        else if (key != null)
            Flush(key);
    }
}
