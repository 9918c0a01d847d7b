namespace Hushery.Engine;

public enum ClearKind
{
    /// <summary>Keeps what earlier cameras drew.</summary>
    Depth,

    Color,
}
