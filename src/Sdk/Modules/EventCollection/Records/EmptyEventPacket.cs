namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Asks the triggers whether an upload is due, without an event.</summary>
internal sealed class EmptyEventPacket() : EventPacket(new("", "", "", "", ""), new RawEvent("", null), "", 0, "")
{
    public override int GetCount() => 0;
}
