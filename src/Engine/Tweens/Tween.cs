namespace Hushery.Engine;

public enum LoopKind { Restart, BackAndForth }

/// <summary>A value on its way to an end value. Made by <see cref="Tweens"/>, which moves it once a frame.</summary>
public abstract class Tween
{
    private readonly float seconds;
    private Ease ease;
    private float delay, elapsed;
    private int loops = 1;
    private LoopKind loopKind;
    private Action? completed, stepped, started;
    private bool hasRun, hasStarted;

    private protected Tween(float seconds) => this.seconds = seconds;

    /// <summary>False once it has completed, was killed or lost its target.</summary>
    public bool IsActive { get; private set; } = true;

    public object? Id { get; private set; }
    public object? Target { get; private set; }

    public Tween SetEase(Ease value) { ease = value; return this; }
    public Tween SetDelay(float value) { delay = value; return this; }

    /// <summary>Plays <paramref name="count"/> times; −1 is endless.</summary>
    public Tween SetLoops(int count, LoopKind kind = LoopKind.Restart) { loops = count; loopKind = kind; return this; }

    /// <summary>An object or text by which <see cref="Tweens.Kill"/> finds this tween.</summary>
    public Tween SetId(object? value) { Id = value; return this; }

    /// <summary>The tween ends silently when its target is destroyed.</summary>
    public Tween SetTarget(object? value) { Target = value; return this; }

    public Tween OnComplete(Action? call) { completed += call; return this; }
    public Tween OnStep(Action? call) { stepped += call; return this; }

    /// <summary>Called after the delay, when the start value has been read.</summary>
    public Tween OnStarted(Action? call) { started += call; return this; }

    /// <summary>Ends the tween where it is, or at its end value with the completion call.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsActive)
            return;
        IsActive = false;
        if (!complete)
            return;
        try
        {
            if (!hasStarted)
                ReadStart();
            Set(EndsAtStart ? 0 : 1);
            completed?.Invoke();
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    internal void Advance(float frameTime)
    {
        if (Target is EngineObject target && !target.Exists())
        {
            IsActive = false;
            return;
        }
        // The first frame shows the start value, however long ago the tween was made.
        if (hasRun)
            elapsed += frameTime;
        hasRun = true;
        if (elapsed < delay)
            return;
        try
        {
            Move(elapsed - delay);
        }
        catch (Exception e)
        {
            IsActive = false;
            Report(e);
        }
    }

    /// <summary>A script that keeps an ended tween, whose calls lead back to that script, would be a cycle that no collector sees whole.</summary>
    internal virtual void LetGo() => Id = Target = completed = stepped = started = null;

    private protected abstract void ReadStart();
    private protected abstract void Set(float part);

    private bool EndsAtStart => loopKind == LoopKind.BackAndForth && loops > 0 && loops % 2 == 0;

    private void Move(float time)
    {
        if (!hasStarted)
        {
            ReadStart();
            hasStarted = true;
            started?.Invoke();
            if (!IsActive)
                return;
        }

        if (seconds <= 0 || (loops >= 0 && time >= seconds * loops))
        {
            Set(EndsAtStart ? 0 : 1);
            stepped?.Invoke();
            if (!IsActive)
                return;
            IsActive = false;
            completed?.Invoke();
            return;
        }

        var rounds = time / seconds;
        var round = MathF.Floor(rounds);
        var part = rounds - round;
        if (loopKind == LoopKind.BackAndForth && round % 2 == 1)
            part = 1 - part;
        Set(Easing.Apply(ease, part));
        stepped?.Invoke();
    }

    private void Report(Exception e) => Log.Exception(e, $"Tween of {Target ?? Id ?? "a value"} failed");
}

internal sealed class Tween<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix) : Tween(seconds)
{
    private T start = default!;

    internal override void LetGo()
    {
        base.LetGo();
        (get, set) = (null!, null!);
    }

    private protected override void ReadStart() => start = get();

    private protected override void Set(float part) => set(part == 1 ? end : part == 0 ? start : mix(start, end, part));
}
