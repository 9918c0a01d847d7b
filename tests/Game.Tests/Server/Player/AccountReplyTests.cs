/*
 * Feeds prepared server replies and callbacks to UserDataManager and checks the player state,
 * alerts and outgoing calls that follow. xUnit makes a new instance for each test, so no test
 * shares its GameClient or Overheard with another. A test prepares its replies first, triggers the
 * request, and then lets client.Until run the game until the awaited state appears, because
 * replies don't arrive within the call itself. PlayerReply and Answer build the JSON that the
 * replies carry.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server.Player;

public sealed class AccountReplyTests : IDisposable
{
    private readonly GameClient client = new();
    private readonly Overheard heard = new();

    private static UserDataManager User => UserDataManager.Instance;

    public void Dispose() => client.Dispose();

    [Fact]
    public void SocialLoginTakesTheTokenThenThePlayer()
    {
        Answer("/api_login", """{"token":"new"}""");
        client.Services.Prepare("/api_getUserInfo", PreparedReply.Status(200, PlayerReply(status: 2)));
        // The callback with OpenType 2 must not log in: the count of one checked below covers both
        // callbacks, so only OpenType 1 sends /api_login.
        User.LoginCallBack(new Notification(new LoginDataInfo { OpenType = 2 }, ""));
        User.LoginCallBack(new Notification(new LoginDataInfo { OpenType = 1, UserId = "id", Token = "key" }, ""));
        client.Until(() => User.userInfo != null);

        Assert.Equal((1, "new", "key"), (client.Count("/api_login"), GameHttpNet.Instance.TOKEN, User.LoginInfo!.ThirdPartyLoginInfo!.Token));
        // The reply holds leaf 3 and status 2, yet on this path LeafNum is 0 and no alert opens.
        // Given the same reply, SetUserInfo takes the leaf and opens an alert, as
        // LockedOutPlayerCanOnlyQuit shows.
        Assert.Equal(("9", 0, true), (User.UserData.UserID, User.UserData.LeafNum, TrelvanSDKManager.Instance.isNewUser));
        // The reply sets the clock to 1000, and the range leaves a minute for the time the test
        // itself takes.
        Assert.InRange(GameDataMgr.Instance.GetCurrentUTCTime(), 1000, 1060);
        var calls = heard.Take();
        Assert.Equal(["GameHelper.KeyCountChange(1, False)", "GameHelper.DiamondCountChange(5, False)", "Cache.DressUpCache:ResetLogin();"], calls[..3]);
        Assert.Contains("UpdateUserInfo", calls[3]);
        Assert.Null(client.Alert);
    }

    [Theory]
    [InlineData(200, 0)]
    [InlineData(201, 173)]
    [InlineData(208, 174)]
    [InlineData(277, 0)]
    [InlineData(500, 0)]
    public void LoginWithoutATokenKeepsTheOldOne(int code, int toast)
    {
        client.Services.Prepare("/api_getUserInfo", PreparedReply.Silence);
        GameHttpNet.Instance.TOKEN = "old";
        // The data object is empty in each case, so even code 200 brings no token and the old one
        // has to stay.
        User.LoginByThirdPartyCallBack($$$"""{"code":{{{code}}},"msg":"No.","data":{}}""", EnumReLogin.None);
        client.Frame();
        client.Frame();

        List<Label> toasts = [];
        UITipsMgr.Open()!.layers[1].SceneObject.GetAllBelow(toasts);
        // A toast of 0 means that no tip may show; another number is looked up in CTextManager, so
        // the test doesn't depend on the wording.
        Assert.Equal(toast == 0 ? [] : [CTextManager.Instance.GetText(toast)], toasts.Select(label => label.Text));
        Assert.Equal(code == 277 ? "No." : null, client.Alert?.TxtContent.Text);
        // Code 277 is the one case that leaves no saved login behind; the other codes save it
        // although no token came.
        Assert.Equal(("old", code != 277), (GameHttpNet.Instance.TOKEN, KeyValueStore.GetProtected("HusheryThirdLoginInfo") != ""));
    }

    [Theory]
    [InlineData(1, "being investigated")]
    [InlineData(2, "banned")]
    public void LockedOutPlayerCanOnlyQuit(int status, string words)
    {
        User.SetUserInfo(PlayerReply(status));
        Assert.Contains(words, client.Alert!.TxtContent.Text);
        Assert.Equal((1, 5, 3, "Ann"), (User.UserData.KeyNum, User.UserData.DiamondNum, User.UserData.LeafNum, User.UserData.bookNickName));
        // The balances are stored, as the line above proves, but a locked-out player's are not
        // announced.
        Assert.Empty(heard.Take());

        client.Alert.OnCancelClick();
        client.Frame();
        Assert.True(Loop.HasQuit);
    }

    [Fact]
    public void FreeKeyIsAskedForOnlyWithOneKeyAtMostAndNoWaitRunning()
    {
        Answer("/api_userFirstGiftApply", """{"end_time":8200}""");
        User.SetUserInfo(PlayerReply());
        // With two keys the check sends nothing, with one it does. The request count of one at the
        // end covers all three checks.
        User.UserData.KeyNum = 2;
        User.CheckFreeKeyState();
        User.UserData.KeyNum = 1;
        User.CheckFreeKeyState();
        client.Until(() => User.userInfo!.data!.userinfo!.end_time == 8200);

        // The end_time of 8200 from the reply now marks a running wait, so this check must stay
        // silent. Settle gives a wrongly sent request time to be counted.
        User.CheckFreeKeyState();
        client.Settle();
        Assert.Equal(1, client.Count("/api_userFirstGiftApply"));
    }

    [Fact]
    public void ShopOpensWithTheStateOfItsReward()
    {
        Answer("/api_getNewMallAwardStatus", """{"finish":1}""");
        User.RequestMallAwardStatus();
        client.Until(() => User.mallAwardStatus != null);
        Assert.Equal(["GameHelper.OpenChargeMoneyForm(1)"], heard.Take());
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(202, false)]
    public void OnlyADeliveredOrderMakesAPayingPlayer(int code, bool pays)
    {
        User.SetUserInfo(PlayerReply());
        client.Services.Prepare("/api_finishOrder", PreparedReply.Code(code));
        (string Order, bool Pays)? answer = null;
        // IsPayUser is read inside the callback, because the caller must already see the new state
        // when it hears of its order. The callback also comes for code 202, only without the
        // paying state.
        GameHttpNet.Instance.GetOrderToSubmitForAndroid("1", "store order", "", "", "", "", "", "", "", (order, _) => answer = (order, User.IsPayUser()));
        client.Until(() => answer != null);
        Assert.Equal(("store order", pays), answer);
    }

    /// <summary>
    /// The spaces between the last braces are needed: closed up, they would form a longer run than
    /// a raw string with three dollar signs accepts after an interpolation.
    /// </summary>
    private static string PlayerReply(int status = 0) => $$$"""
        {"code":200,"msg":"","data":{"user_info":
            {"uid":"9","nickname":"Ann","bkey":1,"diamond":5,"leaf":3,"free_key":1,"current_time":"1000","status":{{{status}}} } } }
        """;

    /// <summary>
    /// The data goes in as raw JSON, so it has to be a complete value. The 200 given to Status is
    /// the HTTP status, the one in the text is the game's own code.
    /// </summary>
    private void Answer(string path, string data) => client.Services.Prepare(path, PreparedReply.Status(200, $$"""{"code":200,"msg":"","data":{{data}} }"""));
}
