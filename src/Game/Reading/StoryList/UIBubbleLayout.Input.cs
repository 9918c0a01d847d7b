/*
 * Ties the reader's input to snapping and to the speed of the content. A drag or a press on the
 * scroll bar clears the current snap, and letting go calls for a new snap check. The last pointer
 * data of a drag is kept because the list may shift its content in mid-drag:
 * UpdateAllShownItemsPos then calls EstimateVelocity before the shift and RestartDrag after it,
 * and RestoreDragVelocity later brings the estimated speed back once.
 */
using System.Numerics;
using Hushery.Engine;

namespace StoryEditor;

// Drags, the scroll bar and the wheel. The scroll view beside the list gets the same events and does the moving.
public partial class UIBubbleLayout : IBeginDrag, IDrag, IEndDrag, IScroll
{
    public Action? mOnBeginDragAction, mOnDragingAction, mOnEndDragAction;

    private readonly PointerEvent mPointerEventData = new();
    private ScrollbarPressListener? scrollBarPresses;
    private Vector2 mLastFrameContainerPos, mAdjustedVec;
    private bool mNeedAdjustVec;
    private float? freeWheelStep;
    private float wheelTurned;

    public bool IsDraging { get; private set; }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        IsDraging = true;
        Remember(e);
        ClearSnapData();
        mOnBeginDragAction?.Invoke();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        Remember(e);
        mOnDragingAction?.Invoke();
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        IsDraging = false;
        mOnEndDragAction?.Invoke();
        ForceSnapUpdateCheck();
    }

    /// <summary>A snapping list would pull each notch back, so there a notch glides to the next or previous item.</summary>
    public virtual void OnScroll(PointerEvent e)
    {
        if (!ItemSnapEnable || ItemList.Count == 0)
            return;

        // Touch pads send parts of a notch.
        wheelTurned -= e.Scroll.Y;
        // The cast drops the fraction, which stays in wheelTurned for later events: three events
        // of -0.4 add up to 1.2, giving one notch onward and leaving 0.2.
        var notches = (int)wheelTurned;
        wheelTurned -= notches;
        if (notches == 0)
            return;

        // During a glide, notches count from its target, so quick ones add up: on the way to item
        // 7, one more leads to 8, even if 5 is still the nearest.
        var isGliding = mCurSnapData is { mIsForceSnapTo: true, mSnapStatus: SnapStatus.TargetSet or SnapStatus.Moving };
        SetSnapTargetItemIndex((isGliding ? mCurSnapData.mSnapTargetIndex : CurSnapNearestItemIndex) + notches);
    }

    private void ShareWheel()
    {
        if (ScrollView == null)
            return;

        // Read only once, since later the step may be the 0 set below.
        freeWheelStep ??= ScrollView.WheelStep;
        ScrollView.WheelStep = ItemSnapEnable ? 0 : freeWheelStep.Value;
    }

    private void ListenToScrollBar()
    {
        // A second call must not add the handlers again.
        if (scrollBarPresses != null || ScrollView.VerticalBar?.SceneObject is not { } bar)
            return;

        scrollBarPresses = bar.Get<ScrollbarPressListener>() ?? bar.AddComponent<ScrollbarPressListener>();
        scrollBarPresses.Pressed.Add(ClearSnapData);
        scrollBarPresses.Released.Add(ForceSnapUpdateCheck);
    }

    private void Remember(PointerEvent e) =>
        (mPointerEventData.Position, mPointerEventData.PressHit, mPointerEventData.Hit) = (e.Position, e.PressHit, e.Hit);

    private void EstimateVelocity()
    {
        if (Time.FrameTime > 0)
            mAdjustedVec = (ContainerTrans.AnchoredPosition - mLastFrameContainerPos) / Time.FrameTime;
    }

    // The scroll view counts a drag from where the content stood when it began.
    private void RestartDrag()
    {
        if (!IsDraging)
            return;

        ScrollView.OnBeginDrag(mPointerEventData);
        ScrollView.Velocity = mAdjustedVec;
        mNeedAdjustVec = true;
    }

    private void RestoreDragVelocity()
    {
        // The product is positive only if both speeds point the same way; content that has stopped
        // or turned round keeps its own.
        if (mNeedAdjustVec && ScrollView.Velocity.Y * mAdjustedVec.Y > 0)
            ScrollView.Velocity = mAdjustedVec;
        mNeedAdjustVec = false;
    }
}
