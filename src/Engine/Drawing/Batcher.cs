using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>Gathers meshes of one space and sorts them into batches, as few as their order allows.</summary>
internal sealed class Batcher
{
    // Neighbours whose edges only touch must not count as overlapping for a rounding error.
    private const float Touch = 0.02f;

    private static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    private readonly OverlapGrid grid = new();
    private readonly List<DrawItem> gathered = [];
    private readonly List<(int First, int Last)> batches = [];
    private Rect? view;

    /// <param name="visible">What can be seen of the space, when that is known.</param>
    public void Begin(Rect? visible)
    {
        view = visible;
        gathered.Clear();
    }

    /// <summary>Adds a mesh on top of those before it.</summary>
    /// <param name="item">Everything but its box.</param>
    /// <param name="bounds">The box around the mesh in its own units.</param>
    public void Add(DrawItem item, in (Vector3 Min, Vector3 Max) bounds)
    {
        if (item.Mesh.IndexCount == 0 || item.Tint.A <= 0)
            return;
        item.Box = BoxOf(bounds, item.Way);
        if (IsSeen(item.Box, item.Clip))
            gathered.Add(item);
    }

    /// <summary>Whether any of it would be drawn. Most of a long list is not, and asking costs less than adding.</summary>
    public bool Shows(in (Vector3 Min, Vector3 Max) bounds, in Matrix4x4 way, Clip? clip) => IsSeen(BoxOf(bounds, way), clip);

    /// <summary>Fills the list with what was added, one call for each batch.</summary>
    public void End(DrawList list)
    {
        list.Clear();
        var items = CollectionsMarshal.AsSpan(gathered);
        FindBatches(items);
        foreach (var (first, _) in batches)
            for (var i = first; i >= 0; i = items[i].Next)
                list.Add(items[i], joinsLast: i != first);
        gathered.Clear();
    }

    private bool IsSeen(Rect box, Clip? clip) =>
        (clip == null || box.Overlaps(clip.Area)) && (view is not { } seen || box.Overlaps(seen));

    // An item joins the earliest batch of its kind that has nothing overlapping it in a later one.
    private void FindBatches(Span<DrawItem> items)
    {
        batches.Clear();
        grid.Reset(view ?? AreaOf(items));
        for (var i = 0; i < items.Length; i++)
        {
            ref var item = ref items[i];
            item.Next = -1;
            var batch = Math.Max(grid.Highest(item.Box), 0);
            while (batch < batches.Count && !CanJoin(item, items[batches[batch].First]))
                batch++;
            if (batch == batches.Count)
            {
                batches.Add((i, i));
            }
            else
            {
                var (first, last) = batches[batch];
                items[last].Next = i;
                batches[batch] = (first, i);
            }
            grid.Add(item.Box, batch);
        }
    }

    private static bool CanJoin(in DrawItem a, in DrawItem b) =>
        a.Texture == b.Texture && a.Material.DrawsLike(b.Material) && Clip.AreAlike(a.Clip, b.Clip);

    private static Rect AreaOf(ReadOnlySpan<DrawItem> items)
    {
        Vector2 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
        foreach (ref readonly var item in items)
        {
            if (item.Box == Everywhere)
                continue;
            min = Vector2.Min(min, item.Box.Min);
            max = Vector2.Max(max, item.Box.Max);
        }
        return min.X <= max.X ? Rect.FromMinMax(min, max) : default;
    }

    // What is turned out of the list's plane may appear anywhere, so it keeps its place among all others.
    private static Rect BoxOf(in (Vector3 Min, Vector3 Max) bounds, in Matrix4x4 way)
    {
        var middle = Vector3.Transform((bounds.Min + bounds.Max) / 2, way);
        var half = (bounds.Max - bounds.Min) / 2;
        var reach = Vector3.Abs(new Vector3(way.M11, way.M12, way.M13)) * half.X
            + Vector3.Abs(new Vector3(way.M21, way.M22, way.M23)) * half.Y
            + Vector3.Abs(new Vector3(way.M31, way.M32, way.M33)) * half.Z;
        if (reach.Z > 0.01f || MathF.Abs(middle.Z) > 0.01f)
            return Everywhere;
        var size = Vector2.Max(new Vector2(reach.X, reach.Y) - new Vector2(Touch), Vector2.Zero);
        var centre = new Vector2(middle.X, middle.Y);
        return Rect.FromMinMax(centre - size, centre + size);
    }
}
