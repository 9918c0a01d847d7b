// Draws the pictures of the forms, most of them at twice their size on the screen, and those of the sample content:
//   dotnet run art/FormPictures.cs .
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies

using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

// Six digits without a strength: Colour sets the alpha itself, and Mix gives opaque colours.
const string night = "241B3A", violet = "4A3A78", rose = "C8385A", amber = "F2B65A", cream = "FFF8F0", mist = "EAE3F3", ink = "2B2140";

// A fixed seed makes every run give the same pictures. The numbers are shared by all of them, so a
// new picture, another order of the calls or one more number drawn in Sky or Town changes the
// stars and houses that come after it.
var random = new Random(11);
// Set by Save for the length of one picture, and all drawings go to it. It is null before the
// first Save and belongs to a disposed surface after each, so draw only inside the action given to
// Save or Sheet.
SKCanvas canvas = null!;

// At a scale of 1.5 this is 750 by 1334 units, the space in which Background and Harbour are laid
// out.
Save("content/UI/Loading/Background.png", 1125, 2001, 1.5f, Background);
Save("sample/images/book_loading/0.jpg", 1125, 2001, 1.5f, Harbour);
Save("content/UI/Loading/Name.png", 1000, 240, 2, Name);
Save("content/UI/Loading/Fade.png", 16, 256, 2, Fade);
Sheet("content/UI/Loading/Logo",
    new("moon", 256, 256, 0, Moon),
    new("bubble", 168, 144, 0, Bubble),
    new("dot", 24, 24, 0, () => Dot(rose)),
    new("spark", 24, 24, 0, () => Dot(amber)),
    new("star", 40, 40, 0, () => Star(20, 20, 19, Colour(cream))));
// The fourth figure is the border that stays unstretched. For the round shapes it is the radius,
// and the side is twice that plus 2, which leaves a strip of 2 to stretch: 48 + 48 + 2 is 98. The
// fills have no border because they are drawn at full length.
Sheet("content/UI/Shapes",
    new("card", 160, 160, 72, Card),
    new("button", 98, 98, 48, () => Round(98, 98, 48)),
    new("pill", 82, 82, 40, () => Round(82, 82, 40)),
    new("digit", 34, 34, 16, () => Round(34, 34, 16)),
    new("bar", 18, 18, 8, () => Round(18, 18, 8)),
    new("thinBar", 10, 10, 4, () => Round(10, 10, 4)),
    new("barFill", 574, 16, 0, () => Round(574, 16, 8)),
    new("thinBarFill", 320, 8, 0, () => Round(320, 8, 4)),
    new("spinner", 96, 96, 0, Spinner),
    new("spark", 64, 64, 0, Spark),
    new("help", 48, 48, 0, Help));

Sheet("sample/bundle/UI/Icons/Currencies", new("key", 64, 64, 0, Key), new("diamond", 64, 64, 0, Diamond), new("clover", 64, 64, 0, Clover));
Save("sample/bundle/UI/UITexture/Moon.png", 512, 512, 2, Moon);
Save("sample/books/7/bundle/Pictures/Boat.png", 480, 320, 2, () => Boat(120, 130));
// The last figure is the line of the harbour at which the picture begins. With the height in
// harbour units it must stay within 1334: the cover of 450 by 600 shows 1000 units, from 120 to
// 1120.
HarbourFrom("sample/bundle/ImageWall/Lighthouse.jpg", 750, 750, 380);
HarbourFrom("sample/images/book_banner/7.jpg", 750, 500, 510);
HarbourFrom("sample/images/book_chapterBG/7.jpg", 750, 500, 510);
HarbourFrom("sample/images/book_cover/7.jpg", 450, 600, 120);
HarbourFrom("sample/images/book_cover_horizontal/h-7.png", 375, 250, 510);
HarbourFrom("sample/images/book_description/7.jpg", 750, 750, 380);
HarbourFrom("sample/images/book_loading/7.jpg", 750, 1334, 0);
HarbourFrom("sample/images/book_scene/7_harbour.jpg", 750, 1334, 0);

// Alpha goes from 0 to 1 and replaces what the text may hold: 0.4 becomes 102. Values outside that
// range do not fit the byte.
SKColor Colour(string hex, double alpha = 1) => SKColor.Parse(hex).WithAlpha((byte)Math.Round(alpha * 255));

