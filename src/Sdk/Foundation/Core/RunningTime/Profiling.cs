/*
 * Reads the settings for log files and failed calls from the configuration's JSON text.
 * ParseFromJson starts from the defaults and replaces both parts if there is a profiling block.
 * Read handles each inner block by itself, so a broken one falls back to its defaults without
 * touching the other.
 */
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>What the publisher wants to hear of a running client. Whatever the configuration leaves out is on.</summary>
public sealed class Profiling
{
    public FlowLog flowLog { get; private set; } = new();

    public RemoteApi remoteApi { get; private set; } = new();

    public static Profiling ParseFromJson(string metaData)
    {
        var profiling = new Profiling();
        try
        {
            if (Json.ParseObject(metaData)["profiling"] is not JObject block) return profiling;
            // A missing "off" becomes 0, which leaves the log open, as only 1 closes it. Without a
            // "vips" array the list is null, not empty.
            profiling.flowLog = Read(block["flow_log"], x => new FlowLog((int?)x["off"] ?? 0, (x["vips"] as JArray)?.Select(id => (string)id!).ToList()));
            profiling.remoteApi = Read(block["remote_api"], x => new RemoteApi((int?)x["off"] ?? 0, (int?)x["filter"] ?? RemoteApi.DefaultFilter));
        }
        catch (Exception e)
        {
            Log.Error("The configuration's profiling block can't be read: " + e.GetType().Name);
        }
        return profiling;
    }

    private static T Read<T>(JToken? block, Func<JObject, T> read) where T : new()
    {
        try
        {
            return block is JObject value ? read(value) : new T();
        }
        catch (Exception e)
        {
            Log.Error($"The configuration's block {typeof(T).Name} can't be read: {e.GetType().Name}");
            return new T();
        }
    }
}
