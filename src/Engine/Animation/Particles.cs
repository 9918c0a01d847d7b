namespace Hushery.Engine;

/// <summary>Moves every enabled particle system once a frame, in game time.</summary>
public static class Particles
{
    private static readonly List<ParticleSystem> systems = [];

    static Particles() => ProcessState.Register(systems.Clear);

    public static void Run(float frameTime)
    {
        for (var i = 0; i < systems.Count; i++)
            systems[i].Advance(frameTime);
    }

    internal static void Add(ParticleSystem system) => systems.Add(system);
    internal static void Remove(ParticleSystem system) => systems.Remove(system);
}
