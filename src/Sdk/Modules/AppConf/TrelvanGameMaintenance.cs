using System.Globalization;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>The announced maintenance. What the configuration leaves out stays none.</summary>
public sealed class TrelvanGameMaintenance
{
    private const string Tag = "TrelvanGameMaintenance";

    public string? State { get; private set; }

    public string? Title { get; private set; }

    public string? Message { get; private set; }

    public string? BundleURL { get; private set; }

    public TrelvanTimePeriod? TimePeriod { get; private set; }

    public TrelvanEasternStandardTime? ServerTime { get; private set; }

    internal static TrelvanGameMaintenance Create(string body, TrelvanEasternStandardTime? serverTime)
    {
        var maintenance = new TrelvanGameMaintenance();
        try
        {
            maintenance.Read(Json.ParseObject(body), serverTime);
        }
        catch (Exception e)
        {
            UniformLogger.Error(Tag, "The maintenance can't be read: " + e.GetType().Name);
            maintenance.ServerTime = serverTime ?? TrelvanEasternStandardTime.Now();
        }
        return maintenance;
    }

    private void Read(JObject body, TrelvanEasternStandardTime? serverTime)
    {
        if (body["Update"] is not JObject update)
        {
            UniformLogger.Error(Tag, "Json Update struct is null.");
            return;
        }
        Title = (string?)update["title"];
        Message = (string?)update["message"];
        BundleURL = (string?)update["bundleURL"];
        if (update["isMaintain"] is not JObject isMaintain)
        {
            UniformLogger.Error(Tag, "Json isMaintain struct is null.");
            return;
        }
        State = (string?)isMaintain["state"];
        TimePeriod = TrelvanTimePeriod.Create(isMaintain);
        ServerTime = serverTime ?? TrelvanEasternStandardTime.Now();
    }
}

public sealed class TrelvanTimePeriod
{
    private const string Tag = "TrelvanTimePeriod", DefaultOffset = "-05:00";

    public TrelvanEasternStandardTime? StartAt { get; private init; }

    public TrelvanEasternStandardTime? EndAt { get; private init; }

    internal static TrelvanTimePeriod Create(JObject value)
    {
        var offset = (string?)value["offset"];
        if (string.IsNullOrEmpty(offset))
        {
            UniformLogger.Warn(Tag, "Json offset data is null, using default.");
            offset = DefaultOffset;
        }
        return new TrelvanTimePeriod { StartAt = Read(value, "startAt", offset), EndAt = Read(value, "endAt", offset) };
    }

    private static TrelvanEasternStandardTime? Read(JObject value, string key, string offset)
    {
        var text = (string?)value[key];
        if (string.IsNullOrEmpty(text)) return null;
        if (DateTimeOffset.TryParseExact(text + " " + offset, "yyyy-M-d H:m zzz", CultureInfo.InvariantCulture, DateTimeStyles.None, out var moment))
            return TrelvanEasternStandardTime.InitWithTimestampOfSecond(moment.ToUnixTimeSeconds());
        UniformLogger.Error(Tag, $"'{key}' is no time: {text} {offset}");
        return null;
    }
}
