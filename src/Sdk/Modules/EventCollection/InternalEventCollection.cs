using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

public enum TrelvanEventImportance { Undefined = 0, Basic = 1, Important = 4, Crucial = 7 }

public enum TrelvanEventEscalation { None, Level1, Level2 }

/// <summary>An event about the SDK itself.</summary>
public sealed class InternalEvent(string name, JObject value)
{
    public string Name => name;

    public JObject Value => value;
}

/// <summary>Sends the SDK's own events.</summary>
public sealed class InternalEventCollection
{
    public delegate void EventClient(InternalEvent internalEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance);

    private static readonly ProcessWide<EventClient?> client = new(() => null);

    /// <summary>Takes the events; without one they are dropped.</summary>
    public static EventClient? Client { get => client.Value; set => client.Value = value; }

    public void PushWithPlanB(InternalEvent internalEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance) =>
        Client?.Invoke(internalEvent, escalation, importance);
}
