// Draws the night behind the loading form, and the moth of its logo:
//   dotnet run content/art/LaunchArt.cs content/UI/Launch
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies

using SkiaSharp;

Directory.CreateDirectory(args[0]);
Save("Background.jpg", 750, 1334, SKEncodedImageFormat.Jpeg, Night);
Save("Moth.png", 320, 256, SKEncodedImageFormat.Png, Moth);
Save("Name.png", 420, 90, SKEncodedImageFormat.Png, Name);
Save("Glow.png", 256, 256, SKEncodedImageFormat.Png, Glow);

// Runs the drawing on a fresh surface of the given size and writes it into the folder args[0]. The
// 90 is the JPEG quality; PNG stays lossless. A JPEG keeps no transparency, so its drawing has to
// cover the whole surface, as Night does with its sky.
void Save(string name, int width, int height, SKEncodedImageFormat format, Action<SKCanvas> draw)
{
    using var surface = SKSurface.Create(new SKImageInfo(width, height));
    draw(surface.Canvas);
    using var image = surface.Snapshot();
    using var data = image.Encode(format, 90);
    File.WriteAllBytes(Path.Combine(args[0], name), data.ToArray());
}

SKColor Colour(string hex, byte alpha = 255) => SKColor.Parse(hex).WithAlpha(alpha);

SKPaint Fill(string hex, byte alpha = 255) => new() { Color = Colour(hex, alpha), IsAntialias = true };

