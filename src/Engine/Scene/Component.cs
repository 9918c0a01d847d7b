using System.Collections;

namespace Hushery.Engine;

/// <summary>
/// What a scene object does. Hooks run while the object is active in the tree; an override calls the base itself
/// or leaves it out on purpose.
/// </summary>
public abstract partial class Component : EngineObject
{
    private SceneObject? owner;
    private bool enabled = true;

    public SceneObject SceneObject => owner ?? throw new InvalidOperationException($"{GetType().Name} is not on an object yet.");

    public Transform Transform => SceneObject.Transform;

    public override string Name
    {
        get => owner?.Name ?? "";
        set => SceneObject.Name = value;
    }

    public override string Flags => owner?.Flags ?? base.Flags;

    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (value == enabled)
                return;
            enabled = value;
            ApplyState();
        }
    }

    /// <summary>Enabled and active in the tree.</summary>
    public bool IsActive => enabled && !IsDestroyed && owner is { ActiveInTree: true };

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        Graveyard.Add(this);
    }

    public override void DestroyNow()
    {
        MarkDestroyed();
        Bury();
    }

    public RoutineHandle StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutine(RoutineHandle? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Calls once after some seconds of game time, or again and again.</summary>
    public void CallLater(Action call, float seconds, float every = 0) => DelayedCalls.Add(this, call, seconds, every);

    /// <summary>Removes the delayed calls of an equal target and method.</summary>
    public void CancelCalls(Action call) => DelayedCalls.Cancel(this, call);

    /// <summary>Once, when the object is first active in the tree.</summary>
    protected virtual void OnWake() { }

    protected virtual void OnEnable() { }

    /// <summary>Once, before the first fixed, per-frame or late hook, never inside the call that made the component.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedUpdate() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisable() { }

    /// <summary>Once, and only when the component had woken.</summary>
    protected virtual void OnDestroy() { }

    protected virtual void OnPause(bool paused) { }
    protected virtual void OnFocus(bool focused) { }
    protected virtual void OnQuit() { }

    /// <summary>The object's own rectangle changed its size or pivot.</summary>
    protected virtual void OnRectChanged() { }

    protected virtual void OnChildrenChanged() { }
    protected virtual void OnParentChanged() { }
}
