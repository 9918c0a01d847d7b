using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>The id that advertising and event logs know this device by.</summary>
[ScriptVisible]
public class DeviceIdCreaterHelper
{
    internal const string ClassName = "com.trelvan.wrapper.sdk.deviceid.TrelvanDeviceIdCreator";

    private static readonly ProcessWide<DeviceIdCreaterHelper> _Instance = new(() => new DeviceIdCreaterHelper());

    private readonly NativeHandle? deviceIdCreator = NativeBridge.Create(ClassName);

    private DeviceIdCreaterHelper() { }

    public static DeviceIdCreaterHelper Instance => _Instance.Value;

    public string GetDeviceId(bool isForceUseUUID) => deviceIdCreator?.Call<string>("create", isForceUseUUID, false) ?? "";
}
