using FSM;

/// <summary>Asks the server where everything is, then checks whether the player may go on.</summary>
[CGameStateMgr.GameState]
public partial class CLaunchState : GameStateBase;
