namespace Trelvan.SDK.Core;

/// <summary>Which failed calls are reported as events.</summary>
public sealed class RemoteApi(int off, int filter)
{
    internal const int DefaultFilter = 24;

    public RemoteApi() : this(0, DefaultFilter)
    {
    }

    public bool IsOpen() => off != 1;

    // One bit for each class of status, from 1xx in bit 0 to 5xx in bit 4.
    public bool IsValidResponseCode(int code) => code switch
    {
        200 => false,
        < 100 or > 599 => true,
        _ => (filter >> (code / 100 - 1) & 1) != 0,
    };
}
