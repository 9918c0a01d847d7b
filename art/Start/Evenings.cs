/*
 * Paints two evening scenes, Background and Harbour, in coordinates 750 wide and 1334 high, and
 * reuses them at other sizes and places. Both scenes start with Sky and then stack layers from far
 * to near, each covering what lies below its own upper edge, so the order of calls decides what is
 * seen. Ridge gives the line of hills and waves, and also the height at which the reader and the
 * boat sit on them. All drawings take their chances from one seeded generator.
 */
namespace Hushery.Art;

/// <summary>The two pictures behind the loading form, and those of the image wall and the login form, which are cut from them.</summary>
internal static class Evenings
{
    /// <summary>
    /// One sequence serves all the pictures, so an extra number drawn anywhere, or another order in
    /// Make, changes the stars and houses of whatever is painted later.
    /// </summary>
    private static readonly Random random = new(11);

    public static void Make()
    {
        // 1125 by 2001 pixels at a scale of 1.5 are the 750 by 1334 units that the scenes are
        // drawn in.
        Save("content/UI/Loading/Background.png", 1125, 2001, 1.5f, Background);
        Save("sample/images/book_loading/0.jpg", 1125, 2001, 1.5f, Harbour);
        // Moved up by 380, the square shows the harbour from 380 to 1130, with the lighthouse and
        // the boat. The scene is painted anew, with other stars than in the full picture.
        Save("sample/bundle/ImageWall/Lighthouse.jpg", 750, 750, 1, () => At(0, -380, Harbour));
        Save("content/UI/Account/Evening.jpg", 1024, 1365, 1, Closer);
    }

    // The reader from nearer by, above the buttons of the login form.
    private static void Closer()
    {
        // The scale makes the 750 units of the scene fill the width of 1024.
        At(0, -760, Background, 1024 / 750f);
        // The enlarged scene ends at about 1061 (1334 * 1.365 - 760), and below that the bright
        // foot of the sky would show. The cover starts at 900, which is about 1216 in the scene,
        // where its own ground is already full Night.
        using var ground = Fill(Colour(Night));
        Canvas.DrawRect(0, 900, 1024, 465, ground);
    }

