/*
 * Makes feature modules on demand and keeps one for each key until Reset. The getters hand a key
 * and a factory to Get, which looks in the dictionary and runs the factory only on a miss, with
 * the configuration that is current at that moment. The push getter chooses among three of the
 * others by the configured plan, and the account guideline getter drops its entry first, so that
 * its factory runs at each call. Reset empties the dictionary and destroys what was in it, after
 * which a getter makes its module anew.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Agreements;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.EventCollection;
using Trelvan.SDK.Modules.I18N;
using Trelvan.SDK.Modules.Incidents;
using Trelvan.SDK.Modules.Mock;
using Trelvan.SDK.Modules.Payment;
using Trelvan.SDK.Modules.Push;
using Trelvan.SDK.Modules.Rating;
using Trelvan.SDK.Modules.Support;

namespace Trelvan.SDK.Core;

/// <summary>
/// Makes the feature modules when they are first asked for, and keeps them until the SDK is reset. A getter's argument counts
/// only when it makes the module.
/// </summary>
public sealed class ModulesManager
{
    private static readonly ProcessWide<ModulesManager> instance = new(() => new ModulesManager());

    /// <summary>
    /// A key must stay tied to one module type, because Get casts whatever is stored here to the
    /// type its caller expects.
    /// </summary>
    private readonly Dictionary<Module, AbstractBaseModule> modules = [];

    private ModulesManager()
    {
    }

    /// <summary>The keys without a getter are reserved.</summary>
    public enum Module
    {
        InAppPurchase, AccountManagementGuideline, MemberManagerUI, AccountManagementUI, AccountInvalidUI, EventCollection,
        ExperimentalEventCollection, LoadingAppConf, AgreementSigning, AgreementSigningUI, Compliance, InGameReporting,
        RealNameVerification, Translator, URLBundle, FCMPushNotification, GeTuiPushNotification, APNSPushNotification, Murlodesk,
        Alipay, WXpay, AppRating, AppRatingUI, ModuleMocker, I18N, RiskManagement, PushTask, Storage, IncidentCollector,
    }

    /// <summary>
    /// Read inside the factories and not once for the manager. A module keeps the configuration it
    /// was made with in a readonly field.
    /// </summary>
    private static TrelvanConfiguration Configuration => TrelvanConfigurationManager.SharedInstance().GetConfiguration();

    public static ModulesManager ShareInstance() => instance.Value;

    public TrelvanInAppPurchase GetInAppPurchase() => Get(Module.InAppPurchase, () => new TrelvanInAppPurchase(Configuration, null));

    public TrelvanAccountManagementGuideline GetAccountManagementGuideline()
    {
        // The instance is shared, and others may have destroyed the one that is listed.
        modules.Remove(Module.AccountManagementGuideline);
        // Get misses after the removal, so SharedInstance decides which object is returned.
        // Listing it again is still needed, for Reset destroys only what is listed.
        return Get(Module.AccountManagementGuideline, () => TrelvanAccountManagementGuideline.SharedInstance(Configuration, null));
    }

    public TrelvanAccountUI GetAccountUI() => Get(Module.MemberManagerUI, () => new TrelvanAccountUI(Configuration, null));

    public TrelvanEventCollection GetEventCollection() => Get(Module.EventCollection, () => new TrelvanEventCollection(Configuration, null));

    public TrelvanLoadingAppConf GetAppConfLoader() => Get(Module.LoadingAppConf, () => new TrelvanLoadingAppConf(Configuration, null));

    /// <summary>
    /// Drovik passes the type from the loaded app configuration, or "asap" without one, so the
    /// first call after a reset decides which of them the module starts with.
    /// </summary>
    public TrelvanAgreementSigning GetAgreementSigning(string? informType) =>
        Get(Module.AgreementSigning, () => new TrelvanAgreementSigning(Configuration, null) { InformType = informType });

    public TrelvanFCMPushNotification GetFCMPushNotification() =>
        Get(Module.FCMPushNotification, () => new TrelvanFCMPushNotification(Configuration, null));

    public TrelvanGeTuiPushNotification GetGeTuiPushNotification() =>
        Get(Module.GeTuiPushNotification, () => new TrelvanGeTuiPushNotification(Configuration, null));

    public TrelvanAPNSPushNotification GetAPNSPushNotification() =>
        Get(Module.APNSPushNotification, () => new TrelvanAPNSPushNotification(Configuration, null));

    /// <summary>The module of the configuration's push plan.</summary>
    public BasePushNotification GetPushNotification() => Configuration.RemoteNotificationServicePlanEnumeration switch
    {
        TrelvanRemoteNotificationServicePlanEnumeration.APNS => GetAPNSPushNotification(),
        TrelvanRemoteNotificationServicePlanEnumeration.PreferedBranded => GetGeTuiPushNotification(),
        _ => GetFCMPushNotification(),
    };

    /// <summary>
    /// The factory takes the module from its own SharedInstance instead of a constructor. The entry
    /// here is what makes Reset destroy it.
    /// </summary>
    public TrelvanMurlodesk GetMurlodesk() => Get(Module.Murlodesk, () => TrelvanMurlodesk.SharedInstance(Configuration, null));

    public TrelvanAppRating GetAppRating(TrelvanAppRatingStatus? appRatingStatus) =>
        Get(Module.AppRating, () => new TrelvanAppRating(appRatingStatus, Configuration, null));

    public TrelvanModuleMocker GetModuleMocker(SceneObject? panel) =>
        Get(Module.ModuleMocker, () => new TrelvanModuleMocker(Configuration, null, panel));

    public TrelvanI18N GetI18N() => Get(Module.I18N, () => new TrelvanI18N(Configuration, null));

    public TrelvanPushTask GetPushTask() => Get(Module.PushTask, () => new TrelvanPushTask(Configuration, null));

    public TrelvanIncidentCollector GetIncidentCollector() =>
        Get(Module.IncidentCollector, () => new TrelvanIncidentCollector(Configuration, null));

    public void Reset()
    {
        // Copied and cleared before the first Destroy, because a module may call a getter while it
        // is taken down. That call then finds no dying module and can't disturb the loop; what it
        // makes stays listed after the reset.
        var all = modules.Values.ToArray();
        modules.Clear();
        foreach (var module in all)
        {
            // The try is inside the loop: if the second of three modules throws, that is logged
            // and the third is still destroyed.
            try
            {
                module.Destroy();
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{module.GetType().Name} can't be destroyed");
            }
        }
    }

    /// <summary>
    /// The factory runs before the entry is written, so one that throws leaves nothing behind and
    /// the next call tries again.
    /// </summary>
    internal T Get<T>(Module key, Func<T> make) where T : AbstractBaseModule => (T)(modules.GetValueOrDefault(key) ?? (modules[key] = make()));
}
