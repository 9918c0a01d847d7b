/*
 * Takes the launch from the loading state to the scripts' GameMain.Startup(). Startup passes once
 * until Stop clears its flag; the bundle indexes come next, then the signed package if asset
 * bundles are in use, then StartScripts. Loading goes on through callbacks, with luaBundle holding
 * the accepted package. A failure ends in an alert whose answer goes back to the indexes.
 */
using Framework;
using Hushery.Engine;
using TrelvanUtils;
using UGUI;

// From the loading state to the scripts' entry: the bundle indexes, the package, its check.
public partial class LuaManager
{
    /// <summary>
    /// Also shown when GameMain.Startup() fails, not only for the indexes.
    /// </summary>
    private const int IndexFailedText = 276;

    public void Startup()
    {
        Log.Info("LuaManager Startup curtime：" + DateUtil.getCurrentDateTime());
        // The alert's retry calls LoadIndexes directly, because this guard would turn a second
        // Startup away.
        if (mIsStartup)
            return;

        mIsStartup = true;
        LogConsole.ForwardToRuntime = GameFrameworkImpl.Instance?.debugForwardToRuntime ?? false;
        Log.MinimumLevel = LogLevel.Warning;
        Report(EventEnum.LoadConfigStart);
        if (!LuaHelper.isHotUpdate)
        {
            GamePointManager.Instance.BuriedPoint(EventEnum.LoadConfig);
            CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false)?.SceneObject.Get<LaunchLoadingForm>()?.SetStep("config loading.....");
        }

        LoadIndexes();
    }

    /// <summary>The form whose small bar is the host's to move.</summary>
    private static LaunchLoadingForm? MiniBarForm => LuaHelper.isHotUpdate ? null : LaunchLoadingForm.Current;

    private void SetMiniBarProgress(float progress) => MiniBarForm?.SetConfigProgress(progress);

    private void LoadIndexes()
    {
        GameDataMgr.Instance.LaunchLog("加载公共配置 开始");
        ABSystem.ui.LoadBundleConfig(OnIndexesLoaded, SetMiniBarProgress);
    }

    private void OnIndexesLoaded(bool succeeded)
    {
        if (!succeeded)
        {
            Alert(CTextManager.Instance.GetText(IndexFailedText));
            Report(EventEnum.LoadConfigResultFail);
            return;
        }

        MiniBarForm?.SetMiniProgressStage(false);
        FacebookUtil.FBGetAPPLinkUrl();
        Report(EventEnum.LoadConfigResultSucc, EventEnum.LoadConfigSuccess);
        if (!ABMgr.Instance.isUseAssetBundle)
        {
            SetMiniBarProgress(1);
            StartScripts();
            return;
        }

        GameDataMgr.Instance.LaunchLog("加载 Lua  开始");
        SetMiniBarProgress(0.9f);
        Report(EventEnum.LoadLuaStart, EventEnum.LoadLua);
        LoadPackage(isSecond: false);
    }

    private void LoadPackage(bool isSecond) =>
        ABMgr.Instance.LoadAsync(AbTag.Lua, enResType.eDataObject, LuaBundle.PATH, asset => OnPackageLoaded(asset, isSecond));

    private void OnPackageLoaded(CAsset? asset, bool isSecond)
    {
        // A missing asset, one of another type and one with a wrong signature all become null, so
        // they share the path below.
        luaBundle = asset?.resObject is LuaBundle package && package.IsSignedBy(AppSettings.Current.Scripts.PublicKey) ? package : null;
        if (luaBundle == null && !isSecond)
        {
            // The second attempt carries isSecond, so a package that is refused again falls
            // through to the alert instead of being replaced without end.
            ABSystem.ui.bundleCommon.Replace(AbTag.Lua, asset, () => LoadPackage(isSecond: true));
            return;
        }

        SetMiniBarProgress(1);
        GameDataMgr.Instance.LaunchLog("加载 Lua  结束");
        if (luaBundle == null)
        {
            Report(EventEnum.LoadLuaResultFail);
            Alert("Download Resources Error!");
            return;
        }

        Report(EventEnum.LoadLuaResultSucc, EventEnum.LoadLuaSuccess);
        StartScripts();
    }

    private void StartScripts()
    {
        Restart();
        // Restart has only required the main module, and merely logs a failure in it. The result
        // of this call therefore decides whether the player sees the alert.
        if (!TryExecute("GameMain.Startup()", OwnChunks))
            Alert(CTextManager.Instance.GetText(IndexFailedText));
    }

    private static void Report(string step, string? eventPoint = null)
    {
        TalkingDataManager.Instance.OpenApp(step);
        if (eventPoint != null)
            GamePointManager.Instance.BuriedPoint(eventPoint);
    }

    /// <summary>
    /// The answer is not looked at: whichever it is, loading begins again at the indexes, while
    /// mIsStartup stays set.
    /// </summary>
    private void Alert(string text) => UIAlertMgr.Instance.Show("TIPS", text, AlertType.Sure, _ => LoadIndexes(), "Try again", "Try again", "CANCEL");
}
