namespace Hushery.Engine;

/// <summary>A reply read as it arrives, for pool threads. Thirty seconds without connection or data are a failure.</summary>
public sealed class HttpDownload : IDisposable
{
    internal HttpDownload(HttpRequest request) => Request = request;

    public HttpRequest Request { get; }

    public int Status { get; private set; }

    /// <summary>The announced length of this body, -1 when unknown.</summary>
    public long Length { get; private set; }

    /// <summary>Sends the request and waits for the reply's headers.</summary>
    /// <exception cref="HttpFailure">No connection, or a status of 400 or above.</exception>
    public void Connect() => throw new NotImplementedException();

    /// <summary>Waits for the next bytes; 0 at the end of the body.</summary>
    /// <exception cref="HttpFailure">The connection broke, stood still or was aborted.</exception>
    public int Read(Span<byte> buffer) => throw new NotImplementedException();

    /// <summary>Makes the waiting call fail. Any thread.</summary>
    public void Abort() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

/// <summary>A download that failed; the status is 0 when no reply came.</summary>
public sealed class HttpFailure(string message, int status = 0, Exception? inner = null) : IOException(message, inner)
{
    public int Status { get; } = status;
}
