/*
 * Releases waiting comments on a clock and recycles the views that show them. When the interval is
 * over, CustomUpdate picks a lane, and ShowDanmaku gives the next comment to an idle view of that
 * lane or to a new copy. A view that ends comes back through OnItemFinished, which idles it and
 * queues its comment as a repeat. Rising and Scattered use only lane 1.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>The modes, and the clock that starts one comment after another in its lane.</summary>
public partial class DanmakuForm
{
    private const int onceShowNum = 4;
    private const float LaneSeconds = 0.2f;

    private readonly Lane[] lanes = [.. Enumerable.Range(0, onceShowNum).Select(_ => new Lane())];
    private readonly List<DanmakuItemView> mItemList = [];
    private DanmakuMode mType = DanmakuMode.Rising;
    private float mInterval, mTimes;

    /// <summary>The lane that was started last, while comments go across.</summary>
    private int typeIndexOffet;

    /// <summary>A lane at its cap still takes one more.</summary>
    private int LaneCap => mType switch { DanmakuMode.Rising => 8, DanmakuMode.Scattered => 6, _ => 4 };

    public override void CustomUpdate()
    {
        base.CustomUpdate();
        if (InClose || (mTimes += Time.FrameTime) < mInterval)
            return;

        // Across starts lanes 1, 2, 3 and 4 at steps of 0.2 seconds. The tick after them gives
        // lane 0, which shows nothing, and a pause of 3 seconds before lane 1.
        mTimes = 0;
        (mInterval, var lane) = mType switch
        {
            DanmakuMode.Rising => (1.7f, 1),
            DanmakuMode.Scattered => (0.5f, 1),
            _ when typeIndexOffet < onceShowNum => (LaneSeconds, ++typeIndexOffet),
            _ => (3f, typeIndexOffet = 0),
        };
        if (lane > 0)
            ShowDanmaku(lane);
        RequestPageWhenDue();
    }

    private void ChooseMode(DanmakuMode mode)
    {
        if (mode != mType)
        {
            EventDispatcher.Dispatch(EventEnum.DanmakuChangeShowType, null);
            ForgetWhatIsShown();
        }
        if (mode == DanmakuMode.Across)
            typeIndexOffet = 0;
        mType = mode;
        ShowMode();
        // Credits one second towards the interval still running: 1.7 seconds shrink to 0.7, and
        // 0.5 are over at the next frame.
        mTimes = 1;
    }

    private void ShowMode()
    {
        foreach (var (button, mode) in new[] { (Type1Btn, 1), (Type2Btn, 2), (Type3Btn, 3) })
            button.Sprite = ResourceManager.Instance.GetUISprite($"Danmaku/barrage_btn_sort{mode}" + (mode == (int)mType ? "" : $"_{mode}"));
    }

    private void ShowDanmaku(int index)
    {
        var lane = lanes[index - 1];
        // The cap is checked first, so a full lane takes no comment out of the queue.
        if (lane.Shown > LaneCap || mBarrageInfoList.Take() is not { } comment)
            return;

        var isReused = lane.Idle.TryDequeue(out var item);
        item ??= NewItem();
        item.Transform.SetParent(ItemFather.Transform, false);
        if (isReused)
            item.Transform.MoveToFirst();
        item.SceneObject.ActiveSelf = true;

        // The last item may have ended already, or be the very one reused here, so its place is
        // read before Init moves it.
        var (x, y, size) = lane.Last is { } last
            ? (last.GetCurPosX(), last.GetCurPosY(), new Vector2(last.GetItemWidth(), last.GetItemHeight()))
            : (Screen.Width / 2, 0, new(100, 80));
        lane.Last = item;
        lane.Shown++;
        item.Init(mType, index, x, y, comment, size, OnItemFinished);
    }

    private DanmakuItemView NewItem()
    {
        var item = SceneObject.Copy(ItemChild, ItemsPool.Transform).Get<DanmakuItemView>()!;
        mItemList.Add(item);
        return item;
    }

    private void OnItemFinished(DanmakuItemView item, bool finished)
    {
        Idle(item);
        mBarrageInfoList.Repeat(item.GetItemInfo()!);
    }

    private void Idle(DanmakuItemView item)
    {
        item.SceneObject.ActiveSelf = false;
        item.Transform.SetParent(ItemsPool.Transform, false);
        var lane = lanes[item.GetItemIndex() - 1];
        // Items still fading out after a change of mode end when the count is back at 0, and must
        // not push it below.
        lane.Shown = Math.Max(lane.Shown - 1, 0);
        lane.Idle.Enqueue(item);
    }

    private void IdleAllItems()
    {
        foreach (var item in mItemList)
        {
            // Dispose drops the callback first, so these comments don't return to the queue. Only
            // active items are idled, or one could be in its lane's idle queue twice.
            item.Dispose();
            if (item.SceneObject.ActiveSelf)
                Idle(item);
        }
        ForgetWhatIsShown();
    }

    private void ForgetWhatIsShown()
    {
        foreach (var lane in lanes)
            (lane.Last, lane.Shown) = (null, 0);
    }

    private sealed class Lane
    {
        public readonly Queue<DanmakuItemView> Idle = [];
        public DanmakuItemView? Last;
        public int Shown;
    }
}
