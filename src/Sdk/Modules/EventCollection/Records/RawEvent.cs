using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Modules.EventCollection;

public enum TrelvanEventImportance { Undefined = 0, Basic = 1, Important = 4, Crucial = 7 }

/// <summary>Added to an event's importance, it gives the event's level.</summary>
public enum TrelvanEventEscalation { None, Level1, Level2 }

/// <summary>What happened, and when.</summary>
public class RawEvent(string name, JObject? value)
{
    /// <summary>The client that writes the event puts its prefix in front.</summary>
    public string Name { get; internal set; } = name;

    public JObject Value { get; } = value ?? [];

    public string InitTime { get; } = EventRecorderHelper.GetAWSServerTimestamp();
}
