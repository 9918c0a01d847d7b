using Framework;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

// The configuration is loaded again when a panel or a login asks for it.
public partial class CLaunchState
{
    /// <summary>The maintenance panel was asked to refresh.</summary>
    private void AgainGetAppConf() => Reload((configuration, serverTime) =>
    {
        LOG.Info(Step("20", "维护倒计时end【再次请求获取AppConf】！curtime：" + serverTime?.StringValue));
        GameFrameworkImpl.Instance.CacheAppConf(configuration.GetRawString());
        if (Maintenance.state == 1)
        {
            var now = TakeTime(serverTime);
            if (MaintenanceEnd >= now)
            {
                var seconds = (int)DateUtil.StampToDateTime2(MaintenanceEnd, now);
                LOG.Info(Step("21", "【维护中】！距离维护时间结束,剩余时间(秒):" + seconds));
                LaunchLoadingForm.Current?.UpdateMaintinTime(seconds);
                return;
            }
        }

        EnterCheckVersion();
    }, (_, localTime, error) =>
        LOG.Error(Step("22", "维护倒计时end【再次请求获取AppConf】！请求失败：" + Describe(localTime, error))));

    /// <summary>The login notice was read.</summary>
    private void AgainGetAppConfIsMaintin() => Reload((configuration, serverTime) =>
    {
        LOG.Info(Step("30", "系统公告OK按钮【再次请求获取AppConf 是否开始维护】！"));
        GameFrameworkImpl.Instance.CacheAppConf(configuration.GetRawString());
        TrelvanUpateVersion(TakeTime(serverTime));
    }, (_, localTime, error) =>
    {
        LOG.Error(Step("62", "维护倒计时end【再次请求获取AppConf】！请求失败：" + Describe(localTime, error)));
        TrelvanUpateVersion(TakeTime(localTime));
    });

    /// <summary>An account has logged in. It may be one that is let in during maintenance.</summary>
    private void OnMaintinWhileList(string id)
    {
        if (InitFlowHelper._TrelvanId.Length == 0 || !isenter)
        {
            InitFlowHelper._TrelvanId = id;
            return;
        }

        Reload((configuration, serverTime) =>
        {
            LOG.Info(Step("60", "维护倒计时end【再次请求获取AppConf】！curtime：" + serverTime?.StringValue));
            GameFrameworkImpl.Instance.CacheAppConf(configuration.GetRawString());
            if (Maintenance.state == 1 && MaintenanceEnd >= TakeTime(serverTime) && IsWhiteListed())
                EnterCheckVersion();
        }, (_, localTime, error) =>
            LOG.Error(Step("68", "维护白名单【再次请求获取AppConf】！请求失败：" + Describe(localTime, error))));
    }

    private static void Reload(TrelvanAppConfDelegate onLoaded, TrelvanBackupAppConfDelegate onBackup) =>
        DrovikInstance.Get().GetPreparedAppConfLoader().Load(InitFlowHelper.appconf_name, onLoaded, onBackup);

    private static DateTime TakeTime(TrelvanEasternStandardTime? time)
    {
        GameFrameworkImpl.Instance.TakeTime(time);
        return GameFrameworkImpl.Instance.severCurTime;
    }

    private static string Describe(TrelvanEasternStandardTime time, TrelvanError error) =>
        "curtime：" + time.StringValue + " _error" + error.GetSuggestion();
}
