using System.Collections;
using ADTracking;
using Helper.Account;
using Helpers;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Payment;

/// <summary>Runs the SDK's start: configuration, login, payment. The login starts whatever became of the configuration.</summary>
public partial class InitFlowHelper
{
    private const float SecondsOfRetries = 8;

    public static string appconf_name = "server_config";

    /// <summary>The account that has logged in; empty until then.</summary>
    public static string _TrelvanId = "";

    private static readonly ProcessWide<InitFlowHelper> instance = new(() => new InitFlowHelper());

    public readonly Dictionary<int, TrelvanGameItem> shopListMap = [];

    private readonly IADTracker tracker = new ADTrackerForFirebaseAnalyticsInstanceId();
    private OnInitFlowListener? listener;
    private PaymentHelper.OnPayOrSubscribeToListener? payOrSubscribeToListener;

    /// <summary>How the latest login has ended; null while it is under way.</summary>
    private TrelvanError? loginOutcome;

    static InitFlowHelper() => ProcessState.Register(() => _TrelvanId = "");

    private InitFlowHelper()
    {
        tracker.Init(JsonHelper.ObjectToJson(new Dictionary<string, string> { ["g_id"] = TrelvanSDKManager.Instance.GetGameId() }));
        AppsFlyerManager.Instance.tracker = tracker;
    }

    // An empty reply, none, an unreadable one, a bad status. What the service refuses, as a banned account, has its own code.
    private bool HasNetworkFailed => loginOutcome?.GetBaseErrorCode() is "0" or "4000" or "5001" or "6000";

    public static InitFlowHelper SharedInstance() => instance.Value;

    /// <summary>Does nothing before the SDK's host component exists.</summary>
    public void InitFlow(string gameId, OnInitFlowListener? flowListener, PaymentHelper.OnPayOrSubscribeToListener? payListener)
    {
        listener = flowListener;
        payOrSubscribeToListener = payListener;
        if (TrelvanSDKMain.Host is { } host)
            InitTrelvanSDK(gameId, host);
    }

    /// <summary>Repeats a login that the network has spoiled, for some seconds at most.</summary>
    internal IEnumerator LogInAgain()
    {
        var end = Time.GameTime + SecondsOfRetries;
        for (var pause = 0; HasNetworkFailed && Time.GameTime + pause < end; pause++)
        {
            yield return new WaitSeconds(pause);
            LogIn();
            while (loginOutcome == null && Time.GameTime < end)
                yield return null;

            // A late one would change the account in the middle of the game.
            if (loginOutcome == null)
                DrovikInstance.Get().StopLogin();
        }
    }

    public Dictionary<string, string> GetCustomInfo() => [];

    public void GameServerNotifySessionExpired() => TrelvanSession.currentSession?.InvalidateCurrentSession();

    public void LoadUserAccountSafety(OnLoadUserAccountSafetyListener safetyListener)
    {
        Log.Info("LoadUserAccountSafety");
        var guideline = DrovikInstance.Get().GetPreparedAccountManagementGuideline();
        guideline.SetCompatProxy(new TrelvanAccountManagerGuidelineMockCompatProxy());
        guideline.LoadUser((error, profile) =>
        {
            if (error.IsNone() && profile != null)
                safetyListener.OnSuccess?.Invoke(profile);
            else
                safetyListener.OnFailed?.Invoke(error);
        });
    }

    private void InitTrelvanSDK(string gameId, SdkMainThreadHost host)
    {
        DrovikInstance.Reset(gameId);
        DrovikInstance.SetConfigurationProvider(new DemoConfigurationProvider(gameId, host, this));
        var sdk = DrovikInstance.Get();
        sdk.SetSessionErrorListener(this);
        sdk.SetAdvertisingListener(this);
        listener?.OnStageSuccess?.Invoke(Stage.INIT, null);
        sdk.Initialize(appconf_name, this);
    }

    // Without a login the launch would wait for ever, whatever a listener does.
    private void StartLoginAfter(Action report)
    {
        try
        {
            report();
        }
        catch (Exception e)
        {
            Log.Exception(e, "A listener of the configuration failed");
        }

        LogIn();
    }

    private void LogIn()
    {
        loginOutcome = null;
        DrovikInstance.Get().QuickLogin(this);
    }
}
