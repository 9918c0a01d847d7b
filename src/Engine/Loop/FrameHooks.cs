namespace Hushery.Engine;

/// <summary>Who waits for the start hook and who takes part in the frame's phases.</summary>
internal static class FrameHooks
{
    private static readonly HookList fixedUpdates = new(Hook.FixedUpdate), updates = new(Hook.Update), lateUpdates = new(Hook.LateUpdate);
    private static readonly List<Component> starting = [];
    private static readonly Comparison<Component> ById = static (a, b) => a.Id.CompareTo(b.Id);

    static FrameHooks() => ProcessState.Register(() =>
    {
        fixedUpdates.Clear();
        updates.Clear();
        lateUpdates.Clear();
        starting.Clear();
    });

    public static void Add(Component component)
    {
        fixedUpdates.Add(component);
        updates.Add(component);
        lateUpdates.Add(component);
    }

    public static void AwaitStart(Component component)
    {
        const Hook needed = Hook.Start | Hook.FixedUpdate | Hook.Update | Hook.LateUpdate;
        if (!component.Handles(needed) || (component.Listed & Hook.Start) != 0)
            return;
        component.Listed |= Hook.Start;
        starting.Add(component);
    }

    /// <summary>Runs the waiting start hooks in creation order; those made meanwhile come at the end.</summary>
    public static void RunStarts()
    {
        if (starting.Count == 0)
            return;
        starting.Sort(ById);
        for (var i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            component.Listed &= ~Hook.Start;
            if (component.IsRunning)
                component.Start();
        }
        starting.Clear();
    }

    public static void RunFixed() => fixedUpdates.Run();
    public static void RunUpdates() => updates.Run();
    public static void RunLate() => lateUpdates.Run();

    /// <summary>Runs a hook on everything in the scene, in scene order.</summary>
    public static void Tell(Hook hook, bool value = false)
    {
        foreach (var root in Transform.Roots.ToArray())
            root.SceneObject.TellBranch(hook, value);
    }
}
