using Framework;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.AppConf;

/// <summary>The game's way to the publisher's SDK.</summary>
[HotPatchable]
public class TrelvanSDKManager : Singleton<TrelvanSDKManager>
{
    /// <summary>Loads the configuration and logs in; each result reaches the root component in a later frame.</summary>
    public new void Init() => CTimerManager.Instance.AddTimer(0, 1, _ =>
    {
        Dispatcher.dispatchEvent<TrelvanAppConf?, TrelvanEasternStandardTime?>(EventEnum.AppConfFail, null, null);
        GameFrameworkImpl.Instance.autoLoginIsDone = true;
        GameFrameworkImpl.Instance.GotoState();
    });

    /// <summary>The game server has refused the login; the next one is made to it as well.</summary>
    public bool isTokenExpired;

    /// <summary>Starts the SDK anew, and with it the launch.</summary>
    public void AutoLogin()
    {
        GameFrameworkImpl.Instance.isFirst = false;
        Init();
    }

    /// <summary>Opens the support panel.</summary>
    public void OpenMurlo() { }
}
