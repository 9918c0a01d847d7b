namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The default client's device event.</summary>
internal sealed class DailyDeviceEvent() : AbstractDeviceEvent("trelvan.sdk.ec.daily.device.event.last.send.timestamp");
