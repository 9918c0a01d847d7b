/*
 * Runs the chain of checks between the version reply and the loading state: maintenance, app
 * version, login notice, hotfix tip. Each step either calls the next or shows a panel and returns,
 * and then the chain rests until an event or a button takes it up again. The steps read the
 * configuration afresh through the properties below, so after a reload they judge by what
 * UserDataManager holds then.
 */
using Framework;
using Hushery.Engine;
using UGUI;

// Each check passes on to the next, or shows a panel whose buttons go on.
public partial class CLaunchState
{
    private static string updateVersion = "";

    /// <summary>The notice is shown once in a run of the program.</summary>
    private bool isShow;
    /// <summary>
    /// Set when the maintenance check begins. Until then OnMaintinWhileList only stores the id of a
    /// login.
    /// </summary>
    private bool isenter;
    private List<string> whiteList = [];

    private static AppconfInfo Configuration => UserDataManager.Instance.appconfinfo;
    /// <summary>
    /// The configuration must hold these parts by now: the "!" checks nothing, and a missing one
    /// throws on use.
    /// </summary>
    private static AppconfInfo.MaintainInfo Maintenance => Configuration.updateInfo!.maintainInfo!;
    private static AppconfInfo.LoginBoxInfo LoginBox => Configuration.loginboxInfo!;
    private static AppconfInfo.ContentInfo Messages => Configuration.messagesInfo!.content!;
    /// <summary>
    /// The configured time is taken to end with the minutes, so the seconds are added before it is
    /// parsed.
    /// </summary>
    private static DateTime MaintenanceEnd => DateUtil.ConvertToDateTime(Maintenance.endAt + ":00");

    private void TrelvanUpateVersion(DateTime now)
    {
        isenter = true;
        GameDataMgr.Instance.LaunchLog("gameStar 判断维护状态  --->");
        if (Maintenance.state != 1)
        {
            EnterCheckVersion();
            return;
        }

        // A maintenance that is still ahead, or starts at this very moment, leads on to the login
        // notice.
        if (DateUtil.ConvertToDateTime(Maintenance.startAt + ":00") >= now)
        {
            LoginBoxShow();
            return;
        }

        // An end equal to now still counts as maintenance. The white list is asked only while it
        // lasts.
        if (MaintenanceEnd < now || IsWhiteListed())
        {
            EnterCheckVersion();
            return;
        }

        var seconds = DateUtil.StampToDateTime2(MaintenanceEnd, now);
        ShowPanel(EnumUpdate.MaintenancePanel, Messages.maintain, seconds.ToString(), 0);
    }

    private bool IsWhiteListed()
    {
        if (InitFlowHelper._TrelvanId.Length == 0)
            return false;

        // Called before the list is read, since a reload may have brought another configuration.
        LoginBox.UpdateWhiteList();
        whiteList = LoginBox.MyWhiteList;
        return whiteList.Contains(InitFlowHelper._TrelvanId);
    }

    private void EnterCheckVersion()
    {
        GameDataMgr.Instance.LaunchLog("gameStar 进入版本号校验  --->");
        Log.Info(Step("7.7", "进入版本号校验！"));
        updateVersion = KeyValueStore.GetText("updateVersion");
        // An empty stored version falls back to the app's own.
        if (updateVersion.Length == 0)
            updateVersion = SdkMgr.Instance.GameVersion;

        // The forced update is judged by the app's own version and goes first; the optional one
        // below is judged by updateVersion.
        if (CheckNeedDownNewVersion(LoginBox.forceVersion))
        {
            ShowPanel(EnumUpdate.UpdateTipPanel, Messages.forceUpdate, "", 1);
            TalkingDataManager.Instance.OpenApp(EventEnum.GoToStoreUpdate);
            return;
        }

        // Equal versions count as up to date, since only a higher server version asks for an
        // update.
        if (isNewVersion(updateVersion, LoginBox.version))
        {
            LoginBoxShow();
            return;
        }

        ShowPanel(EnumUpdate.UpdateTipPanel, Messages.update, "", 0);
    }

    private void LoginBoxShow()
    {
        GameDataMgr.Instance.LaunchLog("gameStar 进入显示登入公告判断  --->");
        var now = GameFrameworkImpl.Instance.severCurTime;
        if (LoginBox.showLoginPop == 1 && !isShow
            && DateUtil.ConvertToDateTime(LoginBox.startTime) < now && now <= DateUtil.ConvertToDateTime(LoginBox.endTime))
        {
            // Once the notice is read, AgainGetAppConfIsMaintin runs the checks again. Without
            // this flag the notice would come back each time and the chain would never reach the
            // loading state.
            isShow = true;
            ShowPanel(EnumUpdate.SystemNoticePanel, Messages.login, "", 0);
            return;
        }

        HotfixTipOrEndterLoading();
    }

    private void HotfixTipOrEndterLoading()
    {
        GameDataMgr.Instance.LaunchLog("gameStar 进入热更新 强制弹窗提示  --->");
        if (GameFrameworkImpl.Instance.isHotfixRes())
        {
            ShowPanel(EnumUpdate.UpdateHotfixTipPanel, "", "", 0);
            return;
        }

        // A panel whose check has passed would stay over the loading screen.
        LaunchLoadingForm.Current?.SetPanel(EnumUpdate.None, "", "", 0);
        CGameStateMgr.Instance.GotoState<CLoadingState>();
        AndroidUtils.CloseSplash();
        Log.Info("CLaunchState  进入资源更新加载场景  curtime：" + DateUtil.getCurrentDateTime());
    }

    /// <summary>Whether the app is older than the oldest version allowed.</summary>
    public bool CheckNeedDownNewVersion(string? curVersion) => VersionText.IsHigher(curVersion, SdkMgr.Instance.GameVersion);

    /// <summary>Whether the client is up to date.</summary>
    public bool isNewVersion(string? ClientVersion, string? ServerVersion) => !VersionText.IsHigher(ServerVersion, ClientVersion);

    /// <summary>
    /// Judges the app's own version, where EnterCheckVersion passes updateVersion.
    /// </summary>
    public bool isNewVersion(string? ServerVersion) => isNewVersion(SdkMgr.Instance.GameVersion, ServerVersion);

    private static void ShowPanel(EnumUpdate panel, string? content, string time, int isforceUpdate)
    {
        // After a forced login the form has been closed.
        if (LaunchLoadingForm.Current == null)
            CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false);
        // Does nothing when there is still no current form.
        LaunchLoadingForm.Current?.SetPanel(panel, content, time, isforceUpdate);
    }
}
