using System.Text;

namespace Hushery.Engine.Tests;

public sealed class BundleRequestTests : BundleTest
{
    private static readonly string Body = Encoding.Latin1.GetString(Pack("a", [], ("a.txt", "words")));

    private static string[] Cached => Directory.Exists(BundleCache.Folder) ? [.. Directory.GetFiles(BundleCache.Folder).Select(Path.GetFileName).Order()!] : [];

    [Fact]
    public void AVersionIsFetchedOnceAndReplacesTheOthersOfItsName()
    {
        using var server = new RecordingServer(request =>
            request.StartsWith("GET /moved") ? RecordingServer.Reply("302 Found", "", "Location: /new/a\r\n") : RecordingServer.Reply("200 OK", Body));

        var first = Fetch(server.Url + "/moved/a?x=1/2", 1);
        Assert.Equal(("a", "", Body.Length, 1f), (first.Bundle!.Name, first.Error, first.Bytes, first.Progress));
        Assert.True(BundleCache.Has("http://elsewhere/a", 1));
        Assert.Equal((true, 2), (Fetch(server.Url + "/other/a?x=3", 1).Bundle!.IsOpen, server.Requests.Count));

        Fetch(server.Url + "/a@1", 1);
        Fetch(server.Url + "/a", 2);
        Assert.Equal(["a%401@1", "a@2"], Cached);
        Assert.NotNull(first.Bundle.Load("assets/a.txt", typeof(TextAsset)));
    }

    [Fact]
    public void ADamagedOrDeletedCacheCostsADownload()
    {
        using var server = new RecordingServer(_ => RecordingServer.Reply("200 OK", Body));
        Files.WriteText(BundleCache.PathOf("a", 1), "noise");
        Assert.NotNull(Fetch(server.Url + "/a", 1).Bundle);

        Directory.Delete(Folders.Cache, recursive: true);
        Assert.NotNull(Fetch(server.Url + "/a", 1).Bundle);
        Assert.Equal((2, "a@1"), (server.Requests.Count, Cached.Single()));
    }

    [Theory]
    [InlineData("404 Not Found", "", false, true, "404")]
    [InlineData("200 OK", "Content-Length: 99", true, false, "after 9 of 99 bytes")]
    [InlineData("200 OK", "", false, false, "")]
    [InlineData("200 OK", "Content-Length: 268435457", false, false, "")]
    public void WhatIsNoBundleLeavesTheCacheAsItWas(string status, string header, bool isNetworkError, bool isErrorStatus, string error)
    {
        using var server = new RecordingServer(_ => $"HTTP/1.1 {status}\r\n{(header.Length > 0 ? header : "Connection: close")}\r\n\r\nno bundle");
        Files.WriteText(BundleCache.PathOf("a", 1), "the old version");

        var request = Fetch(server.Url + "/a", 2);

        Assert.Equal((null, isNetworkError, isErrorStatus, error == ""), (request.Bundle, request.IsNetworkError, request.IsErrorStatus, request.Error == ""));
        Assert.Contains(error, request.Error);
        Assert.Equal(error == "" ? 1 : 0, Lines.Texts().Count);
        Assert.Equal(["a@1"], Cached);
    }

    [Fact]
    public void ACacheThatCannotBeWrittenIsTheRequestsError()
    {
        using var server = new RecordingServer(_ => RecordingServer.Reply("200 OK", Body));
        File.WriteAllText(BundleCache.Folder, "a file in the folder's place");

        var request = Fetch(server.Url + "/a", 1);

        Assert.Equal((null, false), (request.Bundle, request.IsNetworkError));
        Assert.StartsWith("The bundle cache can't be written", request.Error);
    }

    [Fact]
    public void ASilentServerIsLeftByTimeOutOrAbort()
    {
        using var server = new RecordingServer(_ => null);
        BundleRequest timed = BundleRequest.Send(server.Url + "/a", 1, 30), endless = BundleRequest.Send(server.Url + "/b", 1, 0);
        Until(() => server.Requests.Count == 2);
        Loop.Step(29);
        Assert.Equal((false, 2), (timed.IsDone, PendingWork.Count));

        Loop.Step(1);
        Assert.Equal((true, "Request timeout", false), (timed.IsNetworkError, timed.Error, endless.IsDone));
        endless.Abort();
        Until(() => PendingWork.Count == 0);
        Loop.Step(0);
        Assert.Equal(("Request timeout", "Request aborted"), (timed.Error, endless.Error));
    }

    private static BundleRequest Fetch(string address, uint version) => Await(BundleRequest.Send(address, version, 30));
}
