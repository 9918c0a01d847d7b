using System.Diagnostics.CodeAnalysis;

namespace Hushery.Engine;

/// <summary>Shows a text. Its mesh has four vertices for each glyph that leaves a mark, and no others.</summary>
public class Label : Graphic
{
    // Many screens full. A text that is longer comes from a damaged file, and would take seconds to lay out.
    private const int MostCharacters = 20_000;

    private const float LargestGlyph = 256;

    private static readonly int texelsProperty = ShaderProperty.Id("_TexelsPerUnit");
    private static readonly TextLayout layout = new();

    private readonly MarkupText content = new();
    private string text = "";
    private Font? font = Font.Default;
    // The letters are smaller than wanted while the text is too wide.
    private int size = 24, wantedSize = 24;
    private TextAlignment alignment;
    private bool wrap = true, markup = true, shorten;
    private float lineSpacing = 1, maxWidth;
    private float preferredWidth = float.NaN, preferredHeight = float.NaN, measuredWidth = float.NaN;

    static Label() => Screen.PixelScaleChanged += GlyphAtlas.BeginAnew;

    [Setting, AllowNull]
    public string Text
    {
        get => text;
        set => Change(ref text, Limit(value ?? ""));
    }

    /// <summary>Without one nothing is drawn.</summary>
    [Setting]
    public Font? Font
    {
        get => font;
        set
        {
            if (value == font)
                return;
            Change(ref font, value);
            SetMaterialDirty();
        }
    }

    [Setting]
    public int Size { get => wantedSize; set => Change(ref wantedSize, Math.Max(1, value)); }

