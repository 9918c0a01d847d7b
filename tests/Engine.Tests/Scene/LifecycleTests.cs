/*
 * Checks when scene objects and components hear their hooks, and how copying, destroying, loading
 * and searching treat the tree. Recorder components write each hook to a shared log, which Check
 * compares after an action and which Recorder.Take empties. Loop.Step plays a frame, and
 * destruction, scene loads and quitting take effect only there. Holder carries marked and unmarked
 * members to show what a copy takes over.
 */
namespace Hushery.Engine.Tests;

public class LifecycleTests : IDisposable
{
    public LifecycleTests()
    {
        ProcessState.ClearAll();
        // The log is shared, so entries from earlier tests are thrown away here.
        Recorder.Take();
    }

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void EachHookRunsAtItsTime()
    {
        var a = new SceneObject("a");
        // On an inactive object a new component stays silent; waking and enabling wait for the
        // activation.
        Check("", () => a.ActiveSelf = false);
        Check("", () => a.AddComponent<Recorder>());
        Check("a wake, a enable", () => a.ActiveSelf = true);
        var b = new SceneObject("b", a.Transform);
        Check("b wake, b enable", () => b.AddComponent<Recorder>());
        // Both starts come before the first update, and both updates before the first late one.
        // After switching off and on again below, start does not repeat.
        Check("a start, b start, a update, b update, a late, b late", () => Loop.Step(0.001f));
        Check("a disable, b disable", () => a.ActiveSelf = false);
        Check("a enable, b enable, a update, b update, a late, b late", () =>
        {
            a.ActiveSelf = true;
            Loop.Step(0.001f);
        });
        // This component wakes without being enabled, so it gets no start or update, and at the
        // end only its destroy.
        Check("r wake", () => new SceneObject("r").AddComponent<Reluctant>());
        Check("", () => b.Destroy());
        // A destroyed child can no longer be found at once, although its disable and destroy come
        // only at the end of the next step.
        Assert.Null(a.GetBelow<Recorder>()!.SceneObject.Transform.FindChild("b"));
        Check("a update, a late, b disable, b destroy", () => Loop.Step(0.001f));
        Check("a pause True", () => Loop.SetMinimised(true));
        Loop.SetMinimised(false);
        // Drops what the return from the minimised state may have recorded, so the next Check sees
        // only the quit.
        Recorder.Take();
        Loop.Quit();
        Check("a update, a late, a quit, a disable, a destroy, r destroy", () => Loop.Step(0.001f));
    }

    [Fact]
    public void ACopyWakesOnceBelowItsParentWithItsOwnReferences()
    {
        var template = new SceneObject("Form");
        // Built while inactive, so the holder does not wake before its members are set.
        template.ActiveSelf = false;
        var label = new SceneObject("Label", template.Transform);
        var holder = template.AddComponent<Holder>();
        var outside = new SceneObject("Outside");
        holder.Inside = label;
        holder.Outside = outside;
        holder.Numbers.Add(3);
        holder.Nested.Where = label.Transform;
        holder.RunTime = 5;
        template.ActiveSelf = true;

        var parent = new SceneObject("Parent");
        var copy = SceneObject.Copy(template, parent.Transform).Get<Holder>()!;

        Assert.Equal("Form(Clone)", copy.Name);
        Assert.Equal("Parent", copy.ParentAtWake);
        // References into the copied tree must point to the copy's own objects, while Outside
        // still points to the same object as before.
        Assert.Same(copy.Transform.GetChild(0).SceneObject, copy.Inside);
        Assert.Same(copy.Inside!.Transform, copy.Nested.Where);
        Assert.Same(outside, copy.Outside);
        Assert.Equal([3], copy.Numbers);
        Assert.NotSame(holder.Numbers, copy.Numbers);
        // RunTime has no Setting mark, so the copy starts at 0 instead of 5. Wakes is unmarked
        // too, so its 1 counts only the copy's own waking.
        Assert.Equal(0, copy.RunTime);
        Assert.Equal(1, copy.Wakes);
        // The copy goes below its own source and must not contain itself: it has one child, the
        // form.
        Assert.Equal(1, SceneObject.Copy(parent, parent.Transform).Transform.ChildCount);
    }

    [Fact]
    public void AFailingHookStopsNothingElse()
    {
        using var log = new LogCapture();
        var a = new SceneObject("a", new SceneObject("top").Transform).AddComponent<Recorder>();
        var b = new SceneObject("b").AddComponent<Recorder>();
        // From here each of a's hooks throws; b's must still run, and a's own later ones too.
        a.During = what => throw new InvalidOperationException(what);
        Recorder.Take();
        Loop.Step(0.001f);
        Assert.Equal("a start, b start, a update, b update, a late, b late", Recorder.Take());
        Assert.Contains(log.Lines, line => line.Text.Contains("top/a: Recorder.OnUpdate"));
        Assert.True(b.Exists());
    }

