// Draws the picture that the loading form shows once it has been fetched:
//   dotnet run content/art/LaunchPicture.cs content/served/resources/image/book_loading/0.jpg
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies

using SkiaSharp;

const int width = 750, height = 1334;
// The fixed seed keeps the picture the same on each run. Both calls of Trees share the sequence,
// so a change to the first also moves the trees of the second.
var random = new Random(7);
using var surface = SKSurface.Create(new SKImageInfo(width, height));
var canvas = surface.Canvas;

// The calls paint over each other, so their order is the depth: sky, hills from far to near, then
// the book and the birds.
Sky();
Hills(760, 60, 0.0075f, 0.4f, "F0A07C", "F7C199");
Hills(845, 55, 0.0090f, 2.1f, "DB7865", "EB9C7C");
Hills(935, 48, 0.0080f, 4.0f, "4F9A95", "8CBFA9");
// The first four numbers repeat those of the hills above, so that the trees stand on that ridge.
// Change them together.
Trees(935, 48, 0.0080f, 4.0f, "3C7F7E", 26);
Hills(1035, 40, 0.0065f, 1.2f, "2B6E74", "4A9490");
Trees(1035, 40, 0.0065f, 1.2f, "1F565E", 18);
Hills(1130, 26, 0.0060f, 5.0f, "153F4A", "1F5A62");
Book(375, 1150);
Birds();

using var image = surface.Snapshot();
using var data = image.Encode(SKEncodedImageFormat.Jpeg, 90);
Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(args[0]))!);
File.WriteAllBytes(args[0], data.ToArray());

SKColor Colour(string hex, byte alpha = 255) => SKColor.Parse(hex).WithAlpha(alpha);

SKPaint Fill(string hex, byte alpha = 255) => new() { Color = Colour(hex, alpha), IsAntialias = true };

