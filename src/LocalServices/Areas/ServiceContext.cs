namespace Hushery.LocalServices;

/// <summary>What the areas of one server share, and the way from one of them to another.</summary>
internal sealed class ServiceContext
{
    private readonly Dictionary<Type, ServiceArea> areasByType;
    private readonly Lock starting = new();
    private readonly Queue<ServiceArea> unstarted;

    public ServiceContext(LocalServerOptions options, string address, ServiceClock clock, Action<string> log)
    {
        Options = options;
        Address = address;
        Clock = clock;
        Log = log;
        Store = new ServiceStore(options.DataFolder, clock, log);
        Folder = new ServiceFolder(options.DataFolder);
        Files = new ServerFiles(options.ServerFolder, log);
        Routes = new Routes(this);
        unstarted = new(AreaList.Create(this));
        areasByType = unstarted.ToDictionary(area => area.GetType());
        foreach (var area in unstarted)
        {
            Store.Define(area.Tables);
            area.Register(Routes);
        }
    }

    public LocalServerOptions Options { get; }

    public string Address { get; }

    public ServiceClock Clock { get; }

    public Action<string> Log { get; }

    public ServiceStore Store { get; }

    public ServiceFolder Folder { get; }

    public ServerFiles Files { get; }

    public Routes Routes { get; }

    public T Area<T>()
        where T : ServiceArea => (T)areasByType[typeof(T)];

    /// <summary>
    /// Put off until a request needs it: at its own start the program asks the store for keys, and would wait behind this.
    /// </summary>
    public void StartAreas()
    {
        lock (starting)
        {
            while (unstarted.TryDequeue(out var area))
                Start(area);
        }
    }

    private void Start(ServiceArea area)
    {
        try
        {
            Store.Use(area.Start);
        }
        catch (Exception failure) when (failure is not ObjectDisposedException)
        {
            // The other areas can do without it.
            Log($"Local services: {area.GetType().Name} could not start: {failure}");
        }
    }
}
