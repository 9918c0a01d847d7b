using System.Numerics;
using Framework;
using Hushery.Engine;

/// <summary>The kind of a pooled template. The pool treats all alike.</summary>
public enum enResourceType;

/// <summary>Keeps instances of templates for reuse. Paths that differ only in letter case name the same template.</summary>
[ScriptVisible]
public partial class CSceneObjectPool : CSingleton<CSceneObjectPool>
{
    private static int s_frameCounter;

    private readonly Dictionary<string, Queue<CPooledSceneObject>> m_pooledSceneObjectMap = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<int, Component?> m_componentMap = [];
    private readonly Dictionary<int, CPooledSceneObject> m_objectScriptMap = [];
    private SceneObject? m_poolRoot;
    private bool m_clearPooledObjects;
    private int m_clearPooledObjectsExecuteFrame;

    /// <summary>Lets a get fall back on idle instances of its reserve template.</summary>
    public bool UseLODObjects;

    // A scene change may have taken it along.
    private Transform PoolRoot
    {
        get
        {
            if (!m_poolRoot.Exists())
                m_poolRoot = new SceneObject("Pool", SceneObject.Find("SceneRoot")?.Transform);
            return m_poolRoot.Transform;
        }
    }

    protected override void Init() => _ = PoolRoot;

    public void Update()
    {
        s_frameCounter++;
        RecycleDue();
        if (m_clearPooledObjects && m_clearPooledObjectsExecuteFrame == s_frameCounter)
        {
            m_clearPooledObjects = false;
            Clear();
        }
    }

    public CPooledSceneObject? GetSceneObject(
        string? path, Vector3 pos, Quaternion rot, enResourceType kind, out bool isInit, string? reserve = null) =>
        GetSceneObject(path, pos, rot, true, out isInit, reserve);

    public CPooledSceneObject? GetSceneObject(string? path, Vector3 pos, Quaternion rot, enResourceType kind, string? reserve = null) =>
        GetSceneObject(path, pos, rot, true, out _, reserve);

    public CPooledSceneObject? GetSceneObject(string? path, Vector3 pos, enResourceType kind, out bool isInit, string? reserve = null) =>
        GetSceneObject(path, pos, Quaternion.Identity, false, out isInit, reserve);

    public CPooledSceneObject? GetSceneObject(string? path, Vector3 pos, enResourceType kind) =>
        GetSceneObject(path, pos, Quaternion.Identity, false, out _, null);

    public CPooledSceneObject? GetSceneObject(string? path, enResourceType kind, string? reserve = null) =>
        GetSceneObject(path, Vector3.Zero, Quaternion.Identity, false, out _, reserve);

    public CPooledSceneObject? GetSceneObject(string? path, enResourceType kind, out bool isInit, string? reserve = null) =>
        GetSceneObject(path, Vector3.Zero, Quaternion.Identity, false, out isInit, reserve);

    public void RecycleSceneObject(CPooledSceneObject? pooledScript) => _RecycleSceneObject(pooledScript, false);

    /// <summary>Takes back an instance that its user has made as good as new.</summary>
    public void RecyclePreparedSceneObject(CPooledSceneObject? pooledScript) => _RecycleSceneObject(pooledScript, true);

    /// <summary>Drops all idle instances in the next update.</summary>
    public void ClearPooledObjects()
    {
        m_clearPooledObjects = true;
        m_clearPooledObjectsExecuteFrame = s_frameCounter + 1;
    }

    /// <summary>Makes instances until the given number is idle.</summary>
    public void PrepareSceneObject(string templateFullPath, enResourceType resourceType, int amount, bool assertNull)
    {
        var idle = QueueOf(templateFullPath);
        for (var missing = amount - idle.Count; missing > 0; missing--)
        {
            if (CreateSceneObject(templateFullPath, Vector3.Zero, Quaternion.Identity, false) is not { } made)
                continue;

            idle.Enqueue(made);
            made.transform!.SetParent(PoolRoot, true);
            made.OnPrepare();
        }
    }

    public CPooledSceneObject? GetPooledGameScript(int instanceId, bool check) => m_objectScriptMap.GetValueOrDefault(instanceId);

