using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Decides after each record whether to upload. Triggers behind the first that says yes are not asked.</summary>
internal sealed class UploadingTrigger(StrategyChoice strategy, params Trigger[] triggers)
{
    public bool ShouldFlush(EventPacket packet)
    {
        var current = strategy.Current;
        foreach (var trigger in triggers)
        {
            var isDue = trigger.ShouldFlush(packet, current);
            // The condition's text reads the storage anew.
            if (TrelvanSDKRunningTimeConfig.ENABLE_LOG) UniformLogger.Info(nameof(UploadingTrigger), $"{trigger.FlushCondition()}: {isDue}");
            if (isDue) return true;
        }
        return false;
    }

    public void Flush()
    {
        foreach (var trigger in triggers) trigger.OnFlush();
    }
}
