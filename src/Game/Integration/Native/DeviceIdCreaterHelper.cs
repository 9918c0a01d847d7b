using Hushery.Engine;

/// <summary>The id that advertising and event logs know this device by.</summary>
public class DeviceIdCreaterHelper
{
    internal const string ClassName = "com.trelvan.wrapper.sdk.deviceid.TrelvanDeviceIdCreator";

    private static DeviceIdCreaterHelper? _Instance;

    private readonly NativeHandle? deviceIdCreator = NativeBridge.Create(ClassName);

    static DeviceIdCreaterHelper() => ProcessState.Register(() => _Instance = null);

    private DeviceIdCreaterHelper() { }

    public static DeviceIdCreaterHelper Instance => _Instance ??= new DeviceIdCreaterHelper();

    public string GetDeviceId(bool isForceUseUUID) => deviceIdCreator?.Call<string>("create", isForceUseUUID, false) ?? "";
}
