using System.Globalization;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Time stamps in whole Unix seconds, and the calendar tests built on them.</summary>
public static class DateTimeHelper
{
    private static readonly TimeSpan EasternOffset = TimeSpan.FromHours(-5);

    public static long GetNowTimeStamp() => Time.UnixMilliseconds / 1000;

    /// <summary>The moment in the device's time zone.</summary>
    public static DateTime GetDateTimeFromTimeStamp(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).LocalDateTime;

    public static DateTime TimestampToUtc(long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime;

    public static long GetTimeStampFromDateTimeOffset(DateTimeOffset dateTimeOffset) => dateTimeOffset.ToUnixTimeSeconds();

    public static string ToDefaultString(DateTime dateTime, string format) => dateTime.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>The same moment five hours behind UTC, summer and winter.</summary>
    public static DateTime ConvertToESTDateTime(DateTime dateTime) => new DateTimeOffset(dateTime).ToOffset(EasternOffset).DateTime;

    /// <summary>Whether now is the day after the stamp's, counted from one hour past its midnight.</summary>
    public static bool IsMorrow(long pastTimeStamp)
    {
        var past = GetDateTimeFromTimeStamp(pastTimeStamp);
        var begin = pastTimeStamp + (24 - past.Hour) * 3600 + (59 - past.Minute) * 60 + (59 - past.Second);
        var now = GetNowTimeStamp();
        return begin < now && now < begin + 86400;
    }

    /// <summary>Whether a later calendar day has begun. Year, month and day are each compared on their own.</summary>
    public static bool DoesExceedOneNaturalDay(long pastTimeStamp)
    {
        var past = GetDateTimeFromTimeStamp(pastTimeStamp);
        var today = GetDateTimeFromTimeStamp(GetNowTimeStamp());
        return today.Year > past.Year || today.Month > past.Month || today.Day > past.Day;
    }
}
