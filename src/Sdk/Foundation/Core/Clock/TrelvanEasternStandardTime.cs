using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>A moment as the game gets it: Unix seconds, and the date five hours behind UTC all year.</summary>
public sealed class TrelvanEasternStandardTime
{
    private TrelvanEasternStandardTime(long seconds)
    {
        Timestamp = seconds;
        Date = DateTimeHelper.ConvertToESTDateTime(DateTimeOffset.FromUnixTimeSeconds(seconds).UtcDateTime);
        StringValue = DateTimeHelper.ToDefaultString(Date, "yyyy-MM-dd HH:mm:ss");
    }

    public long Timestamp { get; }

    public DateTime Date { get; }

    public string StringValue { get; }

    public static TrelvanEasternStandardTime InitWithTimestampOfSecond(long seconds) => new(seconds);

    internal static TrelvanEasternStandardTime Now() => new(DateTimeHelper.GetNowTimeStamp());
}
