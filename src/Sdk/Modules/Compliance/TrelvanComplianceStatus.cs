using System.Globalization;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Compliance;

public enum TrelvanRealNameMode { Gracefully, Force }

/// <summary>Which of the rules on players' identity and age apply, and what is known of this player.</summary>
public sealed class TrelvanComplianceStatus
{
    private const string Tag = "TrelvanComplianceStatus";

    public bool IsRealNameVerificationEnable { get; init; }

    public TrelvanRealNameMode RealNameMode { get; init; }

    public bool IsGuestRestrictEnable { get; init; }

    public bool IsMinorsRestrictEnable { get; init; }

    public TrelvanRealNameVerificationResult? RealNameVerificationResult { get; init; }

    /// <summary>Unix seconds; 0 when it is unknown, and the device's clock counts.</summary>
    public long ServerTime { get; init; }

    /// <summary>Whether now lies outside the allowed hours. Both ends are inside; a window that can't be read forbids nothing.</summary>
    public bool CheckViolation(TrelvanComplianceTimeRestriction? timeRestriction)
    {
        UniformLogger.Info(Tag, $"Start:{timeRestriction?.Start} End:{timeRestriction?.End}");
        if (TimeOfDay(timeRestriction?.Start) is not { } from || TimeOfDay(timeRestriction?.End) is not { } to)
        {
            Log.Error("The hours allowed to minors can't be read.");
            return false;
        }
        if (ServerTime != 0) UniformLogger.Info(Tag, "use server time");
        var now = DateTimeHelper.GetDateTimeFromTimeStamp(ServerTime != 0 ? ServerTime : DateTimeHelper.GetNowTimeStamp()).TimeOfDay;
        UniformLogger.Info(Tag, $"from:{from.Ticks} to:{to.Ticks} now:{now.Ticks}");

        var isInside = to > from ? from <= now && now <= to : to < from && (now >= from || now <= to);
        UniformLogger.Info(Tag, isInside ? "now >= from && now <= to  == game time!" : "! now >= from && now <= to  ==  no game!");
        return !isInside;
    }

    private static TimeSpan? TimeOfDay(string? text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time.TimeOfDay : null;
}
