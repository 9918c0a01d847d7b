using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Takes game events of any name.</summary>
public sealed class TrelvanUnmanagedEventCollector(EventHubClient? channelClient)
{
    public void Push(string name, JObject? value, TrelvanEventImportance importance, TrelvanEventEscalation escalation)
    {
        if (channelClient == null) UniformLogger.Warn(EventHub.Tag, "EventCollection has not inited");
        else channelClient.Send(new EventPackage(new TrelvanEvent(name, value), importance, escalation));
    }
}
