namespace Hushery.Packer;

/// <summary>Content that can't be packed, with all its mistakes. What was served stays as it was.</summary>
public sealed class PackException(params IReadOnlyList<Mistake> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<Mistake> Mistakes { get; } = mistakes;
}
