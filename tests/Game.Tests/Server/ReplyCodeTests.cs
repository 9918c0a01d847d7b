using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server;

public sealed class ReplyCodeTests : IDisposable
{
    private const string Path = "/api_logout", Other = "/api_setUserInfo";

    private readonly GameClient client = new();
    private readonly List<(string Call, string Reply)> answers = [];

    public void Dispose() => client.Dispose();

    [Theory]
    [InlineData(277, "Tips", "quit")]
    [InlineData(280, "TIPS", "login form")]
    [InlineData(281, "TIPS", "login")]
    [InlineData(282, "TIPS", "login form")]
    [InlineData(910, "TIPS", "login form")]
    public void PlayerIsToldAndTheCallerIsNot(int code, string title, string action)
    {
        var logsIn = false;
        MethodReplacement.Replace(typeof(TrelvanSDKManager).GetMethod(nameof(TrelvanSDKManager.AutoLogin))!, (_, _) => logsIn = true, this);
        client.Services.Prepare(Path, PreparedReply.Code(code, "Something is wrong."));
        Post(Path);
        client.Until(() => client.Alert != null);
        Assert.Equal((title, "Something is wrong."), (client.Alert!.TxtTitle.Text, client.Alert.TxtContent.Text));

        client.Alert.OnOkClick();
        client.Frame();
        var opensLoginForm = UGUI.CUIManager.Instance.GetForm<LoginForm>(UIFormName.LoginForm) is { IsTimeOutOpen: true };
        Assert.Equal((action == "quit", action == "login", action == "login form"), (Loop.HasQuit, logsIn, opensLoginForm));
        Assert.Empty(answers);
    }

    [Theory]
    [InlineData(278, "POST")]
    [InlineData(500, "POST")]
    [InlineData(378, "GET")]
    public void OtherCodesReachTheCaller(int code, string method)
    {
        client.Services.Prepare(Path, PreparedReply.Code(code));
        if (method == "GET")
            GameHttpNet.Instance.Get(Path[1..], (_, reply) => answers.Add((Path, reply)));
        else
            Post(Path);
        client.Until(() => answers.Count > 0);
        Assert.Equal(code, JsonHelper.JsonToJObject(answers[0].Reply)!.code);
    }

    [Fact]
    public void MovedAccountGetsItsCode()
    {
        GameHttpNet.Instance.TouristLogin(GameHttpNet.Instance.TouristLoginCallBacke);
        client.Until(() => GameHttpNet.Instance.HasGuestToken);
        client.Services.Prepare(Path, PreparedReply.Code(377));
        Post(Path);
        client.Until(() => UserDataManager.Instance.moveCodeInfo != null);
        Assert.NotEmpty(UserDataManager.Instance.moveCodeInfo!.data!.account_code!);
        Assert.Empty(answers);
    }

    [Fact]
    public void CallsWaitForAMoveWithoutMixingTheirCallers()
    {
        foreach (var path in new[] { Path, Other })
        {
            client.Services.Prepare(path, PreparedReply.Code(378));
            client.Services.Prepare(path, PreparedReply.Code(378));
            client.Services.Prepare(path, PreparedReply.Code(500, path));
            Post(path);
        }

        client.Until(() => client.Count(Path) == 2 && client.Count(Other) == 2);
        var repeated = Time.RealTime;
        client.Until(() => client.Count(Path) + client.Count(Other) > 4);
        Assert.InRange(Time.RealTime - repeated, 0.9f, 2);

        client.Until(() => answers.Count == 2);
        client.Settle();
        Assert.Equal(2, answers.Count);
        Assert.All(answers, answer => Assert.Equal(answer.Call, JsonHelper.JsonToJObject(answer.Reply)!.msg));
        Assert.Equal(["a=1", "a=1&is_move=1", "a=1&is_move=1"], client.Services.Requests.Where(request => request.Path == Path).Select(request => request.Text));
    }

    [Fact]
    public void OnePressRepeatsAllCallsWithUnreadableReplies()
    {
        client.Services.ReplyToAll = PreparedReply.BrokenText;
        Post(Path);
        Post(Other);
        client.Until(() => client.LogLines.Count(line => line.StartsWith("请求返回数据result解析错误[Post] result：<html>apiName:")) == 2);
        Assert.Equal("Request return data error! Failed to unpack result![Post]", client.Alert!.TxtContent.Text);

        client.Services.ReplyToAll = PreparedReply.Code(500);
        client.Alert.OnOkClick();
        client.Until(() => answers.Count == 2);
        Assert.Equal([Path, Other], answers.Select(answer => answer.Call).Order());
        Assert.Equal(4, client.Services.Requests.Count);
    }

    [Fact]
    public void OnePressSendsAllFailedCallsAgain()
    {
        client.Services.ReplyToAll = PreparedReply.Status(503);
        Post(Path);
        Post(Other);
        GameHttpNet.Instance.SetUserHeartBeat((_, reply) => answers.Add(("heartbeat", reply)));
        client.Until(() => client.Services.Requests.Count == 9);
        client.Settle();
        Assert.Equal("Network link failed", client.NetworkAlert!.txtTips.Text);

        client.Services.ReplyToAll = PreparedReply.Code(500);
        client.NetworkAlert.OnConnectNetworkClick();
        client.Until(() => answers.Count == 2);
        client.Settle();
        Assert.Equal([Path, Other], answers.Select(answer => answer.Call).Order());
        Assert.Equal(11, client.Services.Requests.Count);
    }

    private void Post(string path) => GameHttpNet.Instance.Post(path[1..], new() { ["a"] = "1" }, (_, reply) => answers.Add((path, reply)));
}