    [Fact]
    public void WhatIsDestroyedOnlyHearsItsEndWhoeverLeavesMeanwhile()
    {
        var pool = new SceneObject("pool").Transform;
        var top = SceneObject.WithRect("top");
        var a = new SceneObject("a", top.Transform).AddComponent<Recorder>();
        new SceneObject("b", top.Transform).AddComponent<Recorder>();
        a.During = what =>
        {
            // Moving away while being disabled must not save a: it is destroyed with top all the
            // same, and pool ends up empty.
            if (what == "disable")
                a.Transform.SetParent(pool, false);
        };
        Loop.Step(0.001f);
        ((RectTransform)a.Transform).SizeDelta = new(5);
        Recorder.Take();
        // Destroy runs no hook itself, and the following step brings only the end, with no update
        // before it.
        Check("", top.Destroy);
        Check("a disable, b disable, b destroy, a destroy", () => Loop.Step(0.001f));
        Assert.Equal(0, pool.ChildCount);
    }

    [Fact]
    public void AComponentThatGoesWithinAHookTakesNobodysTurn()
    {
        var o = new SceneObject("o");
        var first = o.AddComponent<Recorder>();
        o.AddComponent<Recorder>();
        // The first component removes itself while the object's components are being disabled. A
        // walk by index over the shrinking list would skip the second, whose disable is the last
        // entry expected.
        first.During = what =>
        {
            if (what == "disable")
                first.DestroyNow();
        };
        Recorder.Take();
        Check("o disable, o destroy, o disable", () => o.ActiveSelf = false);
    }

    [Fact]
    public void ALoadedSceneReplacesWhatIsNotKept()
    {
        var template = new SceneObject("Main", null, false, true);
        // Once keeps the second load from adding another Root while the kept one lives.
        var root = new SceneObject("Root", template.Transform) { Once = true };
        root.Attach(typeof(Recorder));
        var holder = (Holder)new SceneObject("Camera", template.Transform).Attach(typeof(Holder));
        holder.Inside = root;
        Scenes.Add("Main", () => template);
        var loaded = new List<string>();
        Scenes.Loaded += (scene, _) => loaded.Add(scene.Name);

        Scenes.Load("Main");
        Loop.Step(0.001f);
        var first = SceneObject.Find("Root")!;
        first.Keep();
        var camera = SceneObject.Find("Camera")!;
        Assert.Same(first, camera.Get<Holder>()!.Inside);
        var again = Scenes.Load("Main")!;
        // Load only asks for the scene; the change happens in the next step.
        Assert.False(again.IsDone);
        Loop.Step(0.001f);

        Assert.True(again.IsDone);
        Assert.Same(first, SceneObject.Find("Root"));
        Assert.False(camera.Exists());
        // The new camera's reference has to lead to the kept Root, not to one from the second
        // load.
        Assert.Same(first, SceneObject.Find("Camera")!.Get<Holder>()!.Inside);
        // The two are the kept Root and the new Camera; the template's children become roots, not
        // the template.
        Assert.Equal(2, Scenes.Roots.Count);
        Assert.Equal(["Main", "Main"], loaded);
        Assert.Null(Scenes.Load("Nowhere"));
    }

    [Fact]
    public void SearchesFollowTheTree()
    {
        var a = new SceneObject("a");
        var dotted = new SceneObject("x.y", a.Transform);
        var deep = new SceneObject("c", dotted.Transform);
        var hidden = new SceneObject("h", a.Transform) { ActiveSelf = false };
        // Find may start a path at an object that is not a root, but each further part must be a
        // direct child, so "a/c" fails. It passes over inactive objects, which FindChild does
        // find.
        Assert.Same(deep, SceneObject.Find("x.y/c"));
        Assert.Null(SceneObject.Find("a/c"));
        Assert.Null(SceneObject.Find("h"));
        Assert.Same(hidden.Transform, a.Transform.FindChild("h"));
        Assert.Same(deep.Transform, a.Transform.FindChild("x.y//c"));
        Assert.Null(a.Transform.FindChild("c"));
        a.Destroy();
        // The search misses what lies below a destroyed object at once, while the object itself
        // stays among the roots until a step.
        Assert.Null(SceneObject.Find("x.y"));
        Assert.Single(Scenes.Roots);
    }

    /// <summary>
    /// Taking empties the log, so each check sees only what happened since the last one.
    /// </summary>
    private static void Check(string expected, Action act)
    {
        act();
        Assert.Equal(expected, Recorder.Take());
    }

    /// <summary>
    /// A plain class inside a component, to show that marked members are followed and their
    /// references redirected there too.
    /// </summary>
    public sealed class Nest
    {
        [Setting] public Transform? Where;
    }

    public sealed class Holder : Component
    {
        [Setting] public SceneObject? Inside { get; set; }
        [Setting] public SceneObject? Outside { get; set; }
        [Setting] public List<int> Numbers { get; private set; } = [];
        [Setting] public Nest Nested { get; private set; } = new();
        public int RunTime { get; set; }
        public int Wakes { get; private set; }
        public string? ParentAtWake { get; private set; }

        protected override void OnWake()
        {
            Wakes++;
            // Noted during waking, which shows that a copy already hangs below its parent by then.
            ParentAtWake = Transform.Parent?.Name;
        }
    }
}
