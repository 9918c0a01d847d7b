using Hushery.Engine;

/// <summary>What follows a login, and the requests that the manager makes by itself.</summary>
public partial class UserDataManager
{
    private const int IncompleteLoginText = 173, FailedLoginText = 174, NoUserInfoText = 175;

    private const string RefreshPersonalCentre =
        "local uIForm = logic.UIMgr:GetView2(logic.uiid.UIPersonalCenterForm)\n"
        + "                if(uIForm)then\n"
        + "                    uIForm:UpdateUserInfo();\n"
        + "                end";

    private UserInfo? Player => userInfo?.data?.userinfo;

    /// <summary>Takes a social login on to the game server.</summary>
    public void LoginCallBack(Notification? notification)
    {
        if (notification?.Data is LoginDataInfo { OpenType: 1 } login)
            LogIn(login, LoginByThirdPartyCallBack, EnumReLogin.None);
    }

    /// <summary>Notes a login of the publisher's, and takes it on to the game server.</summary>
    internal void LogIn(LoginDataInfo login, Action<string, EnumReLogin> callback, EnumReLogin reason)
    {
        LoginInfo ??= new();
        LoginInfo.ThirdPartyLoginInfo = TakeIdentity(login);
        GameHttpNet.Instance.LoginByThirdParty(
            0, login.Email, login.UserName, login.UserImageUrl, login.UserId, login.Token, "android", callback, 1, reason);
    }

    public void LoginByThirdPartyCallBack(string? reply, EnumReLogin loginType)
    {
        if (JsonHelper.JsonToJObject(reply) is { } head)
            LoomUtil.QueueOnMainThread(_ => FinishLogin(head, reply, () => GameHttpNet.Instance.GetUserInfo(GetUserInfoCallBack)), null);
    }

    /// <summary>Takes the player of a new login and tells everybody.</summary>
    public void GetUserInfoCallBack(object? arg)
    {
        var reply = arg?.ToString();
        switch (JsonHelper.JsonToJObject(reply))
        {
            case null:
                return;
            case { code: 277 } head:
                UIAlertMgr.Tell(head.msg);
                return;
            case { code: 200 }:
                if (Store(reply, out userInfo)?.userinfo is { } player)
                    Welcome(player);
                break;
            case var head:
                UITipsMgr.Toast(NoUserInfoText);
                Log.Warning("The player can't be loaded: " + head.msg);
                break;
        }

        LuaManager.Instance?.Execute(RefreshPersonalCentre);
    }

    /// <summary>Takes a user info reply without telling anybody. A player who is locked out can only quit.</summary>
    public void SetUserInfo(string? result)
    {
        if (Store(result, out userInfo)?.userinfo is not { } player)
            return;

        TakePlayer(player);
        // Whatever has crossed with them: there are no others yet.
        Totals.Take();
        (UserData.KeyNum, UserData.DiamondNum, UserData.LeafNum) = (player.bkey, player.diamond, player.leaf);
        UserData.is_novice = player.is_novice;
        UserData.bookNickName = player.nickname ?? "";

        var lockedOut = player.status switch
        {
            1 => "Your account is being investigated due to unusual gameplay patterns.Please contact customer service for more information.",
            2 => "Your account has been flagged as illegal. You've been banned from the servers in Hushery.Please contact with customer support for more information.",
            _ => null,
        };
        if (lockedOut != null)
            UIAlertMgr.Tell(lockedOut, closed: _ => Device.Quit());
    }

    /// <summary>The player has run out of keys, may have a free one, and waits for none yet.</summary>
    public bool IsFreeKeyDue => Player is { end_time: <= 0, free_key: > 0 } && UserData.KeyNum <= 1;

    /// <summary>Starts the wait for a free key when one is due.</summary>
    public void CheckFreeKeyState()
    {
        if (!IsFreeKeyDue)
            return;

        GameHttpNet.Instance.FreeKeyApply(reply => AfterSuccess(reply, text =>
        {
            if (Store(text, out FreeKeyApplyInfo) is { } wait)
                Player?.end_time = wait.end_time;
        }));
    }

    /// <summary>Opens the shop once the state of its free reward is known.</summary>
    public void RequestMallAwardStatus() => GameHttpNet.Instance.GetMallAwardStatus(reply => AfterSuccess(reply, text =>
    {
        if (Store(text, out mallAwardStatus) is { } award)
            Scripts.Tell("OpenChargeMoneyForm", award.finish);
    }));

    /// <summary>Notes who is logging in.</summary>
    /// <returns>The login as it is saved.</returns>
    internal LoginDataInfo TakeIdentity(LoginDataInfo login)
    {
        (UserData.UserID, UserData.IdToken, UserData.UserName) = (login.UserId ?? "", login.Token ?? "", login.UserName ?? "");
        return new() { UserId = login.UserId, UserName = login.UserName, Email = login.Email, UserImageUrl = login.UserImageUrl, Token = UserData.IdToken };
    }

    internal void FinishLogin(JsonObject head, string? reply, Action loggedIn)
    {
        switch (head.code)
        {
            case 200:
                GameHttpNet.Instance.TakeToken(Store(reply, out thirdPartyLoginInfo)?.token);
                loggedIn();
                break;
            case 201:
                Log.Warning("--LoginByThirdPartyCallBack--->参数不完整");
                UITipsMgr.Toast(IncompleteLoginText);
                break;
            case 208:
                Log.Warning("--LoginByThirdPartyCallBack--->登录失败");
                UITipsMgr.Toast(FailedLoginText);
                break;
            case 277:
                UIAlertMgr.Tell(head.msg);
                return;
        }

        SaveLoginInfo();
    }

    private void TakePlayer(UserInfo player)
    {
        TrelvanSDKManager.Instance.isNewUser = player.firstplay == 0;
        UserData.UserID = player.uid ?? "";
        UserData.bookList = [];
        GameDataMgr.Instance.SetServerTime(Number(player.current_time ?? ""));
        AnalyzeUserIp();
    }

    private void Welcome(UserInfo player)
    {
        TakePlayer(player);
        if (player.firstplay != 0)
            TrelvanAgreementManager.Instance.OnRequestStatusCustomClick();

        ResetKeysAndDiamonds(player.bkey, player.diamond, false);
        LuaHelper.initAppRating();
        LuaManager.Instance?.Execute("Cache.DressUpCache:ResetLogin();");
    }

    /// <summary>Acts on a reply with code 200, a frame later.</summary>
    private static void AfterSuccess(object? reply, Action<string> act)
    {
        if (reply is string text && JsonHelper.JsonToJObject(text) is { code: 200 })
            LoomUtil.QueueOnMainThread(_ => act(text), null);
    }
}
