using System.Numerics;

namespace Hushery.Engine;

/// <summary>One call to the device: a range of triangles and everything they are drawn with.</summary>
public struct DrawCall
{
    public Geometry Geometry;
    public int FirstIndex, IndexCount;

    /// <summary>
    /// From the geometry's space to the picture's: −1 to 1 from the lower left, depth 0 to 1. Vectors stand on the left,
    /// so the sixteen floats in memory are what the device calls a column-major matrix.
    /// </summary>
    public Matrix4x4 Matrix;

    /// <summary>The shader and its values. The main texture is the one below.</summary>
    public Material Material;

    public Texture Texture;

    /// <summary>In pixels of the target (of the logical screen for the window), from the lower left. Null cuts nothing.</summary>
    public Rect? Scissor;

    public ShapeClip? Shape;

    /// <summary>Solid things in front hide it, whatever the order of drawing.</summary>
    public bool UsesDepth;

    /// <summary>Takes the place of what was there, alpha included, instead of blending with it.</summary>
    public bool Replaces;
}
