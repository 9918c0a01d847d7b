/*
 * Checks the byte helpers: MD5 digests, gzip archives, binary records and bit masks. The archive
 * tests also feed in cut and oversized data, which must end in InvalidDataException. The record
 * test passes one offset through all its writes and reads, so each call starts where the last one
 * stopped.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class BytesTests : CoreTest
{
    /// <summary>
    /// The lengths matter: 62 characters leave no room in a 64-byte block for the padding's marker
    /// and 8 length bytes, so it spills into a second block, and 80 characters fill more than one
    /// block by themselves.
    /// </summary>
    [Theory]
    [InlineData("", "d41d8cd98f00b204e9800998ecf8427e")]
    [InlineData("a", "0cc175b9c0f1b6a831c399e269772661")]
    [InlineData("abc", "900150983cd24fb0d6963f7d28e17f72")]
    [InlineData("message digest", "f96b697d7cb7938d525a2f31aaf161d0")]
    [InlineData("abcdefghijklmnopqrstuvwxyz", "c3fcd3d76192e4007dfb496cca67e13b")]
    [InlineData("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789", "d16d604df7ca152656fd5eb070dd5976")]
    [InlineData("12345678901234567890123456789012345678901234567890123456789012345678901234567890", "57edf4a22be3c955ac49da2e2107b67a")]
    public void DigestsAreTheStandardOnes(string text, string expected) => Assert.Equal(expected, MD5.GetMd5String(text));

    [Fact]
    public void ALongTextSurvivesAnArchiveAndACutOneFails()
    {
        var text = string.Concat(Enumerable.Range(0, 30000).Select(i => $"{i} 字"));
        var path = Path.Combine(Folders.Cache, "text.gz");
        GZipUtils.CompressToFile(text, path);
        var packed = Files.ReadBytes(path);

        Assert.Equal(text, GZipUtils.DecompressFromFile2(path));
        // The cuts fall into the packed data, right before the 8 bytes of checksum and length at
        // the end, and into the header.
        Assert.All([packed.Length / 2, packed.Length - 8, 5], length =>
            Assert.Throws<InvalidDataException>(() => GZipUtils.Decompress(packed[..length])));
        Assert.Equal("", GZipUtils.DecompressFromFile(path + ".missing"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatUnpacksToTooMuchTakesNoMemory(bool saysLess)
    {
        // This is one byte more than 64 MiB. An archive ends with its unpacked length, low byte
        // first, here 1, 0, 0, 4; clearing the last byte makes it claim a length of 1. So neither
        // a large claim nor a false small one may lead to more than 1 MiB of allocations.
        var packed = GZipUtils.Compress(new byte[(64 << 20) + 1]);
        if (saysLess)
            packed[^1] = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<InvalidDataException>(() => GZipUtils.Decompress(packed));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
    }

    [Fact]
    public void RecordsComeBackAndAFailureMovesNothing()
    {
        var date = new DateTime(2024, 3, 1, 9, 5, 0);
        var data = new byte[32];
        var at = 0;
        CMemoryManager.WriteInt(258, data, ref at);
        CMemoryManager.WriteLong(-2, data, ref at);
        CMemoryManager.WriteString("é", data, ref at);
        CMemoryManager.WriteDateTime(date, data, ref at);
        // Numbers are stored low byte first: 258 is 1 * 256 + 2. The text starts at 4 + 8 = 12
        // with its length in two bytes, counted in UTF-8 bytes, so "é" has length 2.
        Assert.Equal([2, 1, 0, 0], data[..4]);
        Assert.Equal([2, 0, 0xC3, 0xA9], data[12..16]);

        // With 24 of 32 bytes used, the first text doesn't fit. The second has room enough, but
        // 65536 is one more than a two-byte length can hold. Neither may move the offset.
        Assert.ThrowsAny<ArgumentException>(() => CMemoryManager.WriteString("too long for it", data, ref at));
        Assert.Throws<ArgumentException>(() => CMemoryManager.WriteString(new string('a', 65536), new byte[70000], ref at));
        Assert.Equal(24, at);

        at = 0;
        // The tuple is evaluated from left to right, so the reads follow the order of the writes.
        Assert.Equal((258, -2L, "é", date), (CMemoryManager.ReadInt(data, ref at), CMemoryManager.ReadLong(data, ref at),
            CMemoryManager.ReadString(data, ref at), CMemoryManager.ReadDateTime(data, ref at)));
    }

    [Fact]
    public void MasksPackNumbersAndFlags()
    {
        BitUtils.PaseBit32Mask(BitUtils.GetInt32Mask(3, 5), out var x, out var y);

        Assert.Equal((3, 5), (x, y));
        // Flags are numbered from 1 in the texts: 5 has bits 0 and 2, giving "1,3", and 6 has bits
        // 1 and 2, giving "2|3".
        Assert.Equal(("1,3", "2|3"), (BitUtils.GetBit32MaskString(5), BitUtils.Join("|", 6)));
        // Negative masks are the edge case: -1 counts as 0 flags, and bit 31 of int.MinValue reads
        // as not set.
        Assert.Equal((0, false), (BitUtils.GetBit32Count(-1), BitUtils.GetBit32Mask(int.MinValue, 31)));
    }
}
