/*
 * Checks how many loads run at once and how much is finished in one frame. The tests queue assets
 * through Assets.LoadAsync and advance the client by hand with Client.Frame, so that the state
 * after a given frame can be stated exactly. The counters of running loads are static fields of
 * AbTask, and a load that fails or is given up has to bring them back to 0 as well.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Loading;

public class PumpTests : ContentTest
{
    private const string BuiltIn = "UI/Shapes", OtherBuiltIn = "Scenes/Main";

    [Fact]
    public void OneBundleMoreThanTheLimitLoadsAtOnce()
    {
        var items = Enumerable.Range(0, 5).Select(i => Publish(Common, $"N{i}", [], Text("a.txt"))).ToList();
        Start();
        // Set before the first frame: with a limit of 2 and five bundles waiting, that frame
        // starts three, as the load that passes the limit is still let through.
        AbTask.MAX_BUNDLE_ASYNC_NUM = 2;
        var assets = items.Select(item => Assets.LoadAsync(AbTag.Game, enResType.eText, item.assetNames[0])!).ToList();

        Client.Frame();
        Assert.Equal(3, assets.Count(asset => asset.bundle!.loadState == enAbLoadState.eLoading));
        Assert.All(assets, asset => Assert.NotNull(Await(asset).resTextAsset));
        Assert.Equal(0, AbTask.cur_bundle_async_num);
    }

    [Fact]
    public void ABundleOfManyAssetsHoldsNoFrameUp()
    {
        var item = Publish(Common, "Many", [], [.. Enumerable.Range(0, 50).Select(i => Text($"{i}.txt"))]);
        Start();
        var assets = item.assetNames.Select(name => Assets.LoadAsync(AbTag.Game, enResType.eText, name)!).ToList();
        Until(() => assets.Exists(asset => asset.IsDone()));
        // The frame that completes the first asset completes 30 of the 50, and the other 20 follow
        // in the next.
        Assert.Equal(30, assets.Count(asset => asset.IsDone()));
        Client.Frame();
        Assert.All(assets, asset => Assert.NotNull(asset.resTextAsset));
    }

    [Fact]
    public void WhatWaitsForABundleThatRaisedIsToldSo()
    {
        Start();
        MethodReplacement.Replace(typeof(ABLoader_WebEngine).GetMethod(nameof(ABLoader.DoUpdate))!, (_, _) => throw new IOException("broken"), this);
        var told = new List<string?>();
        Assets.onLoadException += (task, _) => told.Add(task.strError);
        Assets.LoadAsync(AbTag.Game, enResType.eSprite, "Assets/Bundle/Art/Dot.png", _ => throw new InvalidOperationException("callback"));
        Assets.LoadAsync(AbTag.Game, enResType.eSprite, "Assets/Bundle/Art/Dot.png", asset => told.Add(asset!.strError));

        Until(() => Assets.asyncTaskList.Count == 0);
        // The bundle's task reports the raised error itself, while the asset that waited for it
        // gets a general message. The first callback throws and so adds nothing.
        Assert.Equal(["broken", "加载bundle失败"], told);
        Assert.Equal(0, AbTask.cur_bundle_async_num);
    }

    [Fact]
    public void BuiltInLoadsTakeTurnsAndOneThatIsGivenUpOrRaisesHoldsNobodyUp()
    {
        var called = false;
        var refused = Assets.LoadAsync(AbTag.Game, enResType.eMax, BuiltIn)!;
        var first = Assets.LoadAsync(AbTag.Game, enResType.eTemplate, OtherBuiltIn, _ => called = true)!;
        var second = Assets.LoadAsync(AbTag.Game, enResType.eTexture2D, BuiltIn)!;
        Client.Frame();
        Client.Frame();
        Assert.Equal((true, 1), (refused.IsDone(), AbTask.cur_asset_async_num));

        // Giving up the load that holds the only turn passes it on to the second, and its callback
        // stays uncalled.
        first.IsDispose = true;
        Assert.NotNull(Await(second).resTexture2D);
        Assert.Equal((false, 0), (called, AbTask.cur_asset_async_num));
    }

    [Fact]
    public void APassThatTakesTooLongGoesOnInTheNextFrame()
    {
        Start();
        Load(Card);
        var order = "";
        foreach (var (type, name) in new[] { (enResType.eText, "a"), (enResType.eObject, "b"), (enResType.eAtlas, "c") })
        {
            Assets.LoadAsync(AbTag.Game, type, Note, _ =>
            {
                order += name;
                ((ManualClock)Time.Clock).Advance(0.6);
            });
        }

        // Each callback moves the clock on by 0.6: after "a" the pass goes on, after "b" it stands
        // at 1.2 and leaves "c" to the next frame.
        Client.Frame();
        Assert.Equal("ab", order);
        Client.Frame();
        Assert.Equal("abc", order);
    }
}