void Night(SKCanvas canvas)
{
    // The gradient ends at 1150, and Clamp carries its last colour down to the lower edge.
    using var sky = new SKPaint
    {
        Shader = SKShader.CreateLinearGradient(
            new(0, 0), new(0, 1150), [Colour("15122F"), Colour("2B2259"), Colour("5C3D7F"), Colour("B8697F")],
            [0, 0.45f, 0.78f, 1], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(sky);

    // The fixed seed gives the same sky on each run. Town draws on from the same sequence, so
    // another number of stars also changes the houses.
    var random = new Random(11);
    for (var i = 0; i < 170; i++)
    {
        using var star = Fill("FFF6DF", (byte)random.Next(60, 220));
        // The power draws the stars towards the top: 0.5 becomes 0.33, which puts the star at
        // about 297 instead of 450.
        canvas.DrawCircle(random.Next(750), MathF.Pow(random.NextSingle(), 1.6f) * 900, 0.8f + random.NextSingle() * 1.7f, star);
    }

    // Shares its centre with the moon and fades to nothing at 260 pixels, so painting the whole
    // canvas changes just that disc.
    using var glow = new SKPaint
    {
        Shader = SKShader.CreateRadialGradient(new(585, 235), 260, [Colour("FFF1CC", 110), Colour("FFF1CC", 0)], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(glow);
    using var moon = Fill("FFF3D6");
    canvas.DrawCircle(585, 235, 62, moon);

    // Painted from back to front. The hills at 1110 cover the feet of the houses, which end at
    // 1150, and have the colour of the walls, so that both melt into one outline.
    Hills(canvas, 1010, 46, 0.0085f, 0.3f, "3E2C63");
    Town(canvas, random);
    Hills(canvas, 1110, 38, 0.0070f, 2.2f, "2A1E4A");
    Hills(canvas, 1215, 30, 0.0060f, 4.1f, "1A1333");
}

// Fills everything from a wavy ridge down to the lower edge. The second, quicker wave breaks the
// regular swing; together they stay within 1.3 times rise of top, so 1010 with 46 lies between
// about 950 and 1070. The 750 and 1334 are the size of the background and have to change with it.
void Hills(SKCanvas canvas, float top, float rise, float bend, float start, string colour)
{
    using var outline = new SKPathBuilder();
    outline.MoveTo(0, 1334);
    for (var x = 0; x <= 750; x += 5)
        outline.LineTo(x, top + rise * MathF.Sin(x * bend + start) + rise * 0.3f * MathF.Sin(x * bend * 2.9f + start));
    outline.LineTo(750, 1334);
    using var path = outline.Detach();
    using var paint = Fill(colour);
    canvas.DrawPath(path, paint);
}

void Town(SKCanvas canvas, Random random)
{
    using var wall = Fill("2A1E4A");
    using var light = Fill("FFCF7A", 230);
    // A house is 26 to 43 wide and the next starts 34 to 61 further on, so neighbours may overlap.
    for (var x = 40f; x < 720; x += random.Next(34, 62))
    {
        float wide = random.Next(26, 44), tall = random.Next(70, 165), top = 1150 - tall;
        using var roof = new SKPathBuilder();
        roof.MoveTo(x - 5, top);
        // The roof juts out 5 on each side and is 0.8 of the width high: 32 for a house 40 wide.
        roof.LineTo(x + wide / 2, top - wide * 0.8f);
        roof.LineTo(x + wide + 5, top);
        using var path = roof.Detach();
        canvas.DrawPath(path, wall);
        canvas.DrawRect(x, top, wide, tall, wall);
        // About two rows in three get a window, on the left or the right. A house 70 high starts
        // at 1080, its first row would be at 1094, and so it stays dark.
        for (var y = top + 14; y < 1090; y += 26)
            if (random.Next(3) > 0)
                canvas.DrawRoundRect(x + wide * (random.Next(2) == 0 ? 0.2f : 0.55f), y, 7, 11, 3, 3, light);
    }
}

// The right wing, the body and a drop of ink. The left wing is the right one turned over.
void Moth(SKCanvas canvas)
{
    using var edge = Fill("C98F8B");
    using var wing = Fill("F7E6C9");
    using var vein = new SKPaint { Color = Colour("E2BFA0"), StrokeWidth = 3, Style = SKPaintStyle.Stroke, IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    Shape(canvas, wing, edge, (6, 118), (30, 26), (120, 4), (188, 20), (196, 60), (150, 110), (70, 132));
    Shape(canvas, wing, edge, (6, 122), (70, 128), (128, 138), (138, 176), (120, 232), (64, 216), (20, 176));
    foreach (var (x, y) in new[] { (150f, 34f), (160f, 70f), (110f, 100f) })
        canvas.DrawLine(22, 112, x, y, vein);
    Eye(canvas, 118, 56, 25);
    Eye(canvas, 86, 176, 18);

    using var body = Fill("3B2C66");
    using var stripe = Fill("6A54A3");
    canvas.DrawOval(236, 130, 15, 74, body);
    canvas.DrawCircle(236, 54, 18, body);
    // Each stripe starts one further right and is two narrower, so all stay centred on 236.
    for (var i = 0; i < 4; i++)
        canvas.DrawRoundRect(226 + i, 122 + i * 18, 20 - i * 2, 6, 3, 3, stripe);
    using var feeler = new SKPaint { Color = Colour("3B2C66"), StrokeWidth = 5, Style = SKPaintStyle.Stroke, IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    foreach (var side in new[] { -1, 1 })
    {
        using var line = new SKPathBuilder();
        line.MoveTo(236 + side * 6, 42);
        line.QuadTo(236 + side * 12, 14, 236 + side * 30, 6);
        using var path = line.Detach();
        canvas.DrawPath(path, feeler);
    }

    using var drop = Fill("F7E6C9");
    canvas.DrawCircle(296, 24, 14, drop);
}

// Both ends are white and just the opacity falls, so the rim doesn't turn grey. The radius of 128
// reaches the edges of the picture.
void Glow(SKCanvas canvas)
{
    using var light = new SKPaint
    {
        Shader = SKShader.CreateRadialGradient(new(128, 128), 128, [Colour("FFFFFF"), Colour("FFFFFF", 0)], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(light);
}

void Name(SKCanvas canvas)
{
    // The lettering depends on this font being installed, since Skia otherwise takes another
    // typeface.
    using var font = new SKFont(SKTypeface.FromFamilyName("DejaVu Serif", SKFontStyle.Bold), 68);
    using var ink = Fill("F7E6C9");
    // The 66 is the baseline of the text, not its top.
    canvas.DrawText("Hushery", 210, 66, SKTextAlign.Center, font, ink);
}

// Draws a closed outline in the outer paint, then a smaller copy in the inner one, which leaves a
// rim. The first point is the start; after it come pairs of a control point and an end point.
void Shape(SKCanvas canvas, SKPaint inner, SKPaint outer, params (float X, float Y)[] points)
{
    using var outline = new SKPathBuilder();
    outline.MoveTo(points[0].X, points[0].Y);
    // With an even number of points the last curve wraps round to the start. With seven, as in the
    // wings, three curves are drawn and Close adds a straight line.
    for (var i = 1; i < points.Length; i += 2)
        outline.QuadTo(points[i].X, points[i].Y, points[(i + 1) % points.Length].X, points[(i + 1) % points.Length].Y);
    outline.Close();
    using var path = outline.Detach();
    canvas.DrawPath(path, outer);
    canvas.Save();
    var box = path.Bounds;
    canvas.Translate(box.MidX, box.MidY);
    canvas.Scale(0.9f);
    // The transforms work from the last to the first: centre on the origin, shrink, move back. The
    // extra 4 is shrunk too, so the copy sits 3.6 to the left and the rim is wider on the right.
    canvas.Translate(-box.MidX - 4, -box.MidY);
    canvas.DrawPath(path, inner);
    canvas.Restore();
}

void Eye(SKCanvas canvas, float x, float y, float size)
{
    // From the largest to the smallest, as each ring covers the middle of the one before. Size 25
    // gives radii of 25, 17 and 8.
    foreach (var (part, colour) in new[] { (1f, "3B2C66"), (0.68f, "4FA3A0"), (0.32f, "FFF6DF") })
    {
        using var ring = Fill(colour);
        canvas.DrawCircle(x, y, size * part, ring);
    }
}
