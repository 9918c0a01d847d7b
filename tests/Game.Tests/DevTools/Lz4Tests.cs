/*
 * Runs the LZ4 demo on two small files in a temporary folder and checks round trips, error reports
 * and the full run. Both codec variants must restore the data, and a deliberately wrong
 * decompressor shows that differences are noticed. The folder belongs to one test instance and is
 * deleted in Dispose.
 */
using Hushery.Engine;
using K4os.Compression.LZ4;

namespace Hushery.Game.Tests.DevTools;

public sealed class Lz4Tests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lz4").FullName;

    public Lz4Tests()
    {
        Files.WriteBytes(Path.Combine(folder, "zeros"), new byte[100_000]);
        Files.WriteBytes(Path.Combine(folder, "empty"), []);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void BothVariantsBringEverythingBackAndLeaveTheSwitchAlone(bool is32Bit)
    {
        var codec = new Lz4Blocks(is32Bit);
        Assert.True(Lz4Demo.TestEmpty(codec, codec));
        // The result is the compressed share of the size. A long run of zeros costs about one byte
        // per 255, or 0.004.
        Assert.InRange(Lz4Demo.Test(folder, codec, codec), 0.001, 0.01);
        Lz4Demo.TestUnknownSize(folder, codec, codec);
        // Read as an LZ4 block, 0xFF and 1 announce 16 literals, but a single byte follows.
        Assert.Throws<InvalidDataException>(() => codec.Decompress([0xFF, 1, 2]));
        // The switch is static and would affect other users of the library in the process.
        Assert.False(LZ4Codec.Enforce32);
    }

    [Fact]
    public void ADifferenceIsRaisedWithItsPlace()
    {
        var (codec, faulty) = (new Lz4Blocks(is32Bit: false), new Faulty());
        Assert.EndsWith("differ starting at byte 7", Assert.Throws<InvalidDataException>(() => Lz4Demo.Test(folder, codec, faulty)).Message);
        Assert.EndsWith("zeros failed.", Assert.Throws<InvalidDataException>(() => Lz4Demo.TestUnknownSize(folder, codec, faulty)).Message);
        Assert.False(Lz4Demo.TestEmpty(codec, faulty));
    }

    [Fact]
    public void TheWholeRunEndsWithALineFromTheTerminal()
    {
        Files.WriteBytes(Path.Combine(folder, "zeros"), new byte[(8 << 20) + 5]);
        // Files are read in chunks of 8 MiB, so five bytes more make a second chunk, and the empty
        // file yields none.
        Assert.Equal([8 << 20, 5], Lz4Demo.Read(folder).Select(chunk => chunk.Length));

        var (terminal, typed) = (Console.In, new StringReader("one\ntwo"));
        Console.SetIn(typed);
        try
        {
            new Lz4Demo().Run();
        }
        finally
        {
            // The console input is shared by the process and has to be restored even when the run
            // fails.
            Console.SetIn(terminal);
        }

        // The run consumed exactly one line, which leaves the second unread.
        Assert.Equal("two", typed.ReadToEnd());
    }

    private sealed class Faulty : IBlockDecompressor
    {
        /// <summary>
        /// The input is all zeros, so a single 1 at index 7 is the first difference, the place
        /// named in the message.
        /// </summary>
        public void Decompress(ReadOnlySpan<byte> block, Span<byte> target) => target[7] = 1;

        public byte[] Decompress(ReadOnlySpan<byte> block) => [];
    }
}
