/*
 * Turns a JSON object with local times and one UTC offset into two moments. Create settles the
 * offset first, because Read needs it to place both ends on the time line. An end that is missing
 * or malformed becomes null rather than an exception, and the other end is still read.
 */
using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.AppConf;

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
            // A missing offset and an empty one both come here; the default is fixed and does not
            // follow daylight saving.
            UniformLogger.Warn(Tag, "Json offset data is null, using default.");
            offset = DefaultOffset;
        }
        return new TrelvanTimePeriod { StartAt = Read(value, "startAt", offset), EndAt = Read(value, "endAt", offset) };
    }

    private static TrelvanEasternStandardTime? Read(JObject value, string key, string offset)
    {
        var text = (string?)value[key];
        if (string.IsNullOrEmpty(text)) return null;
        // Month, day, hour and minute may have one digit, but seconds are not accepted. A time of
        // 9:30 with the offset -05:00 becomes 14:30 UTC; text in another form is logged and gives
        // null.
        if (DateTimeOffset.TryParseExact(text + " " + offset, "yyyy-M-d H:m zzz", CultureInfo.InvariantCulture, DateTimeStyles.None, out var moment))
            return TrelvanEasternStandardTime.InitWithTimestampOfSecond(moment.ToUnixTimeSeconds());
        Log.Error($"'{key}' is no time: {text} {offset}");
        return null;
    }
}
