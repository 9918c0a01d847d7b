using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>The one text by which the publisher's services know this device.</summary>
public sealed class UDIDManager
{
    private static readonly ProcessWide<UDIDManager> instance = new(() => new UDIDManager());

    private string? udid;

    public static UDIDManager SharedInstance() => instance.Value;

    /// <summary>Must run before anything reads the id.</summary>
    public void Init(bool isForceUseUUID, bool isSupportedOaid)
    {
        LogHelper.Basic("UDIDManager", "start to get devices id");
        udid = new DeviceIdCreatorHelper().GetDeviceId(isForceUseUUID, isSupportedOaid);
    }

    public string? GetUDID() => udid;

    public void SetUDID(string? value) => udid = value;
}
