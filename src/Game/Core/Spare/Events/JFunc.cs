/*
 * Wraps C# functions of zero to three parameters as NativeProxy objects that give an answer back.
 * Receive ignores the operation's name, casts the arguments by position, calls Invoke and returns
 * the function's result as an object. An exception from the function isn't caught here, so it
 * leaves through Receive.
 */
using Hushery.Engine;

/// <summary>Stands on the native side for an object that asks the game for a value.</summary>
public static class JFunc
{
    private const string Interface = "com.game.gamelib.event.IFunc$";

    public class Zero<TResult>(Func<TResult> callback) : NativeProxy(Interface + "Zero")
    {
        private readonly Func<TResult> m_callback = callback;

        public TResult Invoke() => m_callback();

        /// <summary>
        /// A value type is boxed on the way out: an int result travels as an object that holds an
        /// int.
        /// </summary>
        public override object? Receive(string operation, object?[] arguments) => Invoke();
    }

    public class One<T, TResult>(Func<T, TResult> callback) : NativeProxy(Interface + "One")
    {
        private readonly Func<T, TResult> m_callback = callback;

        public TResult Invoke(T t) => m_callback(t);

        public override object? Receive(string operation, object?[] arguments) => Invoke((T)arguments[0]!);
    }

    public class Two<T1, T2, TResult>(Func<T1, T2, TResult> callback) : NativeProxy(Interface + "Two")
    {
        private readonly Func<T1, T2, TResult> m_callback = callback;

        public TResult Invoke(T1 t1, T2 t2) => m_callback(t1, t2);

        /// <summary>
        /// Position alone decides which argument is which. Too few entries throw, and surplus ones
        /// are ignored.
        /// </summary>
        public override object? Receive(string operation, object?[] arguments) => Invoke((T1)arguments[0]!, (T2)arguments[1]!);
    }

    public class Three<T1, T2, T3, TResult>(Func<T1, T2, T3, TResult> callback) : NativeProxy(Interface + "Three")
    {
        private readonly Func<T1, T2, T3, TResult> m_callback = callback;

        public TResult Invoke(T1 t1, T2 t2, T3 t3) => m_callback(t1, t2, t3);

        public override object? Receive(string operation, object?[] arguments) =>
            Invoke((T1)arguments[0]!, (T2)arguments[1]!, (T3)arguments[2]!);
    }
}
