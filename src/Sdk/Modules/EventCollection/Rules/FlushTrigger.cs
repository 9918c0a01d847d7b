namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Everything goes up at once. Only a device event waits, for the event that follows it.</summary>
internal sealed class FlushTrigger : Trigger
{
    public bool ShouldFlush(EventPacket packet, EventStrategyConfig strategy) => packet.Name != AbstractDeviceEvent.Name;

    public string FlushCondition() => "no device event";
}
