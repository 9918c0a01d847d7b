using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.EventCollection;
using Trelvan.SDK.Utils.Common;

namespace Helper.EventCollection;

/// <summary>The game's way into the SDK's event collection. Events that come before <see cref="Init"/> are dropped.</summary>
public class EventCollectionHelper
{
    private const string EventList = "PelluxConfig";

    private static readonly ProcessWide<EventCollectionHelper> sInstance = new(() => new EventCollectionHelper());

    private TrelvanEventCollection? collection;
    private bool hasPrepared;

    public static EventCollectionHelper SharedInstance() => sInstance.Value;

    /// <summary>Call whenever the SDK has loaded its configuration: every start of it has a new collector.</summary>
    public void Init() => DrovikInstance.Get().PrepareEventCollection(OnPrepared);

    public void OnPrepared(TrelvanError error)
    {
        hasPrepared = error.IsNone();
        // Kept, not asked for at each event: while the SDK starts anew, that would make a module with the old client.
        collection = DrovikInstance.Get().GetPreparedEventCollection();
        collection.EventCollector().Initialize(LoadPredefinedEvents());
    }

    /// <summary>Pushes a listed event.</summary>
    /// <param name="importance">Not used: the list's counts.</param>
    public void Push(string name, JObject? value, TrelvanEventImportance importance, TrelvanEventEscalation escalation)
    {
        if (hasPrepared)
            collection?.EventCollector().Push(name, value, escalation);
    }

    /// <summary>Pushes an event of any name.</summary>
    public void PushWithUnLimit(string name, JObject? value, TrelvanEventImportance importance, TrelvanEventEscalation escalation)
    {
        if (hasPrepared)
            collection?.UnmanagedEventCollector().Push(name, value, importance, escalation);
    }

    public List<TrelvanPredefinedEvent> LoadPredefinedEvents()
    {
        if (Resources.Load<TextAsset>(EventList) is { } resource)
            return ReadPredefinedEvents(resource.Text);

        TrelvanLog.Error("The resource '{0}' is missing.", EventList);
        return [];
    }

    public TrelvanEventImportance GetEventImportance(JObject element) => (element["importance"] as JValue)?.Value switch
    {
        "basic" => TrelvanEventImportance.Basic,
        "important" => TrelvanEventImportance.Important,
        "crucial" => TrelvanEventImportance.Crucial,
        _ => TrelvanEventImportance.Undefined,
    };

    /// <summary>An entry without a name is skipped; one without a known importance ends the list.</summary>
    internal List<TrelvanPredefinedEvent> ReadPredefinedEvents(string text)
    {
        var events = new List<TrelvanPredefinedEvent>();
        foreach (var entry in EntriesOf(text))
        {
            if (entry is not JObject element || element["name"] is not JValue { Value: string name })
            {
                TrelvanLog.Error("An event can't be read. Please check '{0}'.", EventList);
                continue;
            }
            var importance = GetEventImportance(element);
            if (importance == TrelvanEventImportance.Undefined)
            {
                TrelvanLog.Error("The importance of the event '{0}' is misconfigured.", name);
                break;
            }
            events.Add(new(name, importance));
            TrelvanLog.Debug("event:({0},{1})", name, importance);
        }
        return events;
    }

    private static JArray EntriesOf(string text)
    {
        try
        {
            return JObject.Parse(text).SelectToken("EventCollection.events") as JArray ?? throw new JsonException($"'{EventList}' lists no events.");
        }
        catch (JsonException failure)
        {
            TrelvanLog.Exception(failure);
            return [];
        }
    }
}
