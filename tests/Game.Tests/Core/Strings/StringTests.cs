/*
 * Pins down the text helpers with exact results: hashing, cutting, taming of foreign text, Base64,
 * fixed buffers, splitting, width and colours. The helpers are called statically on literal input,
 * so the tests need no scene or set-up.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class StringTests
{
    [Fact]
    public void HashesWrapAndFoldLetters()
    {
        // The hash multiplies by 31 before adding the next letter: 97 * 31 + 98 = 3105.
        Assert.Equal((97, 3105), ("a".JavaHashCode(), "ab".JavaHashCode()));
        Assert.Equal("ui/form".JavaHashCode(), "UI/Form".JavaHashCodeIgnoreCase());
        // The sum runs past 32 bits and must wrap to the lowest int instead of throwing.
        Assert.Equal(int.MinValue, "polygenelubricants".JavaHashCode());
    }

    [Theory]
    [InlineData("0123456789", 4, false, "0123...")]
    [InlineData("0123456789", 4, true, "...6789")]
    [InlineData("0123456789", 10, false, "0123456789")]
    public void TextsAreCut(string text, int length, bool isPreCut, string expected) =>
        Assert.Equal(expected, StringHelper.GetCutString(text, length, isPreCut));

    [Fact]
    public void AForeignTextFillsNoScreen()
    {
        Assert.Equal(("a b", "", "汉字 😀"), (StringUtils.Tame("a\r\n\n\u0007\u2028b\n"), StringUtils.Tame(null), StringUtils.Tame("汉字 😀")));
        // 203 UTF-16 units become 200, the 199 letters and the ellipsis, so no emoji is split into
        // half a pair.
        Assert.Equal(new string('a', 199) + "…", StringUtils.Tame(new string('a', 199) + "😀😀"));
    }

    [Fact]
    public void SurrogatesNeedTheirPartner() =>
        Assert.Equal([true, false, false, false], new[] { "a\ud83d\ude00b", "a\ud83d", "\ude00", "\ud83da" }.Select(StringHelper.IsAvailableString));

    [Fact]
    public void Base64BytesAndBuffers()
    {
        Assert.Equal("grüße", StringHelper.GetBase64Str(StringHelper.ToBase64StrBytes("grüße")));
        Assert.Equal("no base 64!", StringHelper.GetBase64Str("no base 64!"u8.ToArray()));

        var buffer = new byte[17];
        StringHelper.StringToUTF8Bytes("0123456789ABCDEF", ref buffer);
        Assert.Equal("0123456789ABCDEF", StringHelper.BytesToString_FindFristZero(buffer));
        // Sixteen bytes and a closing zero fill the buffer of 17. One byte more leaves no room for
        // the zero, so a marker text is written in place of a cut one.
        StringHelper.StringToUTF8Bytes("0123456789ABCDEF0", ref buffer);
        Assert.Equal("OVERFLOW0XCCCCCC", StringHelper.BytesToString_FindFristZero(buffer));

        string[] pieces = ["", "x", "x", "untouched"];
        // The return value tells how many pieces are valid; entries past it keep their old
        // content.
        Assert.Equal(3, StringHelper.Split("a,,", ',', pieces));
        Assert.Equal(["a", "", "", "untouched"], pieces);
        Assert.Equal(1, StringHelper.Split("", ',', pieces));
    }

    [Fact]
    public void WidthAndColours()
    {
        // A Chinese character counts as two, not as its three UTF-8 bytes: 3 + 2 * 2 = 7.
        Assert.Equal(7, Utility.GetByteCount("abc汉字"));
        Assert.Equal("FF0080FF", StringUtils.ColorToHex(new Color(1, 0, 0.5f)));
        Assert.Equal(new Color(1, 0, 0, 1), StringUtils.HexToColor("FF0000FF"));
        Assert.ThrowsAny<ArgumentException>(() => StringUtils.HexToColor("FF0000"));
    }
}
