using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>The one vertex format. Normal and tangent are data channels: they reach the shader untransformed.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    /// <summary>Bytes of one vertex: position, colour, four texture coordinates, normal, tangent.</summary>
    public const int Size = 76;

    public Vector3 Position;
    public Color32 Color;
    public Vector2 Uv0, Uv1, Uv2, Uv3;
    public Vector3 Normal;
    public Vector4 Tangent;

    public Vertex(Vector3 position, Color32 color, Vector2 uv)
    {
        Position = position;
        Color = color;
        Uv0 = uv;
    }

    /// <summary>All zero, white.</summary>
    public static Vertex Default => new() { Color = Color32.White };
}
