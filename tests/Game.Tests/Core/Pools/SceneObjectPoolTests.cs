/*
 * Takes instances from the scene object pool, gives them back at once or after a delay, and checks
 * what is reused, reset, released or destroyed. The test class is itself the resource source: for
 * a path the pool asks for, Load makes a template. Time moves only through Loop.Step, and
 * Pool.Update then handles whatever is due or marked for clearing.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class SceneObjectPoolTests : CoreTest, IResourceSource
{
    private const enResourceType Kind = default;
    private readonly Dictionary<string, SceneObject> templates = [];

    public SceneObjectPoolTests()
    {
        // Has to be in place before a test asks the pool for its first instance, since the
        // templates come from here.
        Resources.AddSource(this);
        new SceneObject("Root").AddComponent<ABSystem>();
    }

    private static CSceneObjectPool Pool => CSceneObjectPool.Instance;

    public EngineObject? Load(string path, Type type)
    {
        // One template is kept for each path. It is inactive, so an active instance shows that the
        // pool switched it on.
        if (!templates.TryGetValue(path, out var template))
        {
            templates[path] = template = new SceneObject(path);
            template.ActiveSelf = false;
        }

        return template;
    }

    [Fact]
    public void AnInstanceComesBackForItsPathInAnyLetters()
    {
        var first = Pool.GetSceneObject("ui/Star", Vector3.One, Kind, out var isNew)!;
        var second = Pool.GetSceneObject("ui/Star", Kind);
        // Spoils the scale, to show below that reuse sets it back to one.
        first.transform!.LocalScale = new Vector3(5);
        Pool.RecycleSceneObject(first);
        // Giving the same instance back twice must store it once, or the request after the reuse
        // would hand it out again while it is in use.
        Pool.RecycleSceneObject(first);
        Assert.False(first.sceneObject!.ActiveSelf);

        var again = Pool.GetSceneObject("UI/star", Vector3.One, Kind, out var isInit);

        Assert.True(isNew);
        Assert.False(isInit);
        Assert.NotSame(first, second);
        Assert.Same(first, again);
        Assert.NotSame(first, Pool.GetSceneObject("ui/Star", Kind));
        Assert.Equal((Vector3.One, Vector3.One, true), (first.transform.Position, first.transform.LocalScale, first.sceneObject.ActiveInTree));
    }

    [Fact]
    public void OneComponentIsRememberedForAnInstance()
    {
        var star = Pool.GetSceneObject("ui/Star", Kind);
        // The flag says whether a missing component may be added: with false the first request
        // finds nothing, with true it makes the Image.
        Assert.Null(Pool.GetCachedComponent(null, true, typeof(Image)));
        Assert.Null(Pool.GetCachedComponent(star, false, typeof(Image)));
        var image = Pool.GetCachedComponent(star, true, typeof(Image));
        Assert.NotNull(image);
        Assert.Same(image, Pool.GetCachedComponent<Image>(star, false));
        // The Image already holds the single place, so a Label is refused even though adding is
        // allowed.
        Assert.Null(Pool.GetCachedComponent<Label>(star, true));
    }

    [Fact]
    public void PathsWithEqualHashesShareNothing()
    {
        Pool.RecycleSceneObject(Pool.GetSceneObject("az", Kind));

        // Both hashes are 3129: 97 * 31 + 122 for "az" and 98 * 31 + 91 for "b[". A pool that
        // compared hashes alone would hand out the instance of the other path.
        Assert.Equal("az".JavaHashCodeIgnoreCase(), "b[".JavaHashCodeIgnoreCase());
        Assert.Equal("b[(Clone)", Pool.GetSceneObject("b[", Kind)!.sceneObject!.Name);
    }

    [Fact]
    public void DelayedOnesComeBackWhenDueTheLatestOfEqualsFirst()
    {
        var names = new List<string>();
        // c is due after 250 ms, a and b after 500. At 499 ms only c has come back. At 501 ms b
        // comes before a, because among equal times the one added last goes first.
        foreach (var name in new[] { "a", "b", "c" })
            Pool.RecycleSceneObjectDelay(Pool.GetSceneObject(name, Kind), name == "c" ? 250 : 500, (pooled, _, _) => names.Add(pooled.m_templateKey));

        Loop.Step(0.499f);
        Pool.Update();
        Assert.Equal(["c"], names);
        Loop.Step(0.002f);
        Pool.Update();
        Assert.Equal(["c", "b", "a"], names);
    }

    [Fact]
    public void AfterAClearNoTemplateStaysHeld()
    {
        Pool.PrepareSceneObject("a", Kind, 3, false);
        var prepared = Pool.GetSceneObject("a", Kind, out var isInit)!;
        var asset = ABMgr.Instance.LoadImme(null, enResType.eTemplate, "a", true)!;
        // Three instances were prepared and each retains the asset, including the one handed out.
        // That one still counts as new, since nobody had used it.
        Assert.Equal((true, 3), (isInit, asset.retainCount));

        Pool.ClearPooledObjects();
        Pool.Update();
        Assert.Equal((true, 1), (prepared.sceneObject.Exists(), asset.retainCount));
        // The instance in use survived the clear with the last hold on the asset. Coming back
        // afterwards, it is destroyed instead of pooled, and the count falls to 0.
        Pool.RecycleSceneObject(prepared);
        Assert.Equal((false, 0), (prepared.sceneObject.Exists(), asset.retainCount));
    }

    [Fact]
    public void ACallbackThatFailsDoesNotCostTheClear()
    {
        var pooled = Pool.GetSceneObject("a", Kind)!;
        // The callback is due at once and throws in the same Update that has to carry out the
        // clear, which must still destroy the instance.
        Pool.RecycleSceneObjectDelay(pooled, 0, (_, _, _) => throw new InvalidOperationException("The caller's own failure"));
        Pool.ClearPooledObjects();
        Pool.Update();
        Assert.False(pooled.sceneObject.Exists());
    }

    [Fact]
    public void WaitingAllocatesNothing()
    {
        // A delay of about twelve days keeps the entry waiting, so the measured Update only has to
        // look at it.
        Pool.RecycleSceneObjectDelay(Pool.GetSceneObject("a", Kind), int.MaxValue / 2);

        Assert.Equal(0, Allocations.Of(Pool.Update));
    }
}
