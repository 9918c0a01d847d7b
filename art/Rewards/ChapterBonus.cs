namespace Hushery.Art;

/// <summary>The gift on the popup of the chapter bonus: its lid has come off, and diamonds look out.</summary>
internal static class ChapterBonus
{
    public static void Make() => Save("content/UI/ChapterBonus.png", 800, 640, 2, () =>
    {
        Glow(200, 160, 160, Colour(Amber, 0.55));
        using var shadow = Fill(Colour(Violet, 0.16));
        Canvas.DrawOval(200, 298, 116, 12, shadow);

        At(112, 126, Currencies.Diamond, scale: 1.1f, degrees: -16);
        At(202, 104, Currencies.Diamond, scale: 1.25f, degrees: 14);
        Wrapping();
        At(186, 92, Lid, degrees: -11);

        foreach (var (x, y, size) in new[] { (58, 150, 14), (336, 104, 18), (348, 214, 11), (66, 244, 9), (296, 40, 9) })
            Star(x, y, size, Colour(Amber));
    });

    private static void Wrapping()
    {
        using var paper = Gradient(new(110, 170), new(290, 298), Mix(Rose, Cream, 0.12f), Mix(Rose, Night, 0.25f));
        Shape(paper, "M108 172 H292 V282 Q292 298 276 298 H124 Q108 298 108 282 Z");
        using var ribbon = Chests.Gold(172, 298);
        Canvas.DrawRect(182, 172, 36, 126, ribbon);
        using var rim = Fill(Colour(Night, 0.16));
        Canvas.DrawRect(108, 172, 184, 12, rim);
    }

    private static void Lid()
    {
        Line("M0 -22 C-18 -76 -72 -62 -54 -34 Q-44 -22 0 -22 C18 -76 72 -62 54 -34 Q44 -22 0 -22", Amber, 13);
        using var paper = Gradient(new(-104, -22), new(104, 22), Mix(Rose, Cream, 0.22f), Colour(Rose));
        Canvas.DrawRoundRect(-104, -22, 208, 42, 12, 12, paper);
        using var ribbon = Chests.Gold(-36, 20);
        Canvas.DrawRect(-18, -22, 36, 42, ribbon);
        Box(-14, -38, 28, 20, "E9A548", 9);
    }
}
