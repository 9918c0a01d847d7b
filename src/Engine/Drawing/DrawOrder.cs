namespace Hushery.Engine;

/// <summary>
/// The place of something in the picture: what compares lower is painted first and lies under the rest. Drawing and hits
/// both sort by it, so that the eye and the pointer agree.
/// </summary>
public readonly struct DrawOrder : IComparable<DrawOrder>
{
    private readonly float stage, closeness;
    private readonly int layer, order, graphic;
    private readonly bool isRenderer;
    private readonly Transform transform;

    private DrawOrder(float stage, int layer, int order, bool isRenderer, float closeness, Transform transform, int graphic)
    {
        this.stage = stage;
        this.layer = layer;
        this.order = order;
        this.isRenderer = isRenderer;
        this.closeness = closeness;
        this.transform = transform;
        this.graphic = graphic;
    }

    /// <summary>A graphic's place; null while it isn't drawn.</summary>
    public static DrawOrder? Of(Graphic graphic) =>
        graphic.Depth is >= 0 and var depth ? Of(graphic.Canvas!.SortingCanvas, depth) : null;

    /// <summary>Below 0 when <paramref name="a"/> lies under <paramref name="b"/>. What isn't drawn lies lowest.</summary>
    public static int Compare(Graphic a, Graphic b) => Nullable.Compare(Of(a), Of(b));

    /// <summary>The place of a graphic, by its depth, on a canvas that sorts on its own.</summary>
    /// <param name="canvas">The canvas.</param>
    /// <param name="depth">The graphic's.</param>
    /// <param name="seenBy">The camera that paints; needed only where several see a canvas of the world.</param>
    public static DrawOrder Of(Canvas canvas, int depth = 0, Camera? seenBy = null)
    {
        // Overlays come after all cameras.
        var stage = canvas.IsOverlay ? float.PositiveInfinity : (seenBy ?? (canvas.Camera.Exists() ? canvas.Camera : Camera.Main))?.Depth ?? 0;
        var closeness = canvas.Mode == CanvasMode.Camera ? -canvas.RootCanvas.PlaneDistance : 0;
        return new DrawOrder(stage, canvas.SortingLayer, canvas.SortingOrder, false, closeness, canvas.Transform, depth);
    }

    internal static DrawOrder Of(Renderer renderer, Camera camera)
    {
        var distance = System.Numerics.Vector3.Dot(renderer.Transform.Position - camera.Transform.Position, camera.Transform.Forward);
        return new DrawOrder(camera.Depth, renderer.SortingLayer, renderer.SortingOrder, true, -distance, renderer.Transform, 0);
    }

    public int CompareTo(DrawOrder other)
    {
        var result = stage.CompareTo(other.stage);
        if (result == 0)
            result = layer.CompareTo(other.layer);
        if (result == 0)
            result = order.CompareTo(other.order);
        if (result == 0)
            result = isRenderer.CompareTo(other.isRenderer);
        if (result == 0)
            result = closeness.CompareTo(other.closeness);
        if (result == 0)
            result = CompareInTree(transform, other.transform);
        return result == 0 ? graphic.CompareTo(other.graphic) : result;
    }

    private static int CompareInTree(Transform a, Transform b)
    {
        int levelA = a.Level, levelB = b.Level, result = levelA.CompareTo(levelB);
        for (; levelA > levelB; levelA--)
            a = a.Parent!;
        for (; levelB > levelA; levelB--)
            b = b.Parent!;
        // One stands below the other, or they are the same.
        if (a == b)
            return result;
        while (a.Parent != b.Parent)
            (a, b) = (a.Parent!, b.Parent!);
        return a.SiblingIndex.CompareTo(b.SiblingIndex);
    }
}
