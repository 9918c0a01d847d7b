namespace Hushery.Engine;

/// <summary>Fades what is drawn on its object and below.</summary>
public interface IFade
{
    float Alpha { get; }

    /// <summary>Whether the fades above it don't count from here on.</summary>
    bool IgnoreParents { get; }
}
