/*
 * Pins the binary layout of AbResConfig and its behaviour on damaged input. The hex constants are
 * put together into whole indexes, which are compared with what Write produces and handed to Read.
 * Damaged variants must fail with a certain exception, or not at all, without allocating much
 * memory.
 */
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Content.Roots;

public class IndexTests : CoreTest
{
    /// <summary>
    /// Strings carry a length prefix and numbers are written low byte first, as BinaryWriter does.
    /// The size 300 thus ends an entry as 2C010000.
    /// </summary>
    private const string Head = "0173" + "02000000" + "01000000";
    private const string EntryHead = "04612E6162" + "0168" + "03000000" + "FEFFFFFF";
    private const string Entry = EntryHead + "02000000" + "0178" + "02C3A9" + "01000000" + "0162" + "2C010000";

    [Fact]
    public void TheIndexIsWrittenAndReadInItsFixedLayout()
    {
        var written = new AbResConfig { lastModify = "s", abConfItems = [new("a.ab", "h", enResType.eAudio, uint.MaxValue - 1, 300, ["x", "é"], ["b"])] };
        var file = new MemoryStream();
        written.Write(new BinaryWriter(file));
        Assert.Equal(Head + Entry, Convert.ToHexString(file.ToArray()));

        var read = new AbResConfig();
        // The two extra bytes at the end must be ignored.
        read.Read(Convert.FromHexString(Head + Entry + "FFFF"));
        const string Dump = """
            {"filename":"a.ab","fileHashName":"h","abType":"eAudio","crc":4294967294,"size":300,"assetNames_len":"2","assetNames":["x","é"],"dependencyList_len":"1","dependencyList":["b"]}
            """;
        Assert.Equal(Dump, read.GetConfigItemByAssetName("é")!.ToString());
        Assert.Equal($$"""{"lastModify":"s","assetCount":2,"abConfItems":[{{Dump}}]}""", written.ToString());
        Assert.Same(read.GetConfigItemByAssetName("x"), read.GetConfigItemByAbName("a.ab"));
        // Asset names are looked up with regard to case.
        Assert.Null(read.GetConfigItemByAssetName("X"));
    }

    /// <summary>
    /// A huge count has to run into the end of the data, a negative one is rejected, and a repeated
    /// entry fails as a duplicate. A total of assets that is merely too high is accepted.
    /// </summary>
    [Theory]
    [InlineData(Head + EntryHead, typeof(EndOfStreamException))]
    [InlineData("0173" + "02000000" + "FFFFFF7F" + Entry, typeof(EndOfStreamException))]
    [InlineData(Head + EntryHead + "FFFFFF7F" + "0178" + "0000000000000000", typeof(EndOfStreamException))]
    [InlineData("FFFFFFFF07" + Entry, typeof(EndOfStreamException))]
    [InlineData("0173" + "FFFFFFFF" + "01000000" + Entry, typeof(InvalidDataException))]
    [InlineData("0173" + "02000000" + "02000000" + Entry + Entry, typeof(ArgumentException))]
    [InlineData("0173" + "FFFFFF7F" + "01000000" + Entry, null)]
    public void NoCountOfADamagedIndexIsTrustedWithMemory(string hex, Type? failure)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Equal(failure, Record.Exception(() => new AbResConfig().Read(Convert.FromHexString(hex)))?.GetType());
        // One mebibyte covers the hex conversion and the exception too, but not an array sized by
        // a count of 7FFFFFFF.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
    }
}
