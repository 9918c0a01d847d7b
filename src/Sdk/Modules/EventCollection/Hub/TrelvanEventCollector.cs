using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Takes only the events that the game has declared, each with its declared importance.</summary>
public sealed class TrelvanEventCollector(TrelvanUnmanagedEventCollector collector)
{
    private List<TrelvanPredefinedEvent>? predefinedEvents;

    /// <summary>Only the first list counts.</summary>
    public void Initialize(IEnumerable<TrelvanPredefinedEvent>? events) => predefinedEvents ??= [.. events ?? []];

    public void Push(string name, JObject? value, TrelvanEventEscalation escalation)
    {
        if (predefinedEvents == null) Log.Error($"The event '{name}' comes before the list of events.");
        else if (predefinedEvents.Find(x => x.Name == name) is { } declared) collector.Push(name, value, declared.EventImportance, escalation);
        else Log.Error($"The event '{name}' is not registered.");
    }
}
