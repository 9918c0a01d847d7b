namespace Hushery.Engine;

/// <summary>The one way to HTTP servers.</summary>
public sealed class HttpTransport
{
    private readonly List<HttpTransfer> running = [];

    private HttpTransport() => ProcessState.Register(() =>
    {
        foreach (var transfer in running)
            transfer.Forget();
        running.Clear();
        (Handler, Guard) = (null, null);
    });

    public static HttpTransport Shared { get; } = new();

    /// <summary>Answers in place of the network when set. For tests.</summary>
    public static HttpMessageHandler? Handler { get; set; }

    /// <summary>Raises for an address that must not be reached. Any thread asks it, before each request, redirect and socket.</summary>
    public static Action<Uri>? Guard { get; set; }

    /// <summary>Starts a transfer. It completes on the main thread in a later frame, never inside this call.</summary>
    public HttpTransfer Send(HttpRequest request, Action<HttpTransfer>? done = null)
    {
        var transfer = new HttpTransfer(request, done);
        running.Add(transfer);
        Task.Run(transfer.Run);
        return transfer;
    }

    /// <summary>A download that starts with <see cref="HttpDownload.Connect"/>. For pool threads.</summary>
    public HttpDownload OpenStream(HttpRequest request) => new(request);

    /// <summary>Ends transfers whose time is up. The loop calls it once a frame.</summary>
    public static void Tick()
    {
        var running = Shared.running;
        for (var i = running.Count - 1; i >= 0; i--)
        {
            running[i].CheckTime();
            if (running[i].IsSettled)
                running.RemoveAt(i);
        }
    }
}
