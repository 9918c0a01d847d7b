namespace Hushery.Engine;

/// <summary>A call of a parameterless operation on the components of the playing object.</summary>
public sealed record AnimationEvent(float Time, string Operation);

/// <summary>A short animation. Everyone who plays it shares it, so events added to it serve all.</summary>
public sealed class AnimationClip(string name, float length) : EngineObject
{
    public override string Name { get; set; } = name;

    /// <summary>In seconds.</summary>
    public float Length { get; } = length;

    public bool Loops { get; init; }

    public List<AnimationCurve> Curves { get; } = [];

    /// <summary>In any order. Those added while the clip plays count after <see cref="Animator.Rebind"/>.</summary>
    public List<AnimationEvent> Events { get; } = [];
}
