using System.Net;

namespace Hushery.Engine;

/// <summary>A reply read as it arrives, for pool threads.</summary>
public sealed class HttpDownload : IDisposable
{
    private readonly CancellationTokenSource stop = new();
    private HttpResponseMessage? reply;
    private Stream? body;

    internal HttpDownload(HttpRequest request) => Request = request;

    /// <summary>How long a connection may stand still before that is a failure.</summary>
    internal TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    public HttpRequest Request { get; }

    public int Status => (int)(reply?.StatusCode ?? 0);

    /// <summary>The announced length of this body, -1 when unknown.</summary>
    public long Length => reply?.Content.Headers.ContentLength ?? -1;

    /// <summary>Whether the body is what follows this many bytes of a file. A server may send another part than the one asked for.</summary>
    /// <param name="total">The length that the file had, 0 when unknown.</param>
    public bool Continues(long offset, long total) =>
        reply is { StatusCode: HttpStatusCode.PartialContent, Content.Headers.ContentRange: { } range }
        && range.From == offset && (total == 0 || (range.Length ?? total) == total);

    /// <summary>Sends the request and waits for the reply's headers.</summary>
    /// <exception cref="HttpFailure">No connection, a status of 400 or above, or a redirect that isn't followed.</exception>
    public void Connect()
    {
        reply = Wait(stop => HttpExchange.Send(Request, stop));
        if (Status >= 300)
            throw new HttpFailure(HttpExchange.Describe(reply.StatusCode) + (Status < 400 ? ", which is not followed" : ""), Status);
        if (reply.Content.Headers.ContentType?.MediaType == "text/html")
            Log.Warning($"A web page came in place of '{Request.Url}'.");
        body = Wait(reply.Content.ReadAsStreamAsync);
    }

    /// <summary>Waits for the next bytes; 0 when the server ended the body, be it before the announced length.</summary>
    /// <exception cref="HttpFailure">The connection broke, stood still or was aborted, or a body without a length was cut.</exception>
    public int Read(byte[] buffer)
    {
        var from = body ?? throw new InvalidOperationException("The download is not connected.");
        return Wait(async stop =>
        {
            try
            {
                return await from.ReadAsync(buffer, stop).ConfigureAwait(false);
            }
            catch (HttpIOException e) when (e.HttpRequestError == HttpRequestError.ResponseEnded && Length >= 0)
            {
                return 0;
            }
        });
    }

    /// <summary>Makes the waiting call, and every later one, fail. Any thread.</summary>
    public void Abort() => stop.Cancel();

    public void Dispose() => reply?.Dispose();

    private T Wait<T>(Func<CancellationToken, Task<T>> step)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        patience.CancelAfter(Patience);
        try
        {
            return step(patience.Token).GetAwaiter().GetResult();
        }
        catch (Exception) when (stop.IsCancellationRequested)
        {
            throw new HttpFailure("Request aborted");
        }
        catch (OperationCanceledException)
        {
            throw new HttpFailure($"No data for {Patience.TotalSeconds} seconds");
        }
        catch (Exception e) when (e is not HttpFailure)
        {
            throw new HttpFailure(e.GetBaseException().Message, 0, e);
        }
    }
}
