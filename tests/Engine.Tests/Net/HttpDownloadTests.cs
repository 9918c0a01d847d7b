/*
 * Reads downloads from a RecordingServer through the blocking HttpDownload. OpenStream only
 * prepares a download, Connect sends the request and waits for the reply's head, and Read then
 * delivers the body. Failures surface as HttpFailure from Connect.
 */
using System.Text;
using static Hushery.Engine.Tests.RecordingServer;

namespace Hushery.Engine.Tests;

public sealed class HttpDownloadTests
{
    /// <summary>
    /// A body cut short is no error here: with 9 bytes promised and 3 sent, Read gives "cut" and
    /// then 0. A caller has to compare Length with what it got, and Length is -1 when the server
    /// names none.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 206 Partial Content\r\nContent-Length: 4\r\n\r\nrest", 206, 4, "rest")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut", 200, 9, "cut")]
    [InlineData("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\nopen end", 200, -1, "open end")]
    public void TheBodyIsReadAsFarAsItCame(string reply, int status, long length, string text)
    {
        using var server = new RecordingServer(_ => reply);
        var request = new HttpRequest("GET", server.Url);
        request.SetHeader("Range", "bytes=3-");
        using var download = HttpTransport.Shared.OpenStream(request);
        Assert.Empty(server.Requests);
        download.Connect();

        var body = new StringBuilder();
        // Two bytes are fewer than any of the bodies, so each takes several reads.
        var buffer = new byte[2];
        for (int count; (count = download.Read(buffer)) > 0;)
            body.Append(Encoding.ASCII.GetString(buffer, 0, count));
        Assert.Equal((status, length, text), (download.Status, download.Length, body.ToString()));
        Assert.Contains("\r\nRange: bytes=3-\r\n", server.Requests.Single());
    }

    [Fact]
    public void FailuresSayWhatHappened()
    {
        // A path without a case, such as /silent, gets null and so leaves the client waiting.
        using var server = new RecordingServer(r => r.Contains("/range") ? Reply("416 Nope") : r.Contains("/moved") ? Reply("302 Found", "Moved")
            : r.Contains("/portal") ? Reply("200 OK", "<html>", "Content-Type: text/html; charset=utf-8\r\n")
            : r.Contains("/slow") ? "HTTP/1.1 200 OK\r\nContent-Length: 100000000\r\n\r\n" + new string('x', 10) : null);

        var refused = Assert.Throws<HttpFailure>(() => Open("/range").Connect());
        Assert.Equal(416, refused.Status);
        Assert.Contains("Not Satisfiable", refused.Message);

        Assert.Contains("not followed", Assert.Throws<HttpFailure>(Open("/moved").Connect).Message);

        // An HTML page with status 200 does not fail the download; it only leaves one line in the
        // log.
        using (var log = new LogCapture())
        {
            Open("/portal").Connect();
            Assert.Contains("web page", Assert.Single(log.Texts()));
        }

        var aborted = Open("/silent");
        // Connect blocks the test's thread, so the abort has to come from a timer's thread.
        using var abort = new Timer(_ => aborted.Abort(), null, 50, Timeout.Infinite);
        Assert.Contains("aborted", Assert.Throws<HttpFailure>(aborted.Connect).Message);

        var hasty = Open("/silent");
        // The server stays silent, so only this shortened patience can end the wait.
        hasty.Patience = TimeSpan.FromMilliseconds(50);
        Assert.Contains("No data", Assert.Throws<HttpFailure>(hasty.Connect).Message);

        HttpDownload Open(string path) => HttpTransport.Shared.OpenStream(new HttpRequest("GET", server.Url + path));
    }
}