void Sky()
{
    // The gradient ends at 900; below it Clamp keeps the last colour, where hills cover most of
    // it.
    using var sky = new SKPaint
    {
        Shader = SKShader.CreateLinearGradient(
            new(0, 0), new(0, 900), [Colour("5FB3B3"), Colour("BFDCC4"), Colour("FFE9BF"), Colour("FFC896")],
            [0, 0.38f, 0.7f, 1], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(sky);

    using var glow = new SKPaint
    {
        Shader = SKShader.CreateRadialGradient(
            new(375, 600), 430, [Colour("FFFBEA"), Colour("FFF1CC", 150), Colour("FFE9BF", 0)],
            [0, 0.4f, 1], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(glow);
    using var sun = Fill("FFFDF3");
    canvas.DrawCircle(375, 600, 128, sun);

    // One layer, so that the puffs of a cloud melt into each other.
    using var haze = Fill("FFFFFF", 135);
    using var cloud = Fill("FFFFFF");
    // The puffs are drawn opaque and the layer gets the alpha of 135 as a whole on Restore. Drawn
    // singly with that alpha, two overlapping puffs would show a patch of about 198.
    canvas.SaveLayer(haze);
    foreach (var (x, y, size) in new[] { (120f, 215f, 1f), (610f, 335f, 1.25f), (70f, 460f, 0.8f), (660f, 565f, 0.7f) })
    {
        canvas.DrawRoundRect(x - 110 * size, y, 220 * size, 26 * size, 13 * size, 13 * size, cloud);
        canvas.DrawCircle(x - 42 * size, y - 2 * size, 27 * size, cloud);
        canvas.DrawCircle(x + 14 * size, y - 13 * size, 38 * size, cloud);
        canvas.DrawCircle(x + 62 * size, y + 4 * size, 20 * size, cloud);
    }
    canvas.Restore();
}

// Gives the height of a ridge at x, where a smaller y is higher up. Hills and Trees both ask here,
// so their shapes can't drift apart. The waves stay within 1.35 times rise of top: 760 with 60
// gives 679 to 841.
float Ridge(float x, float top, float rise, float bend, float start) =>
    top + rise * MathF.Sin(x * bend + start) + rise * 0.35f * MathF.Sin(x * bend * 2.7f + start * 2);

// The outline runs from the lower left corner along the ridge to the lower right, and the fill
// closes it. The steps of 5 meet the width of 750 exactly; a width that isn't a multiple of 5
// would end in a slanting piece.
void Hills(float top, float rise, float bend, float start, string dark, string light)
{
    using var outline = new SKPathBuilder();
    outline.MoveTo(0, height);
    for (var x = 0; x <= width; x += 5)
        outline.LineTo(x, Ridge(x, top, rise, bend, start));
    outline.LineTo(width, height);
    using var path = outline.Detach();
    // The colour runs from light at top - rise to dark at top + 230, so for 760 with 60 from 700
    // to 990.
    using var paint = new SKPaint
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(
            new(0, top - rise), new(0, top + 230), [Colour(light), Colour(dark)], SKShaderTileMode.Clamp),
    };
    canvas.DrawPath(path, paint);
}

void Trees(float top, float rise, float bend, float start, string colour, int count)
{
    using var paint = Fill(colour);
    for (var i = 0; i < count; i++)
    {
        // Reaches 10 past both edges, so that trees may be cut off there.
        var x = random.Next(-10, width + 10);
        var tall = random.Next(34, 74);
        // Sunk 8 below the ridge, because the flat foot of a tree would otherwise hang free on a
        // slope.
        var foot = Ridge(x, top, rise, bend, start) + 8;
        Polygon(paint, (x - tall * 0.2f, foot), (x, foot - tall), (x + tall * 0.2f, foot));
    }
}

// Needs at least one corner. The last one isn't joined to the first, as a fill closes the outline
// by itself.
void Polygon(SKPaint paint, params (float X, float Y)[] corners)
{
    using var outline = new SKPathBuilder();
    outline.MoveTo(corners[0].X, corners[0].Y);
    foreach (var (x, y) in corners[1..])
        outline.LineTo(x, y);
    using var path = outline.Detach();
    canvas.DrawPath(path, paint);
}

// Here x is the spine and y the height about which both halves are laid out. The light comes
// first, so that it lies behind the pages.
void Book(float x, float y)
{
    using var light = new SKPaint
    {
        Shader = SKShader.CreateRadialGradient(
            new(x, y - 40), 300, [Colour("FFF3C9", 190), Colour("FFE2A0", 0)], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(light);

    // The sign mirrors each offset from the spine, so one set of numbers draws both halves.
    foreach (var side in new[] { -1, 1 })
    {
        // Each following layer is shorter and sits higher, so the one beneath shows as a rim at
        // the side and below.
        Page(side, 190, 30, "A4483F");
        Page(side, 178, 16, "E9D3A8");
        Page(side, 172, 6, "FFF9E8");
        using var line = new SKPaint
        {
            Color = Colour("C9A983"), StrokeWidth = 4, Style = SKPaintStyle.Stroke, IsAntialias = true,
            StrokeCap = SKStrokeCap.Round,
        };
        // Each line lies 17 below the last and moves slightly outwards, along with the slant of
        // the page.
        for (var i = 0; i < 4; i++)
        {
            using var curve = new SKPathBuilder();
            curve.MoveTo(x + side * (24 + i * 2), y - 36 + i * 17);
            curve.QuadTo(x + side * 80, y - 66 + i * 17, x + side * (142 + i * 3), y - 45 + i * 17);
            using var path = curve.Detach();
            canvas.DrawPath(path, line);
        }
    }

    // Draws one half of the open book. Both halves begin and end on the spine at x, so no gap
    // opens between them. A larger drop moves the whole shape down, and reach sets how far its
    // outer edge lies from the spine.
    void Page(int side, float reach, float drop, string colour)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(x, y - 50 + drop);
        outline.QuadTo(x + side * 80, y - 100 + drop, x + side * (reach - 18), y - 66 + drop);
        outline.LineTo(x + side * reach, y + 38 + drop);
        outline.QuadTo(x + side * 84, y + 4 + drop, x, y + 56 + drop);
        using var path = outline.Detach();
        using var paint = Fill(colour);
        canvas.DrawPath(path, paint);
    }
}

// Paper birds rise from the book in a widening curve, larger as they come nearer.
void Birds()
{
    for (var i = 0; i < 15; i++)
    {
        // Runs from 0 for the first bird to 1 for the fifteenth; the 14 has to stay one below the
        // count.
        var way = i / 14f;
        // The swing widens from 30 to 265 while y climbs from 1030 to 170 and the size grows from
        // 13 to 50.
        var x = 375 + MathF.Sin(way * 7.2f) * (30 + way * 235);
        var y = 1030 - way * 860;
        var size = 13 + way * 37;
        canvas.Save();
        canvas.Translate(x, y);
        // The cosine is the direction of the swing: positive while the path leads right, negative
        // while it leads left. It tilts the bird between 16 and -32 degrees, and below zero the
        // next line mirrors it.
        canvas.RotateDegrees(MathF.Cos(way * 7.2f) * 24 - 8);
        canvas.Scale(MathF.Cos(way * 7.2f) < 0 ? -size : size, size);
        using var near = Fill("FFFFFF");
        using var far = Fill("F2C9AE");
        using var fold = Fill("D9785F");
        // The corners are in units of the bird's size, since the canvas is scaled. The order
        // matters, as later pieces cover earlier ones.
        Polygon(far, (-0.1f, 0), (0.35f, -1.05f), (0.5f, 0.05f));
        Polygon(near, (-0.35f, 0.02f), (-0.55f, -1.15f), (0.45f, 0.08f));
        Polygon(fold, (-1.2f, 0.25f), (0.45f, 0.08f), (-0.1f, 0.42f));
        Polygon(near, (0.3f, 0.1f), (1.05f, -0.2f), (0.2f, 0.32f));
        canvas.Restore();
    }
}