    // A town under the night sky, and somebody who reads above it. The lower fifth is left to bars and texts.
    private static void Background()
    {
        Sky();
        Cloud(40, 560, 420, 0.16f);
        Cloud(470, 640, 400, 0.2f);
        Cloud(-80, 720, 380, 0.22f);
        Cloud(360, 790, 460, 0.25f);
        Hills(840, 30, 0.0085f, 0.6f, Mix(Rose, Violet, 0.55f), Mix(Rose, Amber, 0.25f));
        Town(905, 44, Mix(Violet, Rose, 0.28f), 0.35f);
        Town(975, 58, Mix(Violet, Night, 0.45f), 0.5f);
        Hills(1030, 26, 0.006f, 2.4f, Mix(Night, Ink, 0.5f), Mix(Violet, Night, 0.72f));
        // Taking the same numbers as the hill above seats the reader right on its ridge, at a
        // height of about 1021. Change them in both places.
        Reader(548, Ridge(548, 1030, 26, 0.006f, 2.4f));
        // The same ridge again, 12 lower and painted after the reader: it hides the lowest edge of
        // the figure, which reaches 14 below the seat, and leaves a lighter rim of the hill
        // behind.
        Hills(1042, 26, 0.006f, 2.4f, Colour(Night), Mix(Night, Ink, 0.5f));
        using var ground = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 1040), new(0, 1200), [Colour(Night, 0), Colour(Night)], SKShaderTileMode.Clamp),
        };
        Canvas.DrawRect(0, 1040, 750, 300, ground);
    }

    private static void Sky()
    {
        using (var dusk = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new(0, 0), new(0, 1000), [Colour(Night), Mix(Night, Violet, 0.8f), Mix(Violet, Rose, 0.3f), Mix(Violet, Rose, 0.62f), Mix(Rose, Amber, 0.5f), Mix(Amber, Cream, 0.2f)],
                [0, 0.36f, 0.6f, 0.76f, 0.9f, 1], SKShaderTileMode.Clamp),
            IsDither = true,
        })
            Canvas.DrawPaint(dusk);
        Glow(375, 340, 420, Colour(Violet, 0.75));
        for (var i = 0; i < 150; i++)
        {
            // The power crowds the stars towards the top: a middling 0.5 gives 226, not 320.
            float x = random.NextSingle() * 750, y = MathF.Pow(random.NextSingle(), 1.5f) * 640;
            // Stars fade towards the horizon. As y stays below 640, the first factor never falls
            // to zero.
            float size = 0.6f + random.NextSingle() * 1.3f, light = (1 - y / 700) * (0.35f + random.NextSingle() * 0.6f);
            using var paint = Fill(Colour(Cream, light));
            Canvas.DrawCircle(x, y, size, paint);
        }
        foreach (var (x, y, size) in new[] { (96f, 150f, 9f), (566f, 104f, 7f), (618f, 420f, 8f), (130f, 470f, 6f), (330f, 70f, 5f) })
            Star(x, y, size, Colour(Cream, 0.9));
    }

    /// <summary>
    /// The three bars are painted opaque into a layer, and only Restore lays them on the sky with
    /// the opacity of the haze. Painted directly with it, they would be brighter where they
    /// overlap.
    /// </summary>
    private static void Cloud(float x, float y, float length, float light)
    {
        using var haze = Fill(Colour(Cream, light));
        using var white = Fill(Colour(Cream));
        Canvas.SaveLayer(haze);
        Canvas.DrawRoundRect(x, y, length, 22, 11, 11, white);
        Canvas.DrawRoundRect(x + length * 0.18f, y - 20, length * 0.5f, 26, 13, 13, white);
        Canvas.DrawRoundRect(x + length * 0.3f, y + 16, length * 0.6f, 18, 9, 9, white);
        Canvas.Restore();
    }

    /// <summary>
    /// The height of a wavy line at x, where a greater result is lower in the picture. A second,
    /// quicker wave of 0.3 times the rise makes it less regular, so the line strays from top by at
    /// most 1.3 times the rise.
    /// </summary>
    private static float Ridge(float x, float top, float rise, float bend, float start) =>
        top + rise * MathF.Sin(x * bend + start) + rise * 0.3f * MathF.Sin(x * bend * 2.6f + start * 2);

    /// <summary>
    /// Fills everything from the ridge down to the bottom edge, light at the crest and dark from
    /// 110 below top. Whatever should stand behind a hill has to be painted before it.
    /// </summary>
    private static void Hills(float top, float rise, float bend, float start, SKColor dark, SKColor light)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, top - rise), new(0, top + 110), [light, dark], SKShaderTileMode.Clamp),
        };
        Outline(paint, p =>
        {
            p.MoveTo(0, 1334);
            for (var x = 0; x <= 750; x += 5)
                p.LineTo(x, Ridge(x, top, rise, bend, start));
            p.LineTo(750, 1334);
        });
    }

    // Houses shoulder to shoulder, some windows lit.
    private static void Town(float foot, float tall, SKColor colour, float lit)
    {
        using var wall = Fill(colour);
        using var window = Fill(Colour(Amber, 0.55 + lit * 0.6));
        // Starts left of the picture and ends right of it, so that both edges cut through houses.
        // The step is at the end of the body, as each house has a width of its own.
        for (var x = -20f; x < 770;)
        {
            float width = tall * (0.7f + random.NextSingle() * 0.5f), height = tall * (0.8f + random.NextSingle() * 1.1f);
            float top = foot - height, roof = tall * (0.35f + random.NextSingle() * 0.45f);
            // One unit wider than the house, so that no gap shows between neighbours. The wall
            // runs on to the bottom, where nearer layers cover it.
            Canvas.DrawRect(x, top, width + 1, 1334 - top, wall);
            Outline(wall, p =>
            {
                p.MoveTo(x - 3, top + 1);
                p.LineTo(x + width / 2, top - roof);
                p.LineTo(x + width + 3, top + 1);
            });
            if (random.NextSingle() < 0.5f)
                Canvas.DrawRect(x + width * 0.68f, top - roof * 0.8f, width * 0.12f, roof * 0.7f, wall);
            var pane = tall * 0.12f;
            // Windows keep to a grid that grows with the houses, and each one is lit by a chance
            // of its own. Higher houses therefore use up more random numbers.
            for (var row = top + tall * 0.18f; row < foot - pane; row += tall * 0.36f)
                for (var at = x + width * 0.2f; at < x + width * 0.8f; at += tall * 0.28f)
                    if (random.NextSingle() < lit)
                        Canvas.DrawRoundRect(at, row, pane, pane * 1.5f, pane * 0.4f, pane * 0.4f, window);
            x += width;
        }
    }

    /// <summary>
    /// The point given is the seat; the figure looks to the right. The glow comes first, so that
    /// body and book stand out against it.
    /// </summary>
    private static void Reader(float x, float y)
    {
        Glow(x + 26, y - 34, 120, Colour(Amber, 0.6));
        using var dark = Fill(Colour(Night));
        using var page = Fill(Colour(Cream));
        // Back, head, bent knees and a book that lights the face.
        Outline(dark, p =>
        {
            p.MoveTo(x - 22, y + 14);
            p.CubicTo(x - 26, y - 24, x - 14, y - 46, x + 2, y - 44);
            p.CubicTo(x + 12, y - 38, x + 10, y - 22, x + 8, y - 12);
            p.LineTo(x + 30, y - 26);
            p.CubicTo(x + 38, y - 28, x + 42, y - 20, x + 44, y + 14);
        });
        Canvas.DrawCircle(x + 2, y - 56, 13, dark);
        Canvas.DrawCircle(x - 9, y - 62, 8, dark);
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
    private static void Harbour()
    {
        Sky();
        Cloud(-60, 600, 380, 0.18f);
        Cloud(300, 690, 380, 0.22f);
        Hills(838, 26, 0.011f, 1.9f, Mix(Violet, Rose, 0.5f), Mix(Rose, Amber, 0.2f));
        Lighthouse(610, 842);
        // Seven waves from far to near: their tops lie 23, 37, 51 and finally 93 apart, and they
        // get higher and longer, which gives depth. The fourth carries the boat.
        for (var i = 0; i < 7; i++)
            Wave(866 + i * i * 7 + i * 16, 5 + i * 1.6f, 0.022f - i * 0.0018f, i * 1.7f, i / 6f, i == 3);
        using var depth = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 1040), new(0, 1210), [Colour(Night, 0), Colour(Night)], SKShaderTileMode.Clamp),
        };
        Canvas.DrawRect(0, 1040, 750, 300, depth);

        void Wave(float top, float rise, float bend, float start, float near, bool carriesBoat)
        {
            // The boat goes before its own wave, which then hides the hull's lowest part: the
            // bottom is about 30 below the crest, 16 from here and 14 from the hull.
            if (carriesBoat)
                Boat(262, Ridge(262, top, rise, bend, start) + 16);
            // The three far waves have crests in the colours of the dusk, the four near ones in
            // those of the night.
            Hills(top, rise, bend, start, Mix(Violet, Night, 0.25f + near * 0.75f), near < 0.5f ? Mix(Rose, Violet, 0.35f + near * 1.3f) : Mix(Violet, Night, near - 0.35f));
        }
    }

    private static void Lighthouse(float x, float y)
    {
        // The light fades out 640 from the lamp, just before the beam's far end at 660, which lies
        // beyond the left edge of the picture. Tower and lamp are painted over its origin later.
        using var beam = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(x, y - 262), 640, [Colour(Cream, 0.55), Colour(Amber, 0)], SKShaderTileMode.Clamp),
        };
        Outline(beam, p =>
        {
            p.MoveTo(x, y - 266);
            p.LineTo(x - 660, y - 390);
            p.LineTo(x - 660, y - 250);
            p.LineTo(x, y - 258);
        });
        Glow(x, y - 262, 130, Colour(Amber, 0.8));
        using var wall = Fill(Colour(Cream));
        using var stripe = Fill(Colour(Rose));
        using var dark = Fill(Colour(Night));
        using var lamp = Fill(Colour(Amber));
        Tower(wall, 0, 1);
        Tower(stripe, 0.18f, 0.36f);
        Tower(stripe, 0.58f, 0.76f);
        using var rock = Fill(Mix(Violet, Night, 0.5f));
        // Painted after the tower, whose foot at y - 24 disappears behind the top of the rock. The
        // first wave later covers the rock's own base.
        Outline(rock, p =>
        {
            p.MoveTo(x - 150, y + 60);
            p.CubicTo(x - 90, y + 10, x - 70, y - 22, x - 30, y - 26);
            p.LineTo(x + 60, y - 30);
            p.CubicTo(x + 100, y - 20, x + 130, y - 4, x + 150, y + 60);
        });
        // The gallery hides the upper edge of the tower at y - 238, and the roof below overlaps
        // the lamp in the same way.
        Canvas.DrawRoundRect(x - 27, y - 244, 54, 9, 4, 4, dark);
        Canvas.DrawRect(x - 14, y - 274, 28, 31, lamp);
        Canvas.DrawRect(x - 2, y - 274, 4, 31, dark);
        Outline(dark, p =>
        {
            p.MoveTo(x - 22, y - 272);
            p.QuadTo(x - 14, y - 298, x, y - 304);
            p.QuadTo(x + 14, y - 298, x + 22, y - 272);
        });

        // A band of the tower, from its foot (0) to its top (1).
        void Tower(SKPaint paint, float from, float to) => Outline(paint, p =>
        {
            // Height and half width both follow the share linearly, so stripes end exactly at the
            // slanted sides. At 0.5 the tower is 26 to either side, between 32 at the foot and 20
            // at the top.
            float low = y - 24 - from * 214, high = y - 24 - to * 214, wide = 32 - from * 12, narrow = 32 - to * 12;
            p.MoveTo(x - wide, low);
            p.LineTo(x - narrow, high);
            p.LineTo(x + narrow, high);
            p.LineTo(x + wide, low);
        });
    }

    private static void Boat(float x, float y)
    {
        using var sail = Fill(Colour(Cream));
        using var shade = Fill(Mix(Mist, Violet, 0.18f));
        using var hull = Fill(Colour(Mist));
        using var line = Stroke(Mix(Mist, Violet, 0.45f), 2.5f);
        // The tilt lifts the right end of the boat. Without Save and Restore it would also turn
        // the waves painted afterwards.
        Canvas.Save();
        Canvas.RotateDegrees(-4, x, y);
        Outline(sail, p => { p.MoveTo(x, y - 118); p.LineTo(x, y - 30); p.LineTo(x - 58, y - 38); });
        Outline(shade, p => { p.MoveTo(x, y - 118); p.LineTo(x + 58, y - 38); p.LineTo(x, y - 30); });
        Outline(hull, p => { p.MoveTo(x - 108, y - 58); p.LineTo(x, y - 34); p.LineTo(x + 108, y - 58); p.LineTo(x + 62, y + 14); p.LineTo(x - 62, y + 14); });
        Outline(sail, p => { p.MoveTo(x - 108, y - 58); p.LineTo(x, y - 34); p.LineTo(x - 62, y + 14); });
        // Three lines of writing on the left flap, each shorter than the one above, as the flap
        // narrows downwards.
        for (var i = 0; i < 3; i++)
            Canvas.DrawLine(x - 82 + i * 9, y - 43 + i * 11, x - 36 + i * 2, y - 33 + i * 10, line);
        Canvas.Restore();
    }
}
