using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Hushery.Engine;

/// <summary>One font file, ready for shaping and drawing. Lengths are parts of the font size.</summary>
internal sealed class FontFace
{
    private static int lastId;

    private readonly HarfBuzzSharp.Font shaper;
    private readonly SKFont atUnitSize;
    private readonly float unit;

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        // A machine without fonts has one that is empty.
        var units = typeface.UnitsPerEm > 0 ? typeface.UnitsPerEm : 1000;
        unit = 1f / units;
        // The file's bytes stay in use and go with the shaper.
        var blob = typeface.OpenStream(out var index)?.ToHarfBuzzBlob() ?? Blob.Empty;
        FileSize = blob.Length;
        shaper = new HarfBuzzSharp.Font(new Face(blob, index));
        shaper.SetScale(units, units);
        shaper.SetFunctionsOpenType();

        atUnitSize = new SKFont(typeface, units);
        var metrics = atUnitSize.Metrics;
        Ascent = -metrics.Ascent * unit;
        LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) * unit;
    }

    public int Id { get; } = Interlocked.Increment(ref lastId);
    public SKTypeface Typeface { get; }
    public int FileSize { get; }
    public float Ascent { get; }
    public float LineHeight { get; }

    public bool Has(int character) => atUnitSize.ContainsGlyph(character);

    /// <summary>Appends the glyphs of a piece of text that this face has all characters of, and returns the new pen position.</summary>
    public float Shape(ReadOnlySpan<char> text, int start, float pen, HarfBuzzSharp.Buffer buffer, List<Glyph> glyphs)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            ref readonly var position = ref positions[i];
            // What leaves no mark has no quad.
            if (shaper.TryGetGlyphExtents(infos[i].Codepoint, out var extents) && extents.Width != 0 && extents.Height != 0)
                glyphs.Add(new Glyph(this, (ushort)infos[i].Codepoint, start + (int)infos[i].Cluster,
                    pen + position.XOffset * unit, position.YOffset * unit));
            pen += position.XAdvance * unit;
        }
        return pen;
    }
}

/// <summary>A shaped glyph: its place from the word's start on the baseline, and the character it stands for.</summary>
internal readonly record struct Glyph(FontFace Face, ushort Index, int Character, float X, float Y);

/// <summary>A word as its font shapes it, for every size. Lengths are parts of the font size.</summary>
internal sealed record ShapedWord(Glyph[] Glyphs, float Width);
