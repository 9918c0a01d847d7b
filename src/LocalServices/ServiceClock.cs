namespace Hushery.LocalServices;

/// <summary>The one clock of the services. An offset lets them disagree with the client.</summary>
public sealed class ServiceClock(Func<DateTimeOffset>? source = null)
{
    private readonly Func<DateTimeOffset> source = source ?? (() => DateTimeOffset.UtcNow);

    public TimeSpan Offset { get; set; }

    public DateTimeOffset Now => source() + Offset;
}
