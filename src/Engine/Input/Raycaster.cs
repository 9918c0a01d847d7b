using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Finds the graphics of its canvas that lie under a pointer, those of nested canvases without a raycaster included.
/// </summary>
public class Raycaster : Component
{
    private static readonly Comparison<RaycastHit> TopmostFirst = static (a, b) => HitTest.Compare(b, a);

    private readonly List<RaycastHit> found = [];
    private Canvas? canvas;

    // Of the hit test that is going on.
    private Camera? camera;
    private Vector2 pointer;
    private Ray ray;

    static Raycaster() => ProcessState.Register(Active.Clear);

    internal static List<Raycaster> Active { get; } = [];

    /// <summary>Graphics that turn their back to the viewer are not hit.</summary>
    [Setting] public bool IgnoreReversed { get; set; } = true;

    /// <summary>The camera through which the canvas is seen; none for an overlay.</summary>
    public Camera? EventCamera =>
        Canvas is not { IsOverlay: false } seen ? null : seen.Camera.Exists() ? seen.Camera : Camera.Main;

    protected Canvas? Canvas => canvas.Exists() ? canvas : canvas = SceneObject.Get<Canvas>();

    /// <summary>Appends what lies under the pointer, the topmost first.</summary>
    public void Raycast(PointerEvent e, List<RaycastHit> results)
    {
        if (Canvas is not { IsActive: true })
            return;
        camera = EventCamera;
        var view = camera.Exists() ? camera.PixelArea : new Rect(0, 0, Screen.Width, Screen.Height);
        if (!view.Contains(e.Position))
            return;

        found.Clear();
        pointer = e.Position;
        ray = RectConvert.RayThrough(pointer, camera);
        TestAll(pointer);
        found.Sort(TopmostFirst);
        for (var i = 0; i < found.Count; i++)
            results.Add(found[i] with { Index = results.Count });
    }

    /// <summary>Passes everything that may lie under the pointer to <see cref="Test"/>.</summary>
    protected virtual void TestAll(Vector2 screen)
    {
        var graphics = Canvas!.Graphics;
        Canvas? asked = null;
        var isServed = false;
        for (var i = 0; i < graphics.Count; i++)
        {
            var graphic = graphics[i];
            if (!graphic.RaycastTarget)
                continue;
            if (graphic.Canvas != asked)
            {
                asked = graphic.Canvas;
                isServed = ServerOf(asked) == this;
            }
            if (isServed)
                Test(graphic);
        }
    }

    /// <summary>Notes the graphic as hit when its rectangle lies under the pointer, in view, and nothing above keeps hits off it.</summary>
    protected void Test(Graphic graphic)
    {
        if (!RectConvert.RayToLocal(graphic.RectTransform, ray, camera.Exists(), out var local, out var distance)
            || !graphic.RectTransform.Rect.Contains(local) || !IsShown(graphic))
            return;
        try
        {
            if (HitTest.FiltersAgree(graphic, pointer, camera))
                found.Add(Describe(graphic, camera.Exists() ? distance : 0));
        }
        catch (Exception e)
        {
            graphic.LogFailure(e, "hit filter");
        }
    }

    protected override void OnEnable()
    {
        Active.Add(this);
        Arrivals.Add(Transform);
    }

    protected override void OnDisable() => Active.Remove(this);

    // Nested canvases without a raycaster of their own belong to the nearest one above.
    private static Raycaster? ServerOf(Canvas? canvas)
    {
        for (var t = canvas?.Transform; t != null; t = t.Parent)
            if (t.SceneObject.Get<Raycaster>() is { } raycaster)
                return raycaster;
        return null;
    }

    private bool IsShown(Graphic graphic)
    {
        if (camera.Exists() && (camera.CullingMask & 1 << graphic.Canvas!.SortingCanvas.SceneObject.Layer) == 0)
            return false;
        var ahead = camera.Exists() ? camera.Transform.Forward : Vector3.UnitZ;
        return !IgnoreReversed || Vector3.Dot(ahead, graphic.Transform.Forward) > 0;
    }

    private RaycastHit Describe(Graphic graphic, float distance)
    {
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
}
