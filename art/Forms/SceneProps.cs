/*
 * Draws a clock dial, its two hands, a glint, a ring and an owl as separate sprites of one sheet.
 * Dial, hands and glint are drawn about (0, 0), and Make moves that point into each sprite. Dial
 * builds up from the crown at the back to the ticks and numerals of Face. Round pieces go through
 * Disc, which also disposes their paint.
 */
namespace Hushery.Art;

/// <summary>What the story puts over the chat: the dial, the spot to tap and the owl that brings tips.</summary>
internal static class SceneProps
{
    private const string Shine = "FFE9B8", Brass = "D79B45", Tarnish = "8A5A24";

    /// <summary>
    /// Each hand's pivot is put at the middle of its sprite, such as (32, 200) in 64 by 400, so it
    /// turns about the sprite's centre. The dial's centre is lower, at 352 of 600, because the
    /// crown reaches 340 above it.
    /// </summary>
    public static void Make() => Sheet("sample/bundle/UI/BookReading/BubbleChat/Props",
        new("dial", 496, 600, 0, () => At(248, 352, Dial)),
        new("minuteHand", 64, 400, 0, () => At(32, 200, MinuteHand)),
        new("glint", 240, 240, 0, () => At(120, 120, Glint)),
        new("ring", 144, 144, 0, Ring),
        new("hourHand", 48, 240, 0, () => At(24, 120, HourHand)),
        new("owl", 112, 128, 0, Owl));

    /// <summary>
    /// A negative reach turns the light round: 170 shines at the upper left, -170 at the lower
    /// right, so the inner ring looks sunken within the raised rim. The caller must dispose the
    /// paint.
    /// </summary>
    private static SKPaint Metal(float reach) =>
        Gradient(new(-reach, -reach), new(reach, reach), Colour(Shine), Colour(Amber), Colour(Brass), Colour(Tarnish));

    /// <summary>
    /// Takes over the paint and disposes it, so each call needs a fresh one. A paint that is used
    /// again, like the owl's amber, must go to the canvas directly.
    /// </summary>
    private static void Disc(float x, float y, float radius, SKPaint paint)
    {
        using (paint)
            Canvas.DrawCircle(x, y, radius, paint);
    }

    private static void Dial()
    {
        // The crown's foot ends at y = -218 and the rim starts at -224, so the rim, drawn later,
        // covers the joint.
        At(0, -262, Crown);
        var shadow = Fill(Colour(Night, 0.7));
        shadow.ImageFilter = SKImageFilter.CreateBlur(8, 8);
        Disc(0, 4, 224, shadow);
        Disc(0, 0, 224, Metal(170));
        using var milling = Stroke(Colour(Tarnish, 0.45), 2);
        // 120 notches at 3 degrees make one full turn. They lie between 213 and 221, on the band
        // that the ring of 206 leaves free.
        for (var i = 0; i < 120; i++)
            At(0, 0, () => Canvas.DrawLine(0, -213, 0, -221, milling), degrees: i * 3);
        Disc(0, 0, 206, Metal(-170));
        Disc(0, 0, 192, Gradient(new(0, -192), new(0, 192), Mix(Cream, Amber, 0.35f), Colour(Cream), Colour(Cream)));
        Disc(0, 0, 192, Stroke(Colour(Tarnish, 0.7), 3));
        Face();
    }

    private static void Crown()
    {
        using var bow = Metal(50);
        (bow.Style, bow.StrokeWidth) = (SKPaintStyle.Stroke, 12);
        Canvas.DrawOval(0, -28, 54, 44, bow);
        using var metal = Metal(36);
        Canvas.DrawRect(-16, 10, 32, 34, metal);
        Canvas.DrawRoundRect(-32, -20, 64, 40, 14, 14, metal);
        using var groove = Stroke(Colour(Tarnish, 0.6), 2.5f);
        for (var x = -20; x <= 20; x += 8)
            Canvas.DrawLine(x, -13, x, 13, groove);
    }

