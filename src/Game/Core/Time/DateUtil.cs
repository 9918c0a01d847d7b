using System.Globalization;
using Hushery.Engine;

/// <summary>Turns clock, Unix times and date texts into one another.</summary>
public class DateUtil
{
    public const string yyyyMMdd = "yyyy-MM-dd";
    public const string HHmmss = "HH:mm:ss";
    public const string HHmm = "HH:mm";
    public const string yyyyMMdd_HHmmss = "yyyy/MM/dd HH:mm:ss";
    public const string yyyyMMdd_HHmm = "yyyy/MM/dd HH:mm";
    public const string yyyyMMddHHmmss = "yyyyMMddHHmmss";
    public const string yyyyMMdd__HHmmss = "yyyy-MM-dd HH:mm:ss";

    // Local time of the epoch by the zone's offset of 1970, not today's.
    private static DateTime LocalEpoch => ToLocal(DateTime.UnixEpoch);

    private static DateTime UtcNow => DateTime.UnixEpoch.AddMilliseconds(Time.UnixMilliseconds);
    internal static DateTime Now => ToLocal(UtcNow);

    public static string getCurrentDate() => Text(Now, yyyyMMdd);
    public static string getCurrentDateTime() => Text(Now, yyyyMMdd_HHmmss);
    public static string getCurrentDateTime2() => Text(Now, HHmm);
    public static string getCurrentDateTime5() => Text(Now, yyyyMMddHHmmss);
    public static int getCurrentMouth() => Now.Month;
    public static int getCurrentMouthDays() => DateTime.DaysInMonth(Now.Year, Now.Month);
    public static int getCurrentWeek() => (int)Now.DayOfWeek;

    /// <summary>The server's now in local time.</summary>
    public static DateTime GetCurTime() => LocalEpoch.AddSeconds(GameDataMgr.Instance.GetCurrentUTCTime());

    /// <summary>Whole seconds from a Unix time, given as text, until now.</summary>
    public static long StampToDateTime(string timeStamp) => StampToDateTime2(Now, FromStamp(timeStamp));

    /// <summary>Whole seconds from the second date to the first.</summary>
    public static long StampToDateTime2(DateTime timeStamp1, DateTime timeStamp2) => (long)(timeStamp1 - timeStamp2).TotalSeconds;

    /// <summary>The time of day of a Unix time less than a day away, else how many days ago it was.</summary>
    public static string StampToDateTime1(string timeStamp)
    {
        var date = FromStamp(timeStamp);
        var days = (Now - date).Days;
        return days == 0 ? Text(date, HHmm) : days.ToString(CultureInfo.InvariantCulture) + "天前";
    }

    /// <summary>The current Unix time in seconds, or else in milliseconds.</summary>
    public static long GetTimeStamp(bool bflag)
    {
        var passed = UtcNow - DateTime.UnixEpoch;
        return Convert.ToInt64(bflag ? passed.TotalSeconds : passed.TotalMilliseconds);
    }

    public static string NormalizeTimpstamp0(long timpStamp) => Text(TimpstampToDateTime(timpStamp), yyyyMMdd__HHmmss);
    public static DateTime TimpstampToDateTime(long timpStamp) => LocalEpoch.AddSeconds(timpStamp);

    /// <summary>The date in the text, or the earliest date when there is none.</summary>
    public static DateTime ConvertToDateTime(string? dateString) =>
        DateTime.TryParse(dateString, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;

    public static DateTime GMT5ToLocalTime(string? dateString) => ConvertToDateTime(dateString).ToUniversalTime();

    public static DateTime ConvertIntDateTime(double d) => LocalEpoch.AddSeconds(d);
    public static double ConvertDateTimeInt(DateTime time) => (time - LocalEpoch).TotalSeconds;
    public static long GetTimeStampFromDate(DateTime dateTime) => (long)ConvertDateTimeInt(dateTime);

    // Without any change of zone.
    public static long DateTimeToUnixTimestamp(DateTime dateTime) => Convert.ToInt64((dateTime - DateTime.UnixEpoch).TotalSeconds);
    public static DateTime UnixTimestampToDateTime(DateTime target, long timestamp) =>
        DateTime.SpecifyKind(DateTime.UnixEpoch, target.Kind).AddSeconds(timestamp);

    /// <summary>Monday 1 to Sunday 7.</summary>
    public static int GetWeekDay(long timestamp) => LocalEpoch.AddSeconds(timestamp).GetDayOfWeek();

    public string GetSecondString(int second) => $"{second / 3600:D2}:{second % 3600 / 60:D2}:{second % 60:D2}";

    public void InitFromString(string formatDateTime) { }

    private static DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, Time.Clock.Zone), DateTimeKind.Local);

    private static DateTime FromStamp(string timeStamp) => LocalEpoch.AddSeconds(long.Parse(timeStamp, CultureInfo.InvariantCulture));

    private static string Text(DateTime date, string format) => date.ToString(format, CultureInfo.InvariantCulture);
}

public static class DateTimeExtension
{
    /// <summary>Monday 1 to Sunday 7.</summary>
    public static int GetDayOfWeek(this DateTime timeNow) => timeNow.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)timeNow.DayOfWeek;
}