    [Setting]
    public TextAlignment Alignment { get => alignment; set => Change(ref alignment, value); }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    [Setting]
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }

    /// <summary>Ends what the rectangle can't hold in "…".</summary>
    [Setting]
    public bool Shorten { get => shorten; set => Change(ref shorten, value); }

    /// <summary>Where a line is wider, or a word of a wrapped text, all letters get smaller; 0 for no limit.</summary>
    [Setting]
    public float MaxWidth { get => maxWidth; set => Change(ref maxWidth, value); }

    /// <summary>Reads tags. Off for what other players wrote: there they are plain text.</summary>
    [Setting]
    public bool Markup { get => markup; set => Change(ref markup, value); }

    /// <summary>Times the font's own line height.</summary>
    [Setting]
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    public override Texture? MainTexture => GlyphAtlas.Texture;

    public override float MinWidth => 0;
    public override float MinHeight => 0;

    /// <summary>The widest line when only line breaks in the text count.</summary>
    public override float PreferredWidth
    {
        get
        {
            if (float.IsNaN(preferredWidth))
                preferredWidth = TextMeasure.PreferredWidth(font, size, text, markup);
            return preferredWidth;
        }
    }

    /// <summary>The height at the rectangle's present width.</summary>
    public override float PreferredHeight
    {
        get
        {
            var width = wrap ? RectTransform.Rect.Width : float.PositiveInfinity;
            if (float.IsNaN(preferredHeight) || width != measuredWidth)
            {
                preferredHeight = HeightAt(width);
                measuredWidth = width;
            }
            return preferredHeight;
        }
    }

    /// <summary>The height that the text takes when it is wrapped at a width.</summary>
    public float HeightAt(float width) => TextMeasure.PreferredHeight(font, size, width, text, markup, lineSpacing);

    internal override bool StandsOnPixels => true;

    private float RealScale => Math.Min(Screen.PixelScale * (Canvas?.ScaleFactor ?? 1), LargestGlyph / size);

    internal static void RedrawAll()
    {
        foreach (var label in ObjectRegistry.All<Label>())
        {
            label.SetVerticesDirty();
            label.SetMaterialDirty();
        }
    }

    // A shader that draws around glyphs has to know how large they are in the texture.
    protected override Material FindMaterial()
    {
        var material = Material;
        if (material.Shader.DrawsOutline)
            material.SetFloat(texelsProperty, RealScale);
        return material;
    }

    protected override void FillMesh(MeshBuilder mesh)
    {
        if (!font.Exists() || text.Length == 0)
            return;
        var area = RectTransform.Rect;
        content.Parse(text, markup);
        var width = wrap ? area.Width : float.PositiveInfinity;
        if (shorten)
            layout.SetWithin(font, size, content.Plain, width, area.Width, TextMeasure.Lines(font, size, area.Height, lineSpacing));
        else
            layout.Set(font, size, content.Plain, width);

        // Drawn at the window's real scale. Glyphs stand on whole pixels, so that their edges stay sharp.
        var scale = RealScale;
        if (!(scale > 0))
            return;
        var height = TextMeasure.Height(font, size, layout.Lines.Length, lineSpacing);
        var baseline = area.YMax - (area.Height - height) * ((int)alignment / 3 / 2f) - font.Ascent * size;
        foreach (var line in layout.Lines)
        {
            var start = area.XMin + (area.Width - line.Width) * ((int)alignment % 3 / 2f);
            AddLine(mesh, line, MathF.Round(start * scale), MathF.Round(baseline * scale), scale);
            baseline -= font.LineHeight * size * lineSpacing;
        }
    }

    /// <summary>A glyph of a link was placed. The area is as high as its line.</summary>
    private protected virtual void AddLinkArea(string link, Rect area) { }

    private void AddLine(MeshBuilder mesh, TextLayout.Line line, float startPixel, float baselinePixel, float scale)
    {
        var atlas = GlyphAtlas.Texture;
        var lineBottom = baselinePixel / scale - (font!.LineHeight - font.Ascent) * size;
        foreach (ref readonly var word in layout.Words[line.FirstWord..line.EndWord])
        {
            foreach (ref readonly var glyph in word.Shape.Glyphs.AsSpan(word.First, word.End - word.First))
            {
                var x = startPixel + (word.X + glyph.X * size) * scale;
                var y = baselinePixel + MathF.Round(glyph.Y * size * scale);
                var steps = MathF.Round(x * GlyphAtlas.Phases);
                var pixel = MathF.Floor(steps / GlyphAtlas.Phases);
                var image = GlyphAtlas.Get(glyph, size * scale, (int)(steps - pixel * GlyphAtlas.Phases));
                var box = new Rect((pixel + image.Left) / scale, (y + image.Bottom) / scale, image.Width / scale, image.Height / scale);
                mesh.AddRect(box, image.Uv(atlas), ColorAt(word.Character + glyph.Character, box, lineBottom));
            }
        }
    }

    private Color32 ColorAt(int character, Rect box, float lineBottom)
    {
        var color = Color;
        foreach (ref readonly var span in content.Spans)
        {
            if (character < span.Start || character >= span.End)
                continue;
            if (span.Color is { } own)
                color = ((Color)own).WithAlpha(own.A / 255f * Color.A);
            if (span.Link != null)
                AddLinkArea(span.Link, new Rect(box.X, lineBottom, box.Width, font!.LineHeight * size));
        }
        return color;
    }

    private int FittingSize()
    {
        var width = TextMeasure.LeastWidth(font, wantedSize, text, markup, wrap);
        return width > maxWidth ? Math.Max(1, (int)(wantedSize * maxWidth / width)) : wantedSize;
    }

    private string Limit(string value)
    {
        if (value.Length <= MostCharacters)
            return value;
        Log.Warning($"{SceneObject.Path}: of a text of {value.Length} characters only the first {MostCharacters} are shown.");
        return value[..MostCharacters];
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(value, field))
            return;
        field = value;
        size = maxWidth > 0 ? FittingSize() : wantedSize;
        preferredWidth = preferredHeight = float.NaN;
        SetVerticesDirty();
        SetLayoutDirty();
    }
}
