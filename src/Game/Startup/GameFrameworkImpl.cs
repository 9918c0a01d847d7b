using System.Collections;
using System.Globalization;
using System.Net.Security;
using System.Runtime.CompilerServices;
using System.Security.Cryptography.X509Certificates;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using UGUI;

namespace Framework;

/// <summary>
/// Creates the managers, starts the SDK and opens the loading form. Enters the launch state once configuration and
/// login have ended, whichever comes last.
/// </summary>
public partial class GameFrameworkImpl : GameFramework
{
    private const float SecondsOfProof = 60;

    public bool debugForwardToRuntime = true;
    public bool isShowDebugPanel;
    public int DefSerType = 1;
    public int DefResType = 1;
    public PhoneUtil.EnumPhoneLevel level = PhoneUtil.EnumPhoneLevel.Low;

    static GameFrameworkImpl() => ProcessState.Register(() => Instance = null!);

    /// <summary>Null before the root component has woken.</summary>
    public static new GameFrameworkImpl Instance { get; private set; } = null!;

    public static GameFrameworkImpl getInstance() => Instance;

    public override void PrepareGameSystem()
    {
        Initialize();
        SetSystemPreparedDone();
    }

    public void Initialize()
    {
        Try("fetched content", UnfinishedStarts.Begin);
        Try("device tier", () => level = PhoneUtil.Instance.GetPhoneLevel());
        Try("start time", () => GamePointManager.Instance.SetStartTime());
        TrelvanSDKRunningTimeConfig.ENABLE_LOG = false;
        Try("analytics", () => TalkingDataManager.Instance.InitSdk());

        Create<GameHttpNet>();
        Create<CTextManager>();
        Create<EventRouter>();
        Create<CTimerManager>();
        Create<AbAtlasMgr>();
        Create<CUIManager>();
        Create<CGameStateMgr>();
        Create<CSceneObjectPool>();
        Create<EngineSceneMgr>();
        Create<GameDataMgr>();
        Create<SdkMgr>();
        Create<UIAlertMgr>();
        Create<PurchaseRecordManager>();
        Create<BookReadingWrapper>();

        Try("analytics account", () => TalkingDataManager.Instance.SetAccountId(DeviceIdCreaterHelper.Instance.GetDeviceId(true)));
        Dispatcher.addEventListener<TrelvanAppConf, TrelvanEasternStandardTime?>(EventEnum.AppConfComplete, onAppConfComplete);
        Dispatcher.addEventListener<TrelvanAppConf?, TrelvanEasternStandardTime?>(EventEnum.AppConfFail, onAppConfFail);
        Log.Info("GameFrameworkImpl Trelvan初始化 curtime：" + DateUtil.getCurrentDateTime());
        Try("SDK", () => TrelvanSDKManager.Instance.Init());
        Try("sharing", () => SdkMgr.Instance.SetShareSDK(SceneObject.Get<ShareSdk>()));
        GameUtility.LoginSuccFlag = false;
        GameUtility.LoginConsumeTime = Time.RealTime;
        Log.Info("GameFrameworkImpl 初始化完成 curtime：" + DateUtil.getCurrentDateTime());
        Log.Info("计时----------GameFrameworkImpl 初始化完成-------Time:" + Time.RealTime.ToString("G7", CultureInfo.InvariantCulture));
        Try("loading form", () => CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false));
    }

    public void SetSystemPreparedDone()
    {
        m_isSystemPrepared = true;
        SceneObject.AddComponent<UINetLoadingMgr>();
        StartRoutine(AwaitLibrary());
        GameDataMgr.Instance.DoLoginGames = false;
        CheckIsNewInstall();
    }

    /// <summary>Makes the player's data, when nobody has asked for them yet.</summary>
    public void CheckIsNewInstall() => _ = UserDataManager.Instance.UserData;

    /// <summary>Whether a server may be trusted: only when nothing is wrong with its certificate.</summary>
    public bool RemoteCertificateValidationCallback(
        object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors sslPolicyErrors) => sslPolicyErrors == SslPolicyErrors.None;

    public void TearDown()
    {
        TalkingDataManager.Instance.Dispose();
        EventRouter.DestroyInstance();
        CTimerManager.DestroyInstance();
        AbAtlasMgr.DestroyInstance();
        CGameStateMgr.DestroyInstance();
        CUIManager.DestroyInstance();
        CSceneObjectPool.DestroyInstance();
        EngineSceneMgr.DestroyInstance();
        GameDataMgr.DestroyInstance();
        SdkMgr.DestroyInstance();
        CTextManager.DestroyInstance();
        GameHttpNet.DestroyInstance();
        UIAlertMgr.DestroyInstance();
        BackgroundWorker.DestroyInstance();
    }

    public void RecordCurReadProgress() { }

    public void RecordCurReadProgressHandler(object? arg) => Log.Info("----RecordCurReadProgressHandler---->" + arg);

    protected override void Init()
    {
        debugForwardToRuntime = false;
        Instance = this;
        base.Init();

        // The first use of these fixes the main thread and how JSON is read and written.
        RuntimeHelpers.RunClassConstructor(typeof(GameUtility).TypeHandle);
        RuntimeHelpers.RunClassConstructor(typeof(JsonHelper).TypeHandle);
    }

    protected override void OnUpdate()
    {
        if (!m_isSystemPrepared)
            return;

        CUIManager.Instance.Update();
        CTimerManager.Instance.Update();
        CSceneObjectPool.Instance.Update();
    }

    protected override void OnLateUpdate()
    {
        if (m_isSystemPrepared)
            CUIManager.Instance.LateUpdate();
    }

    protected override void OnPause(bool paused)
    {
        base.OnPause(paused);
        if (SdkMgr.HasInstance())
            SdkMgr.Instance.OnAppPause(paused);
    }

    protected override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        LuaManager.Instance?.GetLuaEnv()?.DoString(focused ? "GameHelper.OnGameback()" : "GameHelper.OnGameleave()");
    }

    // The managers live until the process ends, so the base's clearing is left out.
    protected override void OnQuit()
    {
        // All is loaded, and still the library didn't open: the next start would do no better with the same files.
        if (!GameDataMgr.Instance.BaseResLoadFinish || LaunchLoadingForm.Current == null)
            UnfinishedStarts.End();
    }

    private static IEnumerator AwaitLibrary()
    {
        while (!GameDataMgr.Instance.BaseResLoadFinish || LaunchLoadingForm.Current != null)
            yield return null;
        // What was fetched is drawn now, and may end the program within seconds. A later death says nothing: the system may have shut down.
        yield return new WaitUnscaledSeconds(SecondsOfProof);
        UnfinishedStarts.End();
    }

    private static void Create<T>() where T : CSingleton<T>, new() => Try(typeof(T).Name, CSingleton<T>.CreateInstance);

    // A part that fails must not keep the others from starting.
    private static void Try(string step, Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Start-up step '{step}'");
        }
    }
}
