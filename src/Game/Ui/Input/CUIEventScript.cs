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
    private float m_downTimestamp;
    private bool wasDragged;

    // Of the press. The click still belongs to it, and comes after the release.
    private int lastFrame;

    /// <summary>Null while the application runs.</summary>
    private float? m_applicationPausedTimestamp;

    private PointerEvent? Press => Time.FrameNumber <= lastFrame ? m_holdPointerEventData : null;

    // For a press that ends with a pause, only the time before that counts.
    private bool IsTap => Press != null && !wasDragged && (m_applicationPausedTimestamp ?? Time.RealTime) - m_downTimestamp < c_holdTimeValue;

    public override void OnClose()
    {
        base.OnClose();
        m_holdPointerEventData = null;
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        (m_holdPointerEventData, m_downTimestamp, lastFrame, wasDragged) = (e, Time.RealTime, int.MaxValue, false);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        ClearInputStatus();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (IsTap && m_closeFormWhenClicked)
            myForm?.Close();
        ClearInputStatus();
    }

    public void OnDragPress(PointerEvent e)
    {
        viewAbove = m_isDispatchDragEventForBelongList ? PointerDispatch.FindHandler<IDrag>(Transform.Parent?.SceneObject) : null;
        PointerDispatch.Send<IDragPress>(viewAbove, e);
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        RecordTouchHandlerID(e, m_instanceID);
        wasDragged = true;
        if (viewAbove != null)
        {
            PointerDispatch.Send<IBeginDrag>(viewAbove, e);
            e.Taken = true;
        }
    }

    public virtual void OnDrag(PointerEvent e)
    {
        RecordTouchHandlerID(e, m_instanceID);
        PointerDispatch.Send<IDrag>(viewAbove, e);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        ClearInputStatus();
        PointerDispatch.Send<IEndDrag>(viewAbove, e, resting: true);
        viewAbove = null;
    }

    /// <summary>Takes the drop, so that nothing above gets it.</summary>
    public void OnDrop(PointerEvent e) { }

    /// <summary>Forgets the press at the end of this frame and tells whether there is one.</summary>
    public bool ClearInputStatus()
    {
        var isDown = Press != null;
        lastFrame = Math.Min(lastFrame, Time.FrameNumber);
        return isDown;
    }

    protected override void OnDisable()
    {
        // A list takes its elements back when they are out of view. The drag that brought them there goes on without them.
        if (viewAbove == null || Press is not { IsDragging: true } drag)
            return;

        drag.Dragged = viewAbove;
        viewAbove = null;
        m_holdPointerEventData = null;
    }

    // A press that outlasts a long pause ends as a click.
    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            m_applicationPausedTimestamp = Time.RealTime;
            return;
        }

        if (Time.RealTime - m_applicationPausedTimestamp >= LongPauseSeconds && Press is { } press)
        {
            OnPointerUp(press);
            OnPointerClick(press);
            OnEndDrag(press);
        }

        m_applicationPausedTimestamp = null;
    }
}