// A part of 0 gives the first colour and 1 the second; beyond these a channel may leave the range
// of a byte. From mist to violet at 0.18, red goes from 234 to 205.
SKColor Mix(string from, string to, float part)
{
    var (a, b) = (SKColor.Parse(from), SKColor.Parse(to));
    // Subtracting bytes gives an int, so the difference may be negative without wrapping.
    byte Of(byte x, byte y) => (byte)MathF.Round(x + (y - x) * part);
    return new(Of(a.Red, b.Red), Of(a.Green, b.Green), Of(a.Blue, b.Blue));
}

SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

// Round caps and joins let separate strokes meet without notches, on which the letters of Name
// depend. The caller disposes the paint.
SKPaint Stroke(SKColor colour, float width) =>
    new() { Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

void Save(string name, int width, int height, float scale, Action draw)
{
    // Width and height are pixels, while the scale set below lets the action draw in units. An
    // existing file of that name is replaced.
    using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
    canvas = surface.Canvas;
    canvas.Clear(SKColors.Transparent);
    canvas.Scale(scale);
    draw();
    var file = Path.Combine(args[0], name);
    Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
    // Read back with plain alpha, not multiplied into the colour: a clear pixel can only keep a
    // colour of its own in this form, and ColourWhatIsClear depends on it.
    using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
    surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
    ColourWhatIsClear(pixels.GetPixelSpan(), width, height);
    using var data = name.EndsWith(".jpg") ? pixels.Encode(SKEncodedImageFormat.Jpeg, 88) : pixels.Encode(SKEncodedImageFormat.Png, 100);
    File.WriteAllBytes(file, data.ToArray());
}

// Clear pixels take the colour of their neighbours: black ones would show as a dark rim wherever the picture is scaled.
void ColourWhatIsClear(Span<byte> pixels, int width, int height)
{
    // One uint for a pixel. On a little-endian machine red is the lowest byte and alpha the
    // highest, hence the shift by 24 and the mask below.
    var colours = MemoryMarshal.Cast<byte, uint>(pixels);
    var done = new bool[colours.Length];
    var coloured = new Queue<int>();
    // The search starts from all pixels that are not fully clear at once and spreads ring by ring,
    // so a clear pixel takes its colour from the nearest side. In an empty picture the queue stays
    // empty and nothing changes.
    for (var i = 0; i < colours.Length; i++)
        if (done[i] = colours[i] >> 24 != 0)
            coloured.Enqueue(i);
    while (coloured.TryDequeue(out var i))
    {
        int x = i % width, y = i / width;
        // The flags keep the search from leaving the picture or running over into the next row: at
        // x 0, i - 1 would be the last pixel of the row above. They have to be tested before done
        // is read, since next may lie outside the array.
        foreach (var (next, inside) in new[] { (i - 1, x > 0), (i + 1, x < width - 1), (i - width, y > 0), (i + width, y < height - 1) })
        {
            if (!inside || done[next])
                continue;
            done[next] = true;
            // The mask leaves alpha at 0, so the pixel stays invisible.
            colours[next] = colours[i] & 0xFFFFFF;
            coloured.Enqueue(next);
        }
    }
}

// The parts side by side, with a list of where they are.
void Sheet(string name, params Part[] parts)
{
    const int widest = 600, gap = 2;
    var places = new List<SKPoint>();
    // Parts fill rows from the left, and a row is as high as its highest part. In the Shapes sheet
    // the first six end at x 414, barFill with 574 no longer fits within 600 and starts a row at y
    // 164, below the card (2 + 160 + 2).
    float x = gap, y = gap, row = 0;
    foreach (var part in parts)
    {
        if (x + part.Width > widest)
            (x, y, row) = (gap, y + row + gap, 0);
        places.Add(new(x, y));
        (x, row) = (x + part.Width + gap, Math.Max(row, part.Height));
    }
    var height = (int)(y + row + gap);
    Save(name + ".png", widest * 2, height * 2, 2, () =>
    {
        for (var i = 0; i < parts.Length; i++)
        {
            // Each part draws from its own top left corner. The clip keeps it off its neighbours,
            // which matters for Glow, as that paints everything it can reach.
            canvas.Save();
            canvas.Translate(places[i]);
            canvas.ClipRect(new(0, 0, parts[i].Width, parts[i].Height));
            parts[i].Draw();
            canvas.Restore();
        }
    });

    var list = new StringBuilder("<Atlas>\n");
    for (var i = 0; i < parts.Length; i++)
    {
        var (part, at) = (parts[i], places[i]);
        // The rect counts y from the lower edge and is in pixels, two for a unit. In the Shapes
        // sheet, 280 units high, barFill at y 164 gets (280 - 164 - 16) * 2 = 200.
        list.Append($"  <Sprite name=\"{part.Name}\" rect=\"{at.X * 2} {(height - at.Y - part.Height) * 2} {part.Width * 2} {part.Height * 2}\"");
        if (part.Border > 0)
            list.Append(string.Format(" border=\"{0} {0} {0} {0}\"", part.Border * 2));
        list.Append(" pixelsPerUnit=\"200\"/>\n");
    }
    // Comes after Save, which has made the folder by now.
    File.WriteAllText(Path.Combine(args[0], name + ".atlas.xml"), list + "</Atlas>\n");
}

// Builds, draws and disposes the path in one go; the paint remains the caller's. An open path is
// closed by a fill, but not by a stroke.
void Outline(SKPaint paint, Action<SKPathBuilder> draw)
{
    using var outline = new SKPathBuilder();
    draw(outline);
    using var path = outline.Detach();
    canvas.DrawPath(path, paint);
}

// The strength falls quickly to about a third at 0.45 of the radius and then slowly to nothing.
// The paint covers the whole clip, and beyond the radius it is clear.
void Glow(float x, float y, float radius, SKColor colour)
{
    using var paint = new SKPaint
    {
        Shader = SKShader.CreateRadialGradient(
            new(x, y), radius, [colour, colour.WithAlpha((byte)(colour.Alpha * 0.35f)), colour.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp),
    };
    canvas.DrawPaint(paint);
}

// A town under the night sky, and somebody who reads above it. The lower fifth is left to bars and texts.
void Background()
{
    Sky();
    Cloud(40, 560, 420, 0.16f);
    Cloud(470, 640, 400, 0.2f);
    Cloud(-80, 720, 380, 0.22f);
    Cloud(360, 790, 460, 0.25f);
    Hills(840, 30, 0.0085f, 0.6f, Mix(rose, violet, 0.55f), Mix(rose, amber, 0.25f));
    Town(905, 44, Mix(violet, rose, 0.28f), 0.35f);
    Town(975, 58, Mix(violet, night, 0.45f), 0.5f);
    Hills(1030, 26, 0.006f, 2.4f, Mix(night, ink, 0.5f), Mix(violet, night, 0.72f));
    // Ridge gets the same figures as the hill just painted, so the reader sits on its line. The
    // next hill has the same curve 12 units lower and hides the lower edge of the figure.
    Reader(548, Ridge(548, 1030, 26, 0.006f, 2.4f));
    Hills(1042, 26, 0.006f, 2.4f, Colour(night), Mix(night, ink, 0.5f));
    // Fades into plain night from y 1040 to 1200 and stays so to the bottom.
    using var ground = new SKPaint
    {
        Shader = SKShader.CreateLinearGradient(new(0, 1040), new(0, 1200), [Colour(night, 0), Colour(night)], SKShaderTileMode.Clamp),
    };
    canvas.DrawRect(0, 1040, 750, 300, ground);
}

void Sky()
{
    // Six colours down to y 1000, and the last one from there on. Dithering breaks up the bands
    // that such a slow change would show.
    using (var dusk = new SKPaint
    {
        Shader = SKShader.CreateLinearGradient(
            new(0, 0), new(0, 1000), [Colour(night), Mix(night, violet, 0.8f), Mix(violet, rose, 0.3f), Mix(violet, rose, 0.62f), Mix(rose, amber, 0.5f), Mix(amber, cream, 0.2f)],
            [0, 0.36f, 0.6f, 0.76f, 0.9f, 1], SKShaderTileMode.Clamp),
        IsDither = true,
    })
        canvas.DrawPaint(dusk);
    Glow(375, 340, 420, Colour(violet, 0.75));
    for (var i = 0; i < 150; i++)
    {
        // The power crowds the stars towards the top: 0.5 lands at y 226, not 320. They also grow
        // fainter the lower they are, and since y stays below 640 the light never falls to 0.
        float x = random.NextSingle() * 750, y = MathF.Pow(random.NextSingle(), 1.5f) * 640;
        float size = 0.6f + random.NextSingle() * 1.3f, light = (1 - y / 700) * (0.35f + random.NextSingle() * 0.6f);
        using var paint = Fill(Colour(cream, light));
        canvas.DrawCircle(x, y, size, paint);
    }
    foreach (var (x, y, size) in new[] { (96f, 150f, 9f), (566f, 104f, 7f), (618f, 420f, 8f), (130f, 470f, 6f), (330f, 70f, 5f) })
        Star(x, y, size, Colour(cream, 0.9));
}

void Star(float x, float y, float size, SKColor colour)
{
    using var paint = Fill(colour);
    // The control points all lie in the middle, which pulls the sides inwards and leaves four thin
    // tips.
    Outline(paint, p =>
    {
        p.MoveTo(x, y - size);
        p.QuadTo(x, y, x + size, y);
        p.QuadTo(x, y, x, y + size);
        p.QuadTo(x, y, x - size, y);
        p.QuadTo(x, y, x, y - size);
    });
}

void Cloud(float x, float y, float length, float light)
{
    using var haze = Fill(Colour(cream, light));
    using var white = Fill(Colour(cream));
    // The three bars are painted opaque on a layer that is then blended once with the haze's
    // alpha. Painted one by one with that alpha, they would be brighter where they overlap.
    canvas.SaveLayer(haze);
    canvas.DrawRoundRect(x, y, length, 22, 11, 11, white);
    canvas.DrawRoundRect(x + length * 0.18f, y - 20, length * 0.5f, 26, 13, 13, white);
    canvas.DrawRoundRect(x + length * 0.3f, y + 16, length * 0.6f, 18, 9, 9, white);
    canvas.Restore();
}

// Gives the y of a hill or wave at x: a long wave with a shorter, weaker one on top, at most 1.3 *
// rise from the top line. Y grows downwards. Reader and Boat are placed with it, so it must remain
// the curve that Hills draws.
float Ridge(float x, float top, float rise, float bend, float start) =>
    top + rise * MathF.Sin(x * bend + start) + rise * 0.3f * MathF.Sin(x * bend * 2.6f + start * 2);

void Hills(float top, float rise, float bend, float start, SKColor dark, SKColor light)
{
    using var paint = new SKPaint
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(new(0, top - rise), new(0, top + 110), [light, dark], SKShaderTileMode.Clamp),
    };
    Outline(paint, p =>
    {
        // The shape goes down to the foot of the scene, so whatever is painted later has to be the
        // nearer thing.
        p.MoveTo(0, 1334);
        for (var x = 0; x <= 750; x += 5)
            p.LineTo(x, Ridge(x, top, rise, bend, start));
        p.LineTo(750, 1334);
    });
}

// Houses shoulder to shoulder, some windows lit.
void Town(float foot, float tall, SKColor colour, float lit)
{
    using var wall = Fill(colour);
    // The alpha grows with the share of lit windows and reaches 1 at 0.75, so lit must not be
    // larger.
    using var window = Fill(Colour(amber, 0.55 + lit * 0.6));
    for (var x = -20f; x < 770;)
    {
        float width = tall * (0.7f + random.NextSingle() * 0.5f), height = tall * (0.8f + random.NextSingle() * 1.1f);
        float top = foot - height, roof = tall * (0.35f + random.NextSingle() * 0.45f);
        // One unit wider than the house, to leave no seam before the next, and down to the foot of
        // the scene, to leave no gap above the hills.
        canvas.DrawRect(x, top, width + 1, 1334 - top, wall);
        Outline(wall, p =>
        {
            p.MoveTo(x - 3, top + 1);
            p.LineTo(x + width / 2, top - roof);
            p.LineTo(x + width + 3, top + 1);
        });
        if (random.NextSingle() < 0.5f)
            canvas.DrawRect(x + width * 0.68f, top - roof * 0.8f, width * 0.12f, roof * 0.7f, wall);
        var pane = tall * 0.12f;
        // Panes start 0.18 of the height figure below the eaves and stop a pane above the foot.
        // Each possible pane takes a random number, lit or not.
        for (var row = top + tall * 0.18f; row < foot - pane; row += tall * 0.36f)
            for (var at = x + width * 0.2f; at < x + width * 0.8f; at += tall * 0.28f)
                if (random.NextSingle() < lit)
                    canvas.DrawRoundRect(at, row, pane, pane * 1.5f, pane * 0.4f, pane * 0.4f, window);
        x += width;
    }
}

void Reader(float x, float y)
{
    // The light lies behind the figure; body and head then stand dark before it, and the pages
    // come last, in front of the knees.
    Glow(x + 26, y - 34, 120, Colour(amber, 0.6));
    using var dark = Fill(Colour(night));
    using var page = Fill(Colour(cream));
    // Back, head, bent knees and a book that lights the face.
    Outline(dark, p =>
    {
        p.MoveTo(x - 22, y + 14);
        p.CubicTo(x - 26, y - 24, x - 14, y - 46, x + 2, y - 44);
        p.CubicTo(x + 12, y - 38, x + 10, y - 22, x + 8, y - 12);
        p.LineTo(x + 30, y - 26);
        p.CubicTo(x + 38, y - 28, x + 42, y - 20, x + 44, y + 14);
    });
    canvas.DrawCircle(x + 2, y - 56, 13, dark);
    canvas.DrawCircle(x - 9, y - 62, 8, dark);
    Outline(page, p =>
    {
        p.MoveTo(x + 12, y - 30);
        p.LineTo(x + 20, y - 50);
        p.QuadTo(x + 28, y - 50, x + 31, y - 44);
        p.QuadTo(x + 36, y - 50, x + 44, y - 46);
        p.LineTo(x + 35, y - 27);
        p.QuadTo(x + 28, y - 30, x + 24, y - 26);
        p.QuadTo(x + 19, y - 32, x + 12, y - 30);
    });
}

// A letter sails out, folded to a boat.
void Harbour()
{
    Sky();
    Cloud(-60, 600, 380, 0.18f);
    Cloud(300, 690, 380, 0.22f);
    Hills(838, 26, 0.011f, 1.9f, Mix(violet, rose, 0.5f), Mix(rose, amber, 0.2f));
    Lighthouse(610, 842);
    // Seven waves come nearer: the square term widens the distances, with tops at 866, 889, 926,
    // 977 and so on to 1214, while they grow higher and longer. The fourth carries the boat.
    for (var i = 0; i < 7; i++)
        Wave(866 + i * i * 7 + i * 16, 5 + i * 1.6f, 0.022f - i * 0.0018f, i * 1.7f, i / 6f, i == 3);
    using var depth = new SKPaint
    {
        Shader = SKShader.CreateLinearGradient(new(0, 1040), new(0, 1210), [Colour(night, 0), Colour(night)], SKShaderTileMode.Clamp),
    };
    canvas.DrawRect(0, 1040, 750, 300, depth);

    void Wave(float top, float rise, float bend, float start, float near, bool carriesBoat)
    {
        // The boat goes before its own wave, so the water covers the hull below the ridge. It sits
        // 16 lower than the ridge and its hull ends 14 below that.
        if (carriesBoat)
            Boat(262, Ridge(262, top, rise, bend, start) + 16);
        Hills(top, rise, bend, start, Mix(violet, night, 0.25f + near * 0.75f), near < 0.5f ? Mix(rose, violet, 0.35f + near * 1.3f) : Mix(violet, night, near - 0.35f));
    }
}

// The harbour in its whole width, from a line downwards.
void HarbourFrom(string name, int width, int height, float top) => Save(name, width, height, width / 750f, () =>
{
    // Save has already set the scale to width / 750, so top counts in units of the harbour and not
    // in pixels.
    canvas.Translate(0, -top);
    Harbour();
});

void Key()
{
    using var pen = Stroke(Colour(amber), 7);
    canvas.DrawCircle(22, 22, 12, pen);
    canvas.DrawLine(31, 31, 54, 54, pen);
    canvas.DrawLine(43, 43, 36, 50, pen);
    canvas.DrawLine(52, 52, 46, 58, pen);
}

void Diamond()
{
    using var dark = Fill(Colour("4FA8E0"));
    using var light = Fill(Colour("A5DCFA"));
    Outline(dark, p => { p.MoveTo(17, 10); p.LineTo(47, 10); p.LineTo(60, 26); p.LineTo(32, 58); p.LineTo(4, 26); });
    Outline(light, p => { p.MoveTo(32, 10); p.LineTo(45, 26); p.LineTo(32, 58); p.LineTo(19, 26); });
}

void Clover()
{
    using var leaf = Fill(Colour("58B878"));
    for (var i = 0; i < 4; i++)
    {
        // The turns add up about the middle of the icon: four leaves at 90 degrees, after which
        // the canvas is back where it was.
        canvas.RotateDegrees(90, 32, 32);
        Outline(leaf, p => { p.MoveTo(32, 31); p.CubicTo(8, 14, 22, -4, 32, 9); p.CubicTo(42, -4, 56, 14, 32, 31); });
    }
}

void Lighthouse(float x, float y)
{
    using var beam = new SKPaint
    {
        IsAntialias = true,
        Shader = SKShader.CreateRadialGradient(new(x, y - 262), 640, [Colour(cream, 0.55), Colour(amber, 0)], SKShaderTileMode.Clamp),
    };
    // The beam begins at the lamp and runs 660 units to the left, which from x 610 is beyond the
    // edge of the picture.
    Outline(beam, p =>
    {
        p.MoveTo(x, y - 266);
        p.LineTo(x - 660, y - 390);
        p.LineTo(x - 660, y - 250);
        p.LineTo(x, y - 258);
    });
    Glow(x, y - 262, 130, Colour(amber, 0.8));
    using var wall = Fill(Colour(cream));
    using var stripe = Fill(Colour(rose));
    using var dark = Fill(Colour(night));
    using var lamp = Fill(Colour(amber));
    Tower(wall, 0, 1);
    Tower(stripe, 0.18f, 0.36f);
    Tower(stripe, 0.58f, 0.76f);
    using var rock = Fill(Mix(violet, night, 0.5f));
    // The rock comes after the tower and covers its foot, just as the gallery below covers its
    // top.
    Outline(rock, p =>
    {
        p.MoveTo(x - 150, y + 60);
        p.CubicTo(x - 90, y + 10, x - 70, y - 22, x - 30, y - 26);
        p.LineTo(x + 60, y - 30);
        p.CubicTo(x + 100, y - 20, x + 130, y - 4, x + 150, y + 60);
    });
    canvas.DrawRoundRect(x - 27, y - 244, 54, 9, 4, 4, dark);
    canvas.DrawRect(x - 14, y - 274, 28, 31, lamp);
    canvas.DrawRect(x - 2, y - 274, 4, 31, dark);
    Outline(dark, p =>
    {
        p.MoveTo(x - 22, y - 272);
        p.QuadTo(x - 14, y - 298, x, y - 304);
        p.QuadTo(x + 14, y - 298, x + 22, y - 272);
    });

    // A band of the tower, from its foot (0) to its top (1).
    void Tower(SKPaint paint, float from, float to) => Outline(paint, p =>
    {
        // Wall and stripes share one taper, so a stripe meets the edges of the wall exactly. From
        // 0.18 to 0.36 it reaches from y - 62.5 to y - 101, and half its width shrinks from 29.8
        // to 27.7.
        float low = y - 24 - from * 214, high = y - 24 - to * 214, wide = 32 - from * 12, narrow = 32 - to * 12;
        p.MoveTo(x - wide, low);
        p.LineTo(x - narrow, high);
        p.LineTo(x + narrow, high);
        p.LineTo(x + wide, low);
    });
}

void Boat(float x, float y)
{
    using var sail = Fill(Colour(cream));
    using var shade = Fill(Mix(mist, violet, 0.18f));
    using var hull = Fill(Colour(mist));
    using var line = Stroke(Mix(mist, violet, 0.45f), 2.5f);
    // Only the boat leans by 4 degrees; without the restore, the wave drawn after it would lean
    // too.
    canvas.Save();
    canvas.RotateDegrees(-4, x, y);
    Outline(sail, p => { p.MoveTo(x, y - 118); p.LineTo(x, y - 30); p.LineTo(x - 58, y - 38); });
    Outline(shade, p => { p.MoveTo(x, y - 118); p.LineTo(x + 58, y - 38); p.LineTo(x, y - 30); });
    Outline(hull, p => { p.MoveTo(x - 108, y - 58); p.LineTo(x, y - 34); p.LineTo(x + 108, y - 58); p.LineTo(x + 62, y + 14); p.LineTo(x - 62, y + 14); });
    // Paints the left part of the hull again in the brighter colour, as the side that faces the
    // light. The creases go on top of it.
    Outline(sail, p => { p.MoveTo(x - 108, y - 58); p.LineTo(x, y - 34); p.LineTo(x - 62, y + 14); });
    for (var i = 0; i < 3; i++)
        canvas.DrawLine(x - 82 + i * 9, y - 43 + i * 11, x - 36 + i * 2, y - 33 + i * 10, line);
    canvas.Restore();
}

// The name in one line of ink, ending in a drop.
void Name()
{
    using var pen = Stroke(Colour(cream), 11);
    // The line on which the letters stand, and the height of the small ones above it. Every y is
    // counted from the line.
    const float line = 84, high = 44;
    canvas.Translate(34, 0);
    Outline(pen, p =>
    {
        p.MoveTo(0, line - 70);
        p.LineTo(0, line);
        p.MoveTo(46, line - 70);
        p.LineTo(46, line);
        p.MoveTo(0, line - 36);
        p.LineTo(46, line - 36);
    });
    Cup(74, 0);
    S(140);
    Outline(pen, p =>
    {
        p.MoveTo(194, line - 72);
        p.LineTo(194, line);
        p.MoveTo(194, line - 23);
        // The false makes the arc go on from the point before it instead of starting anew, which
        // joins the bow to the stem.
        p.ArcTo(new SKRect(194, line - high, 232, line - high + 38), 180, 180, false);
        p.LineTo(232, line);
    });
    Outline(pen, p =>
    {
        p.MoveTo(262, line - 23);
        p.LineTo(302, line - 23);
        // Starts at the right end of the bar and turns backwards by 308 degrees, which leaves an
        // opening of 52 at the lower right.
        p.ArcTo(new SKRect(260, line - high, 302, line), 0, -308, false);
    });
    Outline(pen, p =>
    {
        p.MoveTo(330, line - high);
        p.LineTo(330, line);
        p.MoveTo(330, line - 20);
        p.ArcTo(new SKRect(330, line - high, 372, line - high + 44), 180, 95, false);
    });
    Cup(378, 22);
    using var drop = Fill(Colour(amber));
    Outline(drop, p =>
    {
        p.MoveTo(444, line - 12);
        p.CubicTo(447, line - 4, 452, line - 2, 452, line + 4);
        p.CubicTo(452, line + 15, 436, line + 15, 436, line + 4);
        p.CubicTo(436, line - 2, 441, line - 4, 444, line - 12);
    });

    // A "u", or with a tail a "y".
    void Cup(float at, float tail) => Outline(pen, p =>
    {
        p.MoveTo(at, line - high);
        p.LineTo(at, line - 19);
        p.ArcTo(new SKRect(at, line - 38, at + 38, line), 180, -180, false);
        p.MoveTo(at + 38, line - high);
        // With a tail of 0 the stem ends on the line and no curve follows. With 22 it goes 2.2
        // lower and swings to the left, ending 16 below the line.
        p.LineTo(at + 38, line + tail * 0.1f);
        if (tail > 0)
            p.CubicTo(at + 38, line + tail, at + 14, line + tail + 6, at + 2, line + tail - 6);
    });

    void S(float at) => Outline(pen, p =>
    {
        p.MoveTo(at + 27, line - 38);
        p.CubicTo(at + 20, line - 47, at, line - 46, at, line - 33);
        p.CubicTo(at, line - 19, at + 30, line - 25, at + 30, line - 11);
        p.CubicTo(at + 30, line + 3, at + 8, line + 3, at - 1, line - 7);
    });
}

void Round(float width, float height, float radius)
{
    using var white = Fill(SKColors.White);
    canvas.DrawRoundRect(0, 0, width, height, radius, radius, white);
}

void Dot(string colour)
{
    using var paint = Fill(Colour(colour));
    canvas.DrawCircle(12, 12, 11, paint);
}

// A card with its shadow: 32 units lie around it for that.
void Card()
{
    // The shadow lies 6 lower than an evenly placed one would. Its upper corners end at 42 + 30 =
    // 72, and that is the border given for the card, so that stretching spares corners and shadow
    // alike.
    using var shadow = new SKPaint { Color = Colour(night, 0.5), IsAntialias = true, ImageFilter = SKImageFilter.CreateBlur(11, 11) };
    canvas.DrawRoundRect(36, 42, 88, 88, 30, 30, shadow);
    using var white = Fill(SKColors.White);
    canvas.DrawRoundRect(32, 32, 96, 96, 32, 32, white);
}

void Spinner()
{
    using var track = Stroke(Colour("FFFFFF", 0.16), 9);
    canvas.DrawCircle(48, 48, 38, track);
    using var arc = Stroke(SKColors.White, 9);
    // The gradient runs from 0.08 to 0.75 of a turn, or 29 to 270 degrees, to match the arc from
    // 30 to 270: it begins clear and ends white. The turn of the canvas moves both together.
    arc.Shader = SKShader.CreateSweepGradient(new(48, 48), [Colour("FFFFFF", 0), SKColors.White], [0.08f, 0.75f]);
    canvas.Save();
    canvas.RotateDegrees(-90, 48, 48);
    Outline(arc, p => p.ArcTo(new(10, 10, 86, 86), 30, 240, true));
    canvas.Restore();
}

// Dark below bright texts, whatever picture lies behind them.
void Fade()
{
    using var paint = new SKPaint
    {
        Shader = SKShader.CreateLinearGradient(
            new(0, 0), new(0, 128), [Colour("FFFFFF", 0), Colour("FFFFFF", 0.5), SKColors.White], [0, 0.5f, 1], SKShaderTileMode.Clamp),
    };
    canvas.DrawRect(0, 0, 8, 128, paint);
}

void Spark()
{
    Glow(32, 32, 22, Colour("FFFFFF", 0.55));
    Star(32, 32, 31, SKColors.White);
}

// A bubble with a question mark.
void Help()
{
    using var pen = Stroke(SKColors.White, 4);
    Outline(pen, p =>
    {
        p.MoveTo(12, 43);
        p.LineTo(13, 35);
        // The arc covers 335 of 360 degrees, and the tail fills the gap of 25 at the lower left.
        p.ArcTo(new(4, 4, 44, 40), 125, 335, false);
        p.QuadTo(20, 39, 12, 43);
    });
    Outline(pen, p =>
    {
        p.ArcTo(new(18, 11, 30, 22), 180, 230, true);
        p.QuadTo(24, 23, 24, 26);
    });
    using var dot = Fill(SKColors.White);
    canvas.DrawCircle(24, 32, 2.6f, dot);
}

void Moon()
{
    Glow(128, 128, 126, Colour(amber, 0.3));
    using var whole = new SKPathBuilder();
    whole.AddOval(new(32, 32, 224, 224));
    using var bite = new SKPathBuilder();
    bite.AddOval(new(86, 22, 246, 182));
    using var disc = whole.Detach();
    using var hole = bite.Detach();
    // The bite is cut out of the disc instead of painted over, so the glow, and whatever lies
    // behind the picture, shows through it.
    using var crescent = disc.Op(hole, SKPathOp.Difference);
    using var paint = new SKPaint
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(new(60, 60), new(190, 220), [Mix(amber, cream, 0.55f), Colour(amber)], SKShaderTileMode.Clamp),
    };
    canvas.DrawPath(crescent, paint);
}

void Bubble()
{
    using var paint = Fill(Colour(cream));
    canvas.DrawRoundRect(4, 4, 160, 112, 52, 52, paint);
    // The tail starts inside the bubble in the same opaque colour, so no seam shows where they
    // overlap.
    Outline(paint, p =>
    {
        p.MoveTo(40, 100);
        p.QuadTo(42, 126, 22, 138);
        p.QuadTo(62, 138, 80, 112);
    });
}

/// <summary>
/// Sizes and border are in units, of which the sheet makes two pixels each. Draw works from the
/// part's top left corner and is cut off at its width and height. A border of 0 means none, and a
/// width above 598 would not fit on the sheet.
/// </summary>
record Part(string Name, int Width, int Height, int Border, Action Draw);
