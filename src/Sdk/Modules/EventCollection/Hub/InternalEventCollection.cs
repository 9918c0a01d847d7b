using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Sends the SDK's own events.</summary>
public sealed class InternalEventCollection
{
    /// <summary>Through the SDK client, or the default client while there is none. Any thread.</summary>
    public void PushWithPlanB(InternalEvent internalEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance)
    {
        if (MainThread.IsCurrent) Push();
        else MainThread.Post(Push);

        void Push()
        {
            var hub = EventHub.SharedInstance();
            if (string.IsNullOrEmpty(internalEvent.Name)) UniformLogger.Warn(EventHub.Tag, "event name is null.");
            else if ((hub.InternalClient() ?? hub.DefaultClient()) is { } client) client.Send(internalEvent, escalation, importance);
            else Log.Error($"Nobody takes the event '{internalEvent.Name}'.");
        }
    }
}
