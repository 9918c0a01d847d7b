using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// The base of everything drawn in a canvas. Its mesh is filled when something marked it dirty, in its own local units;
/// moving, fading and clipping leave the mesh alone.
/// </summary>
[RequiresRect]
public abstract partial class Graphic : Component, IHitFilter, ILayoutElement
{
    private Color color = Color.White;
    private Material? material;
    private bool maskable = true;

    /// <summary>What is drawn with when no material is set. Recognisable by identity.</summary>
    public static Material DefaultMaterial { get; } = new(BuiltInShaders.Default);

    public RectTransform RectTransform => (RectTransform)Transform;

    [Setting]
    public Color Color
    {
        get => color;
        set
        {
            if (value == color)
                return;
            color = value;
            SetVerticesDirty();
        }
    }

    [Setting, AllowNull]
    public Material Material
    {
        get => material ?? DefaultMaterial;
        set
        {
            var own = value == DefaultMaterial ? null : value;
            if (own == material)
                return;
            material = own;
            SetMaterialDirty();
        }
    }

    /// <summary>Whether pointers can hit the rectangle.</summary>
    [Setting]
    public bool RaycastTarget { get; set; } = true;

    /// <summary>Whether masks above cut it.</summary>
    [Setting]
    public bool Maskable
    {
        get => maskable;
        set
        {
            if (value == maskable)
                return;
            maskable = value;
            MarkChanged();
        }
    }

    public virtual Texture? MainTexture => material?.MainTexture;

    /// <summary>The canvas nearest above.</summary>
    public Canvas? Canvas => Canvas.Above(this, ref canvas, ref canvasFoundAt);

    /// <summary>The running number in the canvas's drawing order, from 0; −1 while it isn't drawn.</summary>
    public int Depth
    {
        get
        {
            if (Canvas is not { } nearest)
                return -1;
            nearest.RootCanvas.Content.Refresh();
            return depthFoundAt == Transform.TreeChanges ? depth : -1;
        }
    }

    public virtual float MinWidth => -1;
    public virtual float PreferredWidth => -1;
    public float FlexibleWidth => -1;
    public virtual float MinHeight => -1;
    public virtual float PreferredHeight => -1;
    public float FlexibleHeight => -1;
    public int LayoutPriority => 0;

    public void InputHorizontal() { }
    public void InputVertical() { }

    /// <summary>Whether a point inside the rectangle counts as a hit.</summary>
    public virtual bool HitFilter(Vector2 screen, Camera? camera) => true;

    bool IHitFilter.AcceptsHit(Vector2 screen, Camera? camera) => HitFilter(screen, camera);

    /// <summary>What is drawn with at last. Asked for again when the material is dirty.</summary>
    protected virtual Material FindMaterial() => Material;

    protected override void OnEnable()
    {
        // Its rectangle may have changed while nobody told it.
        if (RectTransform.Rect != filledRect)
            dirty |= Dirty.Vertices;
        if (dirty != Dirty.None)
            MeshQueue.Add(this);
        LayoutQueue.MarkDirty(RectTransform);
    }

    protected override void OnDisable() => LayoutQueue.MarkDirty(RectTransform);

    protected override void OnRectChanged()
    {
        SetVerticesDirty();
        // Groups place those that keep their own size around each other.
        SetLayoutDirty();
    }
}
