using Hushery.Engine;

/// <summary>The pool of an item type. It lives while at least one tag retains it.</summary>
public abstract class BasePool<T> : IPool where T : IPoolItem, new()
{
    protected static BasePool<T>? s_instance;
    protected static uint reqSeq;

    private readonly HashSet<string> mReferenceSet = [];

    static BasePool() => ProcessState.Register(() =>
    {
        s_instance = null;
        reqSeq = 0;
    });

    protected BasePool() => OnCreate();

    public int retainCount => mReferenceSet.Count;

    protected abstract int IdleCount { get; }

    private static BasePool<T> Live =>
        s_instance ?? throw new InvalidOperationException($"Nothing retains the pool of {typeof(T).Name}.");

    public static void Retain(string tag)
    {
        s_instance ??= new ClassPool<T>();
        s_instance.mReferenceSet.Add(tag);
    }

    public static void Release(string tag)
    {
        if (s_instance is not { } pool)
            return;

        pool.mReferenceSet.Remove(tag);
        if (pool.retainCount == 0)
            pool.OnDestroy();
    }

    public static int GetPoolCount() => s_instance?.IdleCount ?? 0;

    public static T Pop() => (T)Live.PopItem();
    public static void Push(T o) => Live.PushItem(o);

    public abstract IPoolItem PopItem();
    public abstract void PushItem(IPoolItem t);

    protected virtual void OnCreate() => s_instance = this;
    protected virtual void OnDestroy() => s_instance = null;
}
