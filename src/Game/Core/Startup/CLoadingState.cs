using FSM;

/// <summary>Starts the script layer.</summary>
[CGameStateMgr.GameState]
public class CLoadingState : GameStateBase;
