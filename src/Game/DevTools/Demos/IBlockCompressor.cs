public interface IBlockCompressor
{
    int MaxCompressedLength(int sourceLength);

    /// <summary>Gives the length of the block.</summary>
    int Compress(ReadOnlySpan<byte> source, Span<byte> target);

    byte[] Compress(ReadOnlySpan<byte> source);
}
