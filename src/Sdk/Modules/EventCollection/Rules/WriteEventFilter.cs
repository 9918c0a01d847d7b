namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Drops the events whose level or name the strategy doesn't want. It sees names before they get their prefix.</summary>
internal sealed class WriteEventFilter(StrategyChoice strategy)
{
    public bool IsEventDiscard(EventPacket packet)
    {
        var current = strategy.Current;
        return !HasWantedLevel(packet, current) || current.EventNameFilters.Matches(packet.Name);
    }

    // Level 0 shifts round to bit 31, which no mask has.
    private static bool HasWantedLevel(EventPacket packet, EventStrategyConfig strategy) =>
        packet.Name == AbstractDeviceEvent.Name || (strategy.EventLevel & (1 << (packet.Level - 1))) != 0;
}
