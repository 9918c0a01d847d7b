namespace Hushery.Engine;

/// <summary>A download that failed; the status is 0 when no reply came.</summary>
public sealed class HttpFailure(string message, int status = 0, Exception? inner = null) : IOException(message, inner)
{
    public int Status { get; } = status;
}
