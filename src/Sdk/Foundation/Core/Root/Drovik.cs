/*
 * Leads the SDK through its life for one game id. The constructor readies the provider, Initialize
 * sets up the shared services and loads the primary app configuration, QuickLogin logs the player
 * in, Startup follows a login, and Uninitialize takes the services down. Services and modules live
 * in process-wide managers, while this object keeps the listeners, the cached app configuration
 * and the cancellation source of its logins. Session events come back through OnNotification, from
 * the registration in Initialize until Uninitialize.
 */
using System.Threading;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.EventCollection;
using Trelvan.SDK.Modules.I18N;
using Trelvan.SDK.Modules.Mock;

namespace Trelvan.SDK.Core;

public delegate void TrelvanUIGeneralAction();

public delegate void TrelvanOnPreparedDelegate(TrelvanError error);

/// <summary>The one object through which the game drives the SDK. For another game id it is uninitialised and made anew.</summary>
public sealed partial class Drovik : INotificationObserver
{
    private const string Tag = "Drovik", AdvertisingIdClass = "com.bun.miitmdid.core.MdidSdkHelper";

    /// <summary>
    /// Initialize registers and Uninitialize removes this object by the same list, so a name added
    /// here needs only its case in OnNotification.
    /// </summary>
    private static readonly string[] Observed =
    [
        TrelvanNotification.SessionExpired, TrelvanNotification.SessionInvalided, TrelvanNotification.AccountNotAllowOperation,
        TrelvanNotification.Logined,
    ];

    private readonly TrelvanConfigurationProvider provider;
    private readonly LocalStorage profile = new();
    private TrelvanAdvertisingListener? advertisingListener;
    private TrelvanQuickLoginListener? quickLoginListener;
    private TrelvanSessionErrorListener? sessionErrorListener;
    /// <summary>
    /// Null until a load has answered, and also after a failed load without a backup. Readers must
    /// cope with that, as GeInformType does with "asap".
    /// </summary>
    private TrelvanPrimaryAppConf? cacheAppConf;
    private CancellationTokenSource logins = new();

    public Drovik(TrelvanConfigurationProvider provider)
    {
        this.provider = provider;
        provider.Init();
    }

    /// <summary>
    /// Asked of the manager at each use and not kept, because Configurate runs during this object's
    /// life.
    /// </summary>
    public TrelvanConfiguration Configuration => TrelvanConfigurationManager.SharedInstance().GetConfiguration();

    public string? UDID => UDIDManager.SharedInstance().GetUDID();

    public void SetAdvertisingListener(TrelvanAdvertisingListener? listener) => advertisingListener = listener;

    public void SetSessionErrorListener(TrelvanSessionErrorListener? listener) => sessionErrorListener = listener;

    /// <summary>Starts the SDK's services, then loads the configuration they take their settings from.</summary>
    public void Initialize(string primaryAppConfName, TrelvanInitializationListener? initializationListener)
    {
        // ShouldInitialize and OnInstall reach the game before the steps below, so their handlers
        // must not count on services that are set up there.
        GameCall.Run(() => advertisingListener?.ShouldInitialize());
        profile.WriteBoolean(InstalledKey, true);
        TryNotify(InstallKey, () => advertisingListener?.OnInstall() ?? false);

        // Must come before the Init calls below, which take their settings from Configuration.
        TrelvanConfigurationManager.SharedInstance().Configurate(provider);
        foreach (var name in Observed) TrelvanNotificationCenter.SharedInstance().AddObserver(name, this);

        ServiceURLBuilderManager.SharedInstance().Init(Configuration);
        EventHub.SharedInstance().Init(Configuration);
        // Must come before the upload service is created on the next line, because that copies the
        // device id once and would otherwise keep an empty text on a first start.
        UDIDManager.SharedInstance().Init(Configuration.UseUUIDForcefully, Configuration.IsOAIDEnabled);
        RunningTimeStateLogger.SharedInstance().Init(RunningTimeLogUploadService.Create(UDID));
        ComponentsManager.ShareInstance().Init();
        // An app that enables OAID without shipping the class stops here with an exception. No
        // configuration is loaded then, and the initialization listener hears nothing.
        if (Configuration.IsOAIDEnabled && NativeBridge.FindClass(AdvertisingIdClass) == null)
            throw new NotSupportedException("can not find MdidSdkHelper, do you import oaid aar");
        ComponentsManager.ShareInstance().OnPreInit();

        // Both outcomes fill cacheAppConf before the listener is told, so a handler that asks for
        // the agreement or rating module already works with the new values.
        GetPreparedAppConfLoader().LoadPrimaryConfig(primaryAppConfName,
            (config, serverTime) =>
            {
                cacheAppConf = config;
                initializationListener?.OnInitialized(config, serverTime);
            },
            (backup, clientDatetime, _) =>
            {
                cacheAppConf = backup?.appconf;
                initializationListener?.OnFailback(backup, clientDatetime);
            });
    }

