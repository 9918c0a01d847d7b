/*
 * Keeps a number between Min and Max and places a fill and a handle to match. A press and a drag
 * both end in Follow, which turns the pointer's place into a value; the Value setter then limits
 * it, arranges the parts and tells listeners. The setters of Min, Max and WholeNumbers send the
 * present value through Value again, so they can raise Changed too.
 */
namespace Hushery.Engine;

/// <summary>A value between two bounds, set by dragging a handle along the bar.</summary>
public class Slider : Selectable, IDrag
{
    private float value, min, max = 1;
    private bool wholeNumbers;
    private BarDirection direction;

    public Event<float> Changed { get; } = new();

    /// <summary>Stretched from the bar's start to the value.</summary>
    [Setting] public RectTransform? Fill { get; set; }

    /// <summary>Stands at the value; its parent is the way it can go.</summary>
    [Setting] public RectTransform? Handle { get; set; }

    [Setting]
    public BarDirection Direction
    {
        get => direction;
        set
        {
            direction = value;
            Arrange();
        }
    }

    [Setting]
    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
        }
    }

    [Setting]
    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    [Setting]
    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Value = this.value;
        }
    }

    [Setting]
    public float Value
    {
        get => value;
        set
        {
            // Math.Clamp throws when its bounds are crossed, so the upper one is never below min:
            // setting Min to 5 while Max is still 1 gives 5.
            value = Math.Clamp(value, min, Math.Max(min, max));
            // Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
            if (wholeNumbers)
                value = MathF.Round(value);
            var changed = value != this.value;
            this.value = value;
            // Needed even for an equal value, as a bound may have moved: value 1 goes from the end
            // to the middle when Max changes from 1 to 2.
            Arrange();
            if (changed)
                Changed.Invoke(value);
        }
    }

    /// <summary>
    /// An empty or reversed range counts as 0, which also avoids dividing by zero.
    /// </summary>
    private float Fraction => max > min ? (value - min) / (max - min) : 0;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    protected override void OnEnable()
    {
        base.OnEnable();
        Arrange();
    }

    private void Follow(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !CanAct)
            return;
        var way = (Handle ?? Fill)?.Parent as RectTransform ?? (RectTransform)Transform;
        if (direction.FractionAt(way, e) is { } fraction)
            Value = min + Math.Clamp(fraction, 0, 1) * (max - min);
    }

    private void Arrange()
    {
        if (Fill.Exists())
            direction.Place(Fill, 0, Fraction);
        if (Handle.Exists())
            direction.Place(Handle, Fraction, Fraction);
    }
}
