using Framework;
using FSM;

/// <summary>Moves the game through its states, which it finds by their attribute.</summary>
public class CGameStateMgr : CSingleton<CGameStateMgr>
{
    private IState? _preState;

    public StateMachine? gameState { get; private set; } = new();

    /// <summary>The state that was current before the latest change.</summary>
    public IState? preState => _preState;

    public string currentStateName => GetCurrentState()?.name ?? "unkown state";

    protected override void Init()
    {
        base.Init();
        Initialize();
    }

    public void Initialize() => gameState!.RegisterStateByAttributes<GameStateAttribute>(typeof(CGameStateMgr).Assembly);

    public void Uninitialize()
    {
        gameState?.Clear();
        gameState = null;
    }

    public void GotoState(string name)
    {
        _preState = GetCurrentState();
        gameState?.ChangeState(name);
    }

    public void GotoState<T>() where T : IState => GotoState(typeof(T).Name);

    public IState? GetCurrentState() => gameState?.TopState();

    public class GameStateAttribute : AutoRegisterAttribute;
}
