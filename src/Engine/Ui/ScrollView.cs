using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Moves its content behind a view. Wherever code puts the content it stays, unless that leaves the view's bounds:
/// then it is pulled back.
/// </summary>
[RequiresRect]
public partial class ScrollView : Component, IDragPress, IBeginDrag, IDrag, IEndDrag, IScroll
{
    // What a gliding content keeps of its speed after a second.
    private const float GlideKept = 0.135f;
    private const float PullSmoothTime = 0.1f;
    private const float NearlyThere = 0.05f;
    private const float NearlyStill = 1;

    private readonly record struct Sight(Vector2 Position, Vector2 ContentSize, Vector2 ViewSize);

    private Vector2 velocity, lastPosition;
    private Sight? told;

    /// <summary>Gets the normalised position after the content or the view moved or changed its size, whatever the cause.</summary>
    public Event<Vector2> Changed { get; } = new();

    [Setting] public RectTransform? Content { get; set; }

    /// <summary>What the content is seen through; the own rectangle when not set.</summary>
    [Setting] public RectTransform? Viewport { get; set; }
    [Setting] public bool Horizontal { get; set; } = true;
    [Setting] public bool Vertical { get; set; } = true;

    /// <summary>Whether the content glides on after a drag.</summary>
    [Setting] public bool Inertia { get; set; } = true;

    /// <summary>Units for each notch of the mouse wheel.</summary>
    [Setting] public float WheelStep { get; set; } = 80;

    /// <summary>Where content that fits the view comes to rest, from the place that its pivot gives it.</summary>
    public Vector2 RestPosition { get; set; }

    /// <summary>In units for each second. Zero stops the content at once.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    // Lists place their elements in late hooks, and the view has to see the outcome.
    internal override bool RunsLast => true;

    private RectTransform View => Viewport.Exists() ? Viewport : (RectTransform)Transform;

    /// <summary>Stops at once, wherever the content is.</summary>
    public void Stop() => velocity = Vector2.Zero;

    public void OnScroll(PointerEvent e)
    {
        if (!IsActive || !Content.Exists())
            return;
        // An ordinary wheel moves a view that only goes sideways, too.
        var turned = Horizontal && !Vertical && e.Scroll.X == 0 ? new Vector2(e.Scroll.Y, 0) : new(e.Scroll.X, -e.Scroll.Y);
        var step = Only(turned * WheelStep);
        Stop();
        Content.AnchoredPosition += step + WayBack(step);
    }

    protected override void OnEnable()
    {
        told ??= Look();
        ListenToBars(true);
    }

    protected override void OnDisable()
    {
        ListenToBars(false);
        Stop();
        lostTrack = isDragging;
    }

    protected override void OnLateUpdate()
    {
        if (!Content.Exists())
            return;
        var seconds = Time.UnscaledFrameTime;
        if (seconds > 0)
        {
            if (!isDragging)
                Settle(Content, seconds);
            else if (Inertia)
                velocity = Vector2.Lerp(velocity, (Content.AnchoredPosition - lastPosition) / seconds, Math.Min(seconds * 10, 1));
        }
        lastPosition = Content.AnchoredPosition;
        Tell();
    }

    private void Settle(RectTransform content, float seconds)
    {
        var position = content.AnchoredPosition;
        var back = WayBack(Vector2.Zero);
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = velocity[axis];
            if (!Scrolls(axis))
                speed = 0;
            else if (back[axis] != 0)
                PullBack(ref position, axis, back[axis], ref speed, seconds);
            else if (Inertia && MathF.Abs(speed) >= NearlyStill)
                position[axis] += (speed *= MathF.Pow(GlideKept, seconds)) * seconds;
            else
                speed = 0;
            velocity[axis] = speed;
        }
        content.AnchoredPosition = position;
    }

    private static void PullBack(ref Vector2 position, int axis, float way, ref float speed, float seconds)
    {
        if (MathF.Abs(way) < NearlyThere && MathF.Abs(speed) < NearlyStill)
            (position[axis], speed) = (position[axis] + way, 0);
        else
            position[axis] = DampedStep.Next(position[axis], position[axis] + way, ref speed, PullSmoothTime, seconds);
    }

    private void Tell()
    {
        var now = Look();
        if (now == told)
            return;
        // Kept before anyone hears of it: a listener that resizes the content is told in the next frame.
        told = now;
        ShowBars();
        Changed.Invoke(NormalizedPosition);
    }

    private Sight Look() => Content.Exists() ? new(Content.AnchoredPosition, Content.Size, View.Size) : default;
}
