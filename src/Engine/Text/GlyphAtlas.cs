using SkiaSharp;

namespace Hushery.Engine;

/// <summary>
/// One texture with the glyphs of all fonts, as large as the window shows them. The texture object stays the same when it
/// grows or begins anew; then all labels get new meshes.
/// </summary>
internal static class GlyphAtlas
{
    private const int FirstSize = 1024, LargestSize = 4096;

    /// <summary>Places between two pixels at which a glyph is drawn apart.</summary>
    public const int Phases = 4;

    private static readonly Dictionary<ulong, GlyphImage> images = [];
    private static readonly List<Shelf> shelves = [];
    private static readonly SKFont font = new() { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight, Subpixel = true, LinearMetrics = true };
    private static readonly SKPaint ink = new() { IsAntialias = true, Color = SKColors.Gray };

    private static Texture? texture;
    private static long begunInFrame = -1;

    static GlyphAtlas() => ProcessState.Register(() =>
    {
        Clear();
        texture = null;
        begunInFrame = -1;
    });

    public static Texture Texture => texture ??= new Texture(FirstSize, FirstSize) { Name = "Glyphs" };

    /// <summary>The picture of a glyph at a size in real pixels, moved right by a part of a pixel. Empty when there is no room.</summary>
    public static GlyphImage Get(in Glyph glyph, float size, int phase)
    {
        // Texts ask for every glyph they draw, so the key is one number: face, glyph, size and phase.
        var key = (ulong)glyph.Face.Id << 48 | (ulong)glyph.Index << 32 | (uint)(size * 1024) << 2 | (uint)phase;
        if (!images.TryGetValue(key, out var image) && Draw(glyph, size, (float)phase / Phases) is { } drawn)
            images[key] = image = drawn;
        return image;
    }

    /// <summary>Forgets all glyphs; labels draw theirs again. A window whose edge is dragged goes through hundreds of sizes.</summary>
    public static void BeginAnew()
    {
        Clear();
        Texture.Pixels.Clear();
        Label.RedrawAll();
    }

    private static GlyphImage? Draw(in Glyph glyph, float size, float shift)
    {
        font.Typeface = glyph.Face.Typeface;
        font.Size = size;
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([glyph.Index], [], bounds);
        // One clear pixel all around, for blending at the edges.
        int left = (int)MathF.Floor(bounds[0].Left + shift) - 1, right = (int)MathF.Ceiling(bounds[0].Right + shift) + 1;
        int top = (int)MathF.Floor(bounds[0].Top) - 1, bottom = (int)MathF.Ceiling(bounds[0].Bottom) + 1;
        int width = right - left, height = bottom - top;
        if (Reserve(width, height) is not var (x, y))
            return null;

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(bitmap))
        using (var run = new SKTextBlobBuilder())
        {
            run.AddPositionedRun([glyph.Index], font, [new SKPoint(shift - left, -top)]);
            using var blob = run.Build();
            canvas.DrawText(blob, 0, 0, ink);
        }
        Copy(bitmap, x, y);
        return new GlyphImage(x, y, width, height, left, -bottom);
    }

    private static void Copy(SKBitmap bitmap, int x, int y)
    {
        ReadOnlySpan<byte> source = bitmap.GetPixelSpan();
        var target = Texture.Pixels;
        for (var row = 0; row < bitmap.Height; row++)
        {
            var from = source.Slice((bitmap.Height - 1 - row) * bitmap.RowBytes, bitmap.Width);
            var to = target.Slice((y + row) * Texture.Width + x, bitmap.Width);
            for (var i = 0; i < from.Length; i++)
                to[i] = new Color32(255, 255, 255, from[i]);
        }
        Texture.Apply(y, bitmap.Height);
    }

    private static (int X, int Y)? Reserve(int width, int height)
    {
        while (true)
        {
            if (Place(width, height) is { } place)
                return place;
            if (Texture.Width < LargestSize)
                Grow();
            else if (!MakeRoom())
                return null;
        }
    }

    // Rows of like heights, filled from the left.
    private static (int X, int Y)? Place(int width, int height)
    {
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
        {
            if (shelves[i].Height >= height && shelves[i].Used + width <= Texture.Width && (best < 0 || shelves[i].Height < shelves[best].Height))
                best = i;
        }
        var y = shelves.Count == 0 ? 0 : shelves[^1].Y + shelves[^1].Height;
        var newHeight = (height + 3) / 4 * 4;
        var canAdd = y + newHeight <= Texture.Height && width <= Texture.Width;
        if (canAdd && (best < 0 || shelves[best].Height > newHeight * 3 / 2))
        {
            best = shelves.Count;
            shelves.Add(new Shelf(y, newHeight, 0));
        }
        if (best < 0)
            return null;
        var shelf = shelves[best];
        shelves[best] = shelf with { Used = shelf.Used + width };
        return (shelf.Used, shelf.Y);
    }

    private static void Grow()
    {
        var size = Texture.Width;
        var old = Texture.GetPixels();
        Texture.Resize(size * 2, size * 2);
        Texture.SetPixels(0, 0, size, size, old);
        Label.RedrawAll();
    }

    private static bool MakeRoom()
    {
        // More text than fits is on the screen at once: some of it stays away, but frames go on.
        if (begunInFrame == Time.FrameNumber)
            return false;
        begunInFrame = Time.FrameNumber;
        Log.Info("The glyph texture is full and begins anew.");
        BeginAnew();
        return true;
    }

    private static void Clear()
    {
        images.Clear();
        shelves.Clear();
    }

    private readonly record struct Shelf(int Y, int Height, int Used);
}

/// <summary>Where a glyph lies in the atlas, and where its lower left corner stands from the pen, in real pixels.</summary>
internal readonly record struct GlyphImage(int X, int Y, int Width, int Height, int Left, int Bottom)
{
    public Rect Uv(Texture atlas) =>
        new((float)X / atlas.Width, (float)Y / atlas.Height, (float)Width / atlas.Width, (float)Height / atlas.Height);
}
