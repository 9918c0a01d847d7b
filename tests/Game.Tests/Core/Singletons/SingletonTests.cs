/*
 * Covers three kinds of singleton: a plain class, a component that may be added by hand, and
 * services that share a scene object. Init and UnInit write into one list, which shows how often
 * and in which order they ran.
 */
using Framework;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class SingletonTests : CoreTest
{
    /// <summary>
    /// Static because the nested singletons have no reference to the test. The constructor empties
    /// it, as the list outlives each test instance.
    /// </summary>
    private static readonly List<string> events = [];

    public SingletonTests() => events.Clear();

    private class Plain : Singleton<Plain>
    {
        /// <summary>
        /// "True" proves that the instance is stored before Init runs, so Init may already use
        /// Instance.
        /// </summary>
        protected override void Init() => events.Add($"init {Instance == this}");
        protected override void UnInit() => events.Add("uninit");
    }

    private class Mono : CMonoSingleton<Mono>
    {
        protected override void Init() => events.Add("init");
        protected override void UnInit() => events.Add("uninit");
    }

    private class Service : SingletonMono<Service>;

    private class OtherService : SingletonMono<OtherService>;

    [Fact]
    public void ADestroyedSingletonIsMadeAnew()
    {
        var first = Plain.Instance;
        Plain.DestroyInstance();

        Assert.NotSame(first, Plain.Instance);
        Assert.Equal(["init True", "uninit", "init True"], events);
        // The type is listed once, although the singleton was made twice.
        Assert.Equal([typeof(Plain)], SingletonSlots.Filled);
        ProcessState.ClearAll();
        Assert.False(Plain.HasInstance());
    }

    [Fact]
    public void ASecondComponentChangesNothingByComingOrGoing()
    {
        var first = new SceneObject().AddComponent<Mono>();
        var second = new SceneObject().AddComponent<Mono>();
        // The surplus component is switched off without an Init, and destroying it must not tear
        // down the first. Hence the list holds one "init" and one "uninit", the latter from
        // quitting.
        Assert.False(second.Enabled);
        second.DestroyNow();
        Assert.Same(first, Mono.Instance);

        Loop.Quit();
        Loop.Step(0.016f);

        Assert.False(Mono.HasInstance);
        Assert.Equal(["init", "uninit"], events);
    }

    [Fact]
    public void ServicesShareOneObject()
    {
        // Whichever service is asked for first, both end up as components of the object named
        // "SingletonManager".
        Assert.Same(Service.Instance.SceneObject, OtherService.Instance.SceneObject);
        Assert.Same(Service.Instance, SceneObject.Find("SingletonManager")!.Get<Service>());
    }
}
