namespace Hushery.Engine;

/// <summary>
/// A list of listeners that run in the order added. One that fails is logged, and the others still run.
/// </summary>
public class Event
{
    private Action? listeners;

    public void Add(Action listener) => listeners += listener;

    /// <summary>Takes out the last equal listener; an absent one changes nothing.</summary>
    public void Remove(Action listener) => listeners -= listener;

    public void Clear() => listeners = null;

    public void Invoke()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception e)
            {
                Log.Exception(e, Listeners.Describe(listener));
            }
        }
    }
}

/// <inheritdoc cref="Event"/>
public class Event<T>
{
    private Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;

    /// <inheritdoc cref="Event.Remove"/>
    public void Remove(Action<T> listener) => listeners -= listener;

    public void Clear() => listeners = null;

    public void Invoke(T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(argument);
            }
            catch (Exception e)
            {
                Log.Exception(e, Listeners.Describe(listener));
            }
        }
    }
}
