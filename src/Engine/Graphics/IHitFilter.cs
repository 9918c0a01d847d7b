using System.Numerics;

namespace Hushery.Engine;

/// <summary>Agrees to hits on its object and all below it, or turns them away.</summary>
public interface IHitFilter
{
    bool AcceptsHit(Vector2 screen, Camera? camera);
}
