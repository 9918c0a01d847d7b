using System.Numerics;
using Hushery.Engine;

namespace StoryEditor;

// Once the list has nearly stopped, the item nearest to a line across the viewport is brought onto it.
public partial class UIBubbleLayout
{
    // How far the content may be pulled over an end and still snap.
    private const float EdgeTolerance = 3;

    /// <summary>Y is the line's place, as a part of the viewport's height from its bottom.</summary>
    [Setting] public Vector2 mViewPortSnapPivot;

    /// <summary>Y is the point of an item that meets the line, as a part of its height from its bottom.</summary>
    [Setting] public Vector2 mItemSnapPivot;

    public Action<UIBubbleLayout, UIBubbleItem>? mOnSnapItemFinished, mOnSnapNearestChanged;

    private readonly SnapData mCurSnapData = new();
    private float mSmoothDumpVel;
    private float mLastSnapCheckY;
    private int mLeftSnapUpdateExtraCount = 1;

    [Setting]
    public bool ItemSnapEnable
    {
        get;
        set
        {
            field = value;
            ShareWheel();
        }
    }

    /// <summary>The speed of a glide towards an item that is not shown yet, in units for each second.</summary>
    public float SnapMoveDefaultMaxAbsVec { get; set; } = 3400;

    public int CurSnapNearestItemIndex { get; private set; } = -1;

    private float FarthestContentPos => ContainerTrans.Size.Y - ViewPortHeight;

    private bool CanSnap =>
        !IsDraging && scrollBarPresses?.IsHeld != true && FarthestContentPos > 0 && MathF.Abs(ScrollView.Velocity.Y) <= tuning.mSnapVecThreshold
        && ContainerTrans.AnchoredPosition.Y is >= -EdgeTolerance and var y && y <= FarthestContentPos + EdgeTolerance;

    /// <summary>Glides to the item, at the usual speed unless one above 0 is given.</summary>
    public void SetSnapTargetItemIndex(int itemIndex, float moveMaxAbsVec = -1)
    {
        ScrollView.Stop();
        mCurSnapData.Aim(Bounded(itemIndex), isForced: true);
        mCurSnapData.mMoveMaxAbsVec = moveMaxAbsVec;
    }

    public void FinishSnapImmediately() => UpdateSnapMove(immediate: true, forceSendEvent: false);

    public void ClearSnapData() => mCurSnapData.Clear();

    /// <summary>Has the nearest item looked for, although the content did not move.</summary>
    public void ForceSnapUpdateCheck() => mLeftSnapUpdateExtraCount = Math.Max(mLeftSnapUpdateExtraCount, 1);

    /// <summary>Works out <see cref="UIBubbleItem.DistanceWithViewPortSnapCenter"/> for the shown items.</summary>
    public void UpdateAllShownItemSnapData()
    {
        if (!ItemSnapEnable)
            return;

        foreach (var item in ItemList)
            item.DistanceWithViewPortSnapCenter = DistanceToLine(item);
    }

    // From each item's own top, so that the spacing above it counts.
    private float DistanceToLine(UIBubbleItem item) =>
        -(1 - mViewPortSnapPivot.Y) * ViewPortHeight - (TopOf(item) - item.GetHeight() * (1 - mItemSnapPivot.Y));

    private void UpdateSnapMove(bool immediate, bool forceSendEvent)
    {
        if (!ItemSnapEnable || ItemList.Count == 0)
            return;

        UpdateNearest(forceSendEvent);
        if (!CanSnap)
        {
            ClearSnapData();
            return;
        }

        UpdateCurSnapData();
        if (mCurSnapData.mSnapStatus == SnapStatus.Moving)
            MoveTowardsTarget(immediate);
    }

