/*
 * Feeds the messages of the phone's platform code to the client and checks what it makes of them:
 * logins, notch sizes and broadcasts. Send passes a text to the scene object "GoogleSdk" and runs
 * a frame; the Facebook test calls SdkMgr directly instead. Logins are judged by the request that
 * reaches the local services and by what UserDataManager then holds.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Server;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Platform;

public sealed class PlatformMessageTests : IDisposable
{
    private const string Login = "/api_login";

    private readonly GameClient client = new();

    /// <summary>
    /// The field initialiser has already built the client when this body runs, so the listener
    /// joins a running game.
    /// </summary>
    public PlatformMessageTests() => new SceneObject("Listener").AddComponent<GoogleSdkListener>();

    private static UserDataManager User => UserDataManager.Instance;

    public void Dispose() => client.Dispose();

    [Theory]
    [InlineData(200, true)]
    [InlineData(208, false)]
    public void AGoogleSignInLeadsToTheOlderLogin(int code, bool isLoggedIn)
    {
        var hasEnded = false;
        // The HTTP status is 200 in both rows; the code inside the body decides. With three dollar
        // signs, only triple braces are filled in, so the JSON's own braces stay as written.
        client.Services.Prepare(Login, PreparedReply.Status(200, $$$"""{"code":{{{code}}},"msg":"","data":{"token":"new"}}"""));
        EventDispatcher.AddMessageListener(EventEnum.GoogleLoginSucc, message => SdkMgr.Instance.LoadGoogleUserInfo(message, () => hasEnded = true));
        SdkMgr.Instance.GoogleLogin(1);
        // The shared code has to arrive before the sign-in, because it travels in the login
        // request as invite_code=FRIEND.
        Send("ReceiveSharingInfo", "FRIEND");
        Send("OnLoginSuc", "not JSON");
        Send("OnLoginSuc", """{"id":"g7","tokenId":"s3cret","email":"a@b.example","displayName":"Ann"}""");
        // The channel becomes 2 even when the server refuses with 208; the refusal shows in the
        // callback and the token, both checked below.
        client.Until(() => User.LoginInfo!.LastLoginChannel == 2);

        Assert.Equal("system_type=1&trelvanid=g7&access_token=s3cret&is_switch=1&invite_code=FRIEND", client.Services.Requests.Single(request => request.Path == Login).Text);
        Assert.Equal((isLoggedIn, isLoggedIn), (hasEnded, GameHttpNet.Instance.TOKEN == "new"));
        Assert.DoesNotContain(client.LogLines, line => line.Contains("s3cret"));
        // After a new start the details can come only from local storage, which shows that they
        // were saved in both cases.
        client.StartAnew();
        User.GetLoginInfoByLocal();
        Assert.Equal("a@b.example", User.LoginInfo!.GoogleLoginInfo?.Email);
    }

    [Fact]
    public void AFacebookSignInWaitsForItsProfile()
    {
        client.Services.Prepare(Login, PreparedReply.Code(200));
        SdkMgr.Instance.LoadFaceBookUserInfo(new(new LoginDataInfo { OpenType = 1, UserId = "f7", Token = "good" }, ""), null);
        // A sign-in with OpenType 2 must not replace the waiting one. The request therefore
        // carries the token "good" from the first call and the id "f8" from the profile, not "f7".
        SdkMgr.Instance.LoadFaceBookUserInfo(new(new LoginDataInfo { OpenType = 2, Token = "of another kind" }, ""), null);
        SdkMgr.Instance.ReturnSelfFBInfo("not JSON");
        SdkMgr.Instance.ReturnSelfFBInfo("""{"id":"f8","name":"Bea"}""");
        client.Until(() => User.LoginInfo!.LastLoginChannel == 1);

        Assert.Contains("trelvanid=f8&access_token=good", client.Services.Requests.Single(request => request.Path == Login).Text);
        Assert.Equal(("Bea", "Bea"), (User.UserData.UserName, User.LoginInfo!.FaceBookLoginInfo?.UserName));
    }

    [Fact]
    public void ANotchThatIsTakenBackLeavesItsFlag()
    {
        Send("OnScreenAdapation", "刘海屏");
        Send("OnScreenAdapation", "neither");
        Assert.Equal(new Vector2(55, 55), ResolutionAdapter.androidNotchSize);
        // This text contains the first one, so a plain search for that would take it for a notch.
        // The size goes back to zero while the flag stays true.
        Send("OnScreenAdapation", "该设备不是刘海屏");
        Assert.Equal((true, Vector2.Zero), (ResolutionAdapter.androidisSafeArea, ResolutionAdapter.androidNotchSize));
    }

    [Theory]
    [InlineData("""{"type":"0"}^Hello^dropped""", "Hello")]
    [InlineData("""{"type":"0","msg":"Hi"}""", "Hi")]
    [InlineData("""{"type":"0"}""", "")]
    [InlineData("", "")]
    public void ABroadcastComesInTwoForms(string text, string queued)
    {
        // Either the text stands between the carets and what follows the second is dropped, or it
        // is the msg field of plain JSON. Without either, no text is queued.
        Send("ReceiveBroadcast", text);

        Assert.Equal(queued, string.Join(' ', User.BroadcastQueue));
    }

    private void Send(string message, string text)
    {
        SceneMessages.Send("GoogleSdk", message, text);
        client.Frame();
    }
}
