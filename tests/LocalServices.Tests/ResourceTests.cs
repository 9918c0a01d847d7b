/*
 * Checks how game files are served from a folder and how scenarios disturb them. The constructor
 * lays out a small tree with two bundles and a binary index, and puts a secret file beside the
 * served folder. Each test starts a server on that tree, asks for files by their versioned
 * addresses and disposes the server before Dispose deletes the folder.
 */
using System.Diagnostics;

namespace Hushery.LocalServices.Tests;

public sealed class ResourceTests : IDisposable
{
    private const string Common = "/resources/common/android/";
    /// <summary>
    /// The file lies directly under the common folder as "b2"; the version and number in the
    /// address have no folders of their own.
    /// </summary>
    private const string Bundle = Common + "1.5.7/42/b2";

    private readonly string folder = Directory.CreateTempSubdirectory("served").FullName;

    public ResourceTests()
    {
        var root = Directory.CreateDirectory(folder + "/served" + Common).FullName;
        // This lies one level above the served root, exactly where the address with the escaped
        // "../.." would lead.
        File.WriteAllText(folder + "/secret", "secret");
        File.WriteAllText(root + "a1", "other");
        File.WriteAllText(root + "b2", "0123456789");

        using var index = new BinaryWriter(File.Create(root + "config"));
        // Each bundle entry ends with its size in bytes, 5 for "other" and 10 for the digits. The
        // number before that is 1 where another bundle's path follows and 0 where none does.
        // BinaryWriter puts a length before each string and writes an int as four bytes, so the
        // types here matter as much as the order.
        object[] values =
        [
            "stamp", 2, 2,
            "assets/bundle/ui.ab", "a1", 1, 0, 1, "assets/bundle/ui/x.png", 1, "assets/bundle/music/audiotones.ab", 5,
            "assets/bundle/music/audiotones.ab", "b2", 1, 0, 1, "assets/bundle/music/audiotones/x.mp3", 0, 10,
        ];
        foreach (var value in values)
        {
            if (value is string text)
                index.Write(text);
            else
                index.Write((int)value);
        }
    }

    [Theory]
    [InlineData(Bundle + "?1.5.7@4299", "", 200, null, "0123456789")]
    [InlineData(Bundle, "bytes=7-", 206, "bytes 7-9/10", "789")]
    [InlineData(Bundle, "bytes=10-", 416, "bytes */10", null)]
    [InlineData(Common + "1.5.7/42/missing", "", 404, null, null)]
    [InlineData("/resources/common", "", 404, null, null)]
    [InlineData("/resources/..%2f..%2fsecret", "", 404, null, null)]
    public async Task TheTreeIsServedAndNothingBesideIt(string target, string range, int status, string? contentRange, string? body)
    {
        await using var server = Start(null);
        using var client = new TestClient(server);

        // The file has 10 bytes, so "bytes=7-" yields the last three, 7 to 9, while "bytes=10-"
        // starts just past the end and gets 416. A folder is answered like a missing file.
        using var reply = await client.Get(target, range == "" ? [] : [("Range", range)]);

        Assert.Equal((status, contentRange), ((int)reply.StatusCode, reply.Content.Headers.ContentRange?.ToString()));
        if (body != null)
            Assert.Equal((body, body.Length), (await reply.Content.ReadAsStringAsync(), reply.Content.Headers.ContentLength));
    }

    [Theory]
    [InlineData("bundle-down", Bundle, 503, 5)]
    [InlineData("content-down", Common + "1.5.7/42/config", 500, 3)]
    public async Task AFaultFindsItsFileUnderAnyVersionAndHashedName(string scenario, string target, int status, int times)
    {
        await using var server = Start(Scenario.Find(scenario));
        using var client = new TestClient(server);

        var statuses = new List<int>();
        // The requests go out one after another because the fault is counted. The other bundle
        // comes first and is untouched; then the target fails the given number of times and
        // recovers, as in 200, five times 503, 200.
        foreach (var asked in Enumerable.Repeat(target, times + 1).Prepend(Common + "1.5.7/42/a1"))
            statuses.Add((int)(await client.Get(asked)).StatusCode);

        Assert.Equal([200, .. Enumerable.Repeat(status, times), 200], statuses);
    }

    [Fact]
    public async Task BodiesAreSpoiledInTheirMiddle()
    {
        await using var server = Start(Scenario.Find("cut-content"));
        using var client = new TestClient(server);

        // The body ends before its announced length, which the client reports as an exception. The
        // fault is spent after one reply, so the next request gets the whole file.
        var cut = await Assert.ThrowsAsync<HttpRequestException>(() => client.Get(Bundle));
        Assert.Equal(HttpRequestError.ResponseEnded, cut.HttpRequestError);
        Assert.Equal("0123456789", await (await client.Get(Bundle)).Content.ReadAsStringAsync());

        server.Prepare(Bundle, PreparedReply.ChangedByte);
        // The byte at 10 / 2 = 5 is changed: "5" is 0x35, and with all its bits flipped it is
        // 0xCA. The length stays right, so only the content gives the damage away.
        Assert.Equal([.. "01234"u8, 0xCA, .. "6789"u8], await (await client.Get(Bundle)).Content.ReadAsByteArrayAsync());
    }

    [Fact]
    public async Task AllConnectionsShareASlowLine()
    {
        await using var server = Start(new Scenario("slow") { BytesPerSecond = 100 });
        using var client = new TestClient(server);

        var since = Stopwatch.StartNew();
        // Four replies of 10 bytes at 100 bytes a second take about 0.4 seconds on one shared
        // line. With a limit for each connection they would take about 0.1, well below the bound
        // of 0.35.
        await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => client.Get(Bundle)));

        Assert.True(since.Elapsed > TimeSpan.FromSeconds(0.35));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private LocalServer Start(Scenario? scenario) => LocalServer.Start(new() { ServedFolder = folder + "/served", Scenario = scenario });
}
