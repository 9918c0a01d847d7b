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
            profiling.flowLog = Read(block["flow_log"], x => new FlowLog((int?)x["off"] ?? 0, (x["vips"] as JArray)?.Select(id => (string)id!).ToList()));
            profiling.remoteApi = Read(block["remote_api"], x => new RemoteApi((int?)x["off"] ?? 0, (int?)x["filter"] ?? RemoteApi.DefaultFilter));
        }
        catch (Exception e)
        {
            UniformLogger.Error("Profiling", "The profiling block can't be read: " + e.GetType().Name);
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
            UniformLogger.Error(typeof(T).Name, "The block can't be read: " + e.GetType().Name);
            return new T();
        }
    }
}

/// <summary>Whether the SDK keeps its log in files, and whose files are uploaded.</summary>
public sealed class FlowLog(int off, List<string>? vips)
{
    public FlowLog() : this(0, null)
    {
    }

    public bool IsOpen() => off != 1;

    /// <summary>Account ids.</summary>
    public List<string>? GetVips() => vips;
}

/// <summary>Which failed calls are reported as events.</summary>
public sealed class RemoteApi(int off, int filter)
{
    internal const int DefaultFilter = 24;

    public RemoteApi() : this(0, DefaultFilter)
    {
    }

    public bool IsOpen() => off != 1;

    // One bit for each class of status, from 1xx in bit 0 to 5xx in bit 4.
    public bool IsValidResponseCode(int code) => code switch
    {
        200 => false,
        < 100 or > 599 => true,
        _ => (filter >> (code / 100 - 1) & 1) != 0,
    };
}
