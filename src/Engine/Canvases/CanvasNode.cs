using System.Numerics;

namespace Hushery.Engine;

/// <summary>An object below a root canvas, and how it was last drawn.</summary>
internal struct CanvasNode
{
    public required Transform Transform;

    /// <summary>The place of the object above in the list, or −1.</summary>
    public required int Parent;

    public required CanvasSection Section;
    public Graphic? Graphic;
    public Group? Group;
    public IClip? Mask;

    /// <summary>From its own units to the root canvas's.</summary>
    public Matrix4x4 Way;

    public float Alpha;

    /// <summary>What cuts the object's own graphic.</summary>
    public Clip? Clip;

    /// <summary>What cuts everything below it.</summary>
    public Clip? ClipBelow;

    public uint Version, MaterialVersion;
    public Texture? Texture;
    public bool IsHidden;

    public readonly bool StandsFor(in CanvasNode other) =>
        Transform == other.Transform && Graphic == other.Graphic && Group == other.Group && Mask == other.Mask
        && Section == other.Section && Parent == other.Parent;
}
