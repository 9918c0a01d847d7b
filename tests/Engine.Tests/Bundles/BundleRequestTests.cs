/*
 * Checks how bundles are downloaded, kept in the cache folder and given up on. Local servers play
 * the remote side, and Fetch sends a request and runs frames until it is done. A cached file is
 * called name@checksum, so the tests tell from the folder's listing what was kept or replaced.
 * Timeouts are driven by Loop.Step, and waiting steps by 0 seconds, so real delays don't count
 * towards them.
 */
using System.IO.Hashing;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Hushery.Engine.Tests;

public sealed class BundleRequestTests : BundleTest
{
    /// <summary>
    /// Both carry the name a but differ in content, so they act as two versions of one bundle with
    /// different checksums.
    /// </summary>
    private static readonly byte[] Old = Pack("a", [], ("a.txt", "words")), New = Pack("a", [], ("a.txt", "other words"));
    private static readonly uint OldCrc = Crc32.HashToUInt32(Old), NewCrc = Crc32.HashToUInt32(New);

    /// <summary>
    /// The folder may not exist before something is stored, which counts as an empty cache.
    /// </summary>
    private static string[] Cached => Directory.Exists(BundleCache.Folder) ? [.. Directory.GetFiles(BundleCache.Folder).Select(Path.GetFileName).Order()!] : [];

    [Fact]
    public void AVersionIsFetchedOnceAndReplacesTheOthersOfItsName()
    {
        var escaped = Pack("a@1", [], ("b.txt", "words"));
        using var server = new RecordingServer(request =>
            request.StartsWith("GET /moved") ? RecordingServer.Reply("302 Found", "", "Location: /new/a\r\n")
            : Whole(request.StartsWith("GET /a@1") ? escaped : request.StartsWith("GET /next") ? New : Old));

        // The redirect makes this two requests. The slash in the query must not be taken for part
        // of the path, or the name would be 2 instead of a.
        var first = Fetch(server.Url + "/moved/a?x=1/2", OldCrc);
        Assert.Equal(("a", "", Old.Length, 1f), (first.Bundle!.Name, first.Error, first.Bytes, first.Progress));
        Assert.True(BundleCache.Has("http://elsewhere/a", OldCrc));
        // The name and the checksum decide, not the server or folder, so this one comes from the
        // cache and the count stays at 2.
        Assert.Equal((true, 2), (Fetch(server.Url + "/other/a?x=3", OldCrc).Bundle!.IsOpen, server.Requests.Count));

        Fetch(server.Url + "/a@1", Crc32.HashToUInt32(escaped));
        Fetch(server.Url + "/next/a", NewCrc);
        // The @ inside a name is escaped, which keeps the bundle a@1 apart from version 1 of a.
        // Fetching the new a has removed only the old a.
        Assert.Equal([$"a%401@{Crc32.HashToUInt32(escaped)}", $"a@{NewCrc}"], Cached);
        // The first bundle still loads although its cached file has been replaced.
        Assert.NotNull(first.Bundle.Load("assets/a.txt", typeof(TextAsset)));
    }

    [Fact]
    public void ADamagedReplacedOrDeletedCacheCostsADownload()
    {
        using var server = new RecordingServer(_ => Whole(Old));
        // Noise is no bundle, and New is a sound one under the wrong checksum. Each must be
        // noticed and downloaded again, which makes two requests, and the deleted folder a third.
        foreach (var content in new[] { "noise"u8.ToArray(), New })
        {
            Files.WriteBytes(BundleCache.PathOf("a", OldCrc), content);
            Assert.NotNull(Fetch(server.Url + "/a", OldCrc).Bundle);
        }

        Directory.Delete(Folders.Cache, recursive: true);
        Assert.NotNull(Fetch(server.Url + "/a", OldCrc).Bundle);
        Assert.Equal((3, $"a@{OldCrc}"), (server.Requests.Count, Cached.Single()));
    }

