/*
 * Starts clients under good, partly failing and wholly failing services and reads from their logs
 * in which order the steps came. Order turns a log into a list of step names by way of the Steps
 * table, and the first test compares that list as a whole, so a missing, repeated or misplaced
 * step fails it. The second test adds a listener that throws and checks that the start still
 * reaches its end.
 */
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.AppConf;

namespace Hushery.Game.Tests.Integration;

/// <summary>In which order configuration, login and launch follow each other.</summary>
public sealed class StartOrderTests : IDisposable
{
    // A line of the log for each step worth following.
    private static readonly (string Line, string Step)[] Steps =
    [
        ("TrelvanSDKSceneObject start", "host"),
        ("The SDK is initialised", "sdk"),
        ("AppConf 加载成功", "configuration taken"),
        ("AppConf 加载失败", "no configuration taken"),
        ("Configuration ", "configuration reported"),
        ("主配置加载失败", "failure reported"),
        ("Logged in as", "login"),
        ("自动登录失败", "login failed"),
        ("CLaunchState  GetVersion", "launch"),
        ("CLoadingState: GetTonken", "loading"),
        ("LuaManager Startup", "scripts"),
    ];

    /// <summary>
    /// Shared by the first two clients of a test, so the second finds the configuration that the
    /// first one stored.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("order").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void TheLaunchFollowsTheLaterOfConfigurationAndLogin()
    {
        string configurationPath;
        using (var client = new RunningClient(sharedFolder: folder))
        {
            client.SeesTheEnd();
            Assert.Equal("host, sdk, configuration taken, configuration reported, login, launch, loading, scripts", Order(client));
            // The flows for configuration, login and payment are done by the end of the start;
            // TASK_ACCOUNT_SAFE_LV is not.
            Assert.Equal([true, true, true, false],
                new[] { FlowType.LOAD_APPCONFIG, FlowType.LOGIN, FlowType.INIT_PAY, FlowType.TASK_ACCOUNT_SAFE_LV }.Select(type => DataCenter.GetFlow(type).GetDone()));
            // The full path is known only from a request that was made, so the first run supplies
            // it for the second to fail.
            configurationPath = client.Services.Requests.First(request => request.Path.StartsWith("/appconf/")).Path;
        }

        using (var client = new RunningClient(sharedFolder: folder))
        {
            // One failure for each host, so that turning to another host doesn't bring the
            // configuration after all.
            for (var host = 0; host < 3; host++)
                client.Services.Prepare(configurationPath, PreparedReply.Status(500));
            client.SeesTheEnd();
            // The stored configuration is reported before the request fails, so no failure is
            // reported and login and launch go on as before.
            Assert.Equal("host, sdk, configuration reported, no configuration taken, login, launch, loading, scripts", Order(client));
        }

        // Without the shared folder nothing is stored to fall back on. The failure is reported
        // this time, and the launch still begins although the login failed too.
        using (var client = new RunningClient(new Scenario("failing") { ReplyToAll = PreparedReply.Status(500) }))
        {
            client.Sees("Network link failed");
            Assert.Equal("host, sdk, no configuration taken, failure reported, login failed, launch", Order(client));
        }
    }

    [Theory]
    [InlineData(EventEnum.AppConfComplete, null, RunningClient.FirstScreen)]
    [InlineData(EventEnum.AppConfFail, 500, "Network link failed")]
    public void AListenerThatFailsKeepsNobodyFromTheLogin(string result, int? status, string end)
    {
        // A null status leaves ReplyToAll null, so the services answer normally and the
        // configuration completes; 500 leads to the failure event.
        using var client = new RunningClient(new Scenario("listener") { ReplyToAll = status is { } code ? PreparedReply.Status(code) : null });
        // The game's own listeners come first.
        client.Step();
        client.Step();
        Dispatcher.addEventListener<TrelvanAppConf?, TrelvanEasternStandardTime?>(result, (_, _) => throw new InvalidOperationException("This one fails"));
        client.Sees(end);
        // Proves that the listener was called. Otherwise the test would pass just as well if the
        // event had never been raised.
        Assert.Contains("This one fails", client.Lines.ToString());
    }

    /// <summary>
    /// A line takes the first entry of Steps whose text it contains. Without a match the default
    /// tuple has a null Step and the line is dropped. A step that is logged twice is listed twice.
    /// </summary>
    private static string Order(RunningClient client) => string.Join(", ",
        from line in client.Lines.ToString().Split('\n')
        let step = Steps.FirstOrDefault(step => line.Contains(step.Line)).Step
        where step != null
        select step);
}
