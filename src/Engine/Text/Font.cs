using System.Text;

namespace Hushery.Engine;

/// <summary>A font at every size. Characters that it lacks come from the program's emoji and the machine's other fonts.</summary>
public sealed class Font : EngineObject
{
    // Words come again and again; texts of one day fit in here many times over.
    private const int MostWords = 20_000;

    private const string DefaultFile = "Fonts/Nunito_500Medium.ttf";

    // Texts have one colour, and the glyphs of the systems' own emoji are pictures.
    private const string EmojiFile = "Fonts/NotoEmoji_500Medium.ttf";

    // Drawn as one glyph with the digit before it, so both need the same face.
    private const char Keycap = '\u20E3';

    private static Font? standard;

    private readonly FontFace face;
    private readonly HarfBuzzSharp.Buffer buffer = new();
    private readonly List<Glyph> glyphs = [];
    private readonly Dictionary<string, ShapedWord> words = [];
    private readonly Dictionary<string, ShapedWord>.AlternateLookup<ReadOnlySpan<char>> wordsBySpan;
    private readonly Dictionary<int, FontFace> faces = [];
    private readonly float blank;

    static Font() => ProcessState.Register(() => standard = null);

    private Font(string name, FontFace face)
    {
        Name = name;
        this.face = face;
        wordsBySpan = words.GetAlternateLookup<ReadOnlySpan<char>>();
        blank = face.Shape(" ", 0, 0, buffer, glyphs);
    }

    /// <summary>The interface's own font, from the program's content; without that, one of the machine's.</summary>
    public static Font Default =>
        standard ??= new Font("Default", FromContent(DefaultFile) ?? SystemFonts.Default);

    /// <summary>Height from baseline to baseline for size 1.</summary>
    public float LineHeight => face.LineHeight;

    /// <summary>The size of its file.</summary>
    public override long MemorySize => face.FileSize;

    internal float Ascent => face.Ascent;

    /// <summary>Reads a font file. Damaged data gives null and a log line.</summary>
    public static Font? Decode(byte[] data, string name)
    {
        using var copy = SkiaSharp.SKData.CreateCopy(data);
        if (SkiaSharp.SKTypeface.FromData(copy) is { } typeface)
            return new Font(name, new FontFace(typeface));
        Log.Error($"Font '{name}' cannot be read.");
        return null;
    }

    internal float BlankWidth(char c) => c switch { '\t' => blank * 4, '\u3000' => 1, _ => blank };

    internal ShapedWord Shape(ReadOnlySpan<char> word)
    {
        if (wordsBySpan.TryGetValue(word, out var shaped))
            return shaped;
        if (words.Count >= MostWords)
            words.Clear();
        shaped = ShapeNew(word);
        words.Add(word.ToString(), shaped);
        return shaped;
    }

    private ShapedWord ShapeNew(ReadOnlySpan<char> word)
    {
        glyphs.Clear();
        float pen = 0;
        var start = 0;
        FontFace? current = null;
        for (var i = 0; i < word.Length;)
        {
            Rune.DecodeFromUtf16(word[i..], out var character, out var length);
            // Marks, joiners and selectors stay with the character that they change.
            var next = current != null && Joins(character) ? current
                : FaceFor(word[(i + length)..].TrimStart('\uFE0F') is [Keycap, ..] ? Keycap : character.Value);
            if (current != null && next != current)
            {
                pen = current.Shape(word[start..i], start, pen, buffer, glyphs);
                start = i;
            }
            current = next;
            i += length;
        }
        pen = current?.Shape(word[start..], start, pen, buffer, glyphs) ?? pen;
        return new ShapedWord([.. glyphs], pen);
    }

    private static bool Joins(Rune character) => Rune.GetUnicodeCategory(character) is
        System.Globalization.UnicodeCategory.NonSpacingMark or System.Globalization.UnicodeCategory.EnclosingMark or
        System.Globalization.UnicodeCategory.SpacingCombiningMark or System.Globalization.UnicodeCategory.Format;

    private FontFace FaceFor(int character)
    {
        if (!faces.TryGetValue(character, out var found))
            faces.Add(character, found = Find(character));
        return found;
    }

    private FontFace Find(int character) =>
        face.Has(character) ? face
        : FromContent(EmojiFile) is { } emoji && emoji.Has(character) ? emoji
        : SystemFonts.Find(character) ?? face;

    private static FontFace? FromContent(string file) => SystemFonts.FromFile(Path.Combine(Folders.Content, file));
}
