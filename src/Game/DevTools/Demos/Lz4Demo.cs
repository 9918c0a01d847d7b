/*
 * Takes files through a compressor and back to check that the bytes survive. Runlz4 does it for
 * one file and returns a report, while Run goes through a folder with the 32-bit and then the
 * 64-bit codec. Test works on chunks from Read, whose size it knows when decompressing;
 * TestUnknownSize passes whole files and leaves it to the decompressor to find the size. Changed
 * bytes in either one end the run with an exception.
 */
using Hushery.Engine;

/// <summary>Compresses files and back, and compares.</summary>
[ScriptVisible]
public class Lz4Demo : Component
{
    /// <summary>
    /// A chunk is at most 8 MiB, that is 8 * 1024 * 1024 bytes.
    /// </summary>
    private const int ChunkSize = 8388608, Passes = 10, Zeros = 50;

    // Below the program's content unless they are absolute.
    [Setting] internal string file = "t_Localization.bytes";
    [Setting] internal string folder = "shaders";

    public string Runlz4()
    {
        var codec = new Lz4Blocks(is32Bit: !Environment.Is64BitProcess);
        var source = Files.ReadBytes(Path.Combine(Folders.Content, file));
        var block = codec.Compress(source);
        // The rate is the block's length over the source's, so 1000 bytes packed into 250 give
        // 0.25.
        return codec.Decompress(block).SequenceEqual(source)
            ? $"压缩:{file},srcSize={source.Length},decompressSize={block.Length},rate={(double)block.Length / source.Length:0.###}"
            : $"压缩失败:{file}";
    }

    /// <summary>For a terminal: it waits for a line at its end.</summary>
    internal void Run()
    {
        RunVariant(32);
        RunVariant(64);
        Console.ReadLine();
    }

    internal static bool TestEmpty(IBlockCompressor compressor, IBlockDecompressor decompressor) =>
        decompressor.Decompress(compressor.Compress(new byte[Zeros])).Length == Zeros;

    /// <summary>Gives the compressed size as a fraction of the folder's.</summary>
    /// <exception cref="InvalidDataException">A chunk came back changed.</exception>
    internal static double Test(string folder, IBlockCompressor compressor, IBlockDecompressor decompressor)
    {
        long sourceBytes = 0, blockBytes = 0;
        // Read is lazy, so the folder is read anew for each pass and chunks come one at a time.
        // Both sums cover all passes, which leaves the fraction as it would be for one.
        foreach (var chunk in Enumerable.Repeat(folder, Passes).SelectMany(Read))
        {
            // The block gets room for the worst case, as its real length is known only after
            // compressing; just that part is decompressed.
            byte[] block = new byte[compressor.MaxCompressedLength(chunk.Length)], back = new byte[chunk.Length];
            var length = compressor.Compress(chunk, block);
            decompressor.Decompress(block.AsSpan(0, length), back);

            // The common prefix is as long as the chunk when nothing changed; otherwise its length
            // is the index of the first different byte.
            if (chunk.CommonPrefixLength(back) is var same && same < chunk.Length)
                throw new InvalidDataException($"Original bytes and decompressed bytes differ starting at byte {same}");
            sourceBytes += chunk.Length;
            blockBytes += length;
        }

        return (double)blockBytes / sourceBytes;
    }

    /// <exception cref="InvalidDataException">A file came back changed.</exception>
    internal static void TestUnknownSize(string folder, IBlockCompressor compressor, IBlockDecompressor decompressor)
    {
        foreach (var path in Directory.GetFiles(folder))
        {
            var source = Files.ReadBytes(path);
            if (!decompressor.Decompress(compressor.Compress(source)).SequenceEqual(source))
                throw new InvalidDataException($"Compressing/Decompressing {path} failed.");
        }
    }

    /// <summary>The folder's files, each in chunks.</summary>
    internal static IEnumerable<byte[]> Read(string folder)
    {
        foreach (var path in Directory.GetFiles(folder))
        {
            using var stream = File.OpenRead(path);
            // An empty file yields no chunk.
            while (stream.Position < stream.Length)
            {
                // The last chunk takes what is left: a file of 20 MiB gives chunks of 8, 8 and 4.
                var chunk = new byte[Math.Min(stream.Length - stream.Position, ChunkSize)];
                stream.ReadExactly(chunk);
                yield return chunk;
            }
        }
    }

    private void RunVariant(int bits)
    {
        var (codec, path) = (new Lz4Blocks(is32Bit: bits == 32), Path.Combine(Folders.Content, folder));
        TestEmpty(codec, codec);
        Test(path, codec, codec);
        TestUnknownSize(path, codec, codec);
    }
}
