/*
 * Gives the push modules their way to the device. Platform must be set before a push module is
 * constructed, because FCM and GeTui modules fetch their client just once, then.
 */
using Hushery.Engine;

namespace Trelvan.SDK.Modules.Push;

public interface IPushNotificationHelper
{
    IPushClient FCM { get; }

    IPushClient GeTui { get; }

    void SendRegisterDeviceInfoToPlatform(string gameId, string accountId, string udid, string uiid);
}

/// <summary>The device's side of push messages.</summary>
public static class PushNotificationHelper
{
    private static readonly ProcessWide<IPushNotificationHelper?> platform = new(() => null);

    public static IPushNotificationHelper? Platform { get => platform.Value; set => platform.Value = value; }
}
