namespace Hushery.Art;

/// <summary>Chests, stars and buttons of the Rewards tab.</summary>
internal static class DailyRewards
{
    public static void Make() => Atlas("Notice",
    [
        .. Enumerable.Range(0, 3).Select(rank => new Part($"icon{rank + 1}", 128, 128, 0, () => Chests.Brimming(rank))),
        .. Enumerable.Range(0, 3).Select(rank => new Part($"icon{rank + 4}", 128, 128, 0, () => Chests.Shut(rank))),
        new("rays", 224, 224, 0, Rays),
        new("glow", 128, 128, 0, () => Glow(64, 64, 64, Colour("FFDF9A", 0.8))),
        new("wheel", 112, 112, 0, LuckyWheel.Small),
        new("hourglass", 96, 96, 0, Hourglass),
        new("btn_focus", 90, 90, 44, LitButton),
        new("btn_focus1", 90, 90, 44, IdleButton),
        new("bg_smg", 56, 56, 0, () => StarMark(isLit: true)),
        new("bg_smg3", 56, 56, 0, () => StarMark(isLit: false)),
    ]);

    public static void Rays()
    {
        using var light = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(0, 0), 110, [Colour("FFDF9A", 0.9), Colour(Amber, 0)], SKShaderTileMode.Clamp),
        };
        for (var i = 0; i < 12; i++)
            At(112, 112, () => Shape(light, "M0 0 L-15 -111 H15 Z"), degrees: i * 30);
    }

    public static void LitButton()
    {
        using var gold = Gradient(new(0, 0), new(0, 90), Colour("FAD088"), Colour(Amber), Colour("E9A548"));
        Canvas.DrawRoundRect(0, 0, 90, 90, 44, 44, gold);
    }

    public static void IdleButton()
    {
        using var edge = Stroke(Colour(Mist, 0.3), 3);
        Canvas.DrawRoundRect(1.5f, 1.5f, 87, 87, 42.5f, 42.5f, edge);
    }

    private static void StarMark(bool isLit)
    {
        const string points = "M28 6 L35 20 L50 22.5 L39 33.5 L41.5 49 L28 41.5 L14.5 49 L17 33.5 L6 22.5 L21 20 Z";
        Line(points, Violet, 11);
        using var inside = isLit ? Chests.Gold(6, 50) : Fill(Colour(Night));
        Shape(inside, points);
        using var edge = Stroke(isLit ? Colour("FFDF9A") : Mix(Violet, Mist, 0.55f), 3.5f);
        Shape(edge, points);
    }

    private static void Hourglass()
    {
        Flat("M24 12 H72 Q72 38 52 48 Q72 58 72 84 H24 Q24 58 44 48 Q24 38 24 12 Z", $"{Mist}/30");
        using var gold = Chests.Gold(20, 90);
        Shape(gold, "M32 28 H64 Q60 40 49.5 46 V66 Q64 70 67 84 H29 Q32 70 46.5 66 V46 Q36 40 32 28 Z");
        Line("M20 10 H76 M20 86 H76", Cream, 8);
    }
}
