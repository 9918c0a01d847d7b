/*
 * Begins the launch and leads it up to the first check. Entering sets up bundles, logging and
 * rendering, subscribes to the reload events and requests the versions. GetVersionCallBack judges
 * the reply, TakeVersion stores versions and addresses, and only then does TrelvanUpateVersion
 * start the checks. An unusable reply ends in an alert that can repeat the request alone.
 */
using System.Globalization;
using Framework;
using FSM;
using Hushery.Engine;

/// <summary>
/// Asks the server where everything is, then checks whether the player may go on. Each check shows a panel of the
/// loading form and waits, or passes on to the next.
/// </summary>
[CGameStateMgr.GameState]
public partial class CLaunchState : GameStateBase
{
    public override void OnStateEnter()
    {
        ABMgr.Instance.Init();
        LogConsole.ForwardToRuntime = GameFrameworkImpl.Instance.debugForwardToRuntime;
        Log.MinimumLevel = LogLevel.Warning;
        Device.Screen.AntiAliasing = GameSettings.RenderQuality switch
        {
            enGameRenderQuality.eHigh => 4,
            enGameRenderQuality.eMedium => 2,
            _ => 0,
        };
        OnConfigLoadFinish();
    }

    /// <summary>
    /// Must mirror the subscriptions in GetVersionStart. A listener left behind could run the
    /// checks in the middle of a later state, and could answer twice after the launch begins anew.
    /// </summary>
    public override void OnStateLeave()
    {
        Dispatcher.removeEventListener(EventEnum.AgainGetAppConf, AgainGetAppConf);
        Dispatcher.removeEventListener(EventEnum.AgainGetAppConfIsMaintin, AgainGetAppConfIsMaintin);
        Dispatcher.removeEventListener<string>(EventEnum.MaintinWhileList, OnMaintinWhileList);
    }

    private void OnConfigLoadFinish()
    {
        // Seven significant digits with a decimal point in any culture: 12.5 is never written as
        // 12,5.
        Log.Info("计时----------获取 版本信息-------Time:" + Time.RealTime.ToString("G7", CultureInfo.InvariantCulture));
        GetVersionStart();
    }

    private void GetVersionStart()
    {
        // Subscribed before the request goes out, so that a login during the wait is noticed and
        // its id kept.
        Dispatcher.addEventListener(EventEnum.AgainGetAppConf, AgainGetAppConf);
        Dispatcher.addEventListener(EventEnum.AgainGetAppConfIsMaintin, AgainGetAppConfIsMaintin);
        Dispatcher.addEventListener<string>(EventEnum.MaintinWhileList, OnMaintinWhileList);

        TalkingDataManager.Instance.OpenApp(EventEnum.GetVersionStart);
        GamePointManager.Instance.BuriedPoint(EventEnum.GetVersion, isEnter: true);
        GameHttpNet.Instance.SYSTEMTYPE = 1;
        Log.Info("CLaunchState  GetVersion  curtime：" + DateUtil.getCurrentDateTime());
        RequestVersion();
        UserDataManager.Instance.GetBookVersionInfo();
        GameDataMgr.Instance.LaunchLog("gameStar GetVersionStart 3--->");
    }

    /// <summary>
    /// Apart from GetVersionStart so that a retry doesn't subscribe the listeners a second time.
    /// </summary>
    private void RequestVersion() => GameHttpNet.Instance.GetVersion(GetVersionCallBack);

    private void GetVersionCallBack(long responseCode, string result)
    {
        Log.Info(Step("2", "GetVersionCallBack获取versoin信息成功  responseCode" + responseCode + "result" + result));
        GameDataMgr.Instance.LaunchLog("gameStar GetVersionComplete 4--->");

        // The code inside the reply decides, while responseCode is only logged. An unreadable
        // reply counts as 0 and so as a failure.
        var code = JsonHelper.JsonToJObject(result)?.code ?? 0;
        if (code != 200 || !TakeVersion(JsonHelper.JsonToObject<HttpInfoReturn<VersionInfo>>(result)))
        {
            // Without the addresses nothing works: the player decides when to ask again.
            UIAlertMgr.Instance.ShowNetworkAlert(code, RequestVersion);
            return;
        }

        GamePointManager.Instance.BuriedPoint(EventEnum.GetVersionOk, isEnter: true);
        Log.Info(Step("3", "进入Trelvan更新维护流程！"));
        TrelvanUpateVersion(GameFrameworkImpl.Instance.severCurTime);
    }

    /// <summary>Takes over versions and addresses; false when the reply lacks an address.</summary>
    private static bool TakeVersion(HttpInfoReturn<VersionInfo>? reply)
    {
        TalkingDataManager.Instance.OpenApp(EventEnum.GetVersionResultSucc);
        // Wants two non-empty parts: "a@b" gives server "a" and assets "b", while null, "a" and
        // "a@" fail. Parts after a second "@" are ignored.
        if (reply?.data is not { } data || data.resource_url?.Split('@') is not [{ Length: > 0 } server, { Length: > 0 } assets, ..])
            return false;

        // Storing begins only when both addresses are known, so a rejected reply leaves the
        // earlier values in place.
        var user = UserDataManager.Instance;
        var version = SdkMgr.Instance.GameVersion;
        user.versionInfo = reply;
        // App version 1.2.0 and resource version 35 give "1.2.0@35"; a null resource version
        // leaves nothing after the "@".
        user.ResVersion = version + "@" + data.resource_version;
        user.DataTableVersion = version + "@" + data.database_version;
        GameHttpNet.Instance.FollowServer(server);
        GameHttpNet.Instance.AssetBundleAddress = assets;
        return true;
    }

    private static string Step(string number, string text) => $"【启动流程】编号：{number}.------->{text}";
}
