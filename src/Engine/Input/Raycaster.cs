using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Finds the graphics of its canvas that lie under a pointer, those of nested canvases without a raycaster included.
/// </summary>
public class Raycaster : Component
{
    private static readonly Comparison<RaycastHit> TopmostFirst = static (a, b) => Compare(b, a);

    private readonly List<RaycastHit> found = [];
    private Canvas? canvas;

    static Raycaster() => ProcessState.Register(Active.Clear);

    internal static List<Raycaster> Active { get; } = [];

    /// <summary>Graphics that turn their back to the viewer are not hit.</summary>
    [Setting] public bool IgnoreReversed { get; set; } = true;

    /// <summary>The camera through which the canvas is seen; none for an overlay.</summary>
    public virtual Camera? EventCamera =>
        Canvas is not { IsOverlay: false } seen ? null : seen.Camera.Exists() ? seen.Camera : Camera.Main;

    protected Canvas? Canvas => canvas.Exists() ? canvas : canvas = SceneObject.Get<Canvas>();

    /// <summary>Appends what lies under the pointer, the topmost first.</summary>
    public virtual void Raycast(PointerEvent e, List<RaycastHit> results)
    {
        if (Canvas is not { IsActive: true } root)
            return;
        var camera = EventCamera;
        var view = camera.Exists() ? camera.PixelArea : new Rect(0, 0, Screen.Width, Screen.Height);
        if (!view.Contains(e.Position))
            return;

        found.Clear();
        var graphics = root.Graphics;
        Canvas? asked = null;
        var isServed = false;
        for (var i = 0; i < graphics.Count; i++)
        {
            var graphic = graphics[i];
            if (!graphic.RaycastTarget || !graphic.IsActive)
                continue;
            if (graphic.Canvas != asked)
            {
                asked = graphic.Canvas;
                isServed = ServerOf(asked) == this;
            }
            if (isServed && RectConvert.Contains(graphic.RectTransform, e.Position, camera) && Hit(graphic, e.Position, camera) is { } hit)
                found.Add(hit);
        }
        found.Sort(TopmostFirst);
        for (var i = 0; i < found.Count; i++)
            results.Add(found[i] with { Index = results.Count });
    }

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);

    /// <summary>The topmost graphic under the pointer, of all raycasters.</summary>
    internal static RaycastHit First(PointerEvent e)
    {
        RaycastHit first = default;
        var all = allHits;
        all.Clear();
        for (var i = 0; i < Active.Count; i++)
        {
            var raycaster = Active[i];
            try
            {
                raycaster.Raycast(e, all);
            }
            catch (Exception failure)
            {
                raycaster.LogFailure(failure, nameof(Raycast));
            }
        }
        for (var i = 0; i < all.Count; i++)
            if (all[i].Object.Exists() && (first.Object == null || Compare(first, all[i]) < 0))
                first = all[i];
        return first;
    }

    private static readonly List<RaycastHit> allHits = [];

    private static int Compare(RaycastHit a, RaycastHit b) =>
        a.Object?.Get<Graphic>() is { } below && b.Object?.Get<Graphic>() is { } above ? DrawOrder.Compare(below, above) : 0;

    // Nested canvases without a raycaster of their own belong to the nearest one above.
    private static Raycaster? ServerOf(Canvas? canvas)
    {
        for (var t = canvas?.Transform; t != null; t = t.Parent)
            if (t.SceneObject.Get<Raycaster>() is { } raycaster)
                return raycaster;
        return null;
    }

    private RaycastHit? Hit(Graphic graphic, Vector2 screen, Camera? camera)
    {
        var forward = graphic.Transform.Forward;
        if (IgnoreReversed && Vector3.Dot(camera?.Transform.Forward ?? Vector3.UnitZ, forward) <= 0)
            return null;
        if (camera != null && (camera.CullingMask & 1 << graphic.SceneObject.Layer) == 0)
            return null;
        if (!FiltersAgree(graphic, screen, camera))
            return null;
        var distance = 0f;
        if (camera != null && RectConvert.ScreenToWorldInRect(graphic.RectTransform, screen, camera, out var world))
            distance = Vector3.Distance(camera.ScreenRay(screen).Origin, world);
        var sorting = graphic.Canvas!.SortingCanvas;
        return new RaycastHit
        {
            Object = graphic.SceneObject,
            Raycaster = this,
            Distance = distance,
            Depth = graphic.Depth,
            SortingLayer = sorting.SortingLayer,
            SortingOrder = sorting.SortingOrder,
        };
    }

    private static bool FiltersAgree(Graphic graphic, Vector2 screen, Camera? camera)
    {
        var groupsCount = true;
        for (Transform? t = graphic.Transform; t != null; t = t.Parent)
        {
            var components = t.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
            {
                var component = components[i];
                if (component is not (Group or IHitFilter) || !component.IsActive || component is IClip && !graphic.Maskable)
                    continue;
                if (component is IHitFilter filter && !filter.AcceptsHit(screen, camera))
                    return false;
                if (component is not Group group || !groupsCount)
                    continue;
                if (!group.BlocksHits)
                    return false;
                groupsCount = !group.IgnoreParents;
            }
        }
        return true;
    }
}
