/*
 * Plays each named scenario against a freshly started client and checks what the player reads,
 * presses and ends up with. GoOn takes its cases from a table that maps a scenario's name to the
 * steps for it, and those steps work through the client's own waiting and pressing methods. The
 * silent scenario has a separate test because time must run on there without replies.
 * EveryScenarioIsTried holds the table against the full list of scenarios, while the helpers at
 * the end read the request log, the loaded configuration and the countdown.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>What the player sees in each situation, and how it goes on.</summary>
public class ScenarioTests
{
    /// <summary>
    /// Each key must be a name that Scenario.Find knows, or the client's constructor throws before
    /// the road begins. A road gets a client that has not been stepped yet, and leaves its disposal
    /// to GoOn.
    /// </summary>
    private static readonly Dictionary<string, Action<RunningClient>> Roads = new()
    {
        ["normal"] = client =>
        {
            client.Sees("V 1.5.7");
            client.SeesTheEnd();
            // Nobody waits for the logo's animation.
            Assert.True(Time.RealTime < 2);
            Assert.Equal((1, 0), (client.RequestsFor("/api_login"), client.RequestsFor("/api_touristLogin")));
            client.LoggedNoError();
        },
        ["maintenance"] = client =>
        {
            client.Sees("from 2026-01-01 06:00\nto 2026-01-01 08:00 (UTC-5)");
            // Run adds up float frames and can go one frame too far, so a reading taken right at a
            // tick of the countdown could be off by a second.
            client.Run(1.5f);
            var seconds = SecondsLeft();
            client.Run(3);
            Assert.Equal(seconds - 3, SecondsLeft());

            client.Press("Refresh");
            client.Run(3);
            client.Press("Refresh");
            client.Run(1);
            // This counts the configuration requests since the client started, not only those that
            // the two presses led to.
            Assert.Equal(2, ConfigurationRequests(client));
            client.Press("Our page");
            Assert.Equal(client.Services.Address + "/social", RunningClient.Opened);
        },
        ["maintenance-ends"] = client =>
        {
            client.Sees("We are working on the stories");
            // The limit is game time: 80 s are about 2400 frames of 1/30 s, stepped as fast as the
            // machine can.
            client.Sees("We are almost back.", within: 80);
            client.Press("Refresh");
            client.SeesTheEnd();
        },
        ["maintenance-listed"] = client => client.SeesTheEnd(),
        ["forced-update"] = client =>
        {
            client.Sees("Please update to go on.");
            client.Press("Update now");
            Assert.Equal(client.Services.Address + "/store?id=com.trelvan.android.inkmothnevraldhushery", RunningClient.Opened);
            client.Press("EXIT");
            Assert.True(Loop.HasQuit);
        },
        ["optional-update"] = client =>
        {
            client.Sees("A new version is available.");
            client.Press("Later");
            client.SeesTheEnd();
        },
        ["notice"] = client =>
        {
            client.Sees("Welcome.");
            client.Press("OK");
            client.SeesTheEnd();
            Assert.Equal(2, ConfigurationRequests(client));
        },
        ["hot-update"] = client =>
        {
            client.Sees("Update now");
            client.Press("Update now");
            client.SeesTheEnd();
            // The stored version shows that the update was kept, which reaching the first screen
            // alone would not prove.
            Assert.Equal("1.0.1", KeyValueStore.GetText("OldResVersion"));
        },
        ["offline"] = client =>
        {
            client.Sees("Network link failed", within: 5);
            client.Press("Retry");
            client.Sees("Network link failed", within: 5);
            client.Run(20);
            // Run moves only game time, but a port opens in real time. Without this wait the press
            // could meet a closed port and bring the alert back.
            WaitForListener(client.Services.Port);
            client.Press("Retry");
            client.SeesTheEnd();
            Assert.True(HasDefaults);
            Assert.Equal((1, 0), (client.RequestsFor("/api_login"), client.RequestsFor("/api_touristLogin")));
        },
        ["broken-version"] = client =>
        {
            // The same alert has to be confirmed twice before the start goes on.
            for (var i = 0; i < 2; i++)
            {
                client.Sees("Request return data error! Failed to unpack result![Get]");
                client.Press("OK");
            }
            client.SeesTheEnd();
        },
        ["refused-version"] = client =>
        {
            client.Sees("protocol error:500");
            client.Press("Retry");
            client.SeesTheEnd();
        },
        ["broken-configuration"] = client =>
        {
            client.SeesTheEnd();
            Assert.True(HasDefaults);
            Assert.NotEqual("", UserDataManager.Instance.Trelvanid);
        },
        ["banned"] = client =>
        {
            client.Sees("You've been banned");
            client.Press("OK");
            Assert.True(Loop.HasQuit);
        },
        ["wrong-script-key"] = client =>
        {
            client.Sees("Download Resources Error!");
            Assert.Null(LuaManager.Instance!.GetLuaEnv());
            // Distinct lets the same refusal be logged repeatedly, while any other error still
            // fails the comparison.
            Assert.Equal(["The script package is refused: its signature is wrong."], client.Lines.Errors.Distinct());
        },
        ["damaged-picture"] = client =>
        {
            client.SeesTheEnd();
            Assert.NotNull(LuaHelper.LoadSprite(DownloadMgr.LoadImgPath));
        },
    };

    public static TheoryData<string> Names => [.. Roads.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void GoOn(string scenario)
    {
        using var client = new RunningClient(scenario);
        Roads[scenario](client);
    }

    /// <summary>
    /// IsImpatient keeps Step from waiting for replies that never come; otherwise AwaitReplies
    /// would fail the test once Patience.Time is over. "Connecting" must still be readable after
    /// 130 s of game time, and the alert must be there at most 12 s later, the default limit of
    /// Sees.
    /// </summary>
    [Fact]
    public void SilentServersEndInAnAlert()
    {
        using var client = new RunningClient("silent") { IsImpatient = true };
        client.Run(130);
        Assert.Contains("Connecting", RunningClient.Text);
        client.Sees("Network link failed");
    }

    /// <summary>
    /// A new scenario fails this test until it gets a road, joins one of the families or is named
    /// here. Both sides are sorted, so only the names count and not their order.
    /// </summary>
    [Fact]
    public void EveryScenarioIsTried()
    {
        string[] ofContentDelivery = ["slow-content", "content-down", "bundle-down", "cut-content"];
        // These families have their roads beside their own tests.
        IReadOnlyList<Scenario>[] families =
        [
            Scenario.OfAccounts,
            Scenario.OfReporting,
            Scenario.OfServices,
            Scenario.OfReading,
            Scenario.OfPayments,
        ];
        Assert.Equal(Scenario.All.Select(scenario => scenario.Name).Except(families.SelectMany(family => family).Select(scenario => scenario.Name)).Order(),
            Roads.Keys.Append("silent").Append("no-funds").Append("no-video").Union(ofContentDelivery).Order());
    }

    /// <summary>
    /// A configuration without messagesInfo or content throws here instead of giving false, since
    /// the "!" checks nothing at run time.
    /// </summary>
    private static bool HasDefaults => UserDataManager.Instance.appconfinfo.messagesInfo!.content!.update == "【更新】展示信息";

    /// <summary>
    /// RequestsFor compares whole paths, so paths that differ after this prefix are counted here
    /// together.
    /// </summary>
    private static int ConfigurationRequests(RunningClient client) => client.Services.Requests.Count(request => request.Path.StartsWith("/appconf/"));

    /// <summary>
    /// Each label holds one digit, from Timetext1 for single seconds up to Timetext6 for tens of
    /// hours. The digits 5, 4, 3, 2, 1, 0 stand for 01:23:45 and give 5 + 40 + 60 * 23 + 3600 * 1 =
    /// 5025.
    /// </summary>
    private static int SecondsLeft()
    {
        int[] digits = [.. Enumerable.Range(1, 6).Select(place => int.Parse(SceneObject.Find("Timetext" + place)!.Get<Label>()!.Text))];
        return digits[0] + 10 * digits[1] + 60 * (digits[2] + 10 * digits[3]) + 3600 * (digits[4] + 10 * digits[5]);
    }

    /// <summary>
    /// Tries to connect until something listens, with 10 ms of real time between tries. After 500
    /// caught failures, at least 5 s, the filter no longer matches and the next SocketException
    /// fails the test.
    /// </summary>
    private static void WaitForListener(int port)
    {
        for (var tries = 0; ; tries++)
        {
            try
            {
                using var socket = new System.Net.Sockets.TcpClient("127.0.0.1", port);
                return;
            }
            catch (System.Net.Sockets.SocketException) when (tries < 500)
            {
                Thread.Sleep(10);
            }
        }
    }
}
