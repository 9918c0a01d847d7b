namespace Hushery.Art;

/// <summary>What the scripts' shared parts show: the empty and the failed state, a switch, and two shapes to tint.</summary>
internal static class Drawings
{
    public static void Make()
    {
        Sheet("sample/bundle/UI/Parts/Drawings",
            new("empty", 280, 224, 0, Empty),
            new("failed", 280, 224, 0, Failed),
            new("on", 104, 56, 0, () => Switch(true)),
            new("off", 104, 56, 0, () => Switch(false)),
            new("capsule", 66, 64, 31, () => Round(66, 64, 32)),
            new("corners", 70, 70, 34, Corners));
    }

    // An open book under the moon.
    private static void Empty()
    {
        Sky();
        Flat("M150 30 A32 32 0 1 0 176 78 A27 27 0 0 1 150 30 Z", Amber);
        Flat("M44 134 H236 V198 Q190 190 152 202 Q140 210 128 202 Q90 190 44 198 Z", Rose);
        Flat("M140 132 Q104 108 56 118 V186 Q104 176 140 196 Z", Mist);
        Flat("M140 132 Q176 108 224 118 V186 Q176 176 140 196 Z", Cream);
        Line("M72 137 Q100 133 124 145 M72 153 Q100 149 124 161 M156 145 Q180 133 208 137", $"{Slate}/45", 4);
    }

    // A cloud that has put the moon out, and rains.
    private static void Failed()
    {
        Sky();
        Flat("M176 36 A32 32 0 1 0 202 84 A27 27 0 0 1 176 36 Z", Amber);
        Flat("M84 152 A30 30 0 0 1 82 92 A42 42 0 0 1 162 88 A24 24 0 0 1 196 104 A24 24 0 0 1 196 152 Z", Mist);
        Line("M106 114 Q112 120 118 114 M146 114 Q152 120 158 114 M124 135 Q132 128 140 135", Ink, 4);
        Line("M106 168 L100 184 M138 172 L129 196 M170 168 L164 184", $"{Mist}/70", 4);
    }

    /// <summary>The disc behind every small drawing.</summary>
    public static void Disc()
    {
        using var disc = Gradient(new(140, 4), new(140, 220), Colour(Violet), Colour(Violet, 0.35));
        Canvas.DrawCircle(140, 112, 108, disc);
    }

    private static void Sky()
    {
        Disc();
        Star(84, 60, 10, Colour(Cream));
        Star(218, 92, 6, Colour(Cream));
        Star(112, 32, 5, Colour(Amber));
    }

    private static void Switch(bool isOn)
    {
        Box(0, 0, 96, 56, isOn ? Amber : Night, 28);
        using var knob = Fill(Colour(isOn ? Cream : Slate));
        Canvas.DrawCircle(isOn ? 68 : 28, 28, 22, knob);
        if (isOn)
            At(54, 14, () => Icons.Draw("check", Colour(Ink)), 28 / 48f);
    }

    // What lies outside a card's two upper corners, and two units beyond its edges.
    private static void Corners() => Flat("M0 0 H70 V34 H68 A32 32 0 0 0 36 2 H34 A32 32 0 0 0 2 34 H0 Z", White);
}
