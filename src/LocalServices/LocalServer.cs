namespace Hushery.LocalServices;

/// <summary>
/// Stands in for the publisher's services, the game server and the resource server, all on one port of this machine.
/// </summary>
public sealed class LocalServer : IAsyncDisposable
{
    private const int MostRequestsKept = 1000;

    private readonly ServiceContext services;
    private readonly WebHost host;
    private readonly CancellationTokenSource stopping = new();
    private readonly Queue<RecordedRequest> requests = new();
    private readonly PreparedReplies prepared;
    private readonly Task opening;

    private LocalServer(LocalServerOptions options)
    {
        var log = options.Log ?? Console.Error.WriteLine;
        Clock = new ServiceClock(options.Clock);

        var scenario = options.Scenario;
        var delay = scenario?.Delay ?? TimeSpan.Zero;
        host = new WebHost(options.PreferredPort, isOpenLater: delay > TimeSpan.Zero, Answer, log);
        Port = host.Port;
        Address = $"http://127.0.0.1:{Port}";
        Time = new TimeAnswers(Clock);

        services = new ServiceContext(options, Address, Clock, log);
        Publisher = new PublisherServices(services);
        Game = new GameServices(services);
        Resources = new ResourceServices(options.ServedFolder, scenario?.BytesPerSecond ?? 0);
        prepared = new PreparedReplies(Resources, scenario?.FirstReplyForEachFile);
        ReplyToAll = scenario?.ReplyToAll;
        foreach (var (path, reply) in scenario?.Replies ?? [])
            Prepare(path, reply);
        scenario?.Prepare?.Invoke(this);

        var time = Clock.Now + delay;
        // Whoever connects before it is open waits in the port's queue.
        opening = Task.Run(() => Open(time));
    }

    /// <summary>Base address without a slash at its end.</summary>
    public string Address { get; }

    public int Port { get; }

    /// <summary>UDP port of the time answers.</summary>
    public int TimePort => Time.Port;

    public ServiceClock Clock { get; }

    public PublisherServices Publisher { get; }

    public GameServices Game { get; }

    public ResourceServices Resources { get; }

    public TimeAnswers Time { get; }

    /// <summary>The latest requests, oldest first, when the options ask for them.</summary>
    public IReadOnlyList<RecordedRequest> Requests
    {
        get
        {
            if (!services.Options.RecordsRequests)
                throw new InvalidOperationException($"This server was started without {nameof(LocalServerOptions.RecordsRequests)}.");
            lock (requests)
                return requests.ToArray();
        }
    }

    /// <summary>Picks a reply by the whole request, or with null the ordinary one. It is called on the server's threads.</summary>
    public Func<RecordedRequest, PreparedReply?>? ReplyTo { get; set; }

    /// <summary>Answers every request while it is set; replies prepared for a path go first.</summary>
    public PreparedReply? ReplyToAll { get; set; }

    /// <summary>The key of the configuration's enciphered member: 32 bytes in Base64.</summary>
    public string MetaKey => Area<KeyArea>().MetaKey;

    /// <summary>Opens the port before it returns, unless the scenario delays that.</summary>
    public static LocalServer Start(LocalServerOptions options) => new(options);

    /// <summary>Answers the next request for the path. Several for one path are used in order.</summary>
    /// <param name="path">Without query; version folders may be left out. Or a bundle's file name, such as "assets/bundle/lua.ab".</param>
    public void Prepare(string path, PreparedReply reply) => prepared.Add(path, reply);

    /// <summary>Answers every request for the path until it is taken away. What <see cref="Prepare"/> was given goes first.</summary>
    public void PrepareStanding(string path, PreparedReply reply) => prepared.Stand(path, reply);

    /// <summary>Leaves the path to its ordinary answer again.</summary>
    public void TakeAway(string path) => prepared.Remove(path);

    /// <summary>The key that signs requests of this game, made when it is first asked for.</summary>
    public string SecretKey(string gameId) => Area<KeyArea>().SigningKey(gameId);

    /// <summary>One of the areas, for a test or a scenario to read or change its state.</summary>
    public T Area<T>()
        where T : ServiceArea => services.Area<T>();

    public void Stop() => Task.Run(async () => await DisposeAsync()).GetAwaiter().GetResult();

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync();
        await opening;
        await host.DisposeAsync();
        Time.Dispose();
        services.Store.Dispose();
        services.Folder.Dispose();
    }

    /// <summary>The time passes on the services' clock, which tests may drive. Stopping the server ends it.</summary>
    internal Task Wait(TimeSpan time) => WaitUntil(Clock.Now + time);

    private async Task WaitUntil(DateTimeOffset time)
    {
        while (Clock.Now < time && !stopping.IsCancellationRequested)
            await Task.Delay(10);
    }

    private async Task Open(DateTimeOffset time)
    {
        await WaitUntil(time);
        if (stopping.IsCancellationRequested)
            return;
        await host.Open();
        _ = Time.Run();
    }

    private Task<ServiceReply> Answer(RecordedRequest request, CancellationToken aborted)
    {
        if (services.Options.RecordsRequests)
            Record(request);

        var ordinary = new PreparedReply.OrdinaryReplies(
            () => AnswerOrdinarily(request), (code, message) => Refuse(request, code, message));
        return (prepared.Take(request.Path) ?? ReplyTo?.Invoke(request) ?? ReplyToAll)?.Make(ordinary, aborted) ?? Task.FromResult(ordinary.Answer());
    }

    private void Record(RecordedRequest request)
    {
        lock (requests)
        {
            requests.Enqueue(request);
            if (requests.Count > MostRequestsKept)
                requests.Dequeue();
        }
    }

    private ServiceReply AnswerOrdinarily(RecordedRequest request) =>
        services.Routes.Answer(request)
        ?? (GameProtocol.IsCall(request.Path) ? GameProtocol.AnswerUnknown(request)
            : ResourceServices.Serves(request.Path) ? Resources.Answer(request)
            : PublisherProtocol.AnswerUnknown(request, services));

    private static ServiceReply Refuse(RecordedRequest request, int code, string message) =>
        GameProtocol.IsCall(request.Path) ? GameProtocol.Envelope(code, message) : PublisherProtocol.Envelope(code);
}
