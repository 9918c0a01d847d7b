/// <summary>Both ways raise <see cref="InvalidDataException"/> for a damaged block.</summary>
public interface IBlockDecompressor
{
    /// <summary>The target is as long as the source was.</summary>
    void Decompress(ReadOnlySpan<byte> block, Span<byte> target);

    byte[] Decompress(ReadOnlySpan<byte> block);
}
