/*
 * Wraps C# delegates of zero to three parameters as NativeProxy objects, each made with the name
 * of the interface it stands for. Receive is the way in: it takes the arguments by position, casts
 * them to the delegate's types and hands them to Invoke, whatever the operation's name. It returns
 * null, since an Action yields nothing.
 */
using Hushery.Engine;

/// <summary>Stands on the native side for an object that calls back into the game.</summary>
public static class JAction
{
    /// <summary>
    /// The trailing dollar sign lets each class add just its own part, as in
    /// com.game.gamelib.event.IAction$Zero.
    /// </summary>
    private const string Interface = "com.game.gamelib.event.IAction$";

    public class Zero(Action callback) : NativeProxy(Interface + "Zero")
    {
        private readonly Action m_callback = callback;

        public void Invoke() => m_callback();

        public override object? Receive(string operation, object?[] arguments)
        {
            Invoke();
            return null;
        }
    }

    public class One<T>(Action<T> callback) : NativeProxy(Interface + "One")
    {
        private readonly Action<T> m_callback = callback;

        public void Invoke(T t) => m_callback(t);

        public override object? Receive(string operation, object?[] arguments)
        {
            // The cast unboxes to exactly T: a boxed int fails for a T of long. Null passes for a
            // reference type and throws for a non-nullable value type.
            Invoke((T)arguments[0]!);
            return null;
        }
    }

    public class Two<T1, T2>(Action<T1, T2> callback) : NativeProxy(Interface + "Two")
    {
        private readonly Action<T1, T2> m_callback = callback;

        public void Invoke(T1 t1, T2 t2) => m_callback(t1, t2);

        public override object? Receive(string operation, object?[] arguments)
        {
            Invoke((T1)arguments[0]!, (T2)arguments[1]!);
            return null;
        }
    }

    public class Three<T1, T2, T3>(Action<T1, T2, T3> callback) : NativeProxy(Interface + "Three")
    {
        private readonly Action<T1, T2, T3> m_callback = callback;

        public void Invoke(T1 t1, T2 t2, T3 t3) => m_callback(t1, t2, t3);

        public override object? Receive(string operation, object?[] arguments)
        {
            Invoke((T1)arguments[0]!, (T2)arguments[1]!, (T3)arguments[2]!);
            return null;
        }
    }
}