    /// <summary>The one component that is remembered for an instance, when it is of this type.</summary>
    public T? GetCachedComponent<T>(CPooledSceneObject? script, bool autoAdd) where T : Component =>
        (T?)GetCachedComponent(script, autoAdd, typeof(T));

    /// <summary>The same for scripts.</summary>
    public Component? GetCachedComponent(CPooledSceneObject? script, bool autoAdd, Type type)
    {
        if (script?.sceneObject is not { } instance || !instance.Exists())
            return null;

        if (!m_componentMap.TryGetValue(instance.Id, out var cached) || (autoAdd && !cached.Exists()))
        {
            cached = instance.Get(type) ?? (autoAdd ? instance.AddComponent(type) : null);
            m_componentMap[instance.Id] = cached;
        }

        return type.IsInstanceOfType(cached) ? cached : null;
    }

    public void UpdateParticleChecker(int maxNum) { }

    private CPooledSceneObject? GetSceneObject(
        string? path, Vector3 pos, Quaternion rot, bool useRotation, out bool isInit, string? reserve)
    {
        isInit = false;
        if (string.IsNullOrEmpty(path))
            return null;

        var found = TakeIdle(QueueOf(path));
        if (found == null && UseLODObjects && !string.IsNullOrEmpty(reserve) && m_pooledSceneObjectMap.TryGetValue(reserve, out var reserved))
            found = TakeIdle(reserved);

        if (found != null)
        {
            var place = found.transform!;
            place.SetParent(null, true);
            place.Position = pos;
            place.Rotation = rot;
            place.LocalScale = found.m_defaultScale;
        }
        else
        {
            found = CreateSceneObject(path, pos, rot, useRotation);
            if (found == null)
                return null;
        }

        isInit = found.m_isInit;
        found.OnGet();
        return found;
    }

    private CPooledSceneObject? CreateSceneObject(string path, Vector3 pos, Quaternion rot, bool useRotation)
    {
        var asset = ABMgr.Instance.LoadImme(null, enResType.eTemplate, path, true);
        if (asset?.resTemplate is not { } template)
            return null;

        var instance = SceneObject.Copy(template, null, new Placement(pos, useRotation ? rot : template.Transform.LocalRotation));
        var made = new CPooledSceneObject();
        made.Initialize(path, instance, asset);
        made.OnCreate();
        m_objectScriptMap[instance.Id] = made;
        return made;
    }

    private void _RecycleSceneObject(CPooledSceneObject? pooledScript, bool setIsInit)
    {
        // Queued twice, it would be handed to two users.
        if (pooledScript is not { m_inUse: true })
            return;

        // After a clear nobody would ever take it out again.
        if (!m_pooledSceneObjectMap.TryGetValue(pooledScript.m_templateKey, out var idle))
        {
            Drop(pooledScript);
            return;
        }

        idle.Enqueue(pooledScript);
        pooledScript.OnRecycle();
        if (pooledScript.sceneObject.Exists())
            pooledScript.transform!.SetParent(PoolRoot, true);
        pooledScript.m_isInit = setIsInit;
    }

    private void Clear()
    {
        ClearDelayRecycleObjectsSync();
        foreach (var idle in m_pooledSceneObjectMap.Values)
        {
            foreach (var pooled in idle)
                pooled.UnInitialize();
        }

        m_pooledSceneObjectMap.Clear();
        m_componentMap.Clear();
        m_objectScriptMap.Clear();
    }

    private Queue<CPooledSceneObject> QueueOf(string path)
    {
        if (!m_pooledSceneObjectMap.TryGetValue(path, out var idle))
            m_pooledSceneObjectMap[path] = idle = [];
        return idle;
    }

    private CPooledSceneObject? TakeIdle(Queue<CPooledSceneObject> idle)
    {
        while (idle.TryDequeue(out var pooled))
        {
            if (pooled.sceneObject.Exists())
                return pooled;
            Drop(pooled);
        }

        return null;
    }

    private void Drop(CPooledSceneObject pooled)
    {
        if (pooled.sceneObject is { } instance)
        {
            m_componentMap.Remove(instance.Id);
            m_objectScriptMap.Remove(instance.Id);
        }

        pooled.UnInitialize();
    }
}
