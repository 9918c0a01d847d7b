using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// A picture whose alpha cuts what is drawn. A position of the geometry times <see cref="ToShape"/> gives the place in the
/// mask's rectangle, 0 to 1 from its lower left; outside of that nothing is drawn.
/// </summary>
/// <param name="Texture">The picture.</param>
/// <param name="Uv">The part of the texture that lies over the rectangle.</param>
/// <param name="ToShape">From the geometry's space to the rectangle's fractions.</param>
public readonly record struct ShapeClip(Texture Texture, Rect Uv, Matrix4x4 ToShape);
