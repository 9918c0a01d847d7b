namespace Hushery.Engine;

/// <summary>A state of an animator: the clip it plays and the trigger that leads to it.</summary>
public sealed record AnimatorState(string Name, AnimationClip Clip, string? Trigger = null);

/// <summary>The states that an animator can be in. Shared by all animators that use it.</summary>
public sealed class AnimatorController(IReadOnlyList<AnimatorState> states, string? initial = null) : EngineObject
{
    public IReadOnlyList<AnimatorState> States { get; } = states;

    /// <summary>The clips of all states, each once.</summary>
    public IReadOnlyList<AnimationClip> Clips { get; } = [.. states.Select(state => state.Clip).Distinct()];

    /// <summary>What an animator plays as soon as it is enabled, if anything.</summary>
    public AnimatorState? Initial { get; } = initial == null ? null : states.First(state => state.Name == initial);
}
