/*
 * Keeps a table of states by name and, apart from it, a stack of the states entered. Registering
 * only fills the table; Push, PopState and ChangeState work on the stack and call the states'
 * callbacks in a fixed order. The overloads that take a name look it up in the table first.
 * Callbacks run synchronously inside these calls, so a state can read the stack from them.
 */
using System.Reflection;
using Hushery.Engine;

namespace FSM;

/// <summary>Registered states and the stack of those entered.</summary>
public class StateMachine
{
    private readonly Dictionary<string, IState> _registedState = [];
    private readonly Stack<IState> _stateStack = [];

    public int Count => _stateStack.Count;

    /// <summary>The state of the latest change.</summary>
    public IState? tarState { get; private set; }

    /// <summary>The first state registered under a name stays.</summary>
    public void RegisterState(string? name, IState? state)
    {
        if (name != null && state != null)
            _registedState.TryAdd(name, state);
    }

    public void RegisterState<T>(T? state, string? name) where T : IState => RegisterState(name, state);

    /// <summary>Makes and registers one state of every marked class of the module.</summary>
    public ClassEnumerator RegisterStateByAttributes<TAttribute>(Assembly module, params object[] args) where TAttribute : AutoRegisterAttribute
    {
        // Abstract classes are skipped, and only the given module is searched.
        var classes = new ClassEnumerator(typeof(TAttribute), typeof(IState), module);
        foreach (var type in classes.results)
        {
            // The same arguments go to each constructor. A class without a matching one makes
            // CreateInstance throw, and the classes after it aren't registered.
            var state = (IState)Activator.CreateInstance(type, args)!;
            RegisterState(state.name, state);
        }

        return classes;
    }

    /// <summary>
    /// Touches only the table: a state that has been entered stays on the stack and still gets its
    /// callbacks.
    /// </summary>
    public IState? UnregisterState(string? name)
    {
        var state = GetState(name);
        if (state != null)
            _registedState.Remove(name!);
        return state;
    }

    public IState? GetState(string? name) => name == null ? null : _registedState.GetValueOrDefault(name);

    public string? GetStateName(IState? state)
    {
        // Searches by reference, so a state that was pushed without being registered has no name
        // here.
        foreach (var (name, registered) in _registedState)
        {
            if (registered == state)
                return name;
        }

        return null;
    }

    public void Push(IState? state)
    {
        if (state == null)
            return;

        // The old state is told while it is still on top; the new one enters when it is on top
        // already.
        TopState()?.OnStateOverride();
        _stateStack.Push(state);
        state.OnStateEnter();
    }

    public void Push(string? name) => Push(GetState(name));

    public IState? PopState()
    {
        if (!_stateStack.TryPop(out var popped))
            return null;

        // The state is off the stack when it leaves, so TopState then gives the one below, which
        // resumes next.
        popped.OnStateLeave();
        TopState()?.OnStateResume();
        return popped;
    }

    /// <summary>Replaces the current state and gives it back. Changing to the current state leaves and enters it.</summary>
    public IState? ChangeState(IState? state)
    {
        if (state == null)
            return null;

        // Set before the old state leaves, so that its OnStateLeave can see where the game is
        // going.
        tarState = state;
        // Swaps only the top. With A below B, changing to C makes B leave and C enter, while A
        // hears neither resume nor override. On an empty stack this only enters C and returns
        // null.
        if (_stateStack.TryPop(out var left))
            left.OnStateLeave();
        _stateStack.Push(state);
        state.OnStateEnter();
        return left;
    }

    public IState? ChangeState(string? name)
    {
        if (name == null)
            return null;

        if (GetState(name) is { } state)
            return ChangeState(state);

        // An unknown name changes nothing: the current state stays and tarState keeps its value.
        Log.Error("未注册State:" + name);
        return null;
    }

    public IState? TopState() => _stateStack.TryPeek(out var top) ? top : null;

    public string? TopStateName() => GetStateName(TopState());

    public void Clear()
    {
        // Leaves from the top down without resuming the states below. The table is kept, so the
        // states can be entered again.
        while (_stateStack.TryPop(out var state))
            state.OnStateLeave();
    }
}
