using System.Numerics;

namespace Hushery.Engine;

/// <summary>One mesh on its way into a draw list.</summary>
internal struct DrawItem
{
    public MeshBuilder Mesh;

    /// <summary>From the mesh's units to the list's.</summary>
    public Matrix4x4 Way;

    public Color Tint;
    public Material Material;
    public Texture Texture;
    public Clip? Clip;

    /// <summary>Solid things in front hide it, whatever the order of drawing.</summary>
    public bool UsesDepth;

    /// <summary>The smallest upright rectangle around it, in the list's units.</summary>
    public Rect Box;

    /// <summary>The next item of the same batch, or −1.</summary>
    public int Next;
}
