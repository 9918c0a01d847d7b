using Hushery.Engine;

// The player has chosen another old way in: the form then shows that way's player.
public partial class MigrationAccountForm
{
    /// <summary>The way whose login is awaited.</summary>
    private int _loginType;

    public void DeviceLoginSuccHandler(Notification? message) => ShowPlayerOf(MoveAccountLogin.ByDevice);

    public void GoogleLoginSuccHandler(Notification? message)
    {
        _loginType = MoveAccountLogin.ByGoogle;
        LoginByThirdParty(message?.Data as LoginDataInfo, 0);
    }

    public void FaceBookLoginSuccHandler(Notification? message)
    {
        _loginType = MoveAccountLogin.ByFacebook;
        LoginByThirdParty(message?.Data as LoginDataInfo, 1);
    }

    public void LoginByThirdParty(LoginDataInfo? login, int type)
    {
        if (login != null)
            GameHttpNet.Instance.LoginByThirdParty(
                type, login.Email, login.UserName, login.UserImageUrl, login.UserId, login.Token, "android", LoginByThirdPartyCallBack, 1, EnumReLogin.None);
    }

    public void LoginByThirdPartyCallBack(string reply, EnumReLogin reason)
    {
        if (JsonHelper.JsonToJObject(reply) is { } head)
            LoomUtil.QueueOnMainThread(_ => FinishLogin(head, reply), null);
    }

    public void GetMoveCodeCallBack(object? arg)
    {
        var reply = arg?.ToString();
        if (JsonHelper.JsonToJObject(reply) is not { code: 200 } || JsonHelper.JsonToObject<HttpInfoReturn<MoveCodeInfoCont>>(reply) is not { data: not null } facts)
            return;

        User.moveCodeInfo = facts;
        UpdateView();
    }

    private void FinishLogin(JsonObject head, string reply)
    {
        if (head.code == 277)
        {
            UIAlertMgr.Tell(head.msg);
            return;
        }

        if (head.code == 200)
        {
            User.thirdPartyLoginInfo = JsonHelper.JsonToObject<HttpInfoReturn<ThirdPartyReturnInfo>>(reply);
            GameHttpNet.Instance.TakeToken(User.thirdPartyLoginInfo?.data?.token);
            ShowPlayerOf(_loginType);
        }
        else
        {
            Log.Warning($"The login of the old player was answered with {head.code}.");
        }

        User.SaveLoginInfo();
    }

    private void ShowPlayerOf(int way)
    {
        User.logintType = way;
        GameHttpNet.Instance.GetMoveCode(GetMoveCodeCallBack);
    }
}
