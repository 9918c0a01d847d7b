using System.Diagnostics.CodeAnalysis;

namespace Hushery.Engine;

public static class Liveness
{
    /// <summary>Whether there is an object that has not been destroyed. A plain null test doesn't tell.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? o) => o is { IsDestroyed: false };
}
