using Framework;
using Helper.EventCollection;
using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.AppConf;

// What the SDK's start reports, stage by stage.
public partial class TrelvanSDKManager
{
    public void OnStageSuccess(Stage stage, object? data)
    {
        switch (stage)
        {
            case Stage.INIT:
                Log.Info("The SDK is initialised.");
                break;
            case Stage.APPCONF when data is TrelvanPrimaryAppConf configuration:
                OnConfigurationLoaded(configuration);
                break;
            case Stage.LOGIN when data is TrelvanSession session:
                OnLoginSuccess(session);
                break;
            case Stage.PAYMENT:
                TrelvanSDKMain.Host?.RunInMainThread(() => PostFlow(FlowType.INIT_PAY));
                break;
        }
    }

    public void OnSuccess() => Log.Info("The SDK has started.");

    public void OnFailed(Stage stage, TrelvanError error)
    {
        switch (stage)
        {
            case Stage.APPCONF:
                Log.Error("主配置加载失败，游戏将以默认配置进入！errorCode=" + error.GetCode());
                break;
            case Stage.LOGIN:
                Log.Error("自动登录失败。errorCode=" + error.GetCode());
                ReleaseLaunch();
                break;
            case Stage.PAYMENT:
                Log.Error("支付初始化失败。errorCode=" + error.GetCode());
                break;
        }
    }

    public void OnLoadGameDefaultConfig() { }

    public void OnSessionExpired(TrelvanSession? session)
    {
        Log.Error("The session has expired.");
        isSessionExpired = true;
    }

    public void OnAccountNotAllowOperation() => Log.Error("The account or the player's address is banned.");

    private static void PostFlow(FlowType type)
    {
        var step = new DemoEvent<FlowData>();
        step.SetName(EventBus.FLOW_EVENT);
        step.SetData(DataCenter.NewFlow(type, true));
        EventBus.Post(step);
    }

    private void OnConfigurationLoaded(TrelvanPrimaryAppConf configuration)
    {
        Log.Info($"Configuration {configuration.GetId()} from {configuration.GetSource()}, {configuration.GetNode()}, protocol "
            + $"{configuration.GetProtocolNumber()}, for {configuration.GetClientIp()}, of {configuration.GetUpdateAt()}: "
            + WithoutEnciphered(configuration.GetRawString()));
        EventCollectionHelper.SharedInstance().Init();
        PostFlow(FlowType.LOAD_APPCONFIG);
        _appconfig = configuration;
        MurloInit();
    }

    private static string WithoutEnciphered(string text)
    {
        try
        {
            var members = JObject.Parse(text);
            members.Remove("_");
            return members.ToString(Formatting.None);
        }
        catch (JsonException)
        {
            return "not JSON";
        }
    }

    /// <summary>The launch waits for the first login's end only.</summary>
    private void ReleaseLaunch()
    {
        if (!isFirstLogin)
            return;

        isFirstLogin = false;
        GameFrameworkImpl.Instance.autoLoginIsDone = true;
        GameFrameworkImpl.Instance.GotoState();
    }
}
