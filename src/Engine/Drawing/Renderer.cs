using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// The base of what is drawn outside of canvases. Cameras sort renderers and canvases together, by layer and then by order.
/// </summary>
public abstract class Renderer : Component
{
    /// <summary>The enabled renderers.</summary>
    internal static readonly List<Renderer> Active = [];

    private readonly MeshBuilder mesh = new();
    private readonly DrawList list = new();
    private Material? shared, own;
    private int sortingLayer, sortingOrder;
    private bool isMeshDirty = true;
    private (Material? Material, uint Version, Texture? Texture) listed;

    static Renderer() => ProcessState.Register(Active.Clear);

    /// <summary>A material of this renderer's own, copied from the shared one when first asked for.</summary>
    public Material Material
    {
        get => own ??= new Material(SharedMaterial);
        set => Drawing.Change(ref own, value);
    }

    /// <summary>What it is drawn with, perhaps together with others.</summary>
    [Setting]
    public Material SharedMaterial
    {
        get => own ?? shared ?? DefaultMaterial;
        set
        {
            Drawing.Change(ref own, null);
            Drawing.Change(ref shared, value);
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

    protected static Material DefaultMaterial { get; } = new(BuiltInShaders.Find("Sprites/Default")!);

    protected virtual Texture? MainTexture => SharedMaterial.MainTexture;

    /// <summary>Whether solid things in front hide it and it hides what lies behind.</summary>
    protected virtual bool UsesDepth => false;

    /// <summary>Whether what the mesh was filled from has changed without a mark.</summary>
    protected virtual bool IsOutdated => false;

    /// <summary>Fills the mesh in local units.</summary>
    protected abstract void FillMesh(MeshBuilder mesh);

    /// <summary>Has the mesh filled anew before it is next drawn.</summary>
    protected void MarkMeshDirty()
    {
        isMeshDirty = true;
        Drawing.MarkChanged();
    }

    /// <summary>Sets what the mesh depends on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (Drawing.Change(ref field, value))
            isMeshDirty = true;
    }

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);

    /// <summary>Its mesh in local units, made anew when something about it changed.</summary>
    internal DrawList Update()
    {
        var material = SharedMaterial;
        var texture = MainTexture is { } own && own.Exists() ? own : Texture.White;
        if (!isMeshDirty && !IsOutdated && listed == (material, material.Version, texture))
            return list;
        if (isMeshDirty || IsOutdated)
            Fill();
        listed = (material, material.Version, texture);
        list.Clear();
        if (mesh.IndexCount > 0)
            list.Add(new DrawItem { Mesh = mesh, Way = Matrix4x4.Identity, Tint = Color.White, Material = material, Texture = texture, UsesDepth = UsesDepth });
        return list;
    }

    private void Fill()
    {
        isMeshDirty = false;
        mesh.Clear();
        try
        {
            FillMesh(mesh);
        }
        catch (Exception e)
        {
            mesh.Clear();
            LogFailure(e, "mesh");
        }
    }
}
