using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Sends the SDK's own events.</summary>
public sealed class InternalEventCollection
{
    public delegate void EventClient(InternalEvent internalEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance);

    private static readonly ProcessWide<EventClient?> client = new(() => null);

    /// <summary>Takes the events; without one they are dropped.</summary>
    public static EventClient? Client { get => client.Value; set => client.Value = value; }

    public void PushWithPlanB(InternalEvent internalEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance) =>
        GameCall.Run(() => Client?.Invoke(internalEvent, escalation, importance));
}
