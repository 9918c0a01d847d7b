/*
 * Checks the play window against the server's time, including windows across midnight: with 22:00
 * to 08:00, play at 23:00 is allowed and at 12:00 forbidden. A missing or unreadable window
 * forbids nothing.
 */
using Trelvan.SDK.Modules.Compliance;

namespace Hushery.Sdk.Tests;

public sealed class ComplianceTests
{
    [Theory]
    [InlineData("08:00", "22:00", "07:59", true)]
    [InlineData("08:00", "22:00", "08:00", false)]
    [InlineData("08:00", "2020-05-05 22:00", "22:00", false)]
    [InlineData("08:00", "22:00", "22:01", true)]
    [InlineData("22:00", "08:00", "23:00", false)]
    [InlineData("22:00", "08:00", "07:00", false)]
    [InlineData("22:00", "08:00", "12:00", true)]
    [InlineData("20:00", "20:00", "20:00", true)]
    [InlineData("soon", "08:00", "12:00", false)]
    [InlineData(null, null, "12:00", false)]
    public void PlayIsForbiddenOutsideTheWindowByTheServersClock(string? start, string? end, string now, bool isViolation)
    {
        // The parsed time has no zone and so counts as local, which makes now the wall clock of
        // the machine that runs the test.
        var status = new TrelvanComplianceStatus { ServerTime = new DateTimeOffset(DateTime.Parse("2026-01-15 " + now)).ToUnixTimeSeconds() };
        Assert.Equal(isViolation, status.CheckViolation(start == null ? null : new() { Start = start, End = end }));
    }
}
