namespace Trelvan.SDK.Core;

/// <summary>May be given to a module; its device id then replaces the SDK's.</summary>
public sealed class TrelvanContent
{
    public string DeviceId { get; set; } = "";
}
