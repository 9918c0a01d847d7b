/*
 * Relays the pointer events of one object to delegates that receive that object. A press stores
 * its time and sets m_isDown; release, click, enter and the long-press check in OnFixedUpdate
 * depend on that flag, and a long press swallows the click that follows. m_isDown outlasts the
 * release, because the click comes after it and still needs the flag. The pointer handlers obey
 * the switches in eventActives, while TriggerEvent goes straight to the delegates.
 */
using Hushery.Engine;

public enum UIEventType : uint
{
    OnClick,
    OnDown,
    OnUp,
    OnLongPress,
    OnEnter,
    OnExit,
}

/// <summary>A relay whose events can be switched off one by one, with a pause between clicks and a long press.</summary>
[ScriptVisible]
public class EventTriggerListener : Component, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public delegate void VoidDelegate(SceneObject go);

    public const int TYPE_NUM = 6;
    private const float DefaultLongPressSeconds = 1;

    public VoidDelegate? onClick, onDown, onUp, onEnter, onExit;

    /// <summary>Seconds that must lie between two clicks.</summary>
    [Setting] public float Interval = 0.25f;

    /// <summary>Seconds that make a long press; none below 0.</summary>
    [Setting] public float longPressThreshold = -1;

    /// <summary>Free for the caller.</summary>
    public object? parameter;

    /// <summary>
    /// Indexed by the value of UIEventType, so it needs one entry per member; a value without an
    /// entry makes SetEventEnable and EnableTrigger throw.
    /// </summary>
    private readonly bool[] eventActives = [true, true, true, true, true, true];
    private VoidDelegate? _onLongPress;
    private bool m_isDown, m_isUp, m_isLongPress;
    /// <summary>
    /// Negative infinity lets the first click pass, however long the interval is.
    /// </summary>
    private float m_downTime, m_lastClickTime = float.NegativeInfinity;

    /// <summary>
    /// Assigning, also through +=, arms the long press: a threshold of -1 becomes 1 second, while
    /// 0.5 stays.
    /// </summary>
    public VoidDelegate? onLongPress
    {
        get => _onLongPress;
        set
        {
            _onLongPress = value;
            if (longPressThreshold <= 0)
                longPressThreshold = DefaultLongPressSeconds;
        }
    }

    public static EventTriggerListener Get(SceneObject go) => go.Get<EventTriggerListener>() ?? go.AddComponent<EventTriggerListener>();

    public static EventTriggerListener AddTrigger(SceneObject go) => Get(go);

    /// <summary>Raises an event by hand, whatever the switches say.</summary>
    public static void TriggerEvent(SceneObject? go, UIEventType ev)
    {
        if (!go.Exists())
            return;

        // Get adds a relay where there is none, so the object keeps the component even if nothing
        // listens.
        var relay = Get(go);
        var listeners = ev switch
        {
            UIEventType.OnClick => relay.onClick,
            UIEventType.OnDown => relay.onDown,
            UIEventType.OnUp => relay.onUp,
            UIEventType.OnLongPress => relay.onLongPress,
            UIEventType.OnEnter => relay.onEnter,
            UIEventType.OnExit => relay.onExit,
            _ => null,
        };
        listeners?.Invoke(go);
    }

    public void SetEventEnable(UIEventType type, bool enable) => eventActives[(int)type] = enable;

    public bool EnableTrigger(UIEventType type) => eventActives[(int)type];

    /// <summary>Without effect, like the three below: a relay is ready as it is and makes no sound.</summary>
    public void Init() { }
    public void UnInit() { }
    public void SetAudio(UIEventType type, SoundClip? clip) { }
    public void PlayAudio(UIEventType type) { }

    /// <summary>
    /// Drops a press in progress: its release, click and long press are ignored until the next
    /// press.
    /// </summary>
    public void ResetState() => m_isDown = m_isUp = m_isLongPress = false;

    public void Clear()
    {
        ResetState();
        onClick = onDown = onUp = onEnter = onExit = null;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!EnableTrigger(UIEventType.OnDown))
            return;

        (m_isDown, m_isUp, m_isLongPress, m_downTime) = (true, false, false, Time.GameTime);
        onDown?.Invoke(SceneObject);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!EnableTrigger(UIEventType.OnUp) || !m_isDown)
            return;

        m_isUp = true;
        onUp?.Invoke(SceneObject);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!m_isDown || m_isLongPress || !EnableTrigger(UIEventType.OnClick))
            return;
        // Counted from the last accepted click: with 0.25 and a click at 10.0, one at 10.2 is
        // dropped without delaying the next, so 10.3 passes.
        if (Interval > 0 && Time.GameTime - m_lastClickTime < Interval)
            return;

        m_lastClickTime = Time.GameTime;
        onClick?.Invoke(SceneObject);
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (EnableTrigger(UIEventType.OnEnter) && m_isDown)
            onEnter?.Invoke(SceneObject);
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (EnableTrigger(UIEventType.OnExit))
            onExit?.Invoke(SceneObject);
    }

    protected override void OnFixedUpdate()
    {
        if (longPressThreshold <= 0 || !m_isDown || m_isUp || m_isLongPress || Time.GameTime - m_downTime < longPressThreshold)
            return;

        // Set before the callback, so that one press raises it once and its click stays blocked
        // even if the callback throws.
        m_isLongPress = true;
        _onLongPress?.Invoke(SceneObject);
    }
}
