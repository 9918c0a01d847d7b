namespace Hushery.Engine;

/// <summary>A bundle on its way from the cache or the network. It is polled on the main thread.</summary>
public sealed class BundleRequest : IOperation
{
    private static readonly List<BundleRequest> running = [];

    private readonly BundleFetch fetch;
    private readonly int timeoutSeconds;
    private float deadline;
    private long received;

    static BundleRequest() => ProcessState.Register(() =>
    {
        while (running.Count > 0)
            running[^1].Abort();
    });

    private BundleRequest(BundleFetch fetch, int timeoutSeconds)
    {
        this.fetch = fetch;
        this.timeoutSeconds = timeoutSeconds;
        deadline = Time.RealTime + timeoutSeconds;
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : fetch.Announced > 0 ? (float)fetch.Received / fetch.Announced : 0;

    /// <summary>Downloaded so far; a cached bundle takes none.</summary>
    public long Bytes => fetch.Received;

    /// <summary>Done without a whole reply: not reached, broken off, timed out or aborted.</summary>
    public bool IsNetworkError { get; private set; }

    public bool HasTimedOut { get; private set; }

    /// <summary>The reply's status is 400 or above.</summary>
    public bool IsErrorStatus => Status >= 400;

    /// <summary>Of a reply that was an error; otherwise 0.</summary>
    public int Status { get; private set; }

    /// <summary>"" for a success. A cache that can't be written shows only here.</summary>
    public string Error { get; private set; } = "";

    /// <summary>Null until done, after an error, and when the body was not this bundle.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Starts a request. It completes in a later frame, never inside this call.</summary>
    /// <param name="crc">The CRC-32 of the bundle's file, which is its version too: a copy that is cached under it is taken without asking the server.</param>
    /// <param name="timeoutSeconds">From the last byte that came, on the real-time clock; 0 for none.</param>
    public static BundleRequest Send(string address, uint crc, int timeoutSeconds)
    {
        var request = new BundleRequest(new BundleFetch(address, crc), timeoutSeconds);
        running.Add(request);
        var work = PendingWork.Begin();
        Task.Run(() => request.Run(work));
        return request;
    }

    /// <summary>Ends the request at once as a network error. No effect once it is done.</summary>
    public void Abort() => BreakOff("Request aborted");

    /// <summary>Ends requests whose time is up. The loop calls it once a frame.</summary>
    internal static void Tick()
    {
        for (var i = running.Count - 1; i >= 0; i--)
            running[i].CheckTime();
    }

    private void CheckTime()
    {
        if (fetch.Received != received)
            (received, deadline) = (fetch.Received, Time.RealTime + timeoutSeconds);
        else if (timeoutSeconds > 0 && Time.RealTime >= deadline)
        {
            HasTimedOut = true;
            BreakOff("Request timeout");
        }
    }

    private async Task Run(PendingWork work)
    {
        try
        {
            var file = await fetch.Run().ConfigureAwait(false);
            if (!work.End(() => Succeed(file)))
                file?.Dispose();
        }
        catch (Exception e)
        {
            work.End(() => Fail(e));
        }
    }

    private void BreakOff(string reason)
    {
        Fail(new HttpFailure(reason));
        fetch.Abort();
    }

    private void Succeed(BundleFile? file)
    {
        if (!End())
            file?.Dispose();
        else if (file != null)
            Bundle = new Bundle(file);
    }

    private void Fail(Exception failure)
    {
        if (!End())
            return;
        Status = (failure as HttpFailure)?.Status ?? 0;
        IsNetworkError = failure is HttpFailure && !IsErrorStatus;
        Error = failure is HttpFailure ? failure.Message : $"The bundle cache can't be written: {failure.Message}";
    }

    // The first outcome counts.
    private bool End()
    {
        IsDone = true;
        return running.Remove(this);
    }
}