    private void UpdateNearest(bool forceSendEvent)
    {
        var y = ContainerTrans.AnchoredPosition.Y;
        if (y == mLastSnapCheckY)
        {
            if (mLeftSnapUpdateExtraCount <= 0)
                return;
            mLeftSnapUpdateExtraCount--;
        }

        mLastSnapCheckY = y;
        var (nearest, least) = (ItemList[0], float.PositiveInfinity);
        foreach (var item in ItemList)
        {
            var distance = MathF.Abs(DistanceToLine(item));
            if (distance >= least)
                break;
            (nearest, least) = (item, distance);
        }

        var hasChanged = nearest.ItemIndex != CurSnapNearestItemIndex;
        CurSnapNearestItemIndex = nearest.ItemIndex;
        if (hasChanged || forceSendEvent)
            mOnSnapNearestChanged?.Invoke(this, nearest);
    }

    private void UpdateCurSnapData()
    {
        var snap = mCurSnapData;
        if (snap is { mSnapStatus: SnapStatus.Moving, mIsForceSnapTo: true })
        {
            if (snap.mIsTempTarget && GetShownItemNearestItemIndex(snap.mSnapTargetIndex)?.ItemIndex != snap.mTempTargetIndex)
                BeginMove();
            return;
        }

        if (snap.mSnapStatus is SnapStatus.Moving or SnapStatus.Finished && snap.mSnapTargetIndex != CurSnapNearestItemIndex)
            snap.mSnapStatus = SnapStatus.NoTarget;
        if (snap.mSnapStatus == SnapStatus.NoTarget && GetShownItemByItemIndex(CurSnapNearestItemIndex) != null)
            snap.Aim(CurSnapNearestItemIndex, isForced: false);
        if (snap.mSnapStatus == SnapStatus.TargetSet)
            BeginMove();
    }

    // A target that is not shown is reached in hops, each to the shown item that is nearest to it.
    private void BeginMove()
    {
        if (GetShownItemNearestItemIndex(mCurSnapData.mSnapTargetIndex) is not { } item)
        {
            ClearSnapData();
            return;
        }

        UpdateAllShownItemSnapData();
        mCurSnapData.Begin(item.ItemIndex, item.DistanceWithViewPortSnapCenter);
    }

    private void MoveTowardsTarget(bool immediate)
    {
        ScrollView.Stop();
        var snap = mCurSnapData;
        var (old, target) = (snap.mCurSnapVal, snap.mTargetSnapVal);
        if (snap.mIsTempTarget)
        {
            var speed = snap.mMoveMaxAbsVec > 0 ? snap.mMoveMaxAbsVec : SnapMoveDefaultMaxAbsVec;
            mSmoothDumpVel = speed * MathF.Sign(target);
            snap.mCurSnapVal += MathF.CopySign(Math.Min(MathF.Abs(target - old), speed * Time.FrameTime), target - old);
        }
        else
        {
            if (mSmoothDumpVel * target < 0)
                mSmoothDumpVel = 0;
            snap.mCurSnapVal = DampedStep.Next(old, target, ref mSmoothDumpVel, Math.Max(tuning.mSmoothDumpRate, 1e-4f), Time.FrameTime);
            // The speed of a glide must not carry the list past its item.
            if ((target - old) * (target - snap.mCurSnapVal) <= 0)
                (snap.mCurSnapVal, mSmoothDumpVel) = (target, 0);
        }

        // A slow frame can cover a whole hop: the glide ends there only when no further item has come since.
        var isThere = immediate || MathF.Abs(target - (snap.mIsTempTarget ? old : snap.mCurSnapVal)) < tuning.mSnapFinishThreshold;
        var position = ContainerTrans.AnchoredPosition3D;
        SetContentPos(position with { Y = Math.Clamp(position.Y + ((isThere ? target : snap.mCurSnapVal) - old), 0, FarthestContentPos) });
        if (!isThere)
            return;

        snap.mSnapStatus = SnapStatus.Finished;
        UpdateNearest(forceSendEvent: false);
        if (GetShownItemByItemIndex(CurSnapNearestItemIndex) is { } item)
            mOnSnapItemFinished?.Invoke(this, item);
    }
}
