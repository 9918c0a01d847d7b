using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.AppConf;

namespace Framework;

public partial class GameFrameworkImpl
{
    /// <summary>The server's time in the latest configuration result.</summary>
    public DateTime severCurTime;

    /// <summary>A configuration result has been handled; further ones change nothing.</summary>
    public bool isFirst;
    public bool appConfigIsDone;
    public bool autoLoginIsDone;

    /// <summary>Enters the launch state when both configuration and login have ended.</summary>
    public void GotoState()
    {
        if (appConfigIsDone && autoLoginIsDone)
            CGameStateMgr.Instance.GotoState<CLaunchState>();
    }

    public void onAppConfComplete(TrelvanAppConf appInfo, TrelvanEasternStandardTime? severTime)
    {
        if (isFirst)
            return;

        CacheAppConf(appInfo.GetRawString());
        Log.Info("GameFrameworkImpl Trelvan AppConf 加载成功 curtime：" + DateUtil.getCurrentDateTime());
        Log.Info("severTime.StringValue:" + severTime?.StringValue);
        TakeTime(severTime);
        OpenGate();
    }

    public void onAppConfFail(TrelvanAppConf? appInfo, TrelvanEasternStandardTime? severTime)
    {
        if (isFirst)
            return;

        Log.Info("GameFrameworkImpl Trelvan AppConf 加载失败 curtime：" + DateUtil.getCurrentDateTime());
        Log.Error(severTime == null ? "onAppConfFail severTime.StringValue is Null" : "severTime.StringValue:" + severTime.StringValue);
        TakeTime(severTime);
        if (appInfo != null)
            CacheAppConf(appInfo.GetRawString());
        else
            UserDataManager.Instance.appconfinfo.DefaultInfo();
        OpenGate();
    }

    /// <summary>Takes the configuration over; what it lacks comes from the defaults.</summary>
    public void CacheAppConf(string js)
    {
        var info = JsonHelper.JsonToObject<AppconfInfo>(js) ?? new AppconfInfo();
        info.FillGaps();
        info.loginboxInfo!.UpdateWhiteList();
        UserDataManager.Instance.appconfinfo = info;
    }

    /// <summary>Without a time the last one stays.</summary>
    public void TakeTime(TrelvanEasternStandardTime? severTime)
    {
        if (severTime != null)
            severCurTime = DateUtil.ConvertToDateTime(severTime.StringValue);
    }

    private void OpenGate()
    {
        appConfigIsDone = true;
        GotoState();
        isFirst = true;
    }
}
