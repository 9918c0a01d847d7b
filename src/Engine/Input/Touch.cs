using System.Numerics;

namespace Hushery.Engine;

/// <summary>One finger on the screen, or the primary mouse button while it is down.</summary>
public readonly record struct Touch(int Id, Vector2 Position);
