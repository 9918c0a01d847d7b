using System.Numerics;

namespace Hushery.Engine;

public enum MaterialValueKind { Float, Vector, Texture }

/// <summary>One value of a material. A float stands in the vector's first part.</summary>
public readonly record struct MaterialValue(int Property, MaterialValueKind Kind, Vector4 Vector, Texture? Texture)
{
    public string Name => ShaderProperty.NameOf(Property);
}
