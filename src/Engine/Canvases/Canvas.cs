namespace Hushery.Engine;

/// <summary>
/// The ground on which graphics are drawn. A root canvas places itself; one below another belongs to it and may sort on
/// its own.
/// </summary>
[RequiresRect]
public sealed partial class Canvas : Component
{
    private static readonly Event beforeDraw = new();

    // The settings themselves: a nested canvas answers with its root's values.
    [Setting] private CanvasMode mode;
    [Setting] private Camera? camera;
    private float planeDistance = 100, scaleFactor = 1;
    private int sortingLayer, sortingOrder;
    private bool overrideSorting;
    private Canvas? above;
    private CanvasContent? content;
    private uint aboveFoundAt;

    /// <summary>The canvases are about to draw: the last moment to change a mesh for this frame.</summary>
    public static event Action BeforeDraw
    {
        add => beforeDraw.Add(value);
        remove => beforeDraw.Remove(value);
    }

    public CanvasMode Mode
    {
        get => IsRoot ? mode : RootCanvas.Mode;
        set
        {
            if (Drawing.Change(ref mode, value))
                Place();
        }
    }

    public Camera? Camera
    {
        get => IsRoot ? camera : RootCanvas.Camera;
        set
        {
            if (Drawing.Change(ref camera, value))
                Place();
        }
    }

    /// <summary>How far before its camera it stands.</summary>
    [Setting]
    public float PlaneDistance
    {
        get => planeDistance;
        set
        {
            if (value == planeDistance)
                return;
            planeDistance = value;
            Place();
        }
    }

    [Setting]
    public int SortingLayer
    {
        get => sortingLayer;
        set => Drawing.Change(ref sortingLayer, value);
    }

    [Setting]
    public int SortingOrder
    {
        get => sortingOrder;
        set => Drawing.Change(ref sortingOrder, value);
    }

    /// <summary>A nested canvas leaves its parent's sequence and sorts by its own layer and order.</summary>
    [Setting]
    public bool OverrideSorting
    {
        get => overrideSorting;
        set
        {
            if (value == overrideSorting)
                return;
            overrideSorting = value;
            Transform.MarkTreeChanged();
        }
    }

    /// <summary>Pixels of a picture that make one unit here.</summary>
    [Setting]
    public float PixelsPerUnit { get; set; } = 100;

    /// <summary>Flags for extra vertex channels. Kept only: all channels are always sent.</summary>
    [Setting]
    public int ExtraChannels { get; set; }

    /// <summary>Screen pixels for each unit of the canvas.</summary>
    public float ScaleFactor
    {
        get => IsRoot ? scaleFactor : RootCanvas.ScaleFactor;
        set
        {
            if (value == scaleFactor || !(value > 0))
                return;
            scaleFactor = value;
            Place();
        }
    }

    public RectTransform RectTransform => (RectTransform)Transform;

    public bool IsRoot => Parent == null;

    public Canvas RootCanvas => Parent?.RootCanvas ?? this;

    /// <summary>Whether it stands over all cameras.</summary>
    public bool IsOverlay => Mode == CanvasMode.Overlay || Mode == CanvasMode.Camera && !Camera.Exists();

    /// <summary>The canvas whose layer and order decide about this one: itself, or the nearest above that sorts on its own.</summary>
    public Canvas SortingCanvas => overrideSorting || Parent is not { } parent ? this : parent.SortingCanvas;

    /// <summary>Everything drawn on the root canvas, nested canvases included, in the order of the tree.</summary>
    public IReadOnlyList<Graphic> Graphics => RootCanvas.Content.Refresh().Graphics;

    /// <summary>What a root canvas draws.</summary>
    internal CanvasContent Content => content ??= new CanvasContent(this);

    private Canvas? Parent => Transform.Parent is { } parent ? Above(parent, ref above, ref aboveFoundAt) : null;

    /// <summary>The nearest canvas on an object or above it, remembered until the tree changes.</summary>
    internal static Canvas? Above(Component from, ref Canvas? known, ref uint foundAt)
    {
        if (foundAt != Transform.TreeChanges)
        {
            known = from.SceneObject.GetInAncestors<Canvas>();
            foundAt = Transform.TreeChanges;
        }
        return known;
    }

    internal static void TellBeforeDraw()
    {
        foreach (var canvas in Active)
            canvas.Place();
        beforeDraw.Invoke();
    }

    // A pointer's last hit still leads here, and must not keep the pictures that were drawn last.
    protected override void OnDestroy() => content = null;
}
