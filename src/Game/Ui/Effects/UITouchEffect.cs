/*
 * Answers each touch with a particle effect taken from a small ring of instances. GetEffect adds
 * an instance for each touch until maxEffectNum is reached, then reuses them in order.
 * m_useEffects holds the indices of those playing, and CustomUpdate hides each when its time is
 * up. Initialize has to run before the first touch, as it sizes the arrays.
 */
using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>Plays a particle effect wherever the screen is touched, with a few instances that take turns.</summary>
[ScriptVisible]
public class UITouchEffect : CUIComponent
{
    private const float PlaySeconds = 1;

    [Setting(Required = true)] public SceneObject effectTemplate = null!;

    /// <summary>Most instances alive at once.</summary>
    [Setting] public int maxEffectNum = 5;

    /// <summary>
    /// Shares its index with m_effects; maxEffectNum sets the length of both, so it has to be final
    /// before Initialize.
    /// </summary>
    private float[] m_effectPlayTime = [];
    private ParticleSystem[] m_effects = [];
    private int m_effectSpawnNum;
    private int m_effectPlayIndex;

    /// <summary>The instances that play, oldest first.</summary>
    private Queue<int> m_useEffects = [];

    public override void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        m_customUpdateFlags |= enCustomUpdateFlag.eUpdate;
        m_effectPlayTime = new float[maxEffectNum];
        m_effects = new ParticleSystem[maxEffectNum];
        m_useEffects = new Queue<int>(maxEffectNum);
        m_effectSpawnNum = m_effectPlayIndex = 0;
        base.Initialize(formScript);
    }

    public override void CustomUpdate()
    {
        base.CustomUpdate();
        // The queue is in order of start, so the first that still plays ends the loop. Starts at
        // 10.0 and 10.4 are hidden from 11.0 and 11.4 on.
        while (m_useEffects.TryPeek(out var oldest) && Time.GameTime - m_effectPlayTime[oldest] >= PlaySeconds)
            Show(m_useEffects.Dequeue(), false);
    }

    protected override void OnEnable() => EventSystem.TouchBegan += OnTouchStart;

    protected override void OnDisable()
    {
        EventSystem.TouchBegan -= OnTouchStart;
        // Hidden instances stay in m_effects for the next touches.
        while (m_useEffects.TryDequeue(out var playing))
            Show(playing, false);
    }

    private void OnTouchStart(Vector2 position)
    {
        var place = CUIUtility.ScreenToWorldPoint(CUIManager.Instance.uiCamera, position, 0);
        var effect = GetEffect();
        // Keeps the effect at this object's own depth.
        effect.Transform.Position = place with { Z = Transform.Position.Z };
        effect.Play();
    }

    private ParticleSystem GetEffect()
    {
        if (m_effectSpawnNum < maxEffectNum)
            m_effects[m_effectSpawnNum++] = SceneObject.Copy(effectTemplate, Transform).GetBelow<ParticleSystem>()!;
        // With five instances, the sixth touch takes index 0 again. When all are playing, that is
        // also the oldest in the queue, so removing the front entry keeps an index from being
        // queued twice.
        if (m_effectPlayIndex >= m_effectSpawnNum)
            m_effectPlayIndex = 0;
        // All are playing: the oldest goes on at the new place.
        if (m_useEffects.Count == m_effectSpawnNum)
            m_useEffects.Dequeue();

        var index = m_effectPlayIndex++;
        m_useEffects.Enqueue(index);
        m_effectPlayTime[index] = Time.GameTime;
        Show(index, true);
        return m_effects[index];
    }

    private void Show(int index, bool visible)
    {
        if (m_effects[index].Exists())
            m_effects[index].SceneObject.SetActiveEx(visible);
    }
}
