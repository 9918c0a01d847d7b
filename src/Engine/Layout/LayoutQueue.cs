namespace Hushery.Engine;

/// <summary>The rectangles whose layout has to be worked out again, once in each frame.</summary>
public static class LayoutQueue
{
    // Placing may mark others; a few rounds settle every sane layout, and the rest waits for the next frame.
    private const int MostRounds = 8;

    private static readonly HashSet<RectTransform> known = [];
    private static readonly Comparison<RectTransform> ParentsFirst = static (a, b) => a.Level.CompareTo(b.Level);
    private static List<RectTransform> waiting = [], running = [];
    private static int rebuilds;

    static LayoutQueue() => ProcessState.Register(() =>
    {
        known.Clear();
        waiting.Clear();
        Passes = 0;
    });

    public static IReadOnlyList<RectTransform> Waiting => waiting;

    public static bool IsRebuilding => rebuilds > 0;

    /// <summary>Rebuilds since the start.</summary>
    internal static int Passes { get; private set; }

    /// <summary>Asks for a new layout of the topmost group that the rectangle takes part in.</summary>
    public static void MarkDirty(RectTransform rect)
    {
        var root = rect;
        while (root.Parent is RectTransform parent && HasGroup(parent))
            root = parent;
        if ((root != rect || root.SceneObject.Get<ILayoutController>() != null) && known.Add(root))
            waiting.Add(root);
    }

    /// <summary>Whether an active group on the object places its children.</summary>
    public static bool HasGroup(Transform? transform)
    {
        if (transform == null)
            return false;
        var components = transform.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ILayoutGroup && components[i].IsActive)
                return true;
        return false;
    }

    public static void Run()
    {
        for (var round = 0; round < MostRounds; round++)
        {
            RectWatch.Run();
            if (waiting.Count == 0)
                return;
            (running, waiting) = (waiting, running);
            known.Clear();
            running.Sort(ParentsFirst);
            for (var i = 0; i < running.Count; i++)
                if (running[i].Exists() && running[i].SceneObject.ActiveInTree)
                    RebuildNow(running[i]);
            running.Clear();
        }
    }

    /// <summary>Works out the layout of one rectangle and what is below it inside the call.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        rebuilds++;
        Passes++;
        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Ask(rect, axis);
                Place(rect, axis);
            }
        }
        finally
        {
            rebuilds--;
        }
    }

    private static void Ask(RectTransform rect, int axis)
    {
        if (HasGroup(rect))
            for (var i = 0; i < rect.ChildCount; i++)
                if (rect.GetChild(i) is RectTransform child && child.SceneObject.ActiveInTree)
                    Ask(child, axis);

        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].IsActive)
                continue;
            try
            {
                if (axis == 0)
                    element.InputHorizontal();
                else
                    element.InputVertical();
            }
            catch (Exception e)
            {
                components[i].LogFailure(e, "layout");
            }
        }
    }

    private static void Place(RectTransform rect, int axis)
    {
        // Who sizes the rectangle itself comes before who fills it.
        Place(rect, axis, groups: false);
        if (!HasGroup(rect))
            return;
        Place(rect, axis, groups: true);
        for (var i = 0; i < rect.ChildCount; i++)
            if (rect.GetChild(i) is RectTransform child && child.SceneObject.ActiveInTree)
                Place(child, axis);
    }

    private static void Place(RectTransform rect, int axis, bool groups)
    {
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutController controller || controller is ILayoutGroup != groups || !components[i].IsActive)
                continue;
            try
            {
                if (axis == 0)
                    controller.PlaceHorizontal();
                else
                    controller.PlaceVertical();
            }
            catch (Exception e)
            {
                components[i].LogFailure(e, "layout");
            }
        }
    }
}
