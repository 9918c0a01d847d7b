namespace Hushery.Engine;

/// <summary>Shows which part of something is in view, and moves it when dragged.</summary>
public class Scrollbar : Selectable, IDrag
{
    private const float LeastLength = 64;

    private float value, size = 0.2f;
    private float grip;
    private BarDirection direction;

    public Event<float> Changed { get; } = new();

    /// <summary>As long as the visible part, but not too short to hold; its parent is the way it can go.</summary>
    [Setting] public RectTransform? Handle { get; set; }

    [Setting]
    public BarDirection Direction
    {
        get => direction;
        set
        {
            if (value == direction)
                return;
            direction = value;
            Arrange();
        }
    }

    /// <summary>0 at the start of the bar, 1 at its end.</summary>
    [Setting]
    public float Value
    {
        get => value;
        set
        {
            if (Show(value, size))
                Changed.Invoke(this.value);
        }
    }

    /// <summary>The visible part of the whole.</summary>
    [Setting]
    public float Size
    {
        get => size;
        set => Show(this.value, value);
    }

    // Parts of the way that it can go.
    private float HandleStart => value * (1 - HandleLength);
    private float HandleLength => Handle?.Parent is RectTransform way ? Math.Max(size, Math.Min(LeastLength / way.Size[direction.Axis()], 0.5f)) : size;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (PointerFraction(e) is not { } pointer)
            return;

        // A press beside the handle brings its middle there.
        if (pointer < HandleStart || pointer > HandleStart + HandleLength)
            MoveHandle(pointer - HandleLength / 2);
        grip = pointer - HandleStart;
    }

    public void OnDrag(PointerEvent e)
    {
        if (PointerFraction(e) is { } pointer)
            MoveHandle(pointer - grip);
    }

    /// <summary>Changes what the bar shows without telling listeners. Answers whether the value changed.</summary>
    internal bool Show(float value, float size)
    {
        value = Math.Clamp(value, 0, 1);
        size = Math.Clamp(size, 0, 1);
        var valueChanged = value != this.value;
        if (!valueChanged && size == this.size)
            return false;
        (this.value, this.size) = (value, size);
        Arrange();
        return valueChanged;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Arrange();
    }

    protected override void OnRectChanged() => Arrange();

    private float? PointerFraction(PointerEvent e) =>
        e.Button == PointerButton.Left && CanAct && Handle?.Parent is RectTransform way ? direction.FractionAt(way, e) : null;

    private void MoveHandle(float start)
    {
        if (HandleLength < 1)
            Value = start / (1 - HandleLength);
    }

    private void Arrange()
    {
        if (Handle.Exists())
            direction.Place(Handle, HandleStart, HandleStart + HandleLength);
    }
}
