/*
 * Loads a registered scene through EngineSceneMgr and its loader, following the progress number
 * and the callbacks step by step. The constructor sets up the root object with the framework and
 * asset system first, and registers "town" as a scene made on demand.
 */
using Framework;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class EngineSceneMgrTests : CoreTest
{
    private class Root : GameFramework
    {
        /// <summary>
        /// Left empty so that the framework starts no game systems of its own.
        /// </summary>
        public override void PrepareGameSystem() { }
    }

    public EngineSceneMgrTests()
    {
        var root = new SceneObject("Root");
        root.AddComponent<Root>();
        root.AddComponent<ABSystem>();
        root.Keep();
        Scenes.Add("town", () => new SceneObject("town"));
    }

    [Fact]
    public void BundleAndSceneTakeHalfOfTheWayEach()
    {
        var loader = EngineSceneMgr.Instance.loader;
        var bundle = new GivenBundle(new());

        loader.Load(null, "scenes/town.scene", bundle);
        Loop.Step(0.016f);
        // The bundle stands at 0.37 of its half: 0.37 * 50 = 18.5, cut to 18.
        Assert.Equal(18, loader.nProgress);
        bundle.Finish();
        Loop.Step(0.016f);
        // The finished bundle completes the first half, and the scene adds the other 50 one step
        // later.
        Assert.Equal(50, loader.nProgress);
        Loop.Step(0.016f);
        Assert.Equal((100, "town"), (loader.nProgress, Scenes.Current?.Name));
    }

    [Fact]
    public void TheSameSceneCanBeLoadedAgainAndTellsEachCallerOnce()
    {
        int first = 0, second = 0;

        EngineSceneMgr.Instance.LoadSceneSync("town", (_, _) => first++);
        Loop.Step(0.016f);
        Loop.Step(0.016f);
        // The second load has the same name, yet it must run again and must not call the first
        // caller's callback another time.
        EngineSceneMgr.Instance.LoadSceneSync("town", (_, _) => second++);
        Loop.Step(0.016f);

        Assert.Equal((1, 1), (first, second));
    }
}
