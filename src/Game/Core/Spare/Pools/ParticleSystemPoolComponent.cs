using Hushery.Engine;

/// <summary>Lists the particle systems of a pooled template.</summary>
public class ParticleSystemPoolComponent : Component
{
    [Setting] public ParticleSystemCache[] cache = [];
}

public class ParticleSystemCache
{
    [Setting] public ParticleSystem? par;
    [Setting] public bool emmitState;
}