    private static void Face()
    {
        using var minute = Stroke(Colour(Slate), 2);
        using var hour = Stroke(Colour(Ink), 6);
        // Of 60 ticks at 6 degrees, each fifth marks an hour and is longer and heavier: i = 5
        // stands at 30 degrees.
        for (var i = 0; i < 60; i++)
            At(0, 0, () => Canvas.DrawLine(0, -178, 0, i % 5 == 0 ? -162 : -170, i % 5 == 0 ? hour : minute), degrees: i * 6);

        using var face = SKTypeface.FromFile("content/Fonts/Nunito_800ExtraBold.ttf");
        using var font = new SKFont(face, 36);
        using var ink = Fill(Colour(Ink));
        for (var i = 1; i <= 12; i++)
        {
            // The place is calculated instead of turning the canvas, so the numerals stay upright.
            // For 3 the sine is 1 and the cosine 0, which gives x = 134 and y = 13; the 13 lowers
            // the baseline so that the digits are centred on their point.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            Canvas.DrawText(i.ToString(), sin * 134, 13 - cos * 134, SKTextAlign.Center, font, ink);
        }

        // An engraved arrow shows which way to wind.
        Line("M22 -81 A84 84 0 1 1 -59.4 -59.4 M-76 -57 L-59.4 -59.4 L-60 -43", Brass, 4);
    }

    private static void HourHand()
    {
        Flat("M-5 24 L-6 -58 Q-20 -70 0 -108 Q20 -70 6 -58 L5 24 Z", Ink);
    }

    private static void MinuteHand()
    {
        using var shaft = Stroke(Colour(Rose), 9);
        Canvas.DrawLine(0, 32, 0, -160, shaft);
        Disc(0, -174, 24, Fill(Colour(Night, 0.25)));
        Disc(0, -174, 21, Fill(Colour(Rose)));
        Disc(0, -174, 10, Stroke(Colour(Cream), 4));
        Disc(0, 0, 17, Metal(14));
        Disc(0, 0, 5, Fill(Colour(Tarnish)));
    }

    private static void Glint()
    {
        Disc(0, 0, 64, Fill(Colour(Night, 0.7)));
        Glow(0, 0, 118, Colour(Amber, 0.75));
        At(0, 0, () => Star(0, 0, 30, Colour(Shine)), degrees: 45);
        Star(0, 0, 54, Colour(Cream));
    }

    private static void Ring() => Disc(72, 72, 68, Stroke(SKColors.White, 4));

    private static void Owl()
    {
        using var feathers = Gradient(new(0, 0), new(0, 128), Mix(Violet, Mist, 0.25f), Colour(Violet));
        Shape(feathers, "M14 8 Q30 12 38 20 Q56 14 74 20 Q82 12 98 8 Q100 24 96 34 Q106 54 102 80 Q96 118 56 118 Q16 118 10 80 Q6 54 16 34 Q12 24 14 8 Z");
        using var breast = Fill(Colour(Mist));
        Canvas.DrawOval(56, 93, 26, 23, breast);
        Line("M42 88 q5 6 10 0 M60 88 q5 6 10 0 M51 99 q5 6 10 0", $"{Violet}/60", 2.5f);
        using var amber = Fill(Colour(Amber));
        foreach (var side in new[] { -1, 1 })
        {
            Disc(56 + side * 19, 49, 19, Fill(Colour(Cream)));
            // The pupils sit at 40 and 76 in eyes centred on 37 and 75, which makes the owl look
            // to the right.
            Disc(58 + side * 18, 50, 10, Fill(Colour(Ink)));
            Disc(61 + side * 18, 46, 3.5f, Fill(Colour(White)));
            Canvas.DrawOval(56 + side * 15, 119, 10, 5, amber);
        }

        Shape(amber, "M49 60 Q56 55 63 60 L56 73 Z");
    }
}
