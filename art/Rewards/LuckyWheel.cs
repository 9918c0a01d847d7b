namespace Hushery.Art;

/// <summary>The wheel and its prizes. Its sectors are cut from the face on the screen, as many as there are prizes.</summary>
internal static class LuckyWheel
{
    public static void Make()
    {
        Action[] prizes =
        [
            () => Single(Heaps.EdgedKey),
            () => Heaps.Purse(() => At(96, 108, () => Heaps.Keys(5), degrees: 180)),
            () => Single(Currencies.Diamond),
            () => Heaps.Diamonds(2),
            () => Heaps.Diamonds(3),
            () => Heaps.Purse(() => Heaps.Diamonds(3)),
            () => Single(Currencies.Clover),
            () => Heaps.Keys(3),
            () => Heaps.Keys(5),
        ];
        Atlas("LuckRollerForm", [.. prizes.Select((draw, i) => new Part($"bg_icona_0{i + 1}", 96, 96, 0, draw))]);
        Sheet("sample/bundle/UI/Rewards/WheelParts",
            new("rim", 672, 672, 0, () => At(336, 336, Rim)),
            new("face", 300, 300, 0, Face),
            new("hub", 128, 128, 0, () => At(64, 64, Hub)),
            new("pointer", 72, 96, 0, () => At(36, 32, Pointer)),
            new("spoke", 8, 64, 0, Spoke));
    }

    /// <summary>The whole wheel in a square of 112.</summary>
    public static void Small() => At(56, 59, () =>
    {
        for (var i = 0; i < 8; i++)
        {
            using var paint = Fill(Colour(i % 2 == 0 ? Cream : Amber));
            Canvas.DrawArc(new(-300, -300, 300, 300), 22.5f + i * 45, 45, true, paint);
        }
        Rim();
        At(0, 0, Hub, 1.5f);
        At(0, -310, Pointer, 2.2f);
    }, 0.15f);

    private static void Single(Action currency) => At(12, 12, currency, 72 / 64f);

    private static void Face()
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsDither = true,
            Shader = SKShader.CreateRadialGradient(
                new(150, 150), 150, [Colour("CDBFE2"), Colour(White), Colour(White), Colour("DCD2EA")], [0.15f, 0.5f, 0.9f, 1], SKShaderTileMode.Clamp),
        };
        Canvas.DrawCircle(150, 150, 150, paint);
    }

    private static void Rim()
    {
        using var band = Gradient(new(-200, -330), new(200, 330), Colour("E0587A"), Colour(Rose), Colour("96284E"));
        (band.Style, band.StrokeWidth) = (SKPaintStyle.Stroke, 40);
        Canvas.DrawCircle(0, 0, 312, band);
        using var gold = Chests.Gold(-334, 334);
        (gold.Style, gold.StrokeWidth) = (SKPaintStyle.Stroke, 6);
        Canvas.DrawCircle(0, 0, 331, gold);
        Canvas.DrawCircle(0, 0, 293, gold);
        using var bulb = Fill(Colour(Cream));
        for (var i = 0; i < 24; i++)
            At(0, 0, () =>
            {
                Glow(0, -312, 22, Colour("FFDF9A", 0.9));
                Canvas.DrawCircle(0, -312, 7, bulb);
            }, degrees: i * 15);
    }

    private static void Hub()
    {
        Glow(0, 4, 60, Colour(Night));
        using var gold = Chests.Gold(-52, 52);
        Canvas.DrawCircle(0, 0, 52, gold);
        using var night = Gradient(new(0, -44), new(0, 44), Colour(Violet), Colour(Night));
        Canvas.DrawCircle(0, 0, 44, night);
        Shape(gold, "M-2 -28 A28 28 0 1 0 27 7 A22 22 0 0 1 -2 -28 Z");
        Star(14, -12, 11, Colour(Cream));
    }

    private static void Pointer()
    {
        using var gold = Chests.Gold(-26, 58);
        gold.ImageFilter = SKImageFilter.CreateDropShadow(0, 2, 2.5f, 2.5f, Colour(Night, 0.7));
        Shape(gold, "M0 56 L-23 11 A25.5 25.5 0 1 1 23 11 Z");
        using var pin = Fill(Colour(Rose));
        Canvas.DrawCircle(0, 0, 10, pin);
    }

    // Clear edges keep the line smooth at any angle.
    private static void Spoke()
    {
        using var gold = Fill(Colour(Amber));
        Canvas.DrawRect(2, 0, 4, 64, gold);
    }
}
