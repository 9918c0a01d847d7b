using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.EventCollection;

namespace Hushery.Sdk.Tests;

/// <summary>Stands in for the platform's recorders, and notes what they are asked to do.</summary>
internal sealed class RecordingRecorder : IEventRecorderHelper
{
    public const string Time = "2026-01-01T12:00:00.000Z";

    /// <summary>"folder/stream name" for a record, "folder/stream ↑" for an upload.</summary>
    public List<string> Calls { get; } = [];

    public List<string> Records { get; } = [];

    /// <summary>Recording raises.</summary>
    public bool IsBroken { get; set; }

    /// <summary>The member "event" of each record with this name.</summary>
    public IEnumerable<JToken> Named(string name) => Records.Select(x => Json.ParseObject(x)["event"]!).Where(x => (string?)x["name"] == name);

    /// <summary>The calls since this was last asked.</summary>
    public string[] Take()
    {
        string[] calls = [.. Calls];
        Calls.Clear();
        return calls;
    }

    public IStreamService CreateRecorder(StreamConfig stream, string directory) => new Recorder(this, $"{Path.GetFileName(directory)}/{stream.StreamName}");

    public string GetAWSServerTimestamp() => Time;

    private sealed class Recorder(RecordingRecorder owner, string name) : IStreamService
    {
        public void Write(string record)
        {
            if (owner.IsBroken)
                throw new InvalidOperationException("Nothing can be recorded.");
            owner.Records.Add(record);
            owner.Calls.Add($"{name} {JObject.Parse(record)["event"]!["name"]}");
        }

        public void Flush() => owner.Calls.Add(name + " ↑");
    }
}
