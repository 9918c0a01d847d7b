using Helper.Account;
using Helpers;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Payment;

/// <summary>The game's one door to the publisher's SDK.</summary>
[HotPatchable]
public partial class TrelvanSDKManager : Singleton<TrelvanSDKManager>
{
    public InitFlowHelper? initFlowHelper;
    public AccountHelper? accountHelper;
    public OnLoadUserListener? onLoadUserListener;
    public string GameId = SdkSettings.Current.GameId;

    /// <summary>The configuration that arrived last; an empty one before.</summary>
    public TrelvanPrimaryAppConf _appconfig = new();

    /// <summary>Facts about the account, for the script layer.</summary>
    public Dictionary<string, string?> UserInfo = [];

    /// <summary>True until the first automatic login has ended.</summary>
    public bool isFirstLogin = true;
    public bool isNewUser;

    /// <summary>The game server has refused the login; the next one is made to it as well.</summary>
    public bool isTokenExpired;

    /// <summary>The SDK has found the session invalid.</summary>
    public bool isSessionExpired;

    /// <summary>A binding has succeeded, and <see cref="bindCallBack"/> has not heard of it yet.</summary>
    public bool bindSuccess;
    public IScriptFunction? bindCallBack;

    public Dictionary<string, List<TrelvanGameItem>> gameItemsCacheMap = [];

    /// <summary>Starts the SDK, or starts it anew.</summary>
    public new void Init()
    {
        DataCenter.SetUp();
        accountHelper = new AccountHelper();
        onLoadUserListener = new OnLoadUserListener(OnLoadUserSuccess, OnLoadUserFailed, OnGuestBindState, OnBindInfo, OnUnbound);
        GetGameId();
        TrelvanSDKMain.Init(StartFlow);
    }

    /// <summary>Chooses the id by the player's language: the SDK takes the language of its own texts from it.</summary>
    public string GetGameId()
    {
        var settings = SdkSettings.Current;
        var language = Localized.Instance.GetCurrentLanguage();
        GameId = language == SystemLanguage.Indonesian ? settings.GameIdIndonesian : settings.GameId;
        var word = language switch
        {
            SystemLanguage.English or SystemLanguage.Indonesian or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional =>
                language.ToString(),
            _ => "default",
        };
        Log.Warning("设备语言为：" + word + "\nGameId:" + GameId);
        return GameId;
    }

    public TrelvanAppRatingStatus? GetRatingStatus() => _appconfig.GetAppRatingStatus();

    private void StartFlow()
    {
        initFlowHelper = InitFlowHelper.SharedInstance();
        Log.Info($"Folders: {Folders.ApplicationData}, {Folders.Content}, {Folders.Cache}, {Folders.PersistentData}");
        initFlowHelper.InitFlow(GameId, new OnInitFlowListener
        {
            OnStageSuccess = OnStageSuccess,
            OnSuccess = OnSuccess,
            OnFailed = OnFailed,
            OnLoadGameDefaultConfig = OnLoadGameDefaultConfig,
            OnSessionExpired = OnSessionExpired,
            OnAccountNotAllowOperation = OnAccountNotAllowOperation,
        }, new PaymentHelper.OnPayOrSubscribeToListener
        {
            onSuccess = OnPayOrSubscribeToSuccess,
            onFailed = OnPayOrSubscribeToFailed,
            onStartingFailed = OnPayOrSubscribeToStartingFailed,
            onFailedForHasSubscribe = OnPayOrSubscribeToFailedForHasSubscribe,
            onCancel = OnPayOrSubscribeToCancel,
            shouldMakeRecurringPaymentsInsteadFail = OnTrelvanSubscriptionShouldMakeRecurringPaymentsInsteadFail,
        });
    }
}
