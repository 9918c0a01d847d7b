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
        Assert.Equal((requests + 1, 2, null), (RequestsFor(ArtBundle), Client.Count($"/resources/{Common}/1.0/7/config"), Client.NetworkAlert));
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
        ABSystem.ui.bundleCommon.resConfig!.GetConfigItemByAbName(ArtBundle)!.fileHashName = "../../stolen";
        var requests = Client.Services.Requests.Count;

        Assert.Contains("leads out of the cache", Load(Picture).bundle!.strError);
        Assert.Equal(requests, Client.Services.Requests.Count);
        Assert.Empty(Directory.GetFiles(Client.Folder, "stolen*", SearchOption.AllDirectories));
    }
}
