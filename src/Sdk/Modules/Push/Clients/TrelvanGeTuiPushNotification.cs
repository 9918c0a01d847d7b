using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Push;

/// <summary>Its client is told neither the facts for registering nor of an ended access.</summary>
public sealed class TrelvanGeTuiPushNotification(TrelvanConfiguration? configuration, TrelvanContent? content) : BasePushNotification(configuration, content)
{
    private readonly IPushClient? client = PushNotificationHelper.Platform?.GeTui;

    public override void Initialize() => client?.Initialize();

    public override void SDKValueChanged(string key, string value) => client?.SDKValueChanged(key, value);

    public override void Uninitialize()
    {
        base.Uninitialize();
        client?.Uninitialize();
    }
}
