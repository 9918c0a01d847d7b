using Hushery.Engine;

/// <summary>A state whose steps a script supplies: methods of a table, by their names here. Any can be left out.</summary>
[ScriptVisible]
public class LuaUIState(IScriptTable steps) : UIState
{
    public override void OnRegister() => Run(nameof(OnRegister));
    public override void OnRemove() => Run(nameof(OnRemove));
    public override void OnEnter() => Run(nameof(OnEnter));
    public override void OnExit() => Run(nameof(OnExit));
    public override void OnPause() => Run(nameof(OnPause));
    public override void OnResume() => Run(nameof(OnResume));

    private void Run(string step) => steps.Get<Action<IScriptTable>>(step)?.Invoke(steps);
}
