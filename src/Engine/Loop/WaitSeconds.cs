namespace Hushery.Engine;

/// <summary>A routine that yields this goes on after some seconds of game time.</summary>
public sealed record WaitSeconds(float Seconds);

/// <summary>The same, whatever the scale of time.</summary>
public sealed record WaitUnscaledSeconds(float Seconds);

/// <summary>A routine that yields this goes on at the end of the frame, after drawing.</summary>
public sealed class WaitEndOfFrame
{
    public static readonly WaitEndOfFrame Instance = new();
}
