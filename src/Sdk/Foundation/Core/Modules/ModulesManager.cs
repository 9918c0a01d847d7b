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

/// <summary>Makes the feature modules when they are first asked for, and keeps them until the SDK is reset.</summary>
public sealed class ModulesManager
{
    private static readonly ProcessWide<ModulesManager> instance = new(() => new ModulesManager());

    private readonly Dictionary<Module, Func<AbstractBaseModule>> factories = [];
    private readonly Dictionary<Module, AbstractBaseModule> modules = [];

    private ModulesManager()
    {
        Register(Module.LoadingAppConf, () => new TrelvanLoadingAppConf(Configuration, null));
        Register(Module.EventCollection, () => new TrelvanEventCollection(Configuration, null));
        Register(Module.IncidentCollector, () => new TrelvanIncidentCollector(Configuration, null));
        Register(Module.InAppPurchase, () => new TrelvanInAppPurchase(Configuration, null));
        Register(Module.FCMPushNotification, () => new TrelvanFCMPushNotification(Configuration, null));
        Register(Module.GeTuiPushNotification, () => new TrelvanGeTuiPushNotification(Configuration, null));
        Register(Module.APNSPushNotification, () => new TrelvanAPNSPushNotification(Configuration, null));
        Register(Module.PushTask, () => new TrelvanPushTask(Configuration, null));
        Register(Module.Murlodesk, () => TrelvanMurlodesk.SharedInstance(Configuration, null));
        Register(Module.I18N, () => new TrelvanI18N(Configuration, null));
        Register(Module.AccountManagementGuideline, () => TrelvanAccountManagementGuideline.SharedInstance(Configuration, null));
        Register(Module.MemberManagerUI, () => new TrelvanAccountUI(Configuration, null));
    }

    public enum Module
    {
        InAppPurchase, AccountManagementGuideline, MemberManagerUI, AccountManagementUI, AccountInvalidUI, EventCollection,
        ExperimentalEventCollection, LoadingAppConf, AgreementSigning, AgreementSigningUI, Compliance, InGameReporting,
        RealNameVerification, Translator, URLBundle, FCMPushNotification, GeTuiPushNotification, APNSPushNotification, Murlodesk,
        Alipay, WXpay, AppRating, AppRatingUI, ModuleMocker, I18N, RiskManagement, PushTask, Storage, IncidentCollector,
    }

    private static TrelvanConfiguration Configuration => TrelvanConfigurationManager.SharedInstance().GetConfiguration();

    public static ModulesManager ShareInstance() => instance.Value;

    /// <summary>Enters a kind of module. Its factory outlives <see cref="Reset"/>.</summary>
    public void Register(Module key, Func<AbstractBaseModule> factory) => factories[key] = factory;

    /// <summary>The module, made now if need be; none for a kind that was never entered.</summary>
    public AbstractBaseModule? Get(Module key)
    {
        if (modules.TryGetValue(key, out var module)) return module;
        return factories.TryGetValue(key, out var factory) ? modules[key] = factory() : null;
    }

    public TrelvanLoadingAppConf GetAppConfLoader() => (TrelvanLoadingAppConf)Get(Module.LoadingAppConf)!;

    public TrelvanAccountManagementGuideline GetAccountManagementGuideline()
    {
        // The instance is shared, and others may have destroyed the one that is listed.
        modules.Remove(Module.AccountManagementGuideline);
        return (TrelvanAccountManagementGuideline)Get(Module.AccountManagementGuideline)!;
    }

    public TrelvanEventCollection GetEventCollection() => (TrelvanEventCollection)Get(Module.EventCollection)!;

    public TrelvanAccountUI GetAccountUI() => (TrelvanAccountUI)Get(Module.MemberManagerUI)!;

    public TrelvanIncidentCollector GetIncidentCollector() => (TrelvanIncidentCollector)Get(Module.IncidentCollector)!;

    public TrelvanI18N GetI18N() => (TrelvanI18N)Get(Module.I18N)!;

    public TrelvanInAppPurchase GetInAppPurchase() => (TrelvanInAppPurchase)Get(Module.InAppPurchase)!;

    public TrelvanFCMPushNotification GetFCMPushNotification() => (TrelvanFCMPushNotification)Get(Module.FCMPushNotification)!;

    public TrelvanGeTuiPushNotification GetGeTuiPushNotification() => (TrelvanGeTuiPushNotification)Get(Module.GeTuiPushNotification)!;

    public TrelvanAPNSPushNotification GetAPNSPushNotification() => (TrelvanAPNSPushNotification)Get(Module.APNSPushNotification)!;

    /// <summary>The module of the configuration's push plan.</summary>
    public BasePushNotification GetPushNotification() => Configuration.RemoteNotificationServicePlanEnumeration switch
    {
        TrelvanRemoteNotificationServicePlanEnumeration.APNS => GetAPNSPushNotification(),
        TrelvanRemoteNotificationServicePlanEnumeration.PreferedBranded => GetGeTuiPushNotification(),
        _ => GetFCMPushNotification(),
    };

    public TrelvanPushTask GetPushTask() => (TrelvanPushTask)Get(Module.PushTask)!;

    public TrelvanMurlodesk GetMurlodesk() => (TrelvanMurlodesk)Get(Module.Murlodesk)!;

    /// <param name="informType">Counts only when the module is made.</param>
    public TrelvanAgreementSigning GetAgreementSigning(string? informType) => (TrelvanAgreementSigning)(Get(Module.AgreementSigning)
        ?? (modules[Module.AgreementSigning] = new TrelvanAgreementSigning(Configuration, null) { InformType = informType }));

    /// <param name="appRatingStatus">Counts only when the module is made.</param>
    public TrelvanAppRating GetAppRating(TrelvanAppRatingStatus? appRatingStatus) =>
        (TrelvanAppRating)(Get(Module.AppRating) ?? (modules[Module.AppRating] = new TrelvanAppRating(appRatingStatus, Configuration, null)));

    /// <param name="panel">Counts only when the module is made.</param>
    public TrelvanModuleMocker GetModuleMocker(SceneObject? panel) =>
        (TrelvanModuleMocker)(Get(Module.ModuleMocker) ?? (modules[Module.ModuleMocker] = new TrelvanModuleMocker(Configuration, null, panel)));

    public void Reset()
    {
        var all = modules.Values.ToArray();
        modules.Clear();
        foreach (var module in all)
        {
            try
            {
                module.Destroy();
            }
            catch (Exception e)
            {
                UniformLogger.Exception("ModulesManager", $"{module.GetType().Name} can't be destroyed.", e);
            }
        }
    }
}
