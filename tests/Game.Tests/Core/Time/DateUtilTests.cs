/*
 * Checks conversions between Unix seconds, local dates and display texts under a manual clock and
 * three time zones, then the reading of date texts and the formatting of long durations.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class DateUtilTests : CoreTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(13)]
    [InlineData(-5)]
    public void UnixTimesBecomeLocalDatesAndTexts(int hours)
    {
        var now = new DateTimeOffset(2024, 3, 1, 12, 0, 0, TimeSpan.FromHours(hours));
        // The clock stands 600 ms past the second, which tells rounding from cutting:
        // GetTimeStamp(true) gives the next second, while the date text stays at 12:00:00. The
        // custom zone makes the results independent of the machine.
        Time.Clock = new ManualClock(now.AddMilliseconds(600)) { Zone = TimeZoneInfo.CreateCustomTimeZone("Here", now.Offset, null, null) };
        var unix = now.ToUnixTimeSeconds();

        Assert.Equal("2024/03/01 12:00:00", DateUtil.getCurrentDateTime());
        Assert.Equal("2024-03-01 12:00:00", DateUtil.NormalizeTimpstamp0(unix));
        Assert.Equal(unix + 1, DateUtil.GetTimeStamp(true));
        Assert.Equal("12:00", DateUtil.StampToDateTime1($"{unix}"));
        Assert.Equal("3天前", DateUtil.StampToDateTime1($"{unix - 3 * 86400}"));
        Assert.Equal(60, DateUtil.StampToDateTime($"{unix - 60}"));
        // 1 March 2024 is a Friday, day 5 counted from Sunday as 0.
        Assert.Equal(5, DateUtil.GetWeekDay(unix));
        Assert.Equal(unix, DateUtil.GetTimeStampFromDate(DateUtil.ConvertIntDateTime(unix)));
    }

    [Fact]
    public void DateTextsAreReadLeniently()
    {
        var noon = new DateTime(2024, 3, 1, 12, 0, 0);

        Assert.Equal(noon, DateUtil.ConvertToDateTime("2024-03-01 12:00:00"));
        Assert.Equal(DateTime.MinValue, DateUtil.ConvertToDateTime("soon"));
        // The second date is subtracted from the first, and -30.5 is cut towards zero.
        Assert.Equal(-30, DateUtil.StampToDateTime2(noon, noon.AddSeconds(30.5)));
        // Hours do not roll over into days: 360125 s are 100 hours, 2 minutes and 5 seconds.
        Assert.Equal("100:02:05", new DateUtil().GetSecondString(360125));
    }
}
