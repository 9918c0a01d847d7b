/*
 * Checks how the SDK chooses among its hosts and time servers when some are dead, answer badly or
 * stay silent. Local services play the working servers, and a closed port plays the dead one. A
 * test sets the hosts or prepares bad replies, starts the player, and then reads the remaining
 * host list or counts the requests. Tests that skip the player's start set MainThreadHost
 * themselves before they use the SDK's classes.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Sdk.Tests;

public sealed class HostTests : IDisposable
{
    private readonly Player player = new();
    /// <summary>
    /// An address at which nothing listens, so connecting to it fails.
    /// </summary>
    private readonly string closed;

    public HostTests()
    {
        // Port 0 lets the system pick a free port, which is known only after Start. The listener
        // is closed when the constructor ends, and the port is then unused.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        closed = "http://" + listener.LocalEndpoint;
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void AHostThatIsNotThereIsLeftForTheNext()
    {
        player.Settings.GatewayPrefixes = [closed, player.Services.Address];
        player.Start();

        Assert.Equal("logged in", player.Heard.Last());
        // The dead host is not just skipped but gone from the list.
        Assert.Equal([player.Services.Address], Gateway());
    }

    [Fact]
    public async Task AHostThatAnswersBadlyIsKept()
    {
        await using var other = player.StartServices();
        player.Settings.GatewayPrefixes = [player.Services.Address, other.Address];
        // A status of 500 is still an answer, so the login is tried again at the same host, and
        // the second host must not see any request.
        for (var i = 0; i < 2; i++) player.Services.Prepare("/ums/member/binding/guest", PreparedReply.Status(500));

        player.Start();

        Assert.Equal("login 110602-4000", player.Heard.Last());
        Assert.Equal(3, player.Requests.Count());
        Assert.Empty(other.Requests);
    }

    /// <summary>
    /// With "pick-over" and an unchanged stamp the working host is remembered and comes first in
    /// the next run. A new stamp discards the pick, and "general" keeps none.
    /// </summary>
    [Theory]
    [InlineData("pick-over", "1", false)]
    [InlineData("pick-over", "2", true)]
    [InlineData("general", "1", true)]
    public void TheNextStartBeginsWithTheHostThatWorked(string mode, string stamp, bool beginsAnew)
    {
        string[] hosts = [closed, player.Services.Address];
        void Publish(string updatedAt) => player.Services.Publisher.Configuration.Meta["apis"] = new JObject
        {
            ["updated_at"] = updatedAt,
            ["v1"] = new JObject { ["mode"] = mode, ["prefixes"] = new JArray(hosts.Select(x => new JArray(0, x["http://".Length..], 0))) },
        };
        Publish("1");
        player.Start();
        Assert.Equal("logged in", player.Heard.Last());

        Publish(stamp);
        player.Begin();
        // Initialize alone reads the configuration. A login would already walk through the hosts
        // and change the order under test.
        player.Initialize();

        Assert.Equal(beginsAnew ? hosts : hosts.Reverse(), Gateway());
    }

    [Fact]
    public void ABlockWithoutHostsRemembersNoPick()
    {
        // The block has a mode and a stamp but no prefixes, so there is no list that the pick
        // could belong to, and nothing may be stored.
        RuleParser.Parse(RuleType.UMS, JObject.Parse("""{"ums_rr":{"mode":"pick-over","updated_at":"1"}}"""))!.SetPickPrefix(closed);
        Assert.Equal("", new LocalStorage().ReadString("cgi_rule_config_pick_prefix"));
    }

    [Theory]
    [InlineData(false, HTTPException.Connect)]
    [InlineData(true, HTTPException.Network)]
    public void PlainHttpLeavesTheMachineOnlyWhenAllowed(bool isAllowed, int error)
    {
        player.Settings.AllowPlainHttp = isAllowed;
        TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost = player.Host;
        var callback = new Callback();
        // Names under .invalid never resolve. If plain HTTP is allowed, the request therefore
        // fails in the network; if not, it is refused earlier with the other code.
        HTTPFactory.CreateHTTPClient().Request(new HTTPRequest.Builder().Domain("http://publisher.invalid").Path("/x").Method("GET").Build())
            .Execute(callback);
        // Outcome stays 0 until one of the two callbacks has run.
        player.Until(() => callback.Outcome != 0);
        Assert.Equal(error, callback.Outcome);
    }

    [Fact]
    public void AWrongClockIsPutRightByATimeServer()
    {
        // The services are an hour ahead of the player, which makes the first login fail.
        player.Services.Clock.Offset = TimeSpan.FromHours(1);
        RefuseConfiguration();
        player.Start();
        Assert.Equal(["no configuration", "login 110603-6000"], player.Heard);

        player.Until(() => ServerTime.ShareInstance().IsSynchronizedServerTime());
        player.LogIn();

        Assert.Equal("logged in", player.Heard.Last());
        Assert.Equal(1, player.Services.Time.Queries);
        // Both values are in milliseconds. Uncorrected, they would differ by 3,600,000, far beyond
        // the minute allowed here.
        Assert.InRange(player.Services.Clock.Now.ToUnixTimeMilliseconds() - ServerTime.ShareInstance().GetSeverTimestamp(), -60_000, 60_000);
    }

    [Theory]
    [InlineData(BadTime.Short)]
    [InlineData(BadTime.NoStratum)]
    [InlineData(BadTime.NoTime)]
    public async Task ABadTimeAnswerLeavesTheClockAndTheNextServerIsAsked(BadTime answer)
    {
        await using var other = player.StartServices();
        player.Settings.TimeServers.Add("127.0.0.1:" + other.TimePort);
        player.Services.Time.Prepare(answer);
        TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost = player.Host;
        var clock = ServerTime.ShareInstance();

        clock.SyncServerTime();
        player.Until(() => player.Services.Time.Queries == 1);
        // Refused while the first query runs, so it takes some tries until the second server hears of it.
        player.Until(() =>
        {
            // A bad answer must not count as synchronised while the second server has yet to be
            // asked.
            Assert.False(clock.IsSynchronizedServerTime());
            clock.SyncServerTime();
            return other.Time.Queries == 1;
        });
        player.Until(clock.IsSynchronizedServerTime);

        // The first server was asked only once, so the later tries went to the next one.
        Assert.Equal(1, player.Services.Time.Queries);
    }

    [Fact]
    public void ASilentTimeServerHoldsUpNoFrame()
    {
        player.Services.Time.Prepare(BadTime.Silence);
        TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost = player.Host;
        var since = Stopwatch.StartNew();
        ServerTime.ShareInstance().SyncServerTime();
        player.Wait(1);
        // The query gets no answer. If it ran on the main thread, the one-second wait would be
        // held up by it and take much longer.
        Assert.True(since.Elapsed < TimeSpan.FromSeconds(4));
        player.Until(() => player.Services.Time.Queries == 1);
    }

    [Fact]
    public void TheOldServicesWalkThroughTheirHostsToo()
    {
        player.Settings.AccountPrefixes = [closed, player.Services.Address];
        player.Start();
        // Null means that no answer has come yet, which no value of the enum could express.
        TokenInValidType? reason = null;
        new AccountSimulatorService(player.Sdk.Configuration).Login("1", "nobody's", x => reason = x);
        player.Until(() => reason != null);
        Assert.Equal(TokenInValidType.Expire, reason);
        Assert.Equal([player.Services.Address], ServiceURLBuilderManager.SharedInstance().GetServiceUrlBuilder(RuleType.UMS, "").GetPrefixes());
    }

    private void RefuseConfiguration()
    {
        // Prepared replies are used up one by one, so three of them cover the repeated tries for
        // the configuration.
        for (var i = 0; i < 3; i++) player.Services.Prepare("/appconf/10000100001/server_config", PreparedReply.Status(500));
    }

    /// <summary>
    /// The hosts in the order in which they will be tried.
    /// </summary>
    private static List<string> Gateway() => ServiceURLBuilderManager.SharedInstance().GetServiceUrlBuilder(RuleType.APIGATEWAY, "").GetPrefixes();

    /// <summary>
    /// Keeps either the status code or the error code in one number, so a test can wait for any
    /// outcome.
    /// </summary>
    private sealed class Callback : HTTPCallback
    {
        public int Outcome { get; private set; }

        public void OnResponse(HTTPRequest request, HTTPResponse response) => Outcome = response.GetCode();

        public void OnConnectionError(HTTPRequest request, HTTPException t) => Outcome = t.GetError();
    }
}
