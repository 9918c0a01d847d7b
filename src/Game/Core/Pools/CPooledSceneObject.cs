using System.Numerics;
using Hushery.Engine;

/// <summary>What a particle system was set to when its instance was made.</summary>
public readonly record struct ParticleInitState(
    bool EmmitState, float StartSize, float StartLifeTime, float StartSpeed, Vector3 LocalScale, Transform Trans);

/// <summary>One instance of a template that the pool made.</summary>
public class CPooledSceneObject
{
    private readonly List<IPooledBehaviour> m_cachedPooledBehaviours = [];
    private CAsset? bundle;

    public SceneObject? sceneObject { get; private set; }
    public Transform? transform { get; private set; }
    public ParticleSystem[] Particles { get; private set; } = [];
    public ParticleInitState[] ParticleInitStates { get; private set; } = [];
    public MeshRenderer[] MeshRenderers { get; private set; } = [];
    public SkinnedMeshRenderer[] SkinnedRenderers { get; private set; } = [];
    public LineRenderer[] LineRenderers { get; private set; } = [];
    public ClipPlayer? legacyAnim { get; private set; }
    public Animator? stateAnimator { get; private set; }

    public string m_templateKey { get; private set; } = "";
    public Vector3 m_defaultScale { get; private set; }

    /// <summary>New, or prepared by whoever gave it back.</summary>
    public bool m_isInit { get; internal set; }
    public bool m_inUse { get; private set; }

    public void Initialize(string templateKey, SceneObject go, CAsset asset)
    {
        go.GetAllBelow(m_cachedPooledBehaviours);
        bundle = asset;
        asset.Retain(this);

        m_templateKey = templateKey;
        m_defaultScale = go.Transform.LocalScale;
        m_isInit = true;
        m_inUse = false;
        sceneObject = go;
        transform = go.Transform;

        Particles = AllBelow<ParticleSystem>(go);
        ParticleInitStates = Array.ConvertAll(Particles, particles => new ParticleInitState(
            particles.Emits, particles.StartSize, particles.StartLifetime, particles.StartSpeed,
            particles.Transform.LocalScale, particles.Transform));
        SkinnedRenderers = AllBelow<SkinnedMeshRenderer>(go);
        MeshRenderers = Array.FindAll(AllBelow<MeshRenderer>(go), renderer => renderer is not SkinnedMeshRenderer);
        LineRenderers = AllBelow<LineRenderer>(go);
        legacyAnim = go.Get<ClipPlayer>();
        stateAnimator = go.Get<Animator>();
    }

    public void OnCreate()
    {
        foreach (var behaviour in m_cachedPooledBehaviours)
            behaviour.OnCreate();
    }

    public void OnGet()
    {
        sceneObject.SetActiveEx(true);
        foreach (var behaviour in m_cachedPooledBehaviours)
            behaviour.OnGet();
        m_inUse = true;
    }

    public void OnRecycle()
    {
        foreach (var behaviour in m_cachedPooledBehaviours)
            behaviour.OnRecycle();
        sceneObject.SetActiveEx(false);
        m_inUse = false;
    }

    public void OnPrepare() => sceneObject.SetActiveEx(false);

    /// <summary>Ends the instance and lets go of its template.</summary>
    public void UnInitialize()
    {
        if (sceneObject.Exists())
            sceneObject.Destroy();
        sceneObject = null;
        transform = null;
        m_inUse = false;

        bundle?.Release(this, true);
        bundle = null;
    }

    public void PlayAllParticles()
    {
        foreach (var particles in Particles)
            particles.Play(withBelow: false);
    }

    public void StopAllParticles()
    {
        foreach (var particles in Particles)
            particles.Stop(withBelow: false);
    }

    /// <summary>Gives the layer to the object and all below it, but to none that bears the tag.</summary>
    public void SetSceneObjLayerRecursively(SceneObject go, int layer, string tag)
    {
        if (go.Tag != tag)
            go.Layer = layer;
        foreach (var child in go.Transform.Children)
            SetSceneObjLayerRecursively(child.SceneObject, layer, tag);
    }

    public void AddCachedBehaviour(Component? behaviour, bool defaultEnabled)
    {
        if (behaviour is IPooledBehaviour pooled)
            m_cachedPooledBehaviours.Add(pooled);
    }

    public IPooledBehaviour? GetCachedBehaviourByType(Type type, bool canBeSubClass) =>
        m_cachedPooledBehaviours.Find(behaviour => behaviour.GetType() == type || (canBeSubClass && behaviour.GetType().IsSubclassOf(type)));

    public void HideSceneObjWithNoTag(string tag) { }

    private static T[] AllBelow<T>(SceneObject go) where T : class
    {
        var found = new List<T>();
        go.GetAllBelow(found);
        return [.. found];
    }
}
