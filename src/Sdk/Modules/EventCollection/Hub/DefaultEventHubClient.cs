namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Takes the SDK's events before there is a configuration, and uploads each at once.</summary>
internal sealed class DefaultEventHubClient(ClientFacts facts, StrategyChoice strategy)
    : EventHubClient(facts, AWSKinesisStream.Default(), new UploadingTrigger(strategy, new FlushTrigger()))
{
    private readonly DailyDeviceEvent deviceEvent = new();

    public override bool Send(RawEvent rawEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance)
    {
        if (deviceEvent.ShouldGenerate()) SendDeviceEvent(deviceEvent);
        return base.Send(rawEvent, escalation, importance);
    }

    public override string PrefixEventName() => "sdk.";
}
