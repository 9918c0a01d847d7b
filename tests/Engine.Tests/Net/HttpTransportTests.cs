/*
 * Sends requests through HttpTransport.Shared, mostly to RecordingServer instances on loopback,
 * and compares the raw bytes sent and the HttpTransfer that comes back. Completion needs frames:
 * Finish sends a request and calls Frame until the transfer is done, while the time-out test calls
 * Frame itself between moves of a manual clock. HttpTransport.Handler and HttpTransport.Guard are
 * static, so tests that set them count on Dispose to clear the process state.
 */
using System.Net;
using static Hushery.Engine.Tests.RecordingServer;

namespace Hushery.Engine.Tests;

public sealed class HttpTransportTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// Escapes, dot segments and double slashes must survive as written, since a server may tell
    /// them apart. Only what cannot stand in a request line changes: the fragment is dropped, an
    /// empty path becomes "/", and other characters are escaped as UTF-8, so é becomes %C3%A9 and a
    /// line break %0D%0A instead of starting a new header.
    /// </summary>
    [Theory]
    [InlineData("/a?x=%c3%a9&y=%C3", "/a?x=%c3%a9&y=%C3")]
    [InlineData("/a//b/../c/%2e%2e/", "/a//b/../c/%2e%2e/")]
    [InlineData("/a?1.5?1.5", "/a?1.5?1.5")]
    [InlineData("/a&b=1", "/a&b=1")]
    [InlineData("/a?", "/a?")]
    [InlineData("?a=b", "/?a=b")]
    [InlineData("", "/")]
    [InlineData("/a#part", "/a")]
    [InlineData("/a b\r\nX: é", "/a%20b%0D%0AX:%20%C3%A9")]
    public void AddressesGoOutAsGiven(string given, string sent)
    {
        using var server = new RecordingServer(_ => Reply("200 OK"));
        Finish(new HttpRequest("GET", server.Url + given));
        // The whole request is compared, so a header added by the HTTP library would fail the
        // test.
        Assert.Equal($"GET {sent} HTTP/1.1\r\nHost: {server.Host}\r\n\r\n", server.Requests.Single());
    }

    [Fact]
    public void HeadersAndBodyGoOutAsSet()
    {
        using var server = new RecordingServer(_ => Reply("200 OK"));
        var request = new HttpRequest("POST", server.Url + "/") { Body = "a=1"u8.ToArray(), ContentType = "application/x-www-form-urlencoded" };
        request.SetHeader("token", "old");
        request.SetHeader("empty", "");
        request.SetHeader("User-Agent", "odd; (value");
        // Names match without regard to case. The later call replaces both value and spelling but
        // keeps the first one's place, so "TOKEN: new" goes out ahead of "empty".
        request.SetHeader("TOKEN", "new");
        Assert.Equal("new", request.GetHeader("Token"));
        // An absent header reads as "", just like one that was set empty.
        Assert.Equal("", request.GetHeader("absent"));
        Finish(request);
        // A POST without a body still has to announce Content-Length: 0 and keep its content type.
        Finish(new HttpRequest("POST", server.Url + "/") { ContentType = "text/x" });

        Assert.Equal(
            [
                $"POST / HTTP/1.1\r\nHost: {server.Host}\r\nTOKEN: new\r\nempty: \r\nUser-Agent: odd; (value\r\n"
                    + "Content-Type: application/x-www-form-urlencoded\r\nContent-Length: 3\r\n\r\na=1",
                $"POST / HTTP/1.1\r\nHost: {server.Host}\r\nContent-Type: text/x\r\nContent-Length: 0\r\n\r\n",
            ],
            server.Requests);
    }

    /// <summary>
    /// The refusal comes from SetHeader itself, not later from Send. Content-Length is refused
    /// although it is well formed, because the transport derives it from Body.
    /// </summary>
    [Theory]
    [InlineData("name", null)]
    [InlineData("name", "a\r\nInjected: 1")]
    [InlineData("name", "é")]
    [InlineData("na me", "value")]
    [InlineData("Content-Length", "1")]
    public void HeadersThatCannotBeSentAreRefusedWhenSet(string name, string? value) =>
        Assert.Throws<ArgumentException>(() => new HttpRequest("GET", "http://localhost/").SetHeader(name, value));

    /// <summary>
    /// A null error means that some text is expected but its wording is left open. In the first
    /// case the length of 5 is a three-byte UTF-8 mark plus "ok", and the mark must not reach Text.
    /// The 500 is described by its standard phrase, not by the server's "Oops". A body that ends
    /// early counts as no reply at all, so its 200 becomes status 0.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 5\r\nX-eTag: 7\r\n\r\n\u00EF\u00BB\u00BFok", 200, "ok", "")]
    [InlineData("HTTP/1.1 204 No Content\r\n\r\n", 204, "", "")]
    [InlineData("HTTP/1.1 304 Not Modified\r\n\r\n", 304, "", "")]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: /x\r\nContent-Length: 0\r\n\r\n", 302, "", "")]
    [InlineData("HTTP/1.1 500 Oops\r\nContent-Length: 3\r\n\r\nwhy", 500, "why", "HTTP 500 Internal Server Error")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut", 0, "", null)]
    [InlineData("nonsense\r\n\r\n", 0, "", null)]
    public void AReplyIsAStatusOrAnError(string reply, int status, string text, string? error)
    {
        using var server = new RecordingServer(_ => reply);
        var transfer = Finish(new HttpRequest("GET", server.Url));

        Assert.Equal((status, text, status == 0, status >= 400), (transfer.Status, transfer.Text, transfer.NoReply, transfer.StatusIsFailure));
        if (error == null)
            Assert.NotEqual("", transfer.Error);
        else
            Assert.Equal(error, transfer.Error);
        if (reply.Contains("X-eTag"))
            Assert.Equal("7", transfer.Headers["x-etag"]);
    }

    [Fact]
    public void AReplyWithoutEndIsBrokenOff()
    {
        using var log = new LogCapture();
        // Without a Content-Length the size shows only while reading, so one byte above the limit
        // has to break off the transfer midway.
        using var server = new RecordingServer(_ => "HTTP/1.1 200 OK\r\n\r\n" + new string('-', HttpTransfer.LargestBody + 1));
        var transfer = Finish(new HttpRequest("GET", server.Url));

        Assert.True(transfer.NoReply);
        Assert.Contains(transfer.Error, Assert.Single(log.Texts()));
        Assert.Contains("64 MiB", transfer.Error);
    }

    /// <summary>
    /// Bad addresses do not throw from Send but complete like a failed connection. The first case
    /// leaves its error open, since every text starts with "".
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:1/", "")]
    [InlineData("file:///etc/passwd", "Not an absolute http")]
    [InlineData("not an address", "Not an absolute http")]
    [InlineData("", "Not an absolute http")]
    public void AnUnreachableAddressCompletesWithoutReply(string url, string error)
    {
        var transfer = Finish(new HttpRequest("GET", url));
        Assert.True(transfer.NoReply && transfer.Error != "" && transfer.Status == 0);
        Assert.StartsWith(error, transfer.Error);
    }

    /// <summary>
    /// The other server differs only in its port, which is enough to make it another origin. A
    /// redirect that is not followed is itself the reply, hence 302 after one request; a POST is
    /// not followed even under All.
    /// </summary>
    [Theory]
    [InlineData(RedirectPolicy.None, "GET", false, 302, 1)]
    [InlineData(RedirectPolicy.SameOrigin, "GET", false, 200, 2)]
    [InlineData(RedirectPolicy.SameOrigin, "GET", true, 302, 1)]
    [InlineData(RedirectPolicy.All, "GET", true, 200, 2)]
    [InlineData(RedirectPolicy.All, "POST", false, 302, 1)]
    public void RedirectsFollowThePolicyAndKeepHeadersAtHome(RedirectPolicy policy, string method, bool away, int status, int requests)
    {
        using var other = new RecordingServer(_ => Reply("200 OK"));
        // The leading space ties the match to the request line's target, so the follow-up to /next
        // gets the 200.
        using var server = new RecordingServer(r => r.Contains(" /start")
            ? Reply("302 Found", headers: $"Location: {(away ? other.Url : "")}/next?%c3\r\n")
            : Reply("200 OK"));
        var request = new HttpRequest(method, server.Url + "/start") { Redirects = policy };
        request.SetHeader("token", "t");
        request.SetHeader("Range", "bytes=5-");

        Assert.Equal(status, Finish(request).Status);
        Assert.Equal(requests, server.Requests.Count + other.Requests.Count);
        if (requests == 2)
        {
            // The custom token must not reach another origin, while Range goes along because the
            // answer depends on it.
            var (host, token) = away ? (other, "") : (server, "token: t\r\n");
            Assert.Equal($"GET /next?%c3 HTTP/1.1\r\nHost: {host.Host}\r\n{token}Range: bytes=5-\r\n\r\n", host.Requests[^1]);
        }
    }

    [Theory]
    [InlineData("https://first.example/", "http://next.example/", 302)]
    [InlineData("https://first.example/", "https://next.example/", 200)]
    [InlineData("http://first.example/", "https://next.example/", 200)]
    public void NoRedirectLeadsOutOfEncryption(string first, string next, int status)
    {
        // A handler in place of the network allows https addresses without certificates or a
        // server.
        HttpTransport.Handler = new Redirecting(first, next);
        Assert.Equal(status, Finish(new HttpRequest("GET", first) { Redirects = RedirectPolicy.All }).Status);
    }

    [Fact]
    public void TheGuardIsAskedBeforeARedirectToo()
    {
        using var other = new RecordingServer(_ => Reply("200 OK"));
        using var server = new RecordingServer(_ => Reply("302 Found", headers: $"Location: {other.Url}\r\n"));
        // The first address passes and only the redirect's target is refused. The exception's
        // message becomes the transfer's error, and the other server must never see a request.
        HttpTransport.Guard = address =>
        {
            if (address.Authority == other.Host)
                throw new InvalidOperationException("Keep out.");
        };

        var transfer = Finish(new HttpRequest("GET", server.Url) { Redirects = RedirectPolicy.All });

        Assert.Equal(("Keep out.", 1, 0), (transfer.Error, server.Requests.Count, other.Requests.Count));
    }

    [Fact]
    public void ACircleOfRedirectsEndsAfterTen()
    {
        using var server = new RecordingServer(_ => Reply("302 Found", headers: "Location: /\r\n"));
        Assert.Equal(302, Finish(new HttpRequest("GET", server.Url) { Redirects = RedirectPolicy.All }).Status);
        // The first request plus ten followed redirects make 11; the eleventh 302 is handed back
        // as the reply.
        Assert.Equal(11, server.Requests.Count);
    }

    [Fact]
    public void TimeOutsCountOnRealTimeAndAbortWorksOnce()
    {
        // The server never answers, so only the clock or Abort can end these transfers.
        using var server = new RecordingServer(_ => null);
        var completed = new List<HttpTransfer>();
        var late = HttpTransport.Shared.Send(new HttpRequest("GET", server.Url) { TimeoutSeconds = 30 }, completed.Add);
        var aborted = HttpTransport.Shared.Send(new HttpRequest("GET", server.Url), completed.Add);

        var clock = (ManualClock)Time.Clock;
        // After 29 of 30 seconds nothing may complete; the later 1.5 bring it to 30.5, past the
        // limit.
        clock.Advance(29);
        Frame();
        Assert.Empty(completed);
        aborted.Abort();
        // Abort does not call back on the spot; the callback waits for the next frame.
        Assert.Empty(completed);
        Frame();
        Assert.Equal([aborted], completed);
        clock.Advance(1.5);
        Frame();
        // Aborting a finished transfer must not complete it a second time.
        aborted.Abort();
        Frame();

        Assert.Equal([aborted, late], completed);
        Assert.All(completed, t => Assert.True(t.IsDone && t.NoReply));
        Assert.Equal("Request timeout", late.Error);
    }

    /// <summary>
    /// Runs a request to its end and checks the callback's contract on the way: not during Send, in
    /// step with IsDone, and exactly once.
    /// </summary>
    private static HttpTransfer Finish(HttpRequest request)
    {
        var calls = 0;
        var transfer = HttpTransport.Shared.Send(request, _ => calls++);
        Assert.False(transfer.IsDone);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // The callback must have run by the time IsDone can be seen from outside a frame.
            Assert.Equal(transfer.IsDone ? 1 : 0, calls);
            Frame();
            return transfer.IsDone;
        }, Patience.Time));
        // One more frame would bring out a second callback.
        Frame();
        Assert.Equal(1, calls);
        return transfer;
    }

    /// <summary>
    /// Plays one frame: the transport's tick, then the work posted to the main thread, which
    /// callbacks need to arrive.
    /// </summary>
    private static void Frame()
    {
        HttpTransport.Tick();
        MainThread.RunPosted();
    }

    /// <summary>
    /// Only the exact address in from gets a 302; any other gets 200, so a final 200 after a first
    /// 302 shows that the redirect was followed.
    /// </summary>
    private sealed class Redirecting(string from, string to) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage message, CancellationToken stop)
        {
            var reply = new HttpResponseMessage(message.RequestUri!.AbsoluteUri == from ? HttpStatusCode.Found : HttpStatusCode.OK);
            reply.Headers.Location = new Uri(to);
            return Task.FromResult(reply);
        }
    }
}
