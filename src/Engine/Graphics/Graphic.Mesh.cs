using System.Numerics;

namespace Hushery.Engine;

public abstract partial class Graphic
{
    [Flags]
    private enum Dirty { None = 0, Vertices = 1, Material = 2 }

    // A screen full of letters with an outline. Effects copy what others have made: a few more would fill the memory.
    private const int MostChangedVertices = 60_000;

    private readonly MeshBuilder mesh = new();
    private Canvas? canvas;
    private uint canvasFoundAt;
    private int depth;
    private uint depthFoundAt;
    private Dirty dirty = Dirty.Vertices | Dirty.Material;
    private Rect filledRect;
    private Texture? shownTexture;
    private bool isLimitTold;

    /// <summary>The filled mesh in local units.</summary>
    internal MeshBuilder FilledMesh => mesh;

    /// <summary>The smallest box around the mesh.</summary>
    internal (Vector3 Min, Vector3 Max) Bounds { get; private set; }

    /// <summary>Grows when anything changed that decides how it is drawn.</summary>
    internal uint Version { get; private set; }

    internal Material DrawnMaterial { get; private set; } = DefaultMaterial;

    /// <summary>Asked for again when the graphic was rebuilt or its material changed.</summary>
    internal Texture? DrawnTexture { get; private set; }

    internal bool IsQueued { get; set; }

    /// <summary>Whether the mesh shows pixels one to one, so that it must not stand between them.</summary>
    internal virtual bool StandsOnPixels => false;

    internal void SetDepth(int value) => (depth, depthFoundAt) = (value, Transform.TreeChanges);

    public void SetVerticesDirty() => Mark(Dirty.Vertices);

    public void SetMaterialDirty() => Mark(Dirty.Material);

    public void SetLayoutDirty()
    {
        if (IsActive)
            LayoutQueue.MarkDirty(RectTransform);
    }

    public void SetAllDirty()
    {
        SetLayoutDirty();
        Mark(Dirty.Vertices | Dirty.Material);
    }

    /// <summary>Fills the mesh. The ready one is a quad over the own rectangle.</summary>
    protected virtual void FillMesh(MeshBuilder builder) => builder.AddRect(RectTransform.Rect, new Rect(0, 0, 1, 1), color);

    /// <summary>Called when the vertices are dirty: fills the mesh, then lets the effects on the object change it.</summary>
    protected virtual void UpdateGeometry()
    {
        mesh.Clear();
        FillMesh(mesh);
        // The first effect takes any mesh.
        var most = Math.Max(mesh.VertexCount, MostChangedVertices);
        var components = SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not MeshEffect { IsActive: true } effect)
                continue;
            if (mesh.VertexCount > most)
            {
                TellLimit();
                break;
            }
            effect.ModifyMesh(mesh);
        }
        shownTexture = null;
    }

    /// <summary>Shows a whole mesh with a texture in place of the filled one.</summary>
    protected void ShowMesh(Mesh? whole, Texture? texture)
    {
        mesh.Clear();
        if (whole.Exists())
            mesh.AddMesh(whole);
        DrawnTexture = shownTexture = texture;
        FinishMesh();
    }

    /// <summary>Brings up to date what is dirty. Tells whether the mesh was.</summary>
    internal bool Rebuild()
    {
        var work = dirty;
        dirty = Dirty.None;
        if ((work & Dirty.Vertices) != 0)
        {
            filledRect = RectTransform.Rect;
            UpdateGeometry();
            FinishMesh();
        }
        if ((work & Dirty.Material) != 0)
            DrawnMaterial = FindMaterial();
        FindTexture();
        MarkChanged();
        return (work & Dirty.Vertices) != 0;
    }

    internal void FindTexture() => DrawnTexture = shownTexture ?? MainTexture;

    internal void DropMesh()
    {
        mesh.Clear();
        FinishMesh();
    }

    private void TellLimit()
    {
        if (!isLimitTold)
            Log.Warning($"{SceneObject.Path}: a mesh of more than {MostChangedVertices} corners takes no further effect.");
        isLimitTold = true;
    }

    private void Mark(Dirty what)
    {
        dirty |= what;
        if (IsActive)
            MeshQueue.Add(this);
    }

    private void MarkChanged()
    {
        Version++;
        Drawing.MarkChanged();
    }

    private void FinishMesh()
    {
        Bounds = mesh.Bounds;
        MarkChanged();
    }
}
