using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Push;

/// <summary>Starts and stops the device's push client, and tells it of a new game id and of the end of an account's access.</summary>
public abstract class BasePushNotification : AbstractBaseModule, INotificationObserver
{
    private static readonly string[] Observed = [TrelvanNotification.GameIdChanged, TrelvanNotification.SessionExpired, TrelvanNotification.SessionInvalided];

    private readonly AccountDefaultCompactProxy accountCompactProxy = new();

    protected BasePushNotification(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content)
    {
        foreach (var name in Observed) TrelvanNotificationCenter.SharedInstance().AddObserver(name, this);
    }

    /// <summary>Hands the device what it needs to register.</summary>
    public virtual void Initialize() => PushNotificationHelper.Platform?.SendRegisterDeviceInfoToPlatform(
        configuration.GameId, accountCompactProxy.GetTrelvanId(), UDIDManager.SharedInstance().GetUDID() ?? "", UIIDFactory.GetUIID());

    public void OnNotification(TrelvanNotification notification)
    {
        if (notification.GetName() == TrelvanNotification.GameIdChanged) SDKValueChanged("gameId", notification.GetObject() as string ?? "");
        else OnForciblyRegisterForNextTime();
    }

    public virtual void SDKValueChanged(string key, string value)
    {
    }

    public virtual void OnForciblyRegisterForNextTime()
    {
    }

    public virtual void Uninitialize()
    {
        foreach (var name in Observed) TrelvanNotificationCenter.SharedInstance().RemoveObserver(name, this);
    }

    public override void Destroy() => Uninitialize();
}
