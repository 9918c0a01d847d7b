/*
 * Runs the local server over real sockets and checks its general behaviour: prepared replies,
 * scenarios, ports, served files and the time service. Each test starts its own server, so none
 * sees another's state. Where time matters, the server gets a clock that reads a local variable,
 * and assigning that variable moves the server's time at once. Work that the server does in the
 * background still takes real time, so those tests poll or wait with a limit.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class LocalServerTests
{
    private const string Call = "/api_getVersion";

    [Fact]
    public async Task AStandingReplyLastsUntilItIsTakenAway()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        server.PrepareStanding("/api_log", PreparedReply.Code(500));
        // Prepared after the standing reply but used before it: the first call gets 501, and later
        // ones fall back to 500 until it is taken away.
        server.Prepare("/api_log", PreparedReply.Code(501));

        Assert.Equal((501, 500, 500), (await Code(), await Code(), await Code()));
        server.TakeAway("/api_log");
        Assert.Equal(200, await Code());

        // The path carries a field after an ampersand, so the replies prepared for the bare
        // "/api_log" must match without it.
        async Task<int> Code() => (int)(await client.Game("POST", "/api_log&id=1"))["code"]!;
    }

    [Fact]
    public async Task LoginsAreRefusedOnlyAfterTheCallThatAsksForANewOne()
    {
        await using var server = LocalServer.Start(new() { Scenario = Scenario.Find("login-refused") });
        using var client = new TestClient(server);
        var account = (await client.Account("POST", "/ums/member/guest"))["data"]!;

        var codes = new List<int>();
        // The last Prepend comes first, which makes seven calls: a login, a purchase, then five
        // logins.
        foreach (var call in Enumerable.Repeat("/api_login", 5).Prepend("/api_buyChapter").Prepend("/api_login"))
            codes.Add((int)(await client.Game("POST", call, $"trelvanid={account["trelvanid"]}&access_token={account["access_token"]}"))["code"]!);

        // The first login passes, as nothing has asked for a new one yet. The purchase answers
        // 281, the next four logins are refused with 208, and the fifth succeeds.
        Assert.Equal([200, 281, 208, 208, 208, 208, 200], codes);
    }

    [Fact]
    public async Task PreparedRepliesAreUsedOnceAndInOrder()
    {
        // Completed by the test itself, so it decides when the held sixth reply may go out.
        var released = new TaskCompletionSource();
        await using var server = LocalServer.Start(new() { RecordsRequests = true });
        using var client = new TestClient(server);
        PreparedReply[] replies =
        [
            PreparedReply.Code(500, "Later."),
            PreparedReply.BrokenText,
            PreparedReply.Status(503, "full"),
            PreparedReply.Redirect("/elsewhere"),
            PreparedReply.CutBody,
            PreparedReply.After(released.Task),
        ];
        foreach (var reply in replies)
            server.Prepare(Call, reply);

        Assert.Equal("""{"code":500,"msg":"Later."}""", (await client.Game("GET", Call)).ToString(0));
        using (var broken = await client.Get(Call))
            Assert.ThrowsAny<Exception>(() => JObject.Parse(broken.Content.ReadAsStringAsync().Result));
        using (var full = await client.Get(Call))
            Assert.Equal((503, "full"), ((int)full.StatusCode, await full.Content.ReadAsStringAsync()));
        // The redirect must reach the test as it is, so the client may not follow it.
        using (var redirect = await client.Get(Call))
            Assert.Equal((302, "/elsewhere"), ((int)redirect.StatusCode, redirect.Headers.Location?.ToString()));
        // The cut body shows up as a failed request, not as a short text.
        await Assert.ThrowsAsync<HttpRequestException>(() => client.Game("GET", Call));

        var held = client.Game("GET", Call);
        // Waits until the sixth request is recorded. Without this the next call could overtake the
        // held one and take its reply. The count works because RecordsRequests is on.
        while (server.Requests.Count < replies.Length)
            await Task.Delay(5);
        // The seventh call finds no prepared reply left and gets the normal answer, while the
        // sixth is still open: a held reply does not block others.
        Assert.Equal(200, (int?)(await client.Game("GET", Call))["code"]);
        Assert.False(held.IsCompleted);
        released.SetResult();
        Assert.Equal(200, (int?)(await held)["code"]);
    }

    [Fact]
    public async Task SilenceLastsUntilTheServerStops()
    {
        await using var server = LocalServer.Start(new() { Scenario = Scenario.Find("silent"), RecordsRequests = true });
        using var client = new TestClient(server);

        var call = client.Game("GET", Call);
        // WaitAsync gives up the waiting, not the call, which stays open and is awaited again
        // after the stop.
        await Assert.ThrowsAsync<TimeoutException>(() => call.WaitAsync(TimeSpan.FromMilliseconds(200)));
        // Shows that the request did arrive, so the silence is the server's and not a failed
        // connection.
        Assert.Equal(Call, Assert.Single(server.Requests).Path);

        server.Stop();
        // Stopping must break the open connection, so the caller gets an error within the limit
        // instead of hanging on.
        await Assert.ThrowsAsync<HttpRequestException>(() => call.WaitAsync(Patience.Time));
    }

    [Fact]
    public async Task OfflineScenarioListensAfterItsDelay()
    {
        var now = DateTimeOffset.UtcNow;
        await using var server = LocalServer.Start(new() { Clock = () => now, Scenario = Scenario.Find("offline") });
        using var client = new TestClient(server);

        // At 19 seconds nobody listens and the connection fails; the delay ends at 20.
        now = now.AddSeconds(19);
        await Assert.ThrowsAsync<HttpRequestException>(() => client.Game("GET", Call));

        now = now.AddSeconds(1);
        // The server notices the moved clock in its own time, so the call is repeated every 50 ms.
        // After 100 failed tries the filter no longer matches and the next failure ends the test;
        // a wrong code ends it at once.
        for (var tries = 0; ; tries++)
        {
            try
            {
                Assert.Equal(200, (int?)(await client.Game("GET", Call))["code"]);
                break;
            }
            catch (HttpRequestException) when (tries < 100)
            {
                await Task.Delay(50);
            }
        }
    }

    [Fact]
    public async Task ServerStopsBeforeItEverListened()
    {
        var now = DateTimeOffset.UtcNow;
        var server = LocalServer.Start(new() { Clock = () => now, Scenario = Scenario.Find("offline") });

        // Disposing is what is tested here, hence no "await using". The limit turns a server that
        // waits forever for its start into a failure.
        await server.DisposeAsync().AsTask().WaitAsync(Patience.Time);

        // Binding the same port succeeds only if the stopped server no longer holds it.
        using var next = new TcpListener(IPAddress.Loopback, server.Port);
        next.Start();
    }

    [Fact]
    public async Task TakenPortIsReplaced()
    {
        await using var first = LocalServer.Start(new());
        // Asks for a port that the first server holds, so the second has to move to another.
        await using var second = LocalServer.Start(new() { PreferredPort = first.Port });
        using var client = new TestClient(second);

        var resources = (string?)(await client.Game("GET", Call))["data"]!["resource_url"];

        Assert.NotEqual(first.Port, second.Port);
        // The address handed to clients must carry the port really in use, not the preferred one.
        Assert.Equal($"{second.Address}@{second.Address}", resources);
    }

    [Fact]
    public async Task ContentIsServedButNothingBesideIt()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);

        // The part after the question mark must not count as part of the file name.
        using var picture = await client.Get("/resources/image/book_loading/0.jpg?1.5.7@1");
        Assert.Equal("image/jpeg", picture.Content.Headers.ContentType?.MediaType);
        Assert.True(picture.Content.Headers.ContentLength > 0);
        // A plain "../" would be folded away by the client's Uri before sending; written with %2f
        // it reaches the server.
        using var outside = await client.Get("/resources/..%2f..%2fHushery.LocalServices.dll");
        Assert.Equal(404, (int)outside.StatusCode);
    }

    [Fact]
    public async Task TimeAnswersFollowTheClock()
    {
        var now = new DateTimeOffset(2040, 1, 1, 0, 0, 0, 500, TimeSpan.Zero);
        await using var server = LocalServer.Start(new() { Clock = () => now });
        // The two bad answers are used up in order: silence for the first packet, a short one for
        // the second. The third packet gets a proper answer, so three sends bring two replies.
        server.Time.Prepare(BadTime.Silence);
        server.Time.Prepare(BadTime.Short);
        using var client = new UdpClient("127.0.0.1", server.TimePort);
        for (var i = 0; i < 3; i++)
            await client.SendAsync(new byte[48]);

        using var limit = new CancellationTokenSource(Patience.Time);
        Assert.Equal(20, (await client.ReceiveAsync(limit.Token)).Buffer.Length);
        var answer = (await client.ReceiveAsync(limit.Token)).Buffer;

        // Seconds are counted from February 2036 by then, when 32 bits have run over.
        var epoch = new DateTimeOffset(2036, 2, 7, 6, 28, 16, TimeSpan.Zero);
        Assert.Equal((0x1C, 1), (answer[0], answer[1]));
        // The cast drops the half second of the clock, which is checked separately in the next
        // four bytes.
        Assert.Equal((uint)(now - epoch).TotalSeconds, BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(40)));
        // The fraction counts in parts of 2^32, so 500 ms is half of that, 0x8000_0000.
        Assert.Equal(0x8000_0000, BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(44)));
    }
}
