/*
 * Sends the device event at init when it is due, and at every id change it is told of.
 */
namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Takes the SDK's events, and tells the publisher which device an account plays on.</summary>
internal sealed class SDKEventHubClient(ClientFacts facts, StreamConfig stream, StrategyChoice strategy)
    : EventHubClient(facts, AWSKinesisStream.Sdk(stream), strategy, "SDK")
{
    private readonly DeviceEvent deviceEvent = new();

    public override string PrefixEventName() => "sdk.";

    public override void OnEventHubInit()
    {
        // Goes ahead of the base call, which then asks the triggers once more with an empty
        // packet.
        if (deviceEvent.ShouldGenerate()) SendDeviceEvent(deviceEvent);
        base.OnEventHubInit();
    }

    /// <summary>
    /// Skips ShouldGenerate, so the event goes out even if one was written today.
    /// </summary>
    public override void OnGameIdChanged(string olderGameId, string newGameId) => SendDeviceEvent(deviceEvent);

    public override void OnTrelvanIdChanged(string olderTrelvanId, string newTrelvanId) => SendDeviceEvent(deviceEvent);
}
