namespace Hushery.Engine;

/// <summary>A value drawn to a target as fast as possible without overshooting.</summary>
public static class DampedStep
{
    /// <summary>The value after <paramref name="seconds"/>, about <paramref name="smoothTime"/> of which bring it near the target.</summary>
    public static float Next(float value, float target, ref float velocity, float smoothTime, float seconds)
    {
        var w = 2 / smoothTime;
        var distance = value - target;
        var change = (velocity + w * distance) * seconds;
        var decay = MathF.Exp(-w * seconds);
        velocity = (velocity - w * change) * decay;
        return target + (distance + change) * decay;
    }
}
