namespace Hushery.Engine;

/// <summary>Tells how much room a text takes, in logical units and at once.</summary>
public static class TextMeasure
{
    private const float Tolerance = 0.01f;

    private static readonly TextLayout layout = new();
    private static readonly MarkupText parsed = new();

    /// <summary>The width of the widest line when only line breaks in the text count.</summary>
    public static float PreferredWidth(Font? font, int size, string text, bool markup) =>
        LayOut(font, size, float.PositiveInfinity, text, markup).Width;

    /// <summary>The height of the text when it is wrapped at a width.</summary>
    public static float PreferredHeight(Font? font, int size, float width, string text, bool markup, float lineSpacing = 1) =>
        Height(font ?? Font.Default, size, LayOut(font, size, width, text, markup).Lines.Length, lineSpacing);

    /// <summary>The width without which a line, or a word when the text is wrapped, would be cut.</summary>
    internal static float LeastWidth(Font? font, int size, string text, bool markup, bool wrap)
    {
        var all = LayOut(font, size, float.PositiveInfinity, text, markup);
        if (!wrap)
            return all.Width;
        var widest = 0f;
        foreach (ref readonly var word in all.Words)
            widest = Math.Max(widest, word.Shape.Width * size);
        return widest;
    }

    internal static float Height(Font font, int size, int lines, float lineSpacing) =>
        font.LineHeight * size * (1 + (lines - 1) * lineSpacing);

    /// <summary>How many lines the height holds; one at least.</summary>
    internal static int Lines(Font font, int size, float height, float lineSpacing) =>
        1 + Math.Max(0, (int)((height / (font.LineHeight * size) - 1) / lineSpacing + Tolerance));

    private static TextLayout LayOut(Font? font, int size, float width, string text, bool markup)
    {
        parsed.Parse(text, markup);
        layout.Set(font ?? Font.Default, size, parsed.Plain, width);
        return layout;
    }
}
