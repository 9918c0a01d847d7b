using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Uploads when the last upload is longer ago than the cycle. It has no timer: it is asked at events and at the start.</summary>
internal sealed class FlushingCycleTrigger(string typeName) : Trigger
{
    private readonly LocalStorage storage = new();
    private readonly string timeKey = typeName + "trelvan.sdk.ec.last.flush.timestamp";

    private long SecondsPassed => DateTimeHelper.GetNowTimeStamp() - storage.ReadLong(timeKey);

    public bool ShouldFlush(EventPacket packet, EventStrategyConfig strategy) => SecondsPassed > strategy.SendInternal * TimeSpan.SecondsPerMinute;

    public void OnFlush() => storage.WriteLong(timeKey, DateTimeHelper.GetNowTimeStamp());

    public string FlushCondition() => $"{SecondsPassed} s since the last {typeName} upload";
}
