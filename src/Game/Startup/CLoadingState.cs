/*
 * Brings the player from the finished checks to the start of the scripts. On entry a known device
 * goes straight to GetTonken, while any other first waits in a routine for LogInAgain; both ways
 * end in LuaManager's Startup. The address lookup and the guest login lie beside this path and are
 * begun by outside callers.
 */
using System.Collections;
using Framework;
using FSM;
using Hushery.Engine;
using UGUI;

/// <summary>Notes whether the device is known, then hands the game to the script layer.</summary>
[CGameStateMgr.GameState]
public class CLoadingState : GameStateBase
{
    private const int LoadingText = 274;
    /// <summary>
    /// The guest value of ThirdLoginData.LastLoginChannel; IsKnownDevice doesn't accept it as a
    /// login of its own.
    /// </summary>
    private const int Guest = 4;

    /// <summary>
    /// Set only while an account is awaited. On the direct way it stays null and leaving has
    /// nothing to stop.
    /// </summary>
    private RoutineHandle? wait;

    public override void OnStateEnter()
    {
        UserDataManager.Instance.GetLoginInfoByLocal();
        UserDataManager.Instance.GetVersion();
        // Cleared on every entry, because the state can be entered again after an earlier load.
        GameDataMgr.Instance.BaseResLoadFinish = false;
        CUIManager.Instance.OpenForm(UIFormName.PopupTipsForm, false, true, false);
        GameDataMgr.Instance.LaunchLog("8083gameStar 打开loading界面  --->");
        if (LuaHelper.isHotUpdate)
        {
            Log.Info("isHotUpdate:" + LuaHelper.isHotUpdate);
            LaunchLoadingForm.Current?.SetPanel(EnumUpdate.UpdateRunningPanel, "", "", 0);
        }

        SetLoadingContInfo(CTextManager.Instance.GetText(LoadingText));
        if (IsKnownDevice(GameHttpNet.Instance.UUID))
            GetTonken();
        else
            wait = GameFrameworkImpl.Instance.StartRoutine(AwaitAccount());
    }

    // After code 281 the launch begins anew, and comes here again.
    public override void OnStateLeave() => wait?.Stop();

    /// <summary>Runs again when an expired account has logged in anew.</summary>
    public void GetTonken()
    {
        Log.Info("11.CLoadingState: GetTonken curtime：" + DateUtil.getCurrentDateTime());
        GameDataMgr.Instance.LaunchLog(" 判断用户登录状态 -->");
        AccountExpired.Instance.AddAction(GetTonken);

        var id = GameHttpNet.Instance.UUID;
        // Has to be asked before the id is stored below; afterwards the id would match, and a new
        // device with a login could pass for a known one.
        if (!IsKnownDevice(id))
            TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultSucc, 0);
        // At the next launch this stored id lets the first half of IsKnownDevice hold.
        KeyValueStore.SetText(GameHttpNet.UUID_LOCAL_FLAG, id);
        LuaManager.Instance?.Startup();
    }

    public void SetLoadingContInfo(string vInfo) => LaunchLoadingForm.Current?.SetStep(vInfo);

    /// <summary>
    /// Loads nothing itself; it takes the same way as GetTonken.
    /// </summary>
    public void StartLoadResource() => GetTonken();

    public void AnalyzeUserIp()
    {
        var address = GameUtility.GetPlayerIPAdress();
        // Without an address no request is sent, and so the handler doesn't run either.
        if (address.Length > 0)
            GameHttpNet.Instance.GetPlayerIpAdressInfo(address, IpAddressCallBackHandler);
    }

    public void IpAddressCallBackHandler(object? arg)
    {
        var reply = arg?.ToString() ?? "";
        // The same text is read twice: first for its status alone, then, only after "success", as
        // the address record that is kept.
        if (JsonHelper.JsonToJObject(reply) is { code: 200 }
            && JsonHelper.JsonToObject<HttpInfoReturn<IpStateInfo>>(reply)?.data is { status: "success" })
            UserDataManager.Instance.userIpAddressInfo = JsonHelper.JsonToObject<HttpInfoReturn<IpAdressInfo>>(reply);
        // Runs after a failed lookup too, when userIpAddressInfo still holds its earlier value.
        UserDataManager.Instance.AnalyzeUserIp();
    }

    public void TouristLoginCallBacke(object? arg)
    {
        var reply = arg?.ToString() ?? "";
        var code = JsonHelper.JsonToJObject(reply)?.code ?? 0;
        // Code 200 without a token is a failure as well. Nothing is stored then, and the scripts
        // aren't started from here.
        if (code != 200 || JsonHelper.JsonToObject<HttpInfoReturn<TouristLoginInfo>>(reply)?.data?.token is not { Length: > 0 } token)
        {
            TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultFail, 0);
            return;
        }

        TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultSucc, 0);
        (UserDataManager.Instance.LoginInfo ??= new()).LastLoginChannel = Guest;
        // In place before Startup, so that the scripts find the token when they begin.
        GameHttpNet.Instance.TOKEN = token;
        LuaManager.Instance?.Startup();
    }

    // A new player who begins without an account stays a guest until his next login.
    private IEnumerator AwaitAccount()
    {
        // GetTonken must wait for the login to end. If the state is left meanwhile, OnStateLeave
        // stops the routine and GetTonken isn't reached.
        yield return InitFlowHelper.SharedInstance().LogInAgain();
        GetTonken();
    }

    /// <summary>Seen before, and with a login of its own.</summary>
    private static bool IsKnownDevice(string id) =>
        id == KeyValueStore.GetText(GameHttpNet.UUID_LOCAL_FLAG)
        && (GameHttpNet.Instance.HasGuestToken || UserDataManager.Instance.LoginInfo?.LastLoginChannel is not (null or 0 or Guest));
}
