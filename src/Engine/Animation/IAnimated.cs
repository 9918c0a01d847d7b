namespace Hushery.Engine;

/// <summary>Something that <see cref="Animations"/> moves on for as long as it plays.</summary>
internal interface IAnimated
{
    bool IsPlaying { get; }
    void Advance(float seconds);
}
