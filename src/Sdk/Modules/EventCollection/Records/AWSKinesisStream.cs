using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>A recorder of the platform for one stream, in one of the SDK's three folders.</summary>
internal sealed class AWSKinesisStream
{
    private readonly IStreamService? streamService;

    private AWSKinesisStream(StreamConfig config, string folder)
    {
        var directory = CacheHelper.GetCacheDirAbsolutePath() + "/EventCollection/" + folder;
        VolumeDirectory = directory + "/" + EventRecorderHelper.WaitingFolder;
        streamService = EventRecorderHelper.Platform?.CreateRecorder(config, directory);
    }

    /// <summary>Where the records wait for their upload.</summary>
    public string VolumeDirectory { get; }

    public static AWSKinesisStream Default() => new(new DefaultStreamConfig(), "default");

    public static AWSKinesisStream Game(StreamConfig config) => new(config, "game");

    public static AWSKinesisStream Sdk(StreamConfig config) => new(config, "sdk");

    // Events are told of in the midst of a login, which must go on without them.
    public void Write(EventPacket packet) => GameCall.Run(() => streamService?.Write(packet.Stringify()));

    public void Flush() => GameCall.Run(() => streamService?.Flush());
}
