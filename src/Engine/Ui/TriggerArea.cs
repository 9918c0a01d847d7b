/*
 * Reports to listeners on its own object when another enabled area starts to overlap this one.
 * Enabled areas stand in a shared static list, and each compares itself with the rest in
 * OnLateUpdate once Transform.Changes has moved on. The inside list remembers present overlaps, so
 * one is told once until it ends.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Hears of areas that reach the one on its object.</summary>
public interface IAreaListener
{
    /// <param name="name">The other area's object.</param>
    void OnAreaEntered(string name);
}

/// <summary>Tells its object when another area's rectangle begins to overlap its own.</summary>
[RequiresRect]
public sealed class TriggerArea : Component
{
    private static readonly List<TriggerArea> areas = [];

    private readonly List<TriggerArea> inside = [];
    private uint checkedAt;

    static TriggerArea() => ProcessState.Register(areas.Clear);

    protected override void OnEnable() => areas.Add(this);

    protected override void OnDisable()
    {
        areas.Remove(this);
        inside.Clear();
        // Forgetting this area lets the others report it again if it is enabled while still
        // overlapping.
        foreach (var other in areas)
            other.inside.Remove(this);
    }

    protected override void OnLateUpdate()
    {
        if (checkedAt == Transform.Changes)
            return;
        checkedAt = Transform.Changes;
        var own = Bounds();
        // Goes by index because a listener called from Tell may enable or disable areas, and a
        // changed list would make foreach throw.
        for (var i = 0; i < areas.Count; i++)
        {
            var other = areas[i];
            if (other == this)
                continue;
            if (!own.Overlaps(other.Bounds()))
                inside.Remove(other);
            else if (!inside.Contains(other))
            {
                inside.Add(other);
                Tell(other.Name);
            }
        }
    }

    private Rect Bounds()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ((RectTransform)Transform).GetWorldCorners(corners);
        Vector3 min = corners[0], max = corners[0];
        // The smallest upright box around the corners: a square of side 2 turned by 45 degrees
        // gets a box about 2.83 wide. Depth is dropped.
        foreach (var corner in corners[1..])
            (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
        return Rect.FromMinMax(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }

    private void Tell(string name)
    {
        var components = SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IAreaListener listener || !components[i].Exists())
                continue;
            // Caught for each listener, so that one failure doesn't keep the rest from hearing.
            try
            {
                listener.OnAreaEntered(name);
            }
            catch (Exception e)
            {
                components[i].LogFailure(e, nameof(IAreaListener.OnAreaEntered));
            }
        }
    }
}
