namespace Trelvan.SDK.Modules.EventCollection;

internal sealed class SingleEventPacket(EventPacketContext context, RawEvent rawEvent, string ip, int level, string gameVersionName)
    : EventPacket(context, rawEvent, ip, level, gameVersionName)
{
    public override int GetCount() => 1;
}
