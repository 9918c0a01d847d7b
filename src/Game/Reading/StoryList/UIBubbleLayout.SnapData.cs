namespace StoryEditor;

public partial class UIBubbleLayout
{
    private enum SnapStatus { NoTarget, TargetSet, Moving, Finished }

    /// <summary>The snap in progress. Its way is counted in distances, which stay true when the content is shifted.</summary>
    private sealed class SnapData
    {
        public SnapStatus mSnapStatus;
        public int mSnapTargetIndex;

        /// <summary>The distance to go, and how much of it is gone.</summary>
        public float mTargetSnapVal, mCurSnapVal;

        /// <summary>The target was asked for; otherwise it is whichever item is nearest.</summary>
        public bool mIsForceSnapTo;

        /// <summary>The move heads for a shown item on the way to the target.</summary>
        public bool mIsTempTarget;
        public int mTempTargetIndex = -1;
        public float mMoveMaxAbsVec = -1;

        public void Clear() => (mSnapStatus, mIsForceSnapTo, mTempTargetIndex, mMoveMaxAbsVec) = (SnapStatus.NoTarget, false, -1, -1);

        public void Aim(int index, bool isForced) => (mSnapStatus, mSnapTargetIndex, mIsForceSnapTo) = (SnapStatus.TargetSet, index, isForced);

        public void Begin(int index, float distance)
        {
            (mSnapStatus, mTargetSnapVal, mCurSnapVal) = (SnapStatus.Moving, distance, 0);
            (mIsTempTarget, mTempTargetIndex) = (index != mSnapTargetIndex, index);
        }
    }
}
