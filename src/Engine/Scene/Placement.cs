using System.Numerics;

namespace Hushery.Engine;

/// <summary>A position and rotation in the world.</summary>
public readonly record struct Placement(Vector3 Position, Quaternion Rotation);
