namespace Hushery.Engine;

/// <summary>The numbered, named scenes, and the one on show.</summary>
public static class Scenes
{
    private static readonly List<(SceneInfo Info, Func<SceneObject> Template)> known = [];
    private static readonly List<SceneLoad> waiting = [];

    static Scenes() => ProcessState.Register(Clear);

    /// <summary>Raised after the objects of a loaded scene have woken.</summary>
    public static event Action<SceneInfo, LoadMode>? Loaded;

    public static SceneInfo? Current { get; private set; }

    /// <summary>What stands at the top of the scene.</summary>
    public static IReadOnlyList<Transform> Roots => Transform.Roots;

    /// <summary>Makes a scene known. The children of its template become the objects at the top.</summary>
    public static SceneInfo Add(string name, Func<SceneObject> template)
    {
        var info = new SceneInfo(known.Count, name);
        known.Add((info, template));
        return info;
    }

    /// <summary>
    /// Replaces the loaded scenes at the end of the frame. An unknown name is logged and gives none.
    /// The scenes of open bundles count too; their number is −1.
    /// </summary>
    public static SceneLoad? Load(string name)
    {
        foreach (var (info, template) in known)
            if (info.Name == name)
                return Queue(info, template);
        // Read now: its bundle may be closed before the frame ends.
        if (OpenBundles.FindScene(name) is { } bundled)
            return Queue(new SceneInfo(-1, name), () => bundled);
        Log.Error($"There is no scene \"{name}\".");
        return null;
    }

    public static SceneLoad? Load(int number)
    {
        if (number >= 0 && number < known.Count)
            return Load(known[number].Info.Name);
        Log.Error($"There is no scene {number}.");
        return null;
    }

    internal static void Run()
    {
        if (waiting.Count == 0)
            return;
        var loads = waiting.ToArray();
        waiting.Clear();
        foreach (var load in loads)
        {
            try
            {
                Enter(load.Scene, load.Template());
            }
            catch (Exception e)
            {
                Log.Exception(e, $"Loading scene \"{load.Scene.Name}\"");
            }
            load.IsDone = true;
        }
    }

    /// <summary>Takes everything away, kept objects too.</summary>
    internal static void DestroyAll()
    {
        foreach (var root in Transform.Roots.ToArray())
            root.SceneObject.DestroyNow();
    }

    private static SceneLoad Queue(SceneInfo scene, Func<SceneObject> template)
    {
        var load = new SceneLoad(scene, template);
        waiting.Add(load);
        return load;
    }

    private static void Enter(SceneInfo scene, SceneObject template)
    {
        foreach (var root in Transform.Roots.ToArray())
            if (!root.SceneObject.IsKept)
                root.SceneObject.DestroyNow();
        Current = scene;

        // All stand in the scene before the first wakes, so that they find each other.
        foreach (var o in Copier.CopyScene(template, StandIn))
            o.IsAsleep = false;
        foreach (var listener in Delegate.EnumerateInvocationList(Loaded))
        {
            try
            {
                listener(scene, LoadMode.Replace);
            }
            catch (Exception e)
            {
                Log.Exception(e, Listeners.Describe(listener));
            }
        }
    }

    /// <summary>The kept object that lives on in place of one that must not come twice.</summary>
    private static SceneObject? StandIn(SceneObject template)
    {
        if (template.Once)
            foreach (var root in Transform.Roots)
                if (root.SceneObject.IsKept && root.SceneObject.Name == template.Name)
                    return root.SceneObject;
        return null;
    }

    private static void Clear()
    {
        known.Clear();
        waiting.Clear();
        Loaded = null;
        Current = null;
    }
}
