using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public sealed class DeviceIdCreatorHelper
{
    /// <summary>The id that stays with the device over all starts. A desktop has none of its own that would do, so both wishes change nothing.</summary>
    public string GetDeviceId(bool isForceUseUUID, bool isSupportOaid) => KeyValueStore.GetDeviceId("trelvan.sdk.device.id", IDsHelper.GetUUID);
}
