using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The configuration's "streams": key id, secret, and "region;name" for the SDK and for the game.</summary>
internal sealed class AWSKinesisStreamConfig(JArray streams)
{
    public StreamConfig GenerateSdkStreamConfig() => Generate(2, "SDKRecord");

    public StreamConfig GenerateGameStreamConfig() => Generate(3, "GameRecord");

    private StreamConfig Generate(int entry, string recorderForKey)
    {
        var place = streams.GetString(entry).Split(';');
        if (place.Length < 2) Log.Error($"The stream of {recorderForKey} has no name.");
        return new StreamConfig
        {
            AccessKeyId = streams.GetString(0),
            SecretKey = streams.GetString(1),
            Region = place[0],
            StreamName = place.ElementAtOrDefault(1) ?? "",
            RecorderForKey = recorderForKey,
        };
    }
}
