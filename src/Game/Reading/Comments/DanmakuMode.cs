/// <summary>How live comments move.</summary>
public enum DanmakuMode
{
    /// <summary>From right to left, in four lanes.</summary>
    Across = 1,

    /// <summary>Up the right edge, fading on the way.</summary>
    Rising,

    /// <summary>Each stands for a while at a random place.</summary>
    Scattered,
}
