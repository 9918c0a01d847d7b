/*
 * Ties up to two scrollbars to the view in both directions. A bar's Changed event sets the
 * normalised position, and ShowBars writes position and visible share back to the bars. OnEnable
 * and OnDisable attach and detach the listeners through ListenToBars, and Tell calls ShowBars
 * whenever content or view moved or changed size.
 */
namespace Hushery.Engine;

public enum BarVisibility
{
    Always,

    /// <summary>Hidden while there is nothing to scroll.</summary>
    Hide,

    /// <summary>Hidden likewise, and the viewport takes its room.</summary>
    HideAndWiden,
}

public partial class ScrollView
{
    private Scrollbar? horizontalBar, verticalBar;

    [Setting]
    public Scrollbar? HorizontalBar
    {
        get => horizontalBar;
        set => Change(ref horizontalBar, value, MoveToX);
    }

    [Setting]
    public Scrollbar? VerticalBar
    {
        get => verticalBar;
        set => Change(ref verticalBar, value, MoveToY);
    }

    [Setting] public BarVisibility HorizontalBarVisibility { get; set; }
    [Setting] public BarVisibility VerticalBarVisibility { get; set; }

    /// <summary>Room between the viewport and a bar beside it.</summary>
    [Setting] public float BarSpacing { get; set; }

    private void MoveToX(float value) => NormalizedX = value;
    private void MoveToY(float value) => NormalizedY = value;

    private void Change(ref Scrollbar? bar, Scrollbar? value, Action<float> move)
    {
        if (value == bar)
            return;
        bar?.Changed.Remove(move);
        bar = value;
        // Until the view runs only the field changes; ListenToBars adds the listener on enabling,
        // so adding it here too would double it.
        if (!IsRunning)
            return;
        bar?.Changed.Add(move);
        ShowBars();
    }

    private void ListenToBars(bool listen)
    {
        if (listen)
        {
            horizontalBar?.Changed.Add(MoveToX);
            verticalBar?.Changed.Add(MoveToY);
            ShowBars();
        }
        else
        {
            horizontalBar?.Changed.Remove(MoveToX);
            verticalBar?.Changed.Remove(MoveToY);
        }
    }

    private void ShowBars()
    {
        ShowBar(horizontalBar, 0, HorizontalBarVisibility);
        ShowBar(verticalBar, 1, VerticalBarVisibility);
    }

    private void ShowBar(Scrollbar? bar, int axis, BarVisibility visibility)
    {
        if (!bar.Exists() || !Content.Exists())
            return;
        // Bounds is never smaller than the view, so the share stays at most 1: a view of 200 over
        // content of 800 gives 0.25.
        var (view, content) = (View.Size[axis], Bounds().Size[axis]);
        bar.Show(Normalized(axis) ?? 0, content > 0 ? view / content : 1);
        if (visibility == BarVisibility.Always)
            return;
        var isNeeded = content - view > Tolerance;
        bar.SceneObject.ActiveSelf = isNeeded;
        if (visibility != BarVisibility.HideAndWiden || !Viewport.Exists())
            return;
        // The bar stands at the right or at the bottom.
        var room = isNeeded ? ((RectTransform)bar.Transform).Size[1 - axis] + BarSpacing : 0;
        // A needed bar 20 thick with a spacing of 5 moves the viewport's lower edge to 25 or its
        // right edge to -25; an unneeded one gives 0. The changed view size makes Tell report
        // again in the next frame.
        if (axis == 0)
            Viewport.OffsetMin = Viewport.OffsetMin with { Y = room };
        else
            Viewport.OffsetMax = Viewport.OffsetMax with { X = -room };
    }
}
