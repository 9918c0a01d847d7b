/*
 * Gives states empty callbacks to override and a name taken once from the runtime class, which is
 * the name that CGameStateMgr.GotoState<T> looks up.
 */
namespace FSM;

/// <summary>A state named like its class.</summary>
public abstract class GameStateBase : IState
{
    private string? _name;

    protected GameStateBase() { }

    public bool isLoading { get; set; }

    public virtual string name => _name ??= GetType().Name;

    public virtual void OnStateEnter() { }
    public virtual void OnStateLeave() { }
    public virtual void OnStateOverride() { }
    public virtual void OnStateResume() { }
}
