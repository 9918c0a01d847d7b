using K4os.Compression.LZ4;

/// <summary>LZ4 blocks, in the 32-bit or the 64-bit variant of the codec.</summary>
public sealed class Lz4Blocks(bool is32Bit) : IBlockCompressor, IBlockDecompressor
{
    // No block grows further than this.
    private const int LargestRatio = 256;

    public int MaxCompressedLength(int sourceLength) => LZ4Codec.MaximumOutputSize(sourceLength);

    public int Compress(ReadOnlySpan<byte> source, Span<byte> target)
    {
        using var variant = new Variant(is32Bit);
        return LZ4Codec.Encode(source, target) is >= 0 and var length ? length : throw new ArgumentException("The block doesn't fit.", nameof(target));
    }

    public byte[] Compress(ReadOnlySpan<byte> source)
    {
        var block = new byte[MaxCompressedLength(source.Length)];
        return block[..Compress(source, block)];
    }

    public void Decompress(ReadOnlySpan<byte> block, Span<byte> target)
    {
        using var variant = new Variant(is32Bit);
        if (LZ4Codec.Decode(block, target) != target.Length)
            throw new InvalidDataException("The block is damaged, or of another size.");
    }

    // A block doesn't hold its size, and the codec answers alike for too little room and for damage.
    public byte[] Decompress(ReadOnlySpan<byte> block)
    {
        using var variant = new Variant(is32Bit);
        for (long ratio = 2; ratio <= LargestRatio; ratio *= 2)
        {
            var target = new byte[Math.Min(block.Length * ratio, Array.MaxLength)];
            if (LZ4Codec.Decode(block, target) is >= 0 and var length)
                return target[..length];
        }

        throw new InvalidDataException("The block is damaged.");
    }

    /// <summary>The codec's switch is one for the whole process, so it is put back.</summary>
    private readonly struct Variant : IDisposable
    {
        private readonly bool before = LZ4Codec.Enforce32;

        public Variant(bool is32Bit) => LZ4Codec.Enforce32 = is32Bit;

        public void Dispose() => LZ4Codec.Enforce32 = before;
    }
}
