using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>
/// Follows press, hold and drag on its object, and can close the form with a click. What is dragged goes on to the view
/// above, so that lists of such objects scroll.
/// </summary>
[ScriptVisible]
public class CUIEventScript : CUIInputHandler, IPointerClick, IDragPress, IBeginDrag, IDrag, IEndDrag, IDrop
{
    private const float c_holdTimeValue = 1;
    private const float LongPauseSeconds = 2;

    [Setting] public bool m_closeFormWhenClicked;
    [Setting] public bool m_isDispatchDragEventForBelongList = true;

    private SceneObject? viewAbove;
    private PointerEvent? m_holdPointerEventData;
    private Vector2 m_downPosition;
    private float m_downTimestamp, m_applicationPausedTimestamp;
    private bool m_isDown, m_isHold, m_canClickOrHold, m_needClearInputStatus, m_isApplicationPaused;

    public override void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        m_customUpdateFlags |= enCustomUpdateFlag.eAll;
        base.Initialize(formScript);
    }

    public override void UnInitialize()
    {
        m_holdPointerEventData = null;
        base.UnInitialize();
    }

    public override void OnClose()
    {
        base.OnClose();
        ExecuteClearInputStatus();
    }

    public override void CustomUpdate()
    {
        if (m_needClearInputStatus || !m_isDown || m_isHold || !m_canClickOrHold || Time.RealTime - m_downTimestamp < c_holdTimeValue)
            return;

        m_isHold = true;
        m_canClickOrHold = false;
    }

    // After the click, which still needs to know about the press.
    public override void CustomLateUpdate()
    {
        if (m_needClearInputStatus)
            ExecuteClearInputStatus();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        (m_isDown, m_isHold, m_canClickOrHold, m_needClearInputStatus) = (true, false, true, false);
        (m_downTimestamp, m_downPosition, m_holdPointerEventData) = (Time.RealTime, e.Position, e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        m_needClearInputStatus = true;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (m_canClickOrHold && m_closeFormWhenClicked)
            myForm?.Close();
        m_needClearInputStatus = true;
    }

    public void OnDragPress(PointerEvent e)
    {
        viewAbove = m_isDispatchDragEventForBelongList ? PointerDispatch.FindHandler<IDrag>(Transform.Parent?.SceneObject) : null;
        PointerDispatch.Send<IDragPress>(viewAbove, e);
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        RecordTouchHandlerID(e, m_instanceID);
        m_canClickOrHold = false;
        if (viewAbove != null)
        {
            PointerDispatch.Send<IBeginDrag>(viewAbove, e);
            e.Taken = true;
        }
    }

    public virtual void OnDrag(PointerEvent e)
    {
        RecordTouchHandlerID(e, m_instanceID);
        m_canClickOrHold = false;
        PointerDispatch.Send<IDrag>(viewAbove, e);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        m_canClickOrHold = false;
        m_needClearInputStatus = true;
        PointerDispatch.Send<IEndDrag>(viewAbove, e, resting: true);
        viewAbove = null;
    }

    /// <summary>Takes the drop, so that nothing above gets it.</summary>
    public void OnDrop(PointerEvent e) { }

    /// <summary>Forgets the press at the end of this frame and tells whether there is one.</summary>
    public bool ClearInputStatus()
    {
        m_needClearInputStatus = true;
        return m_isDown;
    }

    protected override void OnDisable()
    {
        // A list takes its elements back when they are out of view. The drag that brought them there goes on without them.
        if (viewAbove != null && m_holdPointerEventData is { IsDragging: true } drag)
        {
            drag.Dragged = viewAbove;
            viewAbove = null;
            m_needClearInputStatus = true;
        }

        if (m_needClearInputStatus)
            ExecuteClearInputStatus();
    }

    // A press that outlasts a long pause ends as a click.
    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            (m_isApplicationPaused, m_applicationPausedTimestamp) = (true, Time.RealTime);
            return;
        }

        if (m_isApplicationPaused && Time.RealTime - m_applicationPausedTimestamp >= LongPauseSeconds
            && m_isDown && m_holdPointerEventData is { } press)
        {
            OnPointerUp(press);
            OnPointerClick(press);
            OnEndDrag(press);
        }

        (m_isApplicationPaused, m_applicationPausedTimestamp) = (false, 0);
    }

    private void ExecuteClearInputStatus()
    {
        m_isDown = m_isHold = m_canClickOrHold = m_needClearInputStatus = false;
        (m_downTimestamp, m_downPosition, m_holdPointerEventData) = (0, default, null);
    }
}
