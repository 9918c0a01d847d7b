using Hushery.Engine;

/// <summary>One state of a <see cref="UIFrame"/>.</summary>
[ScriptVisible]
public abstract class UIState
{
    /// <summary>Has entered and not left since.</summary>
    public bool IsEnter { get; set; }

    public virtual void OnRegister() { }
    public virtual void OnRemove() { }
    public abstract void OnEnter();
    public abstract void OnExit();
    public virtual void OnPause() { }
    public virtual void OnResume() { }
}
