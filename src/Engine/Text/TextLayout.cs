using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>
/// Breaks a text into lines and words. It works at the logical size alone, so that lines break alike in every window.
/// One instance is used again and again.
/// </summary>
internal sealed class TextLayout
{
    // Rounding on the way through a rectangle must not break a line that just fits.
    private const float Tolerance = 0.01f;

    private readonly List<Line> lines = [];
    private readonly List<Word> words = [];
    private float pen, inked;

    /// <summary>Glyphs <paramref name="First"/> to <paramref name="End"/> of a word whose first character stands at <paramref name="Character"/>.</summary>
    public readonly record struct Word(ShapedWord Shape, int Character, float X, int First, int End);

    public readonly record struct Line(int FirstWord, int EndWord, float Width);

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);
    public ReadOnlySpan<Word> Words => CollectionsMarshal.AsSpan(words);

    /// <summary>The widest line.</summary>
    public float Width { get; private set; }

    public void Set(Font font, float size, ReadOnlySpan<char> text, float width = float.PositiveInfinity)
    {
        lines.Clear();
        words.Clear();
        Width = pen = inked = 0;
        for (var i = 0; i < text.Length;)
        {
            var c = text[i];
            if (c is '\n' or '\r')
            {
                if (c == '\n')
                    EndWrittenLine(width);
                i++;
            }
            else if (WordBreaks.IsBlank(c))
            {
                pen += font.BlankWidth(c) * size;
                i++;
            }
            else
            {
                var end = WordBreaks.WordEnd(text, i);
                Place(font.Shape(text[i..end]), i, size, width + Tolerance);
                i = end;
            }
        }
        EndWrittenLine(width);
    }

    /// <summary>Lays out the whole text if these lines hold it, or else the longest beginning that they hold, with "…" behind it.</summary>
    /// <param name="widest">For a line that isn't broken.</param>
    public void SetWithin(Font font, float size, ReadOnlySpan<char> text, float width, float widest, int mostLines)
    {
        var (fitting, tooLong) = (0, text.Length);
        for (var length = text.Length; ; length = (fitting + tooLong) / 2)
        {
            Set(font, size, length == text.Length ? text : Beginning(text, length), width);
            if (length == fitting)
                return;
            if (lines.Count > mostLines || Width > widest + Tolerance)
                tooLong = length;
            else if (length == text.Length)
                return;
            else
                fitting = length;
        }
    }

    private static string Beginning(ReadOnlySpan<char> text, int length) =>
        $"{text[..(length > 0 && char.IsLowSurrogate(text[length]) ? length - 1 : length)].TrimEnd()}…";

    private void Place(ShapedWord word, int character, float size, float width)
    {
        var wordWidth = word.Width * size;
        // Blanks at a broken line's end hang over its edge.
        if (pen + wordWidth > width && HasWords)
            EndLine(inked);
        var first = 0;
        float cut = 0;
        if (pen + wordWidth > width)
        {
            // Too long for any line: cut between letters. One with its accents may be several glyphs.
            for (int i = 1, next; i < word.Glyphs.Length; i = next)
            {
                for (next = i + 1; next < word.Glyphs.Length && word.Glyphs[next].Character == word.Glyphs[i].Character;)
                    next++;
                var end = next < word.Glyphs.Length ? word.Glyphs[next].X : word.Width;
                if (pen + (end - cut) * size <= width || word.Glyphs[i].Character == word.Glyphs[i - 1].Character)
                    continue;
                words.Add(new Word(word, character, pen - cut * size, first, i));
                EndLine(pen + (word.Glyphs[i].X - cut) * size);
                first = i;
                cut = word.Glyphs[i].X;
            }
        }
        words.Add(new Word(word, character, pen - cut * size, first, word.Glyphs.Length));
        inked = pen += wordWidth - cut * size;
    }

    private bool HasWords => words.Count > (lines.Count == 0 ? 0 : lines[^1].EndWord);

    // Blanks after the last word count only as far as there is room, or they would push it out at the other side.
    private void EndWrittenLine(float width) => EndLine(Math.Min(pen, Math.Max(inked, width)));

    private void EndLine(float width)
    {
        lines.Add(new Line(lines.Count == 0 ? 0 : lines[^1].EndWord, words.Count, width));
        Width = Math.Max(Width, width);
        pen = inked = 0;
    }
}
