using static Hushery.Art.Drawings;

namespace Hushery.Art;

/// <summary>The drawings of the help pages that explain how an old player moves into an account.</summary>
internal static class MoveHelp
{
    public static void Make() => Sheet("content/UI/Account/Help",
        Page("move", Move), Page("goods", Goods), Page("player", Player), Page("change", Change), Page("code", Code),
        Page("copy", Copy), Page("browser", Browser), Page("paste", Paste), Page("done", Done), Page("again", Again));

    private static Part Page(string name, Action draw) => new(name, 280, 224, 0, () =>
    {
        Disc();
        Star(118, 20, 6, Colour(Cream));
        Star(166, 19, 4, Colour(Amber));
        draw();
    });

    private static void Move()
    {
        At(20, 124, Book, 0.62f);
        Line(Cream, "M84 112 Q104 72 146 84 M134 72 L147 84 L131 92");
        At(150, 72, () =>
        {
            Paint(Amber, "M24 5 Q31 10 40 10 V23 Q40 36 24 43 Q8 36 8 23 V10 Q17 10 24 5 Z");
            Paint(Ink, "M19 19 A5 5 0 0 1 29 19 A5 5 0 0 1 19 19 M15 32 Q16 26 24 26 Q32 26 33 32 Z");
        }, 2.5f);
    }

    private static void Goods()
    {
        At(44, 108, Book);
        At(72, 40, Currencies.Key, 0.9f);
        At(148, 40, Currencies.Diamond, 0.9f);
    }

    private static void Player()
    {
        Box(Cream, 36, 72, 208, 112, 16);
        Head(84, 128, Rose);
        Line(Ink, "M132 104 H212");
        At(126, 124, Currencies.Key, 0.55f);
        At(178, 124, Currencies.Diamond, 0.55f);
    }

    private static void Change()
    {
        Head(84, 128, Rose);
        Head(196, 128, Amber);
        Line(Cream, "M104 82 Q140 56 176 82 M172 68 L177 83 L161 84 M176 174 Q140 200 104 174 M108 188 L103 173 L119 172");
    }

    private static void Code()
    {
        Slip(32, 120, Cream);
        At(104, 44, () => Icons.Draw("lock", Colour(Amber)), 1.5f);
    }

    private static void Copy()
    {
        Slip(32, 80, Mist);
        Box(Rose, 60, 152, 160, 44, 22);
        At(124, 158, () => Icons.Draw("copy", Colour(Cream)), 2 / 3f);
    }

    private static void Browser()
    {
        Window();
        At(104, 100, () => WaySigns.Draw("globe", Colour(Violet)), 1.5f);
    }

    private static void Paste()
    {
        Window();
        At(53, 108, () => Slip(0, 0, Mist), 0.8f);
        Line(Rose, "M218 118 V142");
    }

    private static void Done()
    {
        Window();
        Box(Amber, 104, 100, 72, 72, 36);
        At(116, 112, () => Icons.Draw("check", Colour(Ink)));
    }

    private static void Again()
    {
        Box(Cream, 88, 28, 104, 176, 18);
        Box(Night, 95, 38, 90, 148, 10);
        Paint(Amber, "M144 58 A20 20 0 1 0 160 88 A17 17 0 0 1 144 58 Z");
        At(101, 124, Book, 0.41f);
        At(200, 128, () => Icons.Draw("again", Colour(Amber)), 0.8f);
    }

    private static void Book()
    {
        Paint(Rose, "M0 20 H192 V84 Q146 76 108 88 Q96 96 84 88 Q46 76 0 84 Z");
        Paint(Mist, "M96 18 Q60 -6 12 4 V72 Q60 62 96 82 Z");
        Paint(Cream, "M96 18 Q132 -6 180 4 V72 Q132 62 96 82 Z");
        Line(Slate, "M28 23 Q56 19 80 31 M28 39 Q56 35 80 47 M112 31 Q136 19 164 23");
    }

    private static void Head(float x, float y, string colour) => At(x, y, () =>
    {
        Box(colour, -36, -36, 72, 72, 36);
        Paint(Ink, "M-12 -9 A12 12 0 0 1 12 -9 A12 12 0 0 1 -12 -9 M-21 22 Q-19 7 0 7 Q19 7 21 22 Q0 32 -21 22 Z");
    });

    // The code, with a stroke for each character.
    private static void Slip(float x, float y, string colour)
    {
        Box(colour, x, y, 216, 56, 14);
        for (var i = 0; i < 12; i++)
            Box(Violet, x + 18 + i * 14 + i / 4 * 8, y + 17, 9, 22, 4);
    }

    private static void Window()
    {
        Box(Cream, 36, 52, 208, 140, 16);
        Paint(Rose, "M36 84 V68 Q36 52 52 52 H228 Q244 52 244 68 V84 Z");
        Box(Cream, 88, 61, 140, 14, 7);
        Box(Amber, 50, 63, 10, 10, 5);
        Box(Amber, 66, 63, 10, 10, 5);
    }

    private static void Box(string colour, float x, float y, float width, float height, float radius)
    {
        using var fill = Fill(Colour(colour));
        Canvas.DrawRoundRect(x, y, width, height, radius, radius, fill);
    }

    private static void Line(string colour, string outline)
    {
        using var pen = Icons.Line(Colour(colour));
        Shape(pen, outline);
    }
}
