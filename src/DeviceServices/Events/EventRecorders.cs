using System.Globalization;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.EventCollection;

namespace Hushery.DeviceServices;

/// <summary>
/// Makes the recorders that keep the SDK's events on disk and upload them. They are no stand-ins: they speak the public
/// protocol of Amazon Kinesis, to whatever the setting "sdk.eventHost" names.
/// </summary>
public sealed class EventRecorders : IEventRecorderHelper
{
    // Recorders come and go with every configuration; a folder keeps its one store.
    private static readonly Dictionary<string, RecordUploader> folders = [];

    static EventRecorders() => ProcessState.Register(() =>
    {
        foreach (var uploader in folders.Values)
            uploader.Dispose();
        folders.Clear();
    });

    /// <summary>Whether an upload is under way. It needs frames to go on.</summary>
    internal static bool IsUploading => folders.Values.Any(uploader => uploader.IsUploading);

    /// <summary>The server's time when it is known: a signature made by a wrong clock would be refused.</summary>
    internal static DateTimeOffset Now => DateTimeOffset.FromUnixTimeMilliseconds(
        ServerTime.ShareInstance() is var server && server.IsSynchronizedServerTime() ? server.GetSeverTimestamp() : Time.UnixMilliseconds);

    public IStreamService CreateRecorder(StreamConfig stream, string directory)
    {
        var folder = Path.Combine(directory, EventRecorderHelper.WaitingFolder);
        if (!folders.TryGetValue(folder, out var uploader))
            folders[folder] = uploader = new RecordUploader(new RecordStore(folder));
        return new Recorder(stream, uploader);
    }

    public string GetAWSServerTimestamp() => Now.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    private sealed class Recorder(StreamConfig stream, RecordUploader uploader) : IStreamService
    {
        private readonly StreamAddress address = new(stream.Region, stream.StreamName);

        public void Write(string record) => uploader.Store.Write(address, record);

        public void Flush() => uploader.Flush(new StreamKey(stream.AccessKeyId, stream.SecretKey));
    }
}
