/*
 * Checks how GameHttpNet deals with reply codes, unreadable replies and failed calls: some it
 * settles itself by an alert or by repeating the call, the rest it hands to the caller. Post notes
 * each answer together with its path, so an empty list proves that the caller was not called.
 * Replies prepared for a path are used up in order, while ReplyToAll serves each request until it
 * is changed. Tests therefore set the next reply before pressing the button that sends the calls
 * again.
 */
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
        // AutoLogin is replaced before the press, so the test only learns that it was called and
        // no real login starts.
        MethodReplacement.Replace(typeof(TrelvanSDKManager).GetMethod(nameof(TrelvanSDKManager.AutoLogin))!, (_, _) => logsIn = true, this);
        client.Services.Prepare(Path, PreparedReply.Code(code, "Something is wrong."));
        Post(Path);
        client.Until(() => client.Alert != null);
        Assert.Equal((title, "Something is wrong."), (client.Alert!.TxtTitle.Text, client.Alert.TxtContent.Text));

        client.Alert.OnOkClick();
        client.Frame();
        // The pattern also fails when no form is open, so a missing form simply counts as false.
        var opensLoginForm = UGUI.CUIManager.Instance.GetForm<LoginForm>(UIFormName.LoginForm) is { IsTimeOutOpen: true };
        Assert.Equal((action == "quit", action == "login", action == "login form"), (Loop.HasQuit, logsIn, opensLoginForm));
        Assert.Empty(answers);
    }

    /// <summary>
    /// Code 378 reaches the caller of a GET, whereas a POST is held back and repeated, as
    /// CallsWaitForAMoveWithoutMixingTheirCallers shows.
    /// </summary>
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
        // The guest login comes first so that there is an account for which the server can hand
        // out a move code.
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
        // Each path gets 378 twice and then a 500 whose message is the path itself. That way each
        // answer shows which call it belongs to, and a mix-up is noticed.
        foreach (var path in new[] { Path, Other })
        {
            client.Services.Prepare(path, PreparedReply.Code(378));
            client.Services.Prepare(path, PreparedReply.Code(378));
            client.Services.Prepare(path, PreparedReply.Code(500, path));
            Post(path);
        }

        UntilInStep(() => client.Count(Path) == 2 && client.Count(Other) == 2);
        // Both calls have been repeated once by now; the time to the next repeat must be about one
        // second.
        var repeated = Time.RealTime;
        UntilInStep(() => client.Count(Path) + client.Count(Other) > 4);
        Assert.InRange(Time.RealTime - repeated, 0.9f, 2);

        client.Until(() => answers.Count == 2);
        // Settling before the count lets a surplus answer arrive and be noticed.
        client.Settle();
        Assert.Equal(2, answers.Count);
        Assert.All(answers, answer => Assert.Equal(answer.Call, JsonHelper.JsonToJObject(answer.Reply)!.msg));
        // The mark is_move=1 is missing from the first request and appears just once in the second
        // repeat, so it must not pile up.
        Assert.Equal(["a=1", "a=1&is_move=1", "a=1&is_move=1"], client.Services.Requests.Where(request => request.Path == Path).Select(request => request.Text));

        // Time stands still while a reply is on its way, or the faster call would run ahead.
        void UntilInStep(Func<bool> condition) =>
            client.Until(() => SpinWait.SpinUntil(() => PendingWork.Count == 0, Patience.Time) && condition());
    }

    [Fact]
    public void OnePressRepeatsAllCallsWithUnreadableReplies()
    {
        client.Services.ReplyToAll = PreparedReply.BrokenText;
        Post(Path);
        Post(Other);
        client.Until(() => client.LogLines.Count(line => line.StartsWith("请求返回数据result解析错误[Post] result：<html>apiName:")) == 2);
        Assert.Equal("Request return data error! Failed to unpack result![Post]", client.Alert!.TxtContent.Text);

        // The good reply has to be in place before the press, or the repeated calls would fail
        // again.
        client.Services.ReplyToAll = PreparedReply.Code(500);
        client.Alert.OnOkClick();
        client.Until(() => answers.Count == 2);
        Assert.Equal([Path, Other], answers.Select(answer => answer.Call).Order());
        // Two first calls and two repeats make four: one press repeats each call once.
        Assert.Equal(4, client.Services.Requests.Count);
    }

    /// <summary>
    /// The log must not repeat what the player typed, so the page is cut before it, also where it
    /// is escaped as JSON, HTML or a web address, and loose punctuation before the cut goes too. A
    /// page that merely resembles the text stays whole. The device's own id causes a cut as well,
    /// as the last row shows with nothing typed.
    /// </summary>
    [Theory]
    [InlineData("", "196 CHARACTERS and more", "196 CHARACTERS and…")]
    [InlineData("Ann's mug", "196 CHARACTERS Ann's mug", "196 CHARACTERS…")]
    [InlineData("Is it on the page?", "It is on the page", "It is on the page")]
    [InlineData("Who left the mug?", "(SQL: insert into notes values (7, 'Who left the mug?'))", "(SQL: insert into notes values (7…")]
    [InlineData("\"Who left\nmy mug?\"", """{"message":"No column for \"Who left\nmy mug?\""}""", "{\"message\":\"No column for…")]
    [InlineData("I'm Ann", "<td>I&#39;m Ann</td>", "<td…")]
    [InlineData("Who left the mug?", "Cannot POST /api_logout?b=Who%20left%20the%20mug%3F", "Cannot POST /api_logout?b…")]
    [InlineData("Кто ты?", """{"message":"\u041a\u0442\u043e \u0442\u044b?"}""", "{\"message…")]
    [InlineData("«Кто ты?»", "Bad form: a=%C2%AB%D0%9A%D1%82%D0%BE+%D1%82%D1%8B%3F%C2%BB", "Bad form: a…")]
    [InlineData("mugs", """{"content":"mugs"}""", "{\"content…")]
    [InlineData("", "[phoneimei] => Array ( [0] => DEVICE", "[phoneimei] => *** ( [0…")]
    public void AnErrorPageIsLoggedUpToWhereItRepeatsTheRequest(string typed, string page, string logged)
    {
        // The 196 characters and " and" make 200, where a long page is cut in any case.
        string Filled(string text) => text.Replace("DEVICE", GameHttpNet.Instance.UUID).Replace("196 CHARACTERS", new string('x', 196));
        (page, logged) = (Filled(page), Filled(logged));
        // Status 500 goes through the network failure and 200 through the unreadable reply; both
        // write the page to the log and must cut it alike.
        foreach (var status in (int[])[500, 200])
        {
            client.Services.ReplyToAll = PreparedReply.Status(status, page);
            // With a single try the alert comes at once, without repeats in between.
            GameHttpNet.Instance.Post(Path[1..], new() { ["a"] = typed }, null, tryCount: 1);
            client.Until(() => status == 500 ? client.NetworkAlert != null : client.Alert != null);
        }

        Assert.Contains("HTTP 500 Internal Server Error 500 " + logged, client.LogLines);
        Assert.Contains($"请求返回数据result解析错误[Post] result：{logged}apiName:api_logout", client.LogLines);
    }

    [Fact]
    public void OnePressSendsAllFailedCallsAgain()
    {
        client.Services.ReplyToAll = PreparedReply.Status(503);
        Post(Path);
        Post(Other);
        GameHttpNet.Instance.SetUserHeartBeat((_, reply) => answers.Add(("heartbeat", reply)));
        client.Until(() => client.Services.Requests.Count == 9);
        // A further try that comes late would raise the count checked at the end.
        client.Settle();
        Assert.Equal("Network link failed", client.NetworkAlert!.txtTips.Text);

        client.Services.ReplyToAll = PreparedReply.Code(500);
        client.NetworkAlert.OnConnectNetworkClick();
        client.Until(() => answers.Count == 2);
        client.Settle();
        Assert.Equal([Path, Other], answers.Select(answer => answer.Call).Order());
        // The nine requests so far plus one for each of the two posts make 11. The heartbeat is
        // not sent again, and its callback never adds an answer.
        Assert.Equal(11, client.Services.Requests.Count);
    }

    private void Post(string path) => GameHttpNet.Instance.Post(path[1..], new() { ["a"] = "1" }, (_, reply) => answers.Add((path, reply)));
}
