/*
 * Holds layout values set by hand and marks the object's rectangle dirty in LayoutQueue whenever
 * they may count differently: on enabling, on disabling and on a changed value while active.
 * LayoutGroup reads IgnoreLayout when it gathers its children, and heeds it only while this
 * component is active.
 */
namespace Hushery.Engine;

/// <summary>Fixed answers for the layout in place of what the object's content would give. Below 0 means "no opinion".</summary>
[RequiresRect]
public class LayoutElement : Component, ILayoutElement
{
    private bool ignoreLayout;
    private float minWidth = -1, preferredWidth = -1, flexibleWidth = -1;
    private float minHeight = -1, preferredHeight = -1, flexibleHeight = -1;
    /// <summary>
    /// One above the 0 of LayoutGroup, so values set here outrank those of a group on the same
    /// object.
    /// </summary>
    private int layoutPriority = 1;

    /// <summary>Groups leave the object where it is.</summary>
    [Setting]
    public bool IgnoreLayout
    {
        get => ignoreLayout;
        set => Change(ref ignoreLayout, value);
    }

    [Setting]
    public float MinWidth
    {
        get => minWidth;
        set => Change(ref minWidth, value);
    }

    [Setting]
    public float PreferredWidth
    {
        get => preferredWidth;
        set => Change(ref preferredWidth, value);
    }

    [Setting]
    public float FlexibleWidth
    {
        get => flexibleWidth;
        set => Change(ref flexibleWidth, value);
    }

    [Setting]
    public float MinHeight
    {
        get => minHeight;
        set => Change(ref minHeight, value);
    }

    [Setting]
    public float PreferredHeight
    {
        get => preferredHeight;
        set => Change(ref preferredHeight, value);
    }

    [Setting]
    public float FlexibleHeight
    {
        get => flexibleHeight;
        set => Change(ref flexibleHeight, value);
    }

    [Setting]
    public int LayoutPriority
    {
        get => layoutPriority;
        set => Change(ref layoutPriority, value);
    }

    /// <summary>
    /// The answers are fixed, so neither pass has anything to work out.
    /// </summary>
    public void InputHorizontal() { }
    public void InputVertical() { }

    protected override void OnEnable() => LayoutQueue.MarkDirty((RectTransform)Transform);
    protected override void OnDisable() => LayoutQueue.MarkDirty((RectTransform)Transform);

    private void Change<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        // While inactive the value is just stored; OnEnable marks the rectangle later, so the
        // change is not lost.
        if (IsActive)
            LayoutQueue.MarkDirty((RectTransform)Transform);
    }
}
