using Hushery.Engine;

namespace Framework;

/// <summary>A plain object of which the process keeps one, made on first use.</summary>
public abstract class CSingleton<T> where T : CSingleton<T>, new()
{
    private static readonly object _lock = new();
    private static T? s_instance;

    protected CSingleton() { }

    public static T Instance
    {
        get
        {
            if (s_instance == null)
            {
                lock (_lock)
                    CreateInstance();
            }

            return s_instance!;
        }
    }

    public static T GetInstance() => Instance;

    public static bool HasInstance() => s_instance != null;

    public static void CreateInstance()
    {
        if (s_instance != null)
            return;

        // The slot is filled first: Init may reach for its own instance.
        s_instance = new T();
        SingletonSlots.Note(typeof(T), () => s_instance = null);
        s_instance.Init();
    }

    public static void DestroyInstance()
    {
        if (s_instance == null)
            return;

        s_instance.UnInit();
        s_instance = null;
        SingletonSlots.Forget(typeof(T));
    }

    public static void CheckDestroy()
    {
        if (s_instance != null)
            Log.Error("实例未销毁:" + typeof(T).Name);
    }

    protected virtual void Init() { }

    protected virtual void UnInit() { }
}
