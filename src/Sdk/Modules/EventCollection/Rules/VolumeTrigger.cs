using System.Text;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Uploads when too many records, or too many bytes, are waiting. The count outlives the run.</summary>
internal sealed class VolumeTrigger(string type, string volumeDirectory) : Trigger
{
    private const long MiB = 1 << 20;

    private readonly LocalStorage storage = new();
    private readonly string countKey = "trelvan.sdk.ec.record.count" + type;

    public bool ShouldFlush(EventPacket packet, EventStrategyConfig strategy)
    {
        var count = storage.ReadInt(countKey) + packet.GetCount();
        storage.WriteInt(countKey, count);
        return count >= strategy.MaxRecordCount
            || strategy.MaxCacheSize * MiB < FileHelper.GetFileSize(volumeDirectory) + Encoding.UTF8.GetByteCount(packet.Stringify());
    }

    public void OnFlush() => storage.WriteInt(countKey, 0);

    public string FlushCondition() => $"volume of {storage.ReadInt(countKey)} {type} records";
}
