namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>One reason to upload.</summary>
internal interface Trigger
{
    bool ShouldFlush(EventPacket packet, EventStrategyConfig strategy);

    /// <summary>An upload has begun, for whatever reason.</summary>
    void OnFlush()
    {
    }

    /// <summary>What the last answer rested on, for the log.</summary>
    string FlushCondition();
}
