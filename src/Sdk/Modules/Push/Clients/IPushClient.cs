namespace Trelvan.SDK.Modules.Push;

/// <summary>A push client of the device. What it wants sent to the publisher it leaves in <see cref="TrelvanPushTask.Folder"/>.</summary>
public interface IPushClient
{
    void Initialize();

    void SDKValueChanged(string key, string value);

    void OnForciblyRegisterForNextTime();

    void Uninitialize();
}
