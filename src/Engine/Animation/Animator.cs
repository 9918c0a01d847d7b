namespace Hushery.Engine;

/// <summary>Plays the clips of a controller's states on its object.</summary>
public sealed class Animator : Component
{
    private readonly ClipPlayback playback;
    private AnimatorState? awaited;

    public Animator() => playback = new ClipPlayback(this);

    [Setting]
    public AnimatorController? Controller { get; set; }

    public bool IsPlaying => playback.IsPlaying;

    /// <summary>The number that stands for a trigger's name.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Starts a state from its beginning, also when it is playing.</summary>
    public void Play(string state) => Play(Find(state, static (each, name) => each.Name == name), state);

    public void SetTrigger(string name) => Play(Find(name, static (each, name) => each.Trigger == name), name);

    public void SetTrigger(int hash) =>
        Play(Find(hash, static (each, hash) => each.Trigger != null && HashOf(each.Trigger) == hash), hash);

    /// <summary>Looks up objects and events anew. What plays, or is about to, goes on.</summary>
    public void Rebind() => playback.Rebind();

    protected override void OnEnable()
    {
        var state = awaited ?? Controller?.Initial;
        awaited = null;
        if (state != null)
            playback.Start(state.Clip);
    }

    protected override void OnDisable() => playback.Stop();

    private AnimatorState? Find<T>(T key, Func<AnimatorState, T, bool> fits)
    {
        if (Controller != null)
            foreach (var state in Controller.States)
                if (fits(state, key))
                    return state;
        return null;
    }

    private void Play(AnimatorState? state, object asked)
    {
        if (state == null)
            Log.Warning($"{SceneObject.Path}: the animator has no state or trigger '{asked}'");
        else if (IsActive)
            playback.Start(state.Clip);
        else
            awaited = state;
    }
}
