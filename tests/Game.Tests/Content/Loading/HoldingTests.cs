/*
 * Checks what keeps a bundle open and when it is closed. An asset is held by the tag it was loaded
 * under or by Retain, and a bundle stays while one of its assets is held or another open bundle
 * needs it. Clearing a tag closes nothing by itself, so the tests call Sweep before they look at
 * OpenBundles. Extra bundles are published before Start where the first index has to name them.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Loading;

public class HoldingTests : ContentTest
{
    [Theory]
    [InlineData(enLoadType.eFile, 0)]
    [InlineData(enLoadType.eWebClient, 1)]
    [InlineData(enLoadType.eWebEngine, 1)]
    public void ATemplateBringsTheBundleOfItsPictureAndBothGoWithItsTag(enLoadType mode, int requests)
    {
        Start(mode);
        var card = Load(Card, enResType.eTemplate);
        var shown = card.Instantiate().Get<Image>()!;
        Sweep();
        Assert.Equal([ArtBundle, CardBundle], OpenBundles);

        Assets.ClearAssetTag(AbTag.Game);
        Sweep();
        Assert.Equal([ShaderBundle], AbWork.bundleCache.Values.Select(bundle => bundle.abConfigItem!.filename));
        // The picture on the instance outlives the bundle it came from.
        Assert.True(shown.Sprite!.Texture.Exists());

        var again = Load(Card, enResType.eTemplate);
        Assert.NotSame(card, again);
        Assert.Equal(2, again.Get<Image>()!.Sprite!.Texture.Width);
        // The counts cover both loads, so over the web the second one opens the bundles again
        // without a new request.
        Assert.Equal((requests, requests), (RequestsFor(CardBundle), RequestsFor(ArtBundle)));
    }

    [Fact]
    public void ABundleStaysWhileAnybodyHoldsAnyOfItsAssets()
    {
        Publish(Common, "Twin", [ArtBundle], Text("a.txt"));
        Start();
        var note = Load(Note, tag: AbTag.Map);
        Assert.Same(note, Load(Note.ToUpperInvariant(), tag: AbTag.Map));
        Load(Card);
        Load("Assets/Bundle/Twin/a.txt", tag: AbTag.Cat);

        Assets.ClearAssetTag(AbTag.Game);
        Assets.RemoveAssetTag(AbTag.Map, note);
        // The note has lost its tag by now, so it must be retained before the sweep; from here on
        // this is all that keeps CardBundle open.
        note.Retain(this);
        Sweep();
        Assert.Contains(CardBundle, OpenBundles);
        Assert.Same(note, Assets.LoadImme(AbTag.Null, enResType.eObject, Note));

        note.Release(this, true);
        Sweep();
        // Card is gone, but Art stays because Twin needs it and the Cat tag still holds Twin's
        // text.
        Assert.Equal([ArtBundle, "assets/bundle/twin.ab"], OpenBundles);
    }

    [Theory]
    [InlineData(Note)]
    [InlineData("Assets/Bundle/Art/Dot.png")]
    public void AnAssetThatIsLetGoWhileItLoadsSpoilsNoLaterRequest(string path)
    {
        Start();
        var first = Assets.LoadAsync(AbTag.Game, enResType.eObject, path)!;
        Assets.ClearAssetTag(AbTag.Game);
        // Loading goes on after its tag is cleared, so the sweeps can show that the bundle is
        // closed only once it has finished loading.
        Until(first.bundle!.IsLoaded);
        Sweep();
        Sweep();
        Assert.Empty(OpenBundles);
        Assert.NotNull(Load(path).resObject);
    }

    [Fact]
    public void WhatABundleNeedsGoesWithItsLastReferrer()
    {
        Publish(Common, "Album", [CardBundle], Text("a.txt"));
        Start();
        Load(Card, tag: AbTag.Map);
        Load("Assets/Bundle/Album/a.txt");

        Assets.ClearAssetTag(AbTag.Map);
        Sweep();
        // No tag holds Card any more, but Album needs its bundle, and that one needs Art, so the
        // whole chain stays until Album goes.
        Assert.Equal(["assets/bundle/album.ab", ArtBundle, CardBundle], OpenBundles);
        Assets.ClearAssetTag(AbTag.Game);
        Sweep();
        Assert.Empty(OpenBundles);
    }

    [Fact]
    public void AnImmediateLoadThatComesTooEarlySpoilsNoLaterOne()
    {
        Start();
        Assert.Throws<BundleNotOpenException>(() => Assets.LoadImme(AbTag.Global, enResType.eText, Note));

        var card = Assets.LoadAsync(AbTag.Game, enResType.eTemplate, Card);
        // Note lies in the same bundle as Card. Before anything opens that bundle the call throws,
        // while it loads the call returns an asset with an error, and once it is open the same
        // call succeeds.
        Assert.Equal("ab异步加载中，不支持即时加载asset", Assets.LoadImme(AbTag.Global, enResType.eText, Note)!.strError);
        Assert.False(Assets.LoadImme(AbTag.Game, enResType.eTemplate, Card)!.IsDone());

        Await(card);
        Assert.Equal("text", Assets.LoadImme(AbTag.Game, enResType.eText, Note)!.resTextAsset!.Text);
        Assets.ClearAssetTag(AbTag.Game);
        Sweep();
        Assert.Empty(OpenBundles);
    }

    [Fact]
    public void AnOpenBundleStaysInUseWhenANewIndexNamesItOtherwise()
    {
        const string Twin = "Assets/Bundle/Twin/a.txt", TwinBundle = "assets/bundle/twin.ab";
        var twin = Publish(Common, "Twin", [], Text("a.txt"));
        Start();
        Load(Twin, tag: AbTag.Map);
        twin.fileHashName = "other";
        Publish(Common, "Late", [], Text("b.txt"));
        // The damaged reply serves to make the client fetch the index again, which now gives Twin,
        // already open, another hashed name.
        Client.Services.Prepare(CardBundle, PreparedReply.ChangedByte);
        Load(Card, tag: AbTag.Map);

        Assert.Equal("text", Assets.LoadImme(AbTag.Game, enResType.eText, Twin)!.resTextAsset!.Text);
        Assets.ClearAssetTag(AbTag.Map);
        Sweep();
        // The immediate load added the Game tag to the text, so clearing Map alone does not close
        // Twin.
        Assert.Equal([TwinBundle], OpenBundles);
        Assets.ClearAssetTag(AbTag.Game);
        Sweep();
        Assert.Empty(OpenBundles);
    }

    [Fact]
    public void FromFilesAnImmediateLoadOpensWhatItNeeds()
    {
        Start(enLoadType.eFile);
        // Nothing was loaded beforehand: in this mode the call opens the card's bundle and that of
        // its picture itself, where the web modes need an asynchronous load first.
        Assert.NotNull(Assets.LoadImme(AbTag.Game, enResType.eTemplate, Card)!.Get<Image>()!.Sprite);
    }

    [Fact]
    public void ADependencyThatTheIndexLacksIsSkipped()
    {
        Publish(Common, "Orphan", ["assets/bundle/gone.ab"], Text("a.txt"));
        Start();
        Assert.NotNull(Load("Assets/Bundle/Orphan/a.txt").resTextAsset);
        Assert.Equal(1, Logged("ab资源包不存在:assets/bundle/gone.ab"));
    }

    [Fact]
    public void AnEndlessChainOfDependenciesIsCutShort()
    {
        Start();
        var index = ABSystem.ui.bundleCommon.resConfig!;
        // Each item needs the next, "0" needs "1" and so on. A walk that called itself for each of
        // the 30,000 steps could overflow the stack, which would end the whole test process.
        for (var i = 0; i < 30_000; i++)
            index.abFileMap[$"{i}"] = new AbResItem($"{i}", $"{i}", enResType.eObject, 0, 0, [], [$"{i + 1}"]) { bundleContext = ABSystem.ui.bundleCommon };
        // The keys of assetsMap are in lower case, so the path is lowered before Note is tied to
        // the start of the chain.
        index.assetsMap[Note.ToLowerInvariant()].dependencyList = ["0"];

        Assert.NotNull(Assets.LoadAsync(AbTag.Game, enResType.eText, Note));
        Assert.Equal(1, Logged("that need one another"));
    }

    [Fact]
    public void FramesAndSweepsAllocateNothingWhileAssetsAreHeld()
    {
        Start();
        Load(Card);
        // The card is loaded before the measurement, so only the steps themselves are counted.
        Assert.Equal(0, Allocations.Of(() => Loop.Step(0.1f)));
    }
}
