/*
 * Draws the logo's parts and puts them to use in several ways: Sheet gets moon, bubble, dots and
 * star one by one, while Icon assembles the first three into a single picture. Each part is drawn
 * from its own corner at 0, 0, so it can go into a sheet or be moved by the canvas. Name and Fade
 * are pictures of their own and share no parts with the rest.
 */
namespace Hushery.Art;

/// <summary>The logo, also as the window's icon, the name and the shade below the loading bar.</summary>
internal static class Logo
{
    public static void Make()
    {
        // At a scale of 2 the name has 500 by 120 units to fit into; with the shift by 34 its drop
        // ends at 486.
        Save("content/UI/Loading/Name.png", 1000, 240, 2, Name);
        Save("content/Icon.png", 256, 256, 1, Icon);
        SaveIcon("src/Desktop/Icon.ico", 256, Icon);
        Save("content/UI/Loading/Fade.png", 16, 256, 2, Fade);
        Sheet("content/UI/Loading/Logo",
            new("moon", 256, 256, 0, Moon),
            new("bubble", 168, 144, 0, Bubble),
            new("dot", 24, 24, 0, () => Dot(Rose)),
            new("spark", 24, 24, 0, () => Dot(Amber)),
            new("star", 40, 40, 0, () => Star(20, 20, 19, Colour(Cream))));
    }

    // The name in one line of ink, ending in a drop.
    private static void Name()
    {
        using var pen = Stroke(Colour(Cream), 11);
        // The line that letters stand on, and the height of the small ones above it.
        const float line = 84, high = 44;
        Canvas.Translate(34, 0);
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
            // Half a turn clockwise from the left, over the top, joins the stem to the right leg.
            p.ArcTo(new SKRect(194, line - high, 232, line - high + 38), 180, 180, false);
            p.LineTo(232, line);
        });
        Outline(pen, p =>
        {
            p.MoveTo(262, line - 23);
            p.LineTo(302, line - 23);
            // Runs against the clock from the right end of the bar, over the top and round the
            // bottom. The 52 degrees left of the full turn are the opening of the "e".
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
        using var drop = Fill(Colour(Amber));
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
            // The negative sweep leads from the left side through the bottom to the right, where
            // the second stem meets it.
            p.ArcTo(new SKRect(at, line - 38, at + 38, line), 180, -180, false);
            p.MoveTo(at + 38, line - high);
            p.LineTo(at + 38, line + tail * 0.1f);
            // With a tail of 0 the right stem ends on the line and the letter stays a "u".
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

    // As the skeleton puts the parts together, on a ground of its own: taskbars may be bright.
    private static void Icon()
    {
        // The moves below add up, so each part's place depends on those before it, and Moon and
        // Bubble must leave the canvas as they found it. The bubble lands at 84, 32.
        Box(0, 0, 256, 256, Night, 56);
        Canvas.Scale(0.9f, 0.9f, 128, 128);
        Canvas.Translate(-24, 0);
        Moon();
        Canvas.Translate(108, 32);
        Bubble();
        Canvas.Translate(0, 42);
        // Each dot moves on by 36 before it is drawn. The middle one is centred at 168 (84 + 2 *
        // 36 + 12), which is also the middle of the bubble (84 + 84).
        for (var i = 0; i < 3; i++)
        {
            Canvas.Translate(36, 0);
            Dot(Rose);
        }
    }

    private static void Dot(string colour)
    {
        using var paint = Fill(Colour(colour));
        Canvas.DrawCircle(12, 12, 11, paint);
    }

    // Dark below bright texts, whatever picture lies behind them.
    private static void Fade()
    {
        // The picture is white throughout; only its opacity grows, from none at the top to full at
        // 128.
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new(0, 0), new(0, 128), [Colour("FFFFFF", 0), Colour("FFFFFF", 0.5), SKColors.White], [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        Canvas.DrawRect(0, 0, 8, 128, paint);
    }

    private static void Moon()
    {
        Glow(128, 128, 126, Colour(Amber, 0.3));
        // The crescent is cut out as a shape instead of being painted over, so that the glow stays
        // visible in the bite. The bite's centre lies about 46 up and to the right, and its radius
        // of 80 reaches past the disc's 96 there, which opens the crescent; opposite, about 62
        // remain.
        using var whole = new SKPathBuilder();
        whole.AddOval(new(32, 32, 224, 224));
        using var bite = new SKPathBuilder();
        bite.AddOval(new(86, 22, 246, 182));
        using var disc = whole.Detach();
        using var hole = bite.Detach();
        using var crescent = disc.Op(hole, SKPathOp.Difference);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(60, 60), new(190, 220), [Mix(Amber, Cream, 0.55f), Colour(Amber)], SKShaderTileMode.Clamp),
        };
        Canvas.DrawPath(crescent, paint);
    }

    private static void Bubble()
    {
        using var paint = Fill(Colour(Cream));
        Canvas.DrawRoundRect(4, 4, 160, 112, 52, 52, paint);
        // The tail starts inside the body, which reaches down to 116, so no seam shows between the
        // two.
        Outline(paint, p =>
        {
            p.MoveTo(40, 100);
            p.QuadTo(42, 126, 22, 138);
            p.QuadTo(62, 138, 80, 112);
        });
    }
}
