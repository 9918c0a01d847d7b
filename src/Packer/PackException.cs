namespace Hushery.Packer;

/// <summary>Content that can't be packed, with all its mistakes. Nothing has been written.</summary>
public sealed class PackException(params IReadOnlyList<Mistake> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<Mistake> Mistakes { get; } = mistakes;
}
