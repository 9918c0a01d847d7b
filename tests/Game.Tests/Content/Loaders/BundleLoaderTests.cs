/*
 * Drives the loading of bundles against a server with prepared replies, and checks how it recovers
 * when a bundle or its index comes late, damaged or not at all. A test queues replies for a path,
 * asks for an asset and steps frames until the asset or the network alert is there. One prepared
 * reply serves one request and the real content follows, so the number of replies decides which
 * attempt succeeds. What is published before Start is in the client's first index; later changes
 * reach it only when the index is fetched again.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Loaders;

public class BundleLoaderTests : ContentTest
{
    private const string Picture = "Assets/Bundle/Art/Dot.png";

    [Fact]
    public void EachTimeOutGivesTheNextAttemptTenSecondsMore()
    {
        Start();
        Client.Services.Prepare(ArtBundle, PreparedReply.Silence);
        Client.Services.Prepare(ArtBundle, PreparedReply.Silence);
        var asset = Assets.LoadAsync(AbTag.Game, enResType.eSprite, Picture);
        Client.Until(() => RequestsFor(ArtBundle) == 1);
        Client.Frame(30);
        Client.Until(() => RequestsFor(ArtBundle) == 2);

        // The second attempt outlasts the 30 seconds that ended the first, and times out only
        // after 30 + 10 = 40.
        Client.Frame(30);
        Assert.Equal(1, Logged("下载超时:"));
        Client.Frame(10);
        Assert.Equal(2, Logged("下载超时:"));
        Assert.NotNull(Await(asset).resSprite);
    }

    [Fact]
    public void FromTheThirdFailureOnItPausesUntilRetryIsPressed()
    {
        Start();
        // Three of the failures bring up the alert, the fourth meets the attempt that follows the
        // press, and the fifth request gets the bundle.
        for (var i = 0; i < 4; i++)
            Client.Services.Prepare(ArtBundle, PreparedReply.Status(503));
        var asset = Assets.LoadAsync(AbTag.Game, enResType.eSprite, Picture);
        Until(() => Client.NetworkAlert != null);
        var shown = Time.RealTime;
        Until(() => Time.RealTime > shown + 1);
        Assert.Equal(3, RequestsFor(ArtBundle));

        Client.NetworkAlert!.OnConnectNetworkClick();
        Until(() => RequestsFor(ArtBundle) == 4);
        Assert.InRange(Time.RealTime - shown, 1, 1.6f);

        Assert.NotNull(Await(asset).resSprite);
        // The fifth request needs no second press here: the wait after the fourth failure ends by
        // itself, which is why the load takes some seconds more.
        Assert.InRange(Time.RealTime - shown, 3, 4.5f);
        Assert.Null(Client.NetworkAlert);
    }

    [Theory]
    [InlineData(enLoadType.eWebEngine, 1, false)]
    [InlineData(enLoadType.eWebEngine, 1, true)]
    [InlineData(enLoadType.eWebClient, 3, false)]
    public void WhatIsNotTheBundleIsFetchedOnceMoreWithItsIndex(enLoadType mode, int requests, bool isMissing)
    {
        Start(mode);
        for (var i = 0; i < requests; i++)
            Client.Services.Prepare(ArtBundle, isMissing ? PreparedReply.Status(404) : PreparedReply.BrokenText);

        Assert.NotNull(Load(Picture, enResType.eSprite).resSprite);
        // For eWebClient this is 3 + 1 = 4 requests for the bundle, yet only two for the index:
        // one from Start and one for the new attempt.
        Assert.Equal((requests + 1, 2, null), (RequestsFor(ArtBundle), Client.Count($"/resources/{Common}/1.0/7/config"), Client.NetworkAlert));
    }

    [Fact]
    public void WhatACacheOnTheWayKeepsTooLongIsFetchedPastIt()
    {
        Start();
        var index = Client.Services.Requests.First().Target;
        // The old index has to be copied before Art is published again, since it plays the stale
        // copy that a cache hands out.
        Serve("kept/config", Files.ReadBytes($"{Served}/resources/{Common}/config"));
        Withdraw(Common, "Art");
        var art = Publish(Common, "Art", [], ("dot.png", Dot), Text("new.txt"));
        // An index request with the same target as the first gets the stale copy, and a bundle
        // request that ends in the new crc gets broken text. The load can therefore succeed only
        // if the client changes both addresses when it asks again.
        Client.Services.ReplyTo = request =>
            request.Target == index ? PreparedReply.Redirect($"{Client.Services.Address}/resources/kept/config")
            : request.Target.EndsWith($"{art.crc}") ? PreparedReply.BrokenText
            : null;

        Assert.NotNull(Load(Picture, enResType.eSprite).resSprite);
        Assert.Equal((2, null), (RequestsFor(ArtBundle), Client.NetworkAlert));
    }

    [Fact]
    public void ABundleThatIsFetchedAnewKeepsTheAddressOfAScriptAndItsOneLineInTheLog()
    {
        var init = typeof(AbResConfig).GetMethod(nameof(AbResConfig.Init))!;
        MethodReplacement.Replace(init, (index, _) => ((AbResConfig)index!).abFileMap.GetValueOrDefault(ArtBundle)?.abFilePath += "?mirror", this);
        Start();
        for (var i = 0; i < 2; i++)
            Client.Services.Prepare(ArtBundle, PreparedReply.Status(404));

        Assert.NotNull(Load(Picture, enResType.eSprite).resSprite);
        Assert.Equal((3, 1), (Client.Services.Requests.Count(request => request.Target.Contains("?mirror")), Logged("加载错误")));
    }

    [Fact]
    public void BundlesThatComeWronglyTogetherShareOneNewIndex()
    {
        const string Index = $"/resources/{Common}/1.0/7/config", Boat = "Assets/Bundle/Boat/boat.txt";
        var boat = Publish(Common, "Boat", [], Text("boat.txt")).filename;
        Start();
        // Holding begins after Start, because Start itself needs the index.
        var release = Hold(Index);
        foreach (var bundle in (string[])[ArtBundle, boat])
            Client.Services.Prepare(bundle, PreparedReply.BrokenText);
        var first = Assets.LoadAsync(AbTag.Game, enResType.eSprite, Picture);
        Client.Until(() => Client.Count(Index) == 2);
        var second = Assets.LoadAsync(AbTag.Game, enResType.eText, Boat);
        // The boat must fail while the index that the picture asked for is still held; otherwise
        // the test would not show that both wait for the same fetch.
        Client.Until(() => RequestsFor(boat) == 1 && PendingWork.Count == 1);
        Client.Settle();

        release.SetResult();
        Assert.NotNull(Await(first).resSprite);
        Assert.NotNull(Await(second).resTextAsset);
        Assert.Equal(2, Client.Count(Index));
    }

    [Fact]
    public void ANetworkThatAnswersForTheServerSpoilsNothingForLater()
    {
        Start();
        foreach (var path in new[] { ArtBundle, $"/resources/{Common}/config", $"/resources/{Common}/config" })
            Client.Services.Prepare(path, PreparedReply.BrokenText);

        Assert.NotNull(Load(Picture, enResType.eSprite).resSprite);
        Assert.NotNull(Load(Note, enResType.eText).resTextAsset);
        Assert.Equal(2, Logged("加载配置失败"));
    }

    [Theory]
    [InlineData(enLoadType.eWebEngine, 2)]
    [InlineData(enLoadType.eWebClient, 4)]
    public void WhoseBundleComesWronglyTwiceIsToldAndTriesAgain(enLoadType mode, int untilTold)
    {
        Start(mode);
        // The loop prepares one reply more than the first alert needs. For eWebEngine, requests 1
        // and 2 fail and bring up the alert, request 3 fails after the first press and brings it
        // up again, and request 4 succeeds after the second.
        for (var i = 0; i <= untilTold; i++)
            Client.Services.Prepare(ArtBundle, PreparedReply.ChangedByte);
        var asset = Assets.LoadAsync(AbTag.Game, enResType.eSprite, Picture);
        for (var requests = untilTold; requests <= untilTold + 1; requests++)
        {
            Until(() => Client.NetworkAlert != null);
            Assert.Equal(requests, RequestsFor(ArtBundle));
            Client.NetworkAlert!.OnConnectNetworkClick();
        }

        Assert.NotNull(Await(asset).resSprite);
    }

    [Fact]
    public void RetryAsksForTheIndexTooWhenItNamesABundleWrongly()
    {
        var item = Publish(Common, "Boat", [], Text("boat.txt"));
        var hash = item.fileHashName;
        item.fileHashName = "lost";
        // The wrong name is set after Boat was published, so another Publish is needed to bring it
        // into the served index; Sail does the same for the right name.
        Publish(Common, "Oar", [], Text("oar.txt"));
        Start();
        var asset = Assets.LoadAsync(AbTag.Game, enResType.eText, "Assets/Bundle/Boat/boat.txt");
        Until(() => Client.NetworkAlert != null);

        item.fileHashName = hash;
        Publish(Common, "Sail", [], Text("sail.txt"));
        Client.NetworkAlert!.OnConnectNetworkClick();
        Assert.NotNull(Await(asset).resTextAsset);
        Assert.Null(Client.NetworkAlert);
    }

    [Fact]
    public void AHashedNameThatLeadsOutOfTheCacheIsNeverFetched()
    {
        Start(enLoadType.eWebClient);
        // The name is changed in the index that is already in memory, so it has to be refused at
        // the time of the load.
        ABSystem.ui.bundleCommon.resConfig!.GetConfigItemByAbName(ArtBundle)!.fileHashName = "../../stolen";
        var requests = Client.Services.Requests.Count;

        Assert.Contains("leads out of the cache", Load(Picture).bundle!.strError);
        Assert.Equal(requests, Client.Services.Requests.Count);
        Assert.Empty(Directory.GetFiles(Client.Folder, "stolen*", SearchOption.AllDirectories));
    }
}
