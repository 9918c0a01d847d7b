namespace Hushery.LocalServices;

/// <summary>What the areas of one server share, and the way from one of them to another.</summary>
internal sealed class ServiceContext
{
    private readonly Dictionary<Type, ServiceArea> areasByType;

    public ServiceContext(LocalServerOptions options, string address, ServiceClock clock, Action<string> log)
    {
        Options = options;
        Address = address;
        Clock = clock;
        Log = log;
        Store = new ServiceStore(options.DataFolder, clock, log);
        Files = new ServerFiles(options.ServerFolder, log);
        Routes = new Routes(this);
        Areas = AreaList.Create(this);
        areasByType = Areas.ToDictionary(area => area.GetType());
        foreach (var area in Areas)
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

    public ServerFiles Files { get; }

    public Routes Routes { get; }

    private ServiceArea[] Areas { get; }

    public T Area<T>()
        where T : ServiceArea => (T)areasByType[typeof(T)];

    /// <summary>An area that fails to start is logged, and doesn't keep the others from it.</summary>
    public void StartAreas()
    {
        foreach (var area in Areas)
        {
            try
            {
                Store.Use(area.Start);
            }
            catch (Exception failure)
            {
                Log($"Local services: {area.GetType().Name} could not start: {failure}");
            }
        }
    }
}
