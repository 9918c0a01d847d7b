using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface IDeviceIdCreatorHelper
{
    string GetDeviceId(bool isForceUseUUID, bool isSupportOaid);
}

public sealed class DeviceIdCreatorHelper
{
    private static readonly ProcessWide<IDeviceIdCreatorHelper?> platform = new(() => new DesktopPlatform());

    public static IDeviceIdCreatorHelper? Platform { get => platform.Value; set => platform.Value = value; }

    /// <summary>The id that stays with the device over all starts.</summary>
    public string GetDeviceId(bool isForceUseUUID, bool isSupportOaid) => Platform?.GetDeviceId(isForceUseUUID, isSupportOaid) ?? "";
}
