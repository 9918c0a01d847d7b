/*
 * Receives the SDK's callbacks and turns them into stage reports for the listener, events and
 * tracking calls. The configuration arrives through OnInitialized or OnFailback, and both go on to
 * the login by StartLoginAfter. OnLoggedIn then starts the SDK up for the session, and
 * OnProductsLoaded prepares the payment, whose success ends the flow with OnSuccess. The login
 * callbacks also write loginOutcome, which LogInAgain polls to decide whether to wait, repeat or
 * stop.
 */
using Helpers;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Payment;

// What the SDK asks and tells the game.
public partial class InitFlowHelper : TrelvanGameDelegate, TrelvanInitializationListener, TrelvanSessionErrorListener,
    TrelvanQuickLoginListener, TrelvanLoadResultListener, TrelvanAdvertisingListener
{
    public virtual TrelvanGameCharacter? GetGameCharacter()
    {
        var character = new TrelvanGameCharacter();
        character.SetCharId("mock charId");
        character.SetCharName("mock charName");
        character.SetLevel("mock charlevel");
        return character;
    }

    public virtual TrelvanGameServer? GetGameServer()
    {
        var server = new TrelvanGameServer();
        server.SetLineId("mock lineId");
        return server;
    }

    public virtual void OnInitialized(TrelvanPrimaryAppConf primaryConfig, TrelvanEasternStandardTime? serverTime)
    {
        Log.Info("The application configuration has arrived: " + DateUtil.getCurrentDateTime());
        StartLoginAfter(() =>
        {
            // Inference would choose TrelvanPrimaryAppConf; the named type matches the one that
            // AppConfFail carries. If a handler throws, the stage report below is skipped, but the
            // login still starts.
            Dispatcher.dispatchEvent<TrelvanAppConf, TrelvanEasternStandardTime?>(EventEnum.AppConfComplete, primaryConfig, serverTime);
            listener?.OnStageSuccess?.Invoke(Stage.APPCONF, primaryConfig);
        });
    }

    public virtual void OnFailback(TrelvanPrimaryAppConfBackup? primaryConfig, TrelvanEasternStandardTime clientDatetime)
    {
        if (primaryConfig?.appconf is { } stored)
        {
            // A stored configuration counts as success of the stage. The login is requested before
            // the failure is told, so an exception from an AppConfFail handler can't hold it back.
            StartLoginAfter(() => listener?.OnStageSuccess?.Invoke(Stage.APPCONF, stored));
            TellFailure(stored, clientDatetime);
            return;
        }

        // With nothing stored, the failure is told inside the guarded report: the event first,
        // then the failed stage, then the call to load the game's defaults. An exception skips the
        // rest of these, not the login.
        StartLoginAfter(() =>
        {
            TellFailure(null, clientDatetime);
            listener?.OnFailed?.Invoke(Stage.APPCONF, TrelvanError.Error("-1"));
            listener?.OnLoadGameDefaultConfig?.Invoke();
        });
    }

    public virtual void OnSessionInvalidated(
        TrelvanError error, TrelvanAccountManagementGuideline guideline, TrelvanSession? previousSession, TrelvanUIGeneralAction showReLoginPanel) =>
        listener?.OnSessionExpired?.Invoke(previousSession);

    public virtual void OnBanned(TrelvanAccountManagementGuideline guideline, TrelvanSession? previousSession) =>
        listener?.OnAccountNotAllowOperation?.Invoke();

    public virtual void OnLoggedIn(TrelvanSession session)
    {
        // Set first: if a handler below threw while this was still null, LogInAgain would wait
        // until its time is up and then stop the login.
        loginOutcome = TrelvanError.NoneError();
        var id = session.GetTrelvanId();
        Log.Info("Logged in as " + id);
        // Stored before the event and the stage report, so that their handlers can already read
        // the account.
        _TrelvanId = id;
        Dispatcher.dispatchEvent(EventEnum.MaintinWhileList, id);
        listener?.OnStageSuccess?.Invoke(Stage.LOGIN, session);
        DrovikInstance.Get().Startup(session, this);
    }

    public virtual void OnError(TrelvanError error, TrelvanShowLoginFailureAlertAction showLoginFailureAlertAction)
    {
        // HasNetworkFailed reads this error's base code: "4000" lets LogInAgain try once more,
        // while a code outside its list ends the retries. The listener may thus hear several
        // failed logins before a success.
        loginOutcome = error;
        listener?.OnFailed?.Invoke(Stage.LOGIN, error);
    }

    public virtual void OnProductsInitialLoadingFailed(TrelvanError error) => Log.Warning("OnProductsInitialLoadingFailed:" + error.GetCode());

    public virtual void OnProductsLoaded(List<TrelvanGameItem>? products)
    {
        Log.Info("Products: " + (products?.Count ?? 0));
        PaymentHelper.SetGameItems(products);
        PaymentHelper.InitPayment(error =>
        {
            Log.Info("The payment is prepared: " + error.GetCode());
            if (error.IsOccurred())
            {
                listener?.OnFailed?.Invoke(Stage.PAYMENT, error);
                return;
            }
            listener?.OnStageSuccess?.Invoke(Stage.PAYMENT, null);
            listener?.OnSuccess?.Invoke();
        }, payOrSubscribeToListener);
        // Sent once InitPayment has returned, whatever the payment's outcome; code that needs a
        // prepared payment has to wait for OnSuccess.
        EventDispatcher.Dispatch(EventEnum.TrelvanSdkInit, null, "");
    }

    public virtual void ShouldInitialize() => Log.Info("The SDK starts.");

    public virtual void OnLaunch(TrelvanSession session)
    {
        Report("TRELVAN_LAUNCH", session);
        AppsFlyerManager.Instance.Trelvanid = session.GetTrelvanId();
        FirebaseAnalytics.LogEvent("TRELVAN_LAUNCH");
        // Scripts mark their screens with these until the player has seen them.
        foreach (var key in new[] { "BindRedPoint", "FollowRedPoint", "FreeRedPoint", "NewsPanel" })
            KeyValueStore.SetInt(key, 1);
    }

    public virtual bool OnInstall() => true;

    public virtual bool OnSignUp(TrelvanSession session)
    {
        Report("SIGN_UP", session);
        AppsFlyerManager.Instance.Trelvanid = session.GetTrelvanId();
        FirebaseAnalytics.LogEvent("SIGN_UP", ("method", "guest"));
        AppsFlyerManager.Instance.AndroidVersion();
        AppsFlyerManager.Instance.IOSVersion();
        return true;
    }

    public virtual bool OnDayTwoRetension(TrelvanSession session)
    {
        Report("DAY2_RETENTION", session);
        FirebaseAnalytics.LogEvent("DAY2_RETENTION");
        return true;
    }

    private static void TellFailure(TrelvanAppConf? stored, TrelvanEasternStandardTime clientTime) =>
        Dispatcher.dispatchEvent<TrelvanAppConf?, TrelvanEasternStandardTime?>(EventEnum.AppConfFail, stored, clientTime);

    /// <summary>
    /// The account goes to the tracker here; the callers log the same event to Firebase themselves,
    /// without it.
    /// </summary>
    private void Report(string name, TrelvanSession session) =>
        tracker.Track(name, new Dictionary<string, object> { ["userid"] = session.GetTrelvanId() });
}
