namespace Hushery.Engine;

public enum FitMode { None, Min, Preferred }

/// <summary>Makes the object's rectangle as large as its content asks for.</summary>
[RequiresRect]
public class SizeFitter : Component, ILayoutController
{
    private FitMode width, height;

    [Setting]
    public FitMode Width
    {
        get => width;
        set => Change(ref width, value);
    }

    [Setting]
    public FitMode Height
    {
        get => height;
        set => Change(ref height, value);
    }

    private RectTransform Rect => (RectTransform)Transform;

    /// <summary>Fits the object and everything above it that fits its content, the lowest first.</summary>
    public static void RefitUp(Transform? from)
    {
        for (var at = from; at.Exists(); at = at.Parent)
            if (at is RectTransform rect && at.SceneObject.Get<SizeFitter>() != null)
                LayoutQueue.RebuildNow(rect);
    }

    /// <summary>Fits the object and everything active below it that fits its content, the lowest first.</summary>
    public static void RefitBelow(Transform from)
    {
        if (!from.SceneObject.ActiveInTree)
            return;
        for (var i = 0; i < from.ChildCount; i++)
            RefitBelow(from.GetChild(i));
        if (from is RectTransform rect && from.SceneObject.Get<SizeFitter>() is { IsActive: true })
            LayoutQueue.RebuildNow(rect);
    }

    public void PlaceHorizontal() => Fit(0, width);
    public void PlaceVertical() => Fit(1, height);

    protected override void OnEnable() => LayoutQueue.MarkDirty(Rect);
    protected override void OnDisable() => LayoutQueue.MarkDirty(Rect);
    protected override void OnRectChanged() => LayoutQueue.MarkDirty(Rect);

    private void Fit(int axis, FitMode mode)
    {
        if (mode != FitMode.None)
            Rect.SetSize(axis, mode == FitMode.Min ? LayoutSizes.Min(Rect, axis) : LayoutSizes.Preferred(Rect, axis));
    }

    private void Change(ref FitMode current, FitMode value)
    {
        if (value == current)
            return;
        current = value;
        if (IsActive)
            LayoutQueue.MarkDirty(Rect);
    }
}
