namespace Hushery.Engine;

/// <summary>Something that goes on over several frames. Routines can wait for it.</summary>
public interface IOperation
{
    bool IsDone { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
