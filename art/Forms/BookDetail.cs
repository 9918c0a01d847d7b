/*
 * Paints small interface pictures from vector shapes and hands them to three atlases. Make gives
 * each part a name, a size and a drawing callback; the callbacks paint on a shared Canvas, so a
 * later shape covers an earlier one. The plain key comes from Currencies, while SmallKey serves
 * both Coupon and Pass.
 */
namespace Hushery.Art;

/// <summary>The play buttons of a book's detail, and the signs of what can pay for a chapter.</summary>
internal static class BookDetail
{
    public static void Make()
    {
        Atlas("BookDisplayForm", Button("bg_jsnale_03", Rose), Button("bg_manek_03", Violet, Colour(Mist, 0.45)));
        Atlas("Reward", Button("act_btn_default", Rose, Colour(Amber)), Button("act_btn_dis", Violet, Colour(Amber, 0.45), inset: 7));
        Atlas("PakageForm",
            new("Props_icon_Key Coupon_1", 64, 64, 0, Coupon),
            new("act_keypass_icon", 64, 64, 0, Pass),
            new("com_icon_kyes1", 64, 64, 0, Currencies.Key));
    }

    /// <summary>
    /// The line is 3 wide and centred on radius 49 - inset: 1.5 sets its outer edge flush with the
    /// disc's, 7 gives a ring from 40.5 to 43.5 inside it.
    /// </summary>
    private static Part Button(string name, string colour, SKColor? rim = null, float inset = 1.5f) => new(name, 98, 98, 48, () =>
    {
        using var face = Fill(Colour(colour));
        Canvas.DrawCircle(49, 49, 49, face);
        if (rim == null)
            return;
        using var line = Stroke(rim.Value, 3);
        Canvas.DrawCircle(49, 49, 49 - inset, line);
    });

    // A ticket with a stub.
    private static void Coupon() => At(32, 32, () =>
    {
        using var paper = Gradient(new(-28, -18), new(28, 18), Colour("FFDF9A"), Colour(Amber));
        // The radius 6 arcs sweep inwards and notch both short sides.
        Shape(paper, "M-24 -19 H24 Q29 -19 29 -14 V-6 A6 6 0 0 0 29 6 V14 Q29 19 24 19 H-24 Q-29 19 -29 14 V6 A6 6 0 0 0 -29 -6 V-14 Q-29 -19 -24 -19 Z");
        Line("M15 -14 V-11 M15 -5.5 V-2.5 M15 2.5 V5.5 M15 11 V14", $"{Ink}/60", 2);
        At(-5, 0, () => SmallKey(Ink));
    }, degrees: -12);

    // A key inside a clock's face.
    private static void Pass()
    {
        using var rim = Gradient(new(8, 4), new(56, 60), Colour("FFDF9A"), Colour("DE9438"));
        Canvas.DrawCircle(32, 32, 30, rim);
        using var face = Fill(Colour(Night));
        Canvas.DrawCircle(32, 32, 25, face);
        using var hour = Stroke(Colour(Cream, 0.8), 2);
        for (var i = 0; i < 12; i++)
            At(32, 32, () => Shape(hour, "M0 -21.5 V-20"), degrees: 30 * i);
        At(32, 32, () => SmallKey(Amber));
    }

    /// <summary>
    /// Centred near the origin, so callers place it with At.
    /// </summary>
    private static void SmallKey(string colour)
    {
        using var pen = Stroke(Colour(colour), 4);
        Canvas.DrawCircle(-5, -5, 5.5f, pen);
        Shape(pen, "M-1 -1 L10 10 M6 6 L2 10");
    }
}
