using Hushery.Engine;

namespace Framework;

/// <summary>A component of which the first to wake is the one; a later one switches itself off.</summary>
public abstract class CMonoSingleton<T> : Component where T : CMonoSingleton<T>
{
    private static T? mInstance;

    /// <summary>Null, with a log line, before one has woken: who may be early asks <see cref="HasInstance"/>.</summary>
    public static T Instance
    {
        get
        {
            if (mInstance == null)
                Log.Error("not loaded:" + typeof(T).Name);
            return mInstance!;
        }
    }

    public static bool HasInstance => mInstance != null;

    protected virtual void Init() { }

    protected virtual void UnInit() { }

    protected override void OnWake()
    {
        if (mInstance != null)
        {
            Enabled = false;
            return;
        }

        mInstance = (T)this;
        SingletonSlots.Note(typeof(T), () => mInstance = null);
        Init();
    }

    protected override void OnDestroy() => Leave();

    protected override void OnQuit() => Leave();

    private void Leave()
    {
        if (mInstance != this)
            return;

        UnInit();
        mInstance = null;
        SingletonSlots.Forget(typeof(T));
    }
}
