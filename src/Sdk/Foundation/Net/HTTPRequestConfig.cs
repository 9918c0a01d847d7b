namespace Trelvan.SDK.Foundation;

/// <summary>How a request is sent. Both time-outs, in milliseconds, add up to the limit for the whole transfer; 0 is none.</summary>
public sealed record HTTPRequestConfig
{
    public int ConnectTimeOut { get; set; } = 15000;

    public int ReadTimeOut { get; set; } = 15000;

    /// <summary>Send once more after a failure.</summary>
    public bool ShouldRetry { get; set; } = true;
}
