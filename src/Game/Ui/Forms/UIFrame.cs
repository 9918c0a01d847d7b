using Hushery.Engine;
using UGUI;

/// <summary>Runs a stack of states within a form, and finds the form's objects by name.</summary>
[ScriptVisible]
public class UIFrame : CUIComponent
{
    private readonly Dictionary<uint, UIState> m_registedState = [];
    private readonly Stack<UIState> m_stateStack = [];

    public UIConfigLegacy uiConfig => field ??= new UIConfigLegacy(Transform, null);

    public SceneObject? this[string name] => Get(name);

    /// <summary>The place to register states.</summary>
    public virtual void OnInitState() { }

    public void RegisterState(uint stateID, UIState state)
    {
        m_registedState.Add(stateID, state);
        state.OnRegister();
    }

    public void UnregisterState(uint stateID)
    {
        if (m_registedState.Remove(stateID, out var state))
            state.OnRemove();
    }

    /// <summary>Puts a state on top of the stack. One that has entered before, further down, goes on where it is.</summary>
    public UIState? PushState(uint stateID)
    {
        // A state may show the next one whenever it resumes. A frame that ends would never be empty.
        if (!this.Exists())
            return null;

        if (!m_registedState.TryGetValue(stateID, out var state))
        {
            Log.Error("未注册UIState:stateID = " + stateID);
            return null;
        }

        GetTopState()?.OnPause();
        m_stateStack.Push(state);
        if (state.IsEnter)
        {
            state.OnResume();
        }
        else
        {
            state.IsEnter = true;
            state.OnEnter();
        }

        return state;
    }

    public UIState? PopState()
    {
        if (!m_stateStack.TryPop(out var state))
            return null;

        state.IsEnter = false;
        state.OnExit();
        GetTopState()?.OnResume();
        return state;
    }

    public int GetStateCount() => m_stateStack.Count;

    public UIState? GetTopState() => m_stateStack.TryPeek(out var top) ? top : null;

    public SceneObject? Get(string name, bool ignoreNull = false) => uiConfig.Get(name, ignoreNull);

    public T? Get<T>(string name, bool ignoreNull = false) where T : class => uiConfig.Get<T>(name, ignoreNull);

    // The form's first opening initialises the frame, not the waking.
    protected override void OnWake() => OnInitState();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        while (PopState() != null) { }
        foreach (var state in m_registedState.Values)
            state.OnRemove();
        m_registedState.Clear();
    }
}
