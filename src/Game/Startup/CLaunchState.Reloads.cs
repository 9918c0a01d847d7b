/*
 * Takes up the chain of checks again with a freshly loaded configuration. The three handlers
 * answer events that GetVersionStart subscribes to, and each caches the configuration before it
 * looks at Maintenance. A refresh goes on to the version check once maintenance is over, a read
 * notice starts again at the maintenance check, and a login goes on only for a white-listed id.
 */
using Framework;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.AppConf;

// The configuration is loaded again when a panel or a login asks for it.
public partial class CLaunchState
{
    /// <summary>The maintenance panel was asked to refresh.</summary>
    private void AgainGetAppConf() => Reload((configuration, serverTime) =>
    {
        GameFrameworkImpl.Instance.CacheAppConf(configuration.GetRawString());
        if (Maintenance.state == 1)
        {
            var now = TakeTime(serverTime);
            // While maintenance lasts, only the remaining time on the panel changes.
            if (MaintenanceEnd >= now)
            {
                LaunchLoadingForm.Current?.UpdateMaintinTime((int)DateUtil.StampToDateTime2(MaintenanceEnd, now));
                return;
            }
        }

        EnterCheckVersion();
    });

    /// <summary>The login notice was read.</summary>
    private void AgainGetAppConfIsMaintin() => Reload((configuration, serverTime) =>
    {
        GameFrameworkImpl.Instance.CacheAppConf(configuration.GetRawString());
        // If the load fails, the checks still go on, with the present configuration and the local
        // time, so the player isn't stuck behind the notice.
        TrelvanUpateVersion(TakeTime(serverTime));
    }, localTime => TrelvanUpateVersion(TakeTime(localTime)));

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
            GameFrameworkImpl.Instance.CacheAppConf(configuration.GetRawString());
            if (Maintenance.state == 1 && MaintenanceEnd >= TakeTime(serverTime) && IsWhiteListed())
                EnterCheckVersion();
        });
    }

    private static void Reload(TrelvanAppConfDelegate onLoaded, Action<TrelvanEasternStandardTime>? onFailed = null) =>
        DrovikInstance.Get().GetPreparedAppConfLoader().Load(InitFlowHelper.appconf_name, onLoaded, (_, localTime, error) =>
        {
            Log.Warning($"The configuration can't be loaded again: {error.GetSuggestion()}");
            onFailed?.Invoke(localTime);
        });

    private static DateTime TakeTime(TrelvanEasternStandardTime? time)
    {
        // Sets the game's clock first, so that the caller compares with the same time that
        // LoginBoxShow reads later.
        GameFrameworkImpl.Instance.TakeTime(time);
        return GameFrameworkImpl.Instance.severCurTime;
    }
}