    /// <summary>Ends this object's life.</summary>
    /// <param name="newGameId">The game id that the next one will have; empty for the same.</param>
    public void Uninitialize(string newGameId)
    {
        // Only a different, non-empty id is a change: with "a" in the provider, "b" enters the
        // block, while "a" or empty text goes straight to the teardown. The change is announced
        // first, while the event hub is still initialised and the modules still exist.
        if (newGameId.Length > 0 && newGameId != provider.GetGameId())
        {
            TrelvanConfigurationManager.SharedInstance().Configurate(provider);
            EventHub.SharedInstance().OnGameIdChange(newGameId);
            TrelvanNotificationCenter.SharedInstance().Announce(TrelvanNotification.GameIdChanged, newGameId);
        }
        ServiceURLBuilderManager.SharedInstance().Uninit();
        EventHub.SharedInstance().Uninit();
        RunningTimeStateLogger.SharedInstance().Uninit();
        ComponentsManager.ShareInstance().Uninit();
        // Done before the modules are destroyed, so a notification posted from a Destroy no longer
        // reaches this object.
        foreach (var name in Observed) TrelvanNotificationCenter.SharedInstance().RemoveObserver(name, this);
        ModulesManager.ShareInstance().Reset();
        // A login that is still on its way would go on under the next object's game id.
        StopLogin();
        quickLoginListener = null;
    }

    public void QuickLogin(TrelvanQuickLoginListener? listener)
    {
        // Kept in a field because a retry from the failure dialog runs the overload without a
        // parameter, which answers the same listener.
        quickLoginListener = listener;
        QuickLogin();
    }

    /// <summary>Drops a login that is still on its way. Its listener hears nothing more.</summary>
    public void StopLogin()
    {
        logins.Cancel();
        // A cancelled source stays cancelled, so without a new one the next login would start with
        // a token that is cancelled already.
        logins = new CancellationTokenSource();
    }

    /// <summary>Call after the login: starts what needs an account, then loads the products.</summary>
    public void Startup(TrelvanSession session, TrelvanLoadResultListener? loadResultListener)
    {
        StartServices();
        LoadProducts(null, loadResultListener);
    }

    /// <summary>
    /// There is nothing to prepare: the answer carries no error, and the event module isn't even
    /// made here.
    /// </summary>
    public void PrepareEventCollection(TrelvanOnPreparedDelegate? onPrepared) => GameCall.Run(() => onPrepared?.Invoke(TrelvanError.NoneError()));

    public TrelvanEventCollection GetPreparedEventCollection() => ModulesManager.ShareInstance().GetEventCollection();

    public TrelvanLoadingAppConf GetPreparedAppConfLoader() => ModulesManager.ShareInstance().GetAppConfLoader();

    public TrelvanAccountManagementGuideline GetPreparedAccountManagementGuideline() =>
        ModulesManager.ShareInstance().GetAccountManagementGuideline();

    public TrelvanAccountUI GetPreparedAccountUI() => ModulesManager.ShareInstance().GetAccountUI();

    public TrelvanI18N GetPreparedI18N() => ModulesManager.ShareInstance().GetI18N();

    public TrelvanModuleMocker GetPreparedModuleMocker() => ModulesManager.ShareInstance().GetModuleMocker(null);

    /// <summary>How the game shall ask for consent.</summary>
    public string GeInformType() => cacheAppConf?.GetInformType() ?? "asap";

    public void ShowQuickLoginFailPanel(TrelvanError error, TrelvanUIGeneralAction? exitAction, TrelvanUIGeneralAction? retryAction) =>
        new QuickLoginFailPresenter(GetPreparedI18N(), error).Show(exitAction ?? ApplicationHelper.Quit, retryAction ?? QuickLogin);

    /// <summary>
    /// The token is taken when the login starts, so StopLogin reaches logins under way but not
    /// later ones. The listener is read only when the answer arrives, so one that was set in the
    /// meantime gets it.
    /// </summary>
    private void QuickLogin() => new TrelvanLogin(Configuration, logins.Token).Start((error, session) =>
    {
        if (error.IsOccurred())
        {
            // The dialog goes to the game as an action and isn't shown from here. The return
            // matters, since the code below relies on a session.
            GameCall.Run(() => quickLoginListener?.OnError(error, ShowQuickLoginFailPanel));
            return;
        }
        // Log uploads name an account, and this point is reached only after a login without error.
        RunningTimeStateLogger.SharedInstance().NotifyUploadLogIfNeed();
        GameCall.Run(() => quickLoginListener?.OnLoggedIn(session!));
        UniformLogger.Info(Tag, "IsAutoBind:" + Configuration.IsAutoBind);
    });
}
