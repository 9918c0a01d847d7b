/*
 * Holds one component for each T in a static slot that Instance fills through Create when nothing
 * alive is in it. The slot is tested before and again inside the lock, so a thread that waited
 * does not create a second one. DestroyInstance runs UnInit before it destroys the component and
 * empties the slot.
 */
using Framework;
using Hushery.Engine;

/// <summary>A component that is looked for in the scene, or else added to one shared object, on first use.</summary>
public abstract class SingletonMono<T> : Component where T : SingletonMono<T>
{
    private const string HolderName = "SingletonManager";

    private static readonly object syslock = new();
    private static T? _instance;

    public static T Instance
    {
        get
        {
            if (!_instance.Exists())
            {
                lock (syslock)
                {
                    if (!_instance.Exists())
                        Create();
                }
            }

            return _instance!;
        }
    }

    public static bool HasInstance => _instance.Exists();

    public static T GetInstance() => Instance;

    public void DestroyInstance()
    {
        if (_instance == null)
            return;

        UnInit();
        Destroy();
        Empty();
    }

    protected override void OnWake()
    {
        Init();
        SceneObject.Keep();
    }

    protected virtual void Init() { }

    protected virtual void UnInit() { }

    private static void Create()
    {
        // The slot may still hold a destroyed component; emptying it first also removes the old
        // note, so T is not listed twice.
        Empty();
        _instance = SceneObject.FindActive<T>() ?? (SceneObject.Find(HolderName) ?? new SceneObject(HolderName)).AddComponent<T>();
        SingletonSlots.Note(typeof(T), () => _instance = null);
    }

    private static void Empty()
    {
        _instance = null;
        SingletonSlots.Forget(typeof(T));
    }
}
