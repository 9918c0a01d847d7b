using Hushery.Engine;

namespace GameLogic.Pool;

public interface IObjPoolCtrl
{
    void Release(PooledClassObject obj);
}

public abstract class ClassObjPoolBase : IObjPoolCtrl
{
    protected readonly List<PooledClassObject> pool = new(128);
    protected uint reqSeq;

    public int capacity
    {
        get => pool.Capacity;
        set => pool.Capacity = value;
    }

    public abstract void Release(PooledClassObject obj);
}

/// <summary>One pool for each type, for the whole process. Hands out what was released last.</summary>
public class ClassObjPool<T> : ClassObjPoolBase where T : PooledClassObject, new()
{
    private static ClassObjPool<T>? instance;

    static ClassObjPool() => ProcessState.Register(() => instance = null);

    private static ClassObjPool<T> Live => instance ??= new ClassObjPool<T>();

    public static uint NewSeq() => ++Live.reqSeq;

    public static T Get()
    {
        var idle = Live.pool;
        T obj;
        if (idle.Count > 0)
        {
            obj = (T)idle[^1];
            idle.RemoveAt(idle.Count - 1);
        }
        else
        {
            obj = new T();
        }

        obj.usingSeq = NewSeq();
        obj.holder = Live;
        obj.OnUse();
        return obj;
    }

    public override void Release(PooledClassObject obj)
    {
        obj.usingSeq = 0;
        obj.holder = null;
        pool.Add(obj);
    }
}
