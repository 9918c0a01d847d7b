namespace Hushery.Engine;

/// <summary>One request on its way and, once done, its outcome. Belongs to the main thread.</summary>
public sealed class HttpTransfer : IOperation
{
    /// <summary>In bytes. What is larger is a file, and read by an <see cref="HttpDownload"/>.</summary>
    internal const int LargestBody = 64 << 20;

    private static readonly Dictionary<string, string> noHeaders = [];

    private readonly CancellationTokenSource stop = new();
    private readonly Action<HttpTransfer>? completed;
    private readonly float started = Time.RealTime;
    private readonly PendingWork work;
    private long received, announced;

    internal HttpTransfer(HttpRequest request, Action<HttpTransfer>? completed) =>
        (Request, this.completed, work) = (request, completed, PendingWork.Begin(request.Url));

    public HttpRequest Request { get; }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : Announced > 0 ? Math.Min(1, (float)Received / Announced) : 0;

    /// <summary>0 until a whole reply came.</summary>
    public int Status { get; private set; }

    /// <summary>The reply's headers; names are found in any letter case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; private set; } = noHeaders;

    /// <summary>The reply's bytes, those of a failed status too.</summary>
    public byte[] Body { get; private set; } = [];

    /// <summary>The body read as UTF-8, without a byte-order mark.</summary>
    public string Text => Files.ToText(Body);

    /// <summary>Why there is no reply, or which failed status came; "" for a success.</summary>
    public string Error { get; private set; } = "";

    /// <summary>Done without a whole reply: not reached, broken off, timed out or aborted.</summary>
    public bool NoReply { get; private set; }

    /// <summary>The reply's status is 400 or above.</summary>
    public bool StatusIsFailure => Status >= 400;

    /// <summary>Bytes of the body so far.</summary>
    public long Received => Volatile.Read(ref received);

    /// <summary>The length that the reply announced, 0 when it didn't.</summary>
    public long Announced => Volatile.Read(ref announced);

    internal bool IsSettled => !work.IsPending;

    /// <summary>Breaks the transfer off; it completes as one without a reply. No effect once it is done.</summary>
    public void Abort() => Fail("Request aborted");

    internal void CheckTime()
    {
        if (Request.TimeoutSeconds > 0 && Time.RealTime - started >= Request.TimeoutSeconds)
            Fail("Request timeout");
    }

    /// <summary>Ends the transfer without telling anyone.</summary>
    internal void Forget()
    {
        work.End();
        stop.Cancel();
    }

    internal async Task Run()
    {
        try
        {
            using var reply = await HttpExchange.Send(Request, stop.Token).ConfigureAwait(false);
            Volatile.Write(ref announced, reply.Content.Headers.ContentLength ?? 0);
            var body = await ReadBody(reply).ConfigureAwait(false);
            var headers = HttpExchange.Headers(reply);
            Settle(() =>
            {
                (Status, Headers, Body) = ((int)reply.StatusCode, headers, body);
                if (StatusIsFailure)
                    Error = HttpExchange.Describe(reply.StatusCode);
            });
        }
        catch (Exception e)
        {
            Fail(e.GetBaseException().Message);
        }
    }

    private async Task<byte[]> ReadBody(HttpResponseMessage reply)
    {
        using var stream = await reply.Content.ReadAsStreamAsync(stop.Token).ConfigureAwait(false);
        var body = new MemoryStream();
        var buffer = new byte[16384];
        int count;
        while ((count = await stream.ReadAsync(buffer, stop.Token).ConfigureAwait(false)) > 0)
        {
            body.Write(buffer, 0, count);
            if (Interlocked.Add(ref received, count) <= LargestBody)
                continue;
            var error = $"The reply is larger than {LargestBody >> 20} MiB";
            Log.Warning($"{error}: {reply.RequestMessage?.RequestUri?.Host}");
            throw new HttpFailure(error);
        }
        return body.ToArray();
    }

    private void Fail(string error)
    {
        if (Settle(() => (NoReply, Error) = (true, error)))
            stop.Cancel();
    }

    private bool Settle(Action outcome) => work.End(() =>
    {
        outcome();
        IsDone = true;
        completed?.Invoke(this);
    });
}
