using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The game's way to the hub. It keeps the game client of the moment, so ask for it once the configuration is there.</summary>
public sealed class TrelvanEventCollection(TrelvanConfiguration? configuration, TrelvanContent? content) : AbstractBaseModule(configuration, content)
{
    private readonly TrelvanUnmanagedEventCollector unmanagedEventCollector = new(EventHub.SharedInstance().GameClient());
    private TrelvanEventCollector? eventCollector;

    public TrelvanEventCollector EventCollector() => eventCollector ??= new(unmanagedEventCollector);

    public TrelvanUnmanagedEventCollector UnmanagedEventCollector() => unmanagedEventCollector;

    public override void Destroy()
    {
    }
}
