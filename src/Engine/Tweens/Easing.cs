namespace Hushery.Engine;

/// <summary>How a tween's value moves between its start and its end.</summary>
public enum Ease
{
    OutQuad,
    Linear,
    Flash,
    InQuart,
    OutCubic,
    OutBack,
    InOutBack,
}

public static class Easing
{
    private const float Overshoot = 1.70158f;
    private const float WideOvershoot = Overshoot * 1.525f;

    /// <summary>The part of the way done when the part <paramref name="t"/> (0 to 1) of the time has passed.</summary>
    public static float Apply(Ease ease, float t)
    {
        switch (ease)
        {
            case Ease.Linear or Ease.Flash:
                return t;
            case Ease.InQuart:
                return t * t * t * t;
            case Ease.OutCubic:
                return 1 - (1 - t) * (1 - t) * (1 - t);
            case Ease.OutBack:
                var u = t - 1;
                return 1 + (Overshoot + 1) * u * u * u + Overshoot * u * u;
            case Ease.InOutBack:
                var d = 2 * t;
                if (t < 0.5f)
                    return 0.5f * d * d * ((WideOvershoot + 1) * d - WideOvershoot);
                d -= 2;
                return 0.5f * (d * d * ((WideOvershoot + 1) * d + WideOvershoot) + 2);
            default:
                return 1 - (1 - t) * (1 - t);
        }
    }
}
