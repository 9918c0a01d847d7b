/*
 * Checks how text is broken into lines, measured, freed of its markup and shaped into glyphs. The
 * line test lays a text out with TextLayout and cuts the source string where FirstCharacter says
 * each next line begins, so a break shows as a bar in the expected string. The other tests ask
 * TextMeasure, MarkupText and the default font directly.
 */
namespace Hushery.Engine.Tests;

public class TextMeasureTests
{
    // Chinese signs are as wide as the size, so that widths can be counted.
    [Theory]
    [InlineData("你好世界", 20, "你好|世界")]
    [InlineData("你好，世界", 20, "你|好，|世界")]
    [InlineData("你“好”世界", 25, "你|“好”|世界")]
    [InlineData("你\n\n好", 100, "你||好")]
    [InlineData("to be or not", 32, "to be |or not")]
    [InlineData("a well-known one", 48, "a well-|known |one")]
    [InlineData("mmmmmm", 20, "mm|mm|mm")]
    [InlineData("", 20, "")]
    public void LinesBreakWhereTheyMay(string text, float width, string lines)
    {
        var layout = new TextLayout();
        layout.Set(Font.Default, 10, text, width);

        var broken = new List<string>();
        var start = 0;
        for (var i = 0; i < layout.Lines.Length; i++)
        {
            var end = i + 1 < layout.Lines.Length ? FirstCharacter(layout, i + 1) : text.Length;
            // A hard break still belongs to the line it ends, so it is trimmed here; a soft break
            // keeps its space, as in "to be |or not".
            broken.Add(text[start..end].TrimEnd('\n'));
            start = end;
        }
        Assert.Equal(lines, string.Join('|', broken));
    }

    [Theory]
    [InlineData("The quick brown fox", 26)]
    [InlineData("office affine 你好，世界！", 33)]
    [InlineData("two\nlines, the second longer", 17)]
    public void ATextFitsItsOwnPreferredWidth(string text, int size)
    {
        var width = TextMeasure.PreferredWidth(null, size, text, markup: false);
        var height = TextMeasure.PreferredHeight(null, size, width, text, markup: false);

        Assert.Equal(Font.Default.LineHeight * size * text.Split('\n').Length, height, 0.01);
        // One unit less has to force another line, which proves that the preferred width isn't
        // merely wide enough but tight.
        Assert.True(TextMeasure.PreferredHeight(null, size, width - 1, text, markup: false) > height);
    }

    [Theory]
    [InlineData("<color=#FF0000>red</color> <color='green'>green</color>", "red green")]
    [InlineData("<a href=\"https://example.com\">here</a>", "here")]
    [InlineData("1 < 2 <b>x</b> <color=nonsense>y</color>", "1 < 2 <b>x</b> <color=nonsense>y</color>")]
    public void OnlyTagsThatAreUnderstoodVanish(string text, string plain)
    {
        var parsed = new MarkupText();
        parsed.Parse(text, markup: true);
        Assert.Equal(plain, parsed.Plain);
        parsed.Parse(text, markup: false);
        Assert.Equal(text, parsed.Plain);
    }

    [Fact]
    public void EmojiComeInOneColourFromTheProgramsOwnFont()
    {
        // The second is a woman and a rocket, joined, the third a digit in a keycap.
        var glyphs = Font.Default.Shape("🥰👩‍🚀1\uFE0F\u20E3").Glyphs;
        Assert.Equal(["Noto Emoji", "Noto Emoji", "Noto Emoji"], glyphs.Select(glyph => glyph.Face.Typeface.FamilyName));
    }

    private static int FirstCharacter(TextLayout layout, int line)
    {
        for (var i = line; i < layout.Lines.Length; i++)
        {
            if (layout.Lines[i].FirstWord < layout.Lines[i].EndWord)
            {
                var word = layout.Words[layout.Lines[i].FirstWord];
                return word.Character + word.Shape.Glyphs[word.First].Character - (i - line);
            }
        }
        return 0;
    }
}
