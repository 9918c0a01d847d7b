/*
 * Tests UniHttp against real local servers: how often it tries, what it reports, how it writes
 * forms and which headers it sends where. The client's own server answers as prepared, while a
 * second one, the stranger, records whatever reaches it. Requests move on only while the client
 * runs frames, so tests start a request, wait for its callback and then look at what the servers
 * recorded.
 */
using System.Net;
using System.Net.Sockets;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server;

public sealed class TransportTests : IDisposable
{
    private const string Path = "/api_getIpInfo";

    private readonly GameClient client = new();
    private readonly LocalServer stranger = LocalServer.Start(new() { RecordsRequests = true });

    public void Dispose()
    {
        client.Dispose();
        stranger.Stop();
    }

    /// <summary>
    /// Each request may be tried three times. Failures use up all three and report 0, while a
    /// usable reply ends the matter at the first try with its own status.
    /// </summary>
    [Theory]
    [InlineData("refused", 3, 0)]
    [InlineData("failed", 3, 0)]
    [InlineData("cut", 3, 0)]
    [InlineData("silence", 3, 0)]
    [InlineData("sent to a stranger", 3, 0)]
    [InlineData("sent elsewhere at home", 1, 200)]
    [InlineData("no content", 3, 0)]
    [InlineData("answered", 1, 200)]
    public void OutcomeReachesTheHandlerOnce(string reply, int attempts, int status)
    {
        // Cases not named here, such as "refused" and "answered", get null and thus no prepared
        // reply.
        client.Services.ReplyToAll = reply switch
        {
            "failed" => PreparedReply.Status(500),
            "cut" => PreparedReply.CutBody,
            "silence" => PreparedReply.Silence,
            "sent to a stranger" => PreparedReply.Redirect(stranger.Address + Path),
            "no content" => PreparedReply.Status(204),
            _ => null,
        };
        if (reply == "sent elsewhere at home")
            client.Services.Prepare("/elsewhere", PreparedReply.Redirect(Path));
        // "refused" goes to a port on which nothing listens.
        var address = reply == "refused" ? $"http://127.0.0.1:{FreePort()}"
            : client.Services.Address + (reply == "sent elsewhere at home" ? "/elsewhere" : Path);

        List<long> outcomes = [];
        UniHttp.Instance.Get(address, (_, outcome, _) => outcomes.Add(outcome), 20, 3, false);
        if (reply == "silence")
        {
            for (var attempt = 1; attempt <= attempts; attempt++)
            {
                // Each try must have reached the server before time moves on by 20, the timeout
                // given to Get. Otherwise the time could pass before the request had been sent.
                client.Until(() => client.Count(Path) == attempt);
                client.Frame(20);
            }
        }

        client.Until(() => outcomes.Count > 0);
        // Gives a second callback the chance to come, since the list must hold exactly one
        // outcome.
        client.Settle();
        Assert.Equal([status], outcomes);
        // Only repetitions are logged as reconnects, so 3 attempts leave 2 lines.
        Assert.Equal(attempts - 1, client.LogLines.Count(line => line.StartsWith("Get：ReConnect")));
        // A redirect to another server must not be followed, whereas one within the same server
        // is.
        Assert.Empty(stranger.Requests);
    }

    [Fact]
    public void FormKeepsItsOrderAndEscapesItsValues()
    {
        HttpObject? done = null;
        UniHttp.Instance.Post(
            client.Services.Address + "/api_log",
            new OrderedDictionary<string, string?> { ["z"] = "x y", ["none"] = null, ["b"] = "1&2=é" },
            (request, _, _) => done = request, 20, 1, false);
        client.Until(() => done != null);

        var sent = client.Services.Requests.Single();
        // The fields keep the order z, none, b. Null is sent as an empty value, a space as a plus
        // sign, and é as its two UTF-8 bytes, C3 A9.
        Assert.Equal("z=x+y&none=&b=1%262%3D%C3%A9", sent.Text);
        Assert.True(sent.HasForm);
    }

    [Fact]
    public void RepeatedSendStartsAfreshWithTheTokenOfTheMoment()
    {
        HttpObject? request = null;
        client.Services.ReplyToAll = PreparedReply.Status(500);
        GameHttpNet.Instance.TOKEN = "first";
        // A value with a line break can't be sent as a header. The server is expected to see
        // "error" in its place.
        UserDataManager.Instance.Trelvanid = "line\nbreak";
        UniHttp.Instance.Get(client.Services.Address + Path, (sent, _, _) => request = sent, 20, 2, false);
        client.Until(() => request != null);

        GameHttpNet.Instance.TOKEN = "second";
        UserDataManager.Instance.Trelvanid = "";
        // Sends the same request object again. It must get its two attempts anew, making 4
        // requests in all, and read the headers afresh instead of keeping "first".
        UniHttp.Instance.DoWebGet(request!);
        client.Until(() => client.Count(Path) == 4);

        Assert.Equal(["first", "first", "second", "second"], client.Services.Requests.Select(sent => sent.Header("token")));
        Assert.Equal(["error", "error", "", ""], client.Services.Requests.Select(sent => sent.Header("trelvanid")));
    }

    [Fact]
    public void ATokenGoesToNoServerButTheOneThatGaveIt()
    {
        var (net, user) = (GameHttpNet.Instance, UserDataManager.Instance);
        (net.TOKEN, user.Accesskey) = ("token", "key");
        // The client's own server is the current one here, so the stranger gets neither device id,
        // token nor key.
        Assert.Equal(("", "", ""), SentTo(stranger));
        Assert.Equal((net.UUID, "token", "key"), SentTo(client.Services));

        user.SaveLoginInfo();
        net.TouristLogin(net.TouristLoginCallBacke);
        // The address changes while the login to the old server is still under way. Its late reply
        // must not bring that server's token to the new one, which is why the token is expected to
        // be empty below.
        net.ServerAddress = stranger.Address;
        // Brings back the access key that SaveLoginInfo stored before the change.
        user.GetLoginInfoByLocal();
        client.Until(() => client.Count("/api_touristLogin") > 0);
        client.Settle();
        Assert.Equal((net.UUID, "", "key"), SentTo(stranger));
        net.TOKEN = "new";
        Assert.Equal((net.UUID, "new", "key"), SentTo(stranger));
        Assert.Equal(("", "", ""), SentTo(client.Services));

        // With the tools of a release a script can try any address.
        RunKind.Current = new(HasLocalServices: true, IsDebugBuild: false);
        net.ServerAddress = "https://elsewhere.example";
        // Outside a debug build the foreign address is not taken over, and the earlier one stays
        // in force.
        Assert.Equal(stranger.Address, net.GameUrlHead);

        (string, string, string) SentTo(LocalServer server)
        {
            var isAnswered = false;
            UniHttp.Instance.Get(server.Address + Path, (_, _, _) => isAnswered = true, 20, 1, false);
            client.Until(() => isAnswered);
            // The last recorded request is the one just answered, as the requests are made one at
            // a time.
            var sent = server.Requests[^1];
            return (sent.Header("phoneimei"), sent.Header("token"), sent.Header("access-token"));
        }
    }

    /// <summary>
    /// Port 0 lets the system choose a free port. The listener is closed on return, so a connection
    /// to that port is refused.
    /// </summary>
    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
