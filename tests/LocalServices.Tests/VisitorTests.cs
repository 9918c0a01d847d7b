/*
 * Starts a server for each case and checks which requests it turns away by Host, Origin and body
 * size, and whether it records them. The first two tests use a bare HttpClient, to set these
 * headers freely, and the last one a TestClient.
 */
using System.Net;

namespace Hushery.LocalServices.Tests;

/// <summary>What reaches the port without being the client: other sites' pages in the player's browser.</summary>
public class VisitorTests
{
    /// <summary>
    /// 4 * 1,048,576 = 4,194,304 bytes, the largest body that still gets past the size check.
    /// </summary>
    private const int Largest = 4 << 20;

    /// <summary>
    /// {0} becomes the server's port. A null origin sends no header, while the text "null" is what
    /// browsers send for a page without a definite origin.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1:{0}", null, true)]
    [InlineData("127.0.0.1:{0}", "http://127.0.0.1:{0}", true)]
    [InlineData("localhost:{0}", "http://localhost:{0}", true)]
    [InlineData("foreign.example:{0}", null, false)]
    [InlineData("127.0.0.1.foreign.example:{0}", null, false)]
    [InlineData("foreign.example:{0}", "http://foreign.example:{0}", false)]
    [InlineData("127.0.0.1:{0}", "https://foreign.example", false)]
    [InlineData("127.0.0.1:{0}", "http://127.0.0.1:1", false)]
    [InlineData("127.0.0.1:{0}", "null", false)]
    public async Task OnlyThisMachineAndTheServicesOwnPagesAreAnswered(string host, string? origin, bool isAnswered)
    {
        await using var server = LocalServer.Start(new());
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        foreach (var (method, path) in new[] { ("POST", "/api_touristLogin"), ("POST", "/teststore/sell"), ("GET", "/chat"), ("GET", "/store") })
        {
            using var request = new HttpRequestMessage(new(method), server.Address + path);
            // Only the header changes; the connection still goes to the server, as with a foreign
            // name that resolves to this machine.
            request.Headers.Host = string.Format(host, server.Port);
            if (origin != null)
                request.Headers.Add("Origin", string.Format(origin, server.Port));
            using var reply = await http.SendAsync(request);
            // An answered call may have any status, so a refusal is known by its words, and must
            // then be a 403 too.
            Assert.Equal(isAnswered, !(await reply.Content.ReadAsStringAsync()).Contains("only this machine"));
            Assert.True(isAnswered || reply.StatusCode == HttpStatusCode.Forbidden);
        }
    }

    /// <summary>
    /// The 401 shows that a body of exactly the limit passed the size check and failed on another.
    /// </summary>
    [Theory]
    [InlineData(Largest, false, 401)]
    [InlineData(Largest + 1, false, 413)]
    [InlineData(Largest + 1, true, 413)]
    public async Task ABodyLargerThanTheClientsIsRefused(int size, bool isChunked, int status)
    {
        await using var server = LocalServer.Start(new());
        // Lets the client hold the body back until the server has replied, so a 413 isn't lost in
        // a broken upload. A chunked body announces no length and can only be counted as it
        // arrives.
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false, Expect100ContinueTimeout = Patience.Time });
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + "/anywhere") { Content = new ByteArrayContent(new byte[size]) };
        (request.Headers.TransferEncodingChunked, request.Headers.ExpectContinue) = (isChunked, !isChunked);

        using var reply = await http.SendAsync(request);

        Assert.Equal(status, (int)reply.StatusCode);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task RequestsAreKeptOnlyForATest(bool isTest)
    {
        await using var server = LocalServer.Start(new() { RecordsRequests = isTest });
        using var client = new TestClient(server);
        await client.Game("GET", "/api_getVersion");
        if (isTest)
            Assert.Single(server.Requests);
        else
            Assert.Throws<InvalidOperationException>(() => server.Requests);
    }
}
