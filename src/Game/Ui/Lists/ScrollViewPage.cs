using System.Numerics;
using Hushery.Engine;

/// <summary>
/// A horizontal scroll view that comes to rest on whole pages: every active child of its content is one. A quick swipe
/// turns one page, a slow drag goes to the nearest.
/// </summary>
[ScriptVisible]
public class ScrollViewPage : ScrollView
{
    // The part of the remaining way that each frame covers, and the distance at which the page is there.
    private const float GlideStep = 0.35f, Near = 0.01f;
    private const float LeastMove = 0.1f, SwipeSeconds = 0.25f;
    private const int FewPages = 3;

    public bool hasTemplateChild;

    /// <summary>Report the main page even if there are three pages or fewer.</summary>
    [Setting] public bool needUpdate;

    /// <summary>After the last page comes the first.</summary>
    [Setting] public bool needLoop;

    private Action<int, int>? OnRefreshItemDataHandler;
    private Vector2 m_scrollDelta;
    private float lastScrollTime, lastHorizontalNormalizedPosition = -1;
    private int m_index, lastMainPageIndex = -1;

    public Event<int> onPageIndexChange { get; } = new();

    /// <summary>No drag is going on.</summary>
    public bool canAbsorb { get; private set; } = true;

    public int Index
    {
        get => m_index;
        set
        {
            var last = GetCount() - 1;
            var index = value < 0 ? needLoop ? last : 0 : value > last ? needLoop ? 0 : last : value;
            if (index == m_index)
                return;
            m_index = index;
            onPageIndexChange.Invoke(index);
        }
    }

    private float closestHorizontalNormalPosition => Math.Clamp(CalcPerNormalPositionLength() * m_index, 0, 1);

    /// <summary>The handler gets the new and the previous main page, the one nearest to where the view is.</summary>
    public void Init(Action<int, int>? handler, int initDataIndex)
    {
        OnRefreshItemDataHandler = handler;
        ToRefreshItemData(initDataIndex);
    }

    public int GetCount()
    {
        var count = 0;
        for (var i = 0; i < (Content?.ChildCount ?? 0); i++)
        {
            if (Content!.GetChild(i).SceneObject.ActiveSelf)
                count++;
        }

        return count;
    }

    public void MoveToNext() => Index = m_index + 1 < GetCount() ? m_index + 1 : 0;

    public void MoveToL() => Index--;

    public void MoveToIndex(int vIndex) => Index = Math.Min(vIndex, GetCount() - 1);

    public void MoveToIndexNoTween(int vIndex) => MoveToIndex(vIndex);

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (e.Button != PointerButton.Left)
            return;

        canAbsorb = false;
        m_scrollDelta = e.Delta;
        lastScrollTime = Time.GameTime;
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        if (canAbsorb)
            return;

        Stop();
        var move = e.Delta;
        if (move.Length() < LeastMove && Time.GameTime - lastScrollTime < SwipeSeconds)
            move = m_scrollDelta;

        // Less than 45 degrees from the horizontal.
        if (move.Length() > LeastMove && MathF.Abs(move.X) > MathF.Abs(move.Y))
            Index = move.X > 0 ? m_index - 1 : m_index + 1;
        else if (GetCount() > 0)
            Index = NearestPage();
        canAbsorb = true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        canAbsorb = true;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var count = GetCount();
        // Pages may have been hidden or shown since.
        if (count > 0 && m_index != Math.Clamp(m_index, 0, count - 1))
            Index = Math.Clamp(m_index, 0, count - 1);
        if (count > 1 && canAbsorb)
            Glide();
        if (count > FewPages || needUpdate)
            CheckMainPage(count);
    }

    private void Glide()
    {
        var (x, target) = (NormalizedX, closestHorizontalNormalPosition);
        if (x == target)
            return;
        x += (target - x) * GlideStep;
        NormalizedX = MathF.Abs(x - target) <= Near ? target : x;
    }

    private void CheckMainPage(int count)
    {
        var x = NormalizedX;
        if (x == lastHorizontalNormalizedPosition)
            return;
        lastHorizontalNormalizedPosition = x;
        var last = Math.Max(count - 1, 0);
        ToRefreshItemData(Math.Clamp((int)MathF.Round(x * last), 0, last));
    }

    private int NearestPage()
    {
        var (count, length) = (GetCount(), CalcPerNormalPositionLength());
        var best = count - 1;
        for (var i = 0; i < count; i++)
        {
            if (MathF.Abs(length * i - NormalizedX) < MathF.Abs(length * best - NormalizedX))
                best = i;
        }

        return best;
    }

    private float CalcPerNormalPositionLength()
    {
        var count = GetCount();
        return count > 1 ? 1f / (count - 1) : count;
    }

    private void ToRefreshItemData(int curMainPageIndex)
    {
        if (curMainPageIndex == lastMainPageIndex)
            return;
        OnRefreshItemDataHandler?.Invoke(curMainPageIndex, lastMainPageIndex);
        lastMainPageIndex = curMainPageIndex;
    }
}
