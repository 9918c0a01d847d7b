namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>A device event goes up at once.</summary>
internal sealed class DeviceEventTrigger : Trigger
{
    public bool ShouldFlush(EventPacket packet, EventStrategyConfig strategy) => packet.Name == AbstractDeviceEvent.Name;

    public string FlushCondition() => "device event";
}
