/*
 * Checks how the server configuration is fetched, checked, stored and read, and that the login
 * works whatever became of it. Tests prepare replies for the configuration address, start the
 * player and then look at what it heard, how many requests the services received and which copy is
 * stored. Begin followed by Initialize stands for another start of the game, which still finds the
 * copy stored by an earlier one.
 */
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.AppConf;

namespace Hushery.Sdk.Tests;

public sealed class ConfigurationTests : IDisposable
{
    private const string Path = "/appconf/10000100001/server_config";

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("good", "initialized", 1)]
    [InlineData("silent", "initialized", 2)]
    [InlineData("500", "initialized", 2)]
    [InlineData("no header", "initialized", 2)]
    [InlineData("x-trelvan: 1,42,2026-01-01,21", "initialized", 2)]
    [InlineData("X-TRELVAN: 1,abc,2026-01-01,21", "initialized", 2)]
    [InlineData("500 500 500", "no configuration", 3)]
    [InlineData("stored 500 500 500", "stored configuration", 3)]
    public void HostsAreAskedInTurnAndTheLoginWorksAfterAll(string replies, string outcome, int requests)
    {
        // Stores a good copy first. Its requests are left out of the count through before.
        if (replies.StartsWith("stored")) player.Start();
        var before = player.Services.Requests.Count;
        // Prepared replies are used up one by one. "500" spoils the first request and the second
        // gets the regular reply, while three of them leave no request to succeed.
        foreach (var reply in replies.Contains("500") ? replies.Replace("stored ", "").Split(' ') : [replies])
            if (Reply(reply) is { } prepared) player.Services.Prepare(Path, prepared);

        player.Begin();
        player.Sdk.Initialize("server_config", player);
        if (replies == "silent")
        {
            player.Until(() => player.Services.Requests.Count == 1);
            // A host that keeps silent is given up after five seconds: at 4.9 there is still one
            // request, and 0.2 later the next may go out.
            player.Wait(4.9f);
            Assert.Single(player.Requests);
            player.Wait(0.2f);
        }
        player.Until(() => player.Heard.Count > 0);

        Assert.Equal([outcome], player.Heard);
        Assert.Equal(requests, player.Services.Requests.Count - before);
        player.LogIn();
        Assert.Equal("logged in", player.Heard.Last());
    }

    [Fact]
    public void AnUnchangedConfigurationIsNotSentAgain()
    {
        player.Start();
        var first = player.Configuration!;
        player.Start();

        // Last picks the request of the second start, which has a stored copy to name in the
        // header.
        var request = player.Services.Requests.Last(x => x.Path == Path);
        Assert.NotEqual("", request.Header("X-If-None-Match"));
        Assert.Equal(first.GetRawString(), player.Configuration!.GetRawString());
        Assert.Equal((42, "127.0.0.1", TrelvanAppSource.Remote), (first.GetId(), first.GetClientIp(), first.GetSource()));
    }

    [Fact]
    public void AReplyThatIsNoJsonLeavesTheStoredCopy()
    {
        player.Initialize();
        var good = player.Configuration!.GetRawString();
        // The header is valid and the body is not JSON, so the text is accepted for this start but
        // must not replace the stored copy.
        player.Services.Prepare(Path, PreparedReply.Status(200, "<html>", ("X-TRELVAN", "1,43,2026-01-02,21")));
        player.Begin();
        player.Initialize();

        Assert.Equal(("initialized", "<html>"), (player.Heard.Single(), player.Configuration!.GetRawString()));
        Assert.Equal(good, AppConfInternal.CreateAppConfFromCache("server_config", Player.GameId)!.ToAppConf().GetRawString());

        // The counterpart: a text that is JSON does replace the stored copy.
        var made = new AppConfInternal();
        made.SetRawString("{}");
        made.Serialize("server_config", Player.GameId);
        Assert.Equal("{}", AppConfInternal.CreateAppConfFromCache("server_config", Player.GameId)!.GetRawString());
    }

    [Fact]
    public void ACallbackThatFailsLeavesTheLoaderUsable()
    {
        player.Initialize();
        var loader = player.Sdk.GetPreparedAppConfLoader();
        var answers = 0;
        loader.Load("server_config", (_, _) =>
        {
            answers++;
            // Asked from inside the callback, while the first load is still being finished. Its
            // answer would add 10.
            loader.Load("server_config", (_, _) => answers += 10, null);
            throw new InvalidOperationException("The game's own failure");
        }, null);
        player.Until(() => answers > 0);
        loader.Load("server_config", (_, _) => answers += 100, null);
        player.Until(() => answers > 100);
        // 1 from the first load and 100 from the last. The load inside the callback is not
        // answered, which would give 111, and the exception does not block later loads.
        Assert.Equal(101, answers);
    }

    [Fact]
    public void AResultAfterTheEndReachesNobody()
    {
        var release = new TaskCompletionSource();
        // Holds the reply so that the SDK can be shut down while the request is under way.
        player.Services.Prepare(Path, PreparedReply.After(release.Task));
        player.Sdk.Initialize("server_config", player);
        player.Until(() => player.Services.Requests.Count == 1);

        player.Sdk.Uninitialize("");
        release.SetResult();
        // Leaves the late result ample time to arrive. If it still reached the player,
        // "initialized" would be heard twice below.
        player.Wait(20);
        player.Sdk.Initialize("server_config", player);
        player.Until(() => player.Heard.Count > 0);

        Assert.Equal(["initialized"], player.Heard);
        Assert.Equal(2, player.Services.Requests.Count);
    }

    [Theory]
    [InlineData("AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA=")]
    [InlineData("")]
    public void WithoutTheRightKeyTheStartGoesOnWithoutTheMetaText(string key)
    {
        player.Services.Publisher.Configuration.Meta["flags"] = new JObject { ["game"] = 7 };
        player.Services.Publisher.Configuration.Meta["profiling"] = JObject.Parse("""{"flow_log":{"off":1},"remote_api":{"off":1}}""");
        // This start has the right key and proves that the meta text arrives, so the 0 flags
        // further down come from the changed key.
        player.Start();
        Assert.Equal(7, player.Configuration!.GetGameFlags());
        Assert.Equal("1", RunningTimeStateLogger.SharedInstance().FlowLogIsOpen());
        Assert.False(RunningTimeStateLogger.SharedInstance().GetProfiling().remoteApi.IsOpen());

        player.Settings.MetaKey = key;
        player.Start();
        Assert.Equal(["initialized", "logged in"], player.Heard);
        Assert.Equal(("", 0), (player.Configuration!.GetMetaData(), player.Configuration.GetGameFlags()));
    }

    [Theory]
    [InlineData("""{"startAt":"2024-3-5 9:7","endAt":"2024-3-5 9:7:30"}""", "2024-03-05 09:07:00", null)]
    [InlineData("""{"startAt":"2024-07-05 09:07","offset":"+07:00","endAt":""}""", "2024-07-04 21:07:00", null)]
    public void MaintenanceTimesAreReadWithTheirOffset(string isMaintain, string? start, string? end)
    {
        // A time may lack leading zeros but not carry seconds, so 9:7:30 gives null, as an empty
        // text does. With an offset it is converted: 09:07 at +07:00 is 02:07 UTC, which reads
        // 21:07 on the day before at five hours behind UTC. Without one it stays as written.
        var body = new JObject { ["Update"] = new JObject { ["isMaintain"] = JObject.Parse(isMaintain) }, ["Misc"] = new JObject { ["rating"] = "x" } };
        var conf = AppConfInternal.Create(null, body.ToString(), false)!.ToPrimaryAppConf();
        var period = conf.GetMaintenance()!.TimePeriod!;
        Assert.Equal((start, end), (period.StartAt?.StringValue, period.EndAt?.StringValue));
        // The unknown rating "x" falls back to Minimized.
        Assert.Equal(TrelvanAppRatingMode.Minimized, conf.GetAppRatingStatus()!.GetMode());
    }

    /// <summary>
    /// Turns a word of the test data into a reply. Null means that nothing is prepared and the
    /// service gives its regular answer.
    /// </summary>
    private static PreparedReply? Reply(string reply)
    {
        if (reply == "good") return null;
        if (reply == "silent") return PreparedReply.Silence;
        if (reply == "500") return PreparedReply.Status(500);
        // Text of the form "name: value" becomes a header on an empty JSON object. Other text,
        // such as "no header", gives the same body without one.
        return reply.Split(": ") is [var name, var value] ? PreparedReply.Status(200, "{}", (name, value)) : PreparedReply.Status(200, "{}");
    }
}
