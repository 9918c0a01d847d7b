/*
 * Passes the base class's push events on to the device's FCM client, and does nothing for them
 * without one.
 */
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Push;

public sealed class TrelvanFCMPushNotification(TrelvanConfiguration? configuration, TrelvanContent? content) : BasePushNotification(configuration, content)
{
    /// <summary>
    /// Field initializers run before the base constructor, so the client is already there when the
    /// base starts observing notifications.
    /// </summary>
    private readonly IPushClient? client = PushNotificationHelper.Platform?.FCM;

    public override void Initialize()
    {
        base.Initialize();
        client?.Initialize();
    }

    public override void SDKValueChanged(string key, string value) => client?.SDKValueChanged(key, value);

    public override void OnForciblyRegisterForNextTime() => client?.OnForciblyRegisterForNextTime();

    public override void Uninitialize()
    {
        base.Uninitialize();
        client?.Uninitialize();
    }
}
