/*
 * Checks the written form of byte sizes, the number of threads chosen for a device, and the
 * clean-up of directory paths.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class GameUtilityTests : CoreTest
{
    /// <summary>
    /// 1048575 is one byte short of a megabyte, so it stays in KB and rounds up to 1024.00. 1L
    /// &lt;&lt; 61 is 2048 times 2^50, and no unit above PB takes over.
    /// </summary>
    [Theory]
    [InlineData(0, "0.00B")]
    [InlineData(1536, "1.50KB")]
    [InlineData(1048575, "1024.00KB")]
    [InlineData(-2048, "-2.00KB")]
    [InlineData(1L << 61, "2048.00PB")]
    public void SizesAreWrittenWithTheirUnit(long size, string expected) => Assert.Equal(expected, GameUtility.FormatBytes(size));

    /// <summary>
    /// Under low load 8 cores give 4 threads, but 16 give only 6, and little memory lowers 4 to 2.
    /// An explicit Four ignores cores and memory.
    /// </summary>
    [Theory]
    [InlineData(enThreadCount.AutomaticLowLoad, 8, 4096, 4)]
    [InlineData(enThreadCount.AutomaticLowLoad, 16, 4096, 6)]
    [InlineData(enThreadCount.AutomaticLowLoad, 8, 1024, 2)]
    [InlineData(enThreadCount.AutomaticHighLoad, 16, 0, 2)]
    [InlineData(enThreadCount.AutomaticHighLoad, 1, 4096, 0)]
    [InlineData(enThreadCount.Four, 1, 512, 4)]
    public void ThreadsFollowTheDevice(enThreadCount asked, int cores, int memory, int expected)
    {
        Device.Facts = new DeviceFacts { ProcessorCount = cores, MemoryMegabytes = memory };

        Assert.Equal(expected, GameUtility.CalculateThreadCount(asked));
    }

    [Fact]
    public void PathsEndInOneSeparatorAndExist()
    {
        // A pair of equal separators shrinks to one slash, but the mixed pair \/ becomes two.
        Assert.Equal("a/b/c//d", GameUtility.NormalizerDir(@"a//b\\c\/d"));
        Assert.EndsWith("/.data/", GameUtility.WritablePath);
        // Whoever reads the path may write there at once, so the directory has to exist already.
        Assert.True(Directory.Exists(GameUtility.WritablePath));
    }
}