    [Theory]
    [InlineData("404 Not Found", "", false, true, "404")]
    [InlineData("200 OK", "Content-Length: 99", true, false, "after 9 of 99 bytes")]
    [InlineData("200 OK", "Transfer-Encoding: chunked", true, false, "ended")]
    [InlineData("200 OK", "", false, false, "")]
    [InlineData("200 OK", "Content-Length: 268435457", false, false, "")]
    public void WhatIsNoBundleLeavesTheCacheAsItWas(string status, string header, bool isNetworkError, bool isErrorStatus, string error)
    {
        // The body has 9 bytes, so a promised 99 is cut short. The chunked body lacks its closing
        // chunk.
        var body = header.Contains("chunked") ? "9\r\nno bundle\r\n" : "no bundle";
        using var server = new RecordingServer(_ => $"HTTP/1.1 {status}\r\n{(header.Length > 0 ? header : "Connection: close")}\r\n\r\n{body}");
        Files.WriteText(BundleCache.PathOf("a", 1), "the old version");

        var request = Fetch(server.Url + "/a", 2);

        Assert.Equal((null, isNetworkError, isErrorStatus, error == ""), (request.Bundle, request.IsNetworkError, request.IsErrorStatus, request.Error == ""));
        Assert.Contains(error, request.Error);
        // A failed transfer is told in the request's Error and logs nothing. A complete answer
        // that is no bundle, or one announced as a byte over 256 MiB, leaves Error empty and logs
        // one line.
        Assert.Equal(error == "" ? 1 : 0, Lines.Texts().Count);
        Assert.Equal(["a@1"], Cached);
    }

    [Fact]
    public void AnotherBundleThanTheOneAskedForIsNotKept()
    {
        using var server = new RecordingServer(_ => Whole(New));
        Assert.Null(Fetch(server.Url + "/a", OldCrc).Bundle);
        // Here the checksum fits, but the bundle calls itself a while the address asks for b.
        Assert.Null(Fetch(server.Url + "/b", NewCrc).Bundle);
        Assert.Empty(Cached);
    }

    [Fact]
    public void ACacheThatCannotBeWrittenIsTheRequestsError()
    {
        using var server = new RecordingServer(_ => Whole(Old));
        // A file where the folder should be makes the write fail after a good download, so this is
        // not a network error.
        File.WriteAllText(BundleCache.Folder, "a file in the folder's place");

        var request = Fetch(server.Url + "/a", OldCrc);

        Assert.Equal((null, false), (request.Bundle, request.IsNetworkError));
        Assert.StartsWith("The bundle cache can't be written", request.Error);
    }

    [Fact]
    public void ASilentServerIsLeftByTimeOutOrAbort()
    {
        using var server = new RecordingServer(_ => null);
        // The last argument is the timeout in seconds, and 0 means none.
        BundleRequest timed = BundleRequest.Send(server.Url + "/a", 1, 30), endless = BundleRequest.Send(server.Url + "/b", 1, 0);
        Until(() => server.Requests.Count == 2);
        // 29 seconds leave both requests pending; the next one completes the 30 and ends only the
        // first.
        Loop.Step(29);
        Assert.Equal((false, 2), (timed.IsDone, PendingWork.Count));

        Loop.Step(1);
        Assert.Equal((true, "Request timeout", false), (timed.IsNetworkError, timed.Error, endless.IsDone));
        endless.Abort();
        Until(() => PendingWork.Count == 0);
        Loop.Step(0);
        // Aborting the second must not change the error that the first already has.
        Assert.Equal(("Request timeout", "Request aborted"), (timed.Error, endless.Error));
    }

    [Fact]
    public void WhatStillComesIsWaitedForHoweverLongItTakes()
    {
        // Port 0 lets the system choose a free one, which the address then takes from the
        // listener.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var request = BundleRequest.Send($"http://{listener.LocalEndpoint}/a", OldCrc, 30);
        using var server = listener.AcceptTcpClient();
        server.Client.Send(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {Old.Length}\r\n\r\n"));
        foreach (var part in Old.Chunk(50))
        {
            // Read before sending, since the part could otherwise arrive first and the wait would
            // never end.
            var before = request.Bytes;
            server.Client.Send(part);
            Until(() => request.Bytes > before);
            // Each pause stays under the limit of 30, but together they pass it, so the timeout
            // must start afresh whenever bytes arrive.
            Loop.Step(29);
        }

        Until(() => request.IsDone);
        Assert.NotNull(request.Bundle);
    }

    /// <summary>
    /// Latin-1 has one character for each byte value, so binary data passes through the text
    /// unchanged.
    /// </summary>
    private static string Whole(byte[] bundle) => RecordingServer.Reply("200 OK", Encoding.Latin1.GetString(bundle));

    private static BundleRequest Fetch(string address, uint crc) => Await(BundleRequest.Send(address, crc, 30));
}
