/*
 * Makes one sheet of white shapes, most of them rounded boxes from Round, the others drawn by
 * methods of their own. The rounded boxes with a border measure twice that border plus 2, such as
 * 98 for 48, which leaves a strip of 2 units to stretch when they are sliced.
 */
namespace Hushery.Art;

/// <summary>White shapes that the forms tint.</summary>
internal static class Shapes
{
    public static void Make()
    {
        Sheet("content/UI/Shapes",
            new("card", 160, 160, 72, Card),
            new("button", 98, 98, 48, () => Round(98, 98, 48)),
            new("pill", 82, 82, 40, () => Round(82, 82, 40)),
            new("panel", 66, 66, 32, () => Round(66, 66, 32)),
            new("disc", 176, 176, 0, () => Round(176, 176, 88)),
            new("digit", 34, 34, 16, () => Round(34, 34, 16)),
            new("bar", 18, 18, 8, () => Round(18, 18, 8)),
            new("thinBar", 10, 10, 4, () => Round(10, 10, 4)),
            new("barFill", 574, 16, 0, () => Round(574, 16, 8)),
            new("thinBarFill", 320, 8, 0, () => Round(320, 8, 4)),
            new("spinner", 96, 96, 0, Spinner),
            new("spark", 64, 64, 0, Spark),
            new("help", 48, 48, 0, Help));
    }

    // A card with its shadow: 32 units lie around it for that.
    private static void Card()
    {
        using var shadow = new SKPaint { Color = Colour(Night, 0.5), IsAntialias = true, ImageFilter = SKImageFilter.CreateBlur(11, 11) };
        // Narrower than the card but 2 units lower at the foot, 130 against 128, so the shadow
        // shows mostly beneath it.
        Canvas.DrawRoundRect(36, 42, 88, 88, 30, 30, shadow);
        Box(32, 32, 96, 96, White, 32);
    }

    private static void Spinner()
    {
        using var track = Stroke(Colour("FFFFFF", 0.16), 9);
        Canvas.DrawCircle(48, 48, 38, track);
        using var arc = Stroke(SKColors.White, 9);
        // The stops follow the arc below: it runs from 30 to 270 degrees, which is 0.08 to 0.75 of
        // a turn, so it fades in from nothing and ends in full white. Change both together.
        arc.Shader = SKShader.CreateSweepGradient(new(48, 48), [Colour("FFFFFF", 0), SKColors.White], [0.08f, 0.75f]);
        Canvas.Save();
        Canvas.RotateDegrees(-90, 48, 48);
        Outline(arc, p => p.ArcTo(new(10, 10, 86, 86), 30, 240, true));
        Canvas.Restore();
    }

    private static void Spark()
    {
        Glow(32, 32, 22, Colour("FFFFFF", 0.55));
        Star(32, 32, 31, SKColors.White);
    }

    // A bubble with a question mark.
    private static void Help()
    {
        using var pen = Stroke(SKColors.White, 4);
        Outline(pen, p =>
        {
            p.MoveTo(12, 43);
            p.LineTo(13, 35);
            // The arc goes from 125 degrees to 460, which is 100 again, and leaves a gap of 25
            // degrees. The curve after it closes that gap by way of the bubble's tip.
            p.ArcTo(new(4, 4, 44, 40), 125, 335, false);
            p.QuadTo(20, 39, 12, 43);
        });
        Outline(pen, p =>
        {
            p.ArcTo(new(18, 11, 30, 22), 180, 230, true);
            p.QuadTo(24, 23, 24, 26);
        });
        using var dot = Fill(SKColors.White);
        Canvas.DrawCircle(24, 32, 2.6f, dot);
    }
}
