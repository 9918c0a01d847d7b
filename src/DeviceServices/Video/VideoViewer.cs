namespace Hushery.DeviceServices;

/// <summary>Who hears of one video's moments.</summary>
internal sealed record VideoViewer
{
    public Action? Opened { get; init; }

    public Action? Started { get; init; }

    public Action? Ended { get; init; }

    public Action? Rewarded { get; init; }

    public Action? Closed { get; init; }

    /// <summary>In place of all the others, with the reason.</summary>
    public Action<string>? ShowFailed { get; init; }
}
