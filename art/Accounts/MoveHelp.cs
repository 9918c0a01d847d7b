/*
 * Draws the ten pictures of the account help and hands them to Sheet as one set. Page wraps each
 * drawing so that the disc and two stars go down first and the picture's own shapes land on top.
 * The drawings share a few props: Book, Head and Slip are placed by the caller, while Window has a
 * fixed spot. No drawing keeps state for another.
 */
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
        Line("M84 112 Q104 72 146 84 M134 72 L147 84 L131 92", Cream, 4);
        // The shield is drawn on a 48-unit grid and enlarged 2.5 times, so its sides at 8 and 40
        // land at 170 and 250, inside the page's 280. Its outline is the one that "badge" has in
        // WaySigns.
        At(150, 72, () =>
        {
            Flat("M24 5 Q31 10 40 10 V23 Q40 36 24 43 Q8 36 8 23 V10 Q17 10 24 5 Z", Amber);
            Flat("M19 19 A5 5 0 0 1 29 19 A5 5 0 0 1 19 19 M15 32 Q16 26 24 26 Q32 26 33 32 Z", Ink);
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
        Box(36, 72, 208, 112, Cream, 16);
        Head(84, 128, Rose);
        Line("M132 104 H212", Ink, 4);
        At(126, 124, Currencies.Key, 0.55f);
        At(178, 124, Currencies.Diamond, 0.55f);
    }

    private static void Change()
    {
        Head(84, 128, Rose);
        Head(196, 128, Amber);
        Line("M104 82 Q140 56 176 82 M172 68 L177 83 L161 84 M176 174 Q140 200 104 174 M108 188 L103 173 L119 172", Cream, 4);
    }

    private static void Code()
    {
        Slip(32, 120, Cream);
        At(104, 44, () => Icons.Draw("lock", Colour(Amber)), 1.5f);
    }

    private static void Copy()
    {
        Slip(32, 80, Mist);
        Box(60, 152, 160, 44, Rose, 22);
        // The f keeps this from being whole-number division, which would give a scale of 0.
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
        // The caret stands just past the slip's last stroke, which ends at 197 and so, at 0.8 from
        // 53, at about 211.
        Line("M218 118 V142", Rose, 4);
    }

    private static void Done()
    {
        Window();
        Box(104, 100, 72, 72, Amber, 36);
        At(116, 112, () => Icons.Draw("check", Colour(Ink)));
    }

    private static void Again()
    {
        Box(88, 28, 104, 176, Cream, 18);
        Box(95, 38, 90, 148, Night, 10);
        Flat("M144 58 A20 20 0 1 0 160 88 A17 17 0 0 1 144 58 Z", Amber);
        At(101, 124, Book, 0.41f);
        At(200, 128, () => Icons.Draw("again", Colour(Amber)), 0.8f);
    }

    private static void Book()
    {
        Flat("M0 20 H192 V84 Q146 76 108 88 Q96 96 84 88 Q46 76 0 84 Z", Rose);
        Flat("M96 18 Q60 -6 12 4 V72 Q60 62 96 82 Z", Mist);
        Flat("M96 18 Q132 -6 180 4 V72 Q132 62 96 82 Z", Cream);
        Line("M28 23 Q56 19 80 31 M28 39 Q56 35 80 47 M112 31 Q136 19 164 23", Slate, 4);
    }

    private static void Head(float x, float y, string colour) => At(x, y, () =>
    {
        Box(-36, -36, 72, 72, colour, 36);
        Flat("M-12 -9 A12 12 0 0 1 12 -9 A12 12 0 0 1 -12 -9 M-21 22 Q-19 7 0 7 Q19 7 21 22 Q0 32 -21 22 Z", Ink);
    });

    // The code, with a stroke for each character.
    private static void Slip(float x, float y, string colour)
    {
        Box(x, y, 216, 56, colour, 14);
        // i / 4 is whole-number division, so the gap widens by 8 after every fourth stroke: stroke
        // 3 starts at 60, stroke 4 at 82. The last ends at 197, which leaves 19 on the right
        // against 18 on the left.
        for (var i = 0; i < 12; i++)
            Box(x + 18 + i * 14 + i / 4 * 8, y + 17, 9, 22, Violet, 4);
    }

    /// <summary>
    /// Call this before the page's own content, since the panel covers whatever lies from 36 to 244
    /// across and 52 to 192 down.
    /// </summary>
    private static void Window()
    {
        Box(36, 52, 208, 140, Cream, 16);
        Flat("M36 84 V68 Q36 52 52 52 H228 Q244 52 244 68 V84 Z", Rose);
        Box(88, 61, 140, 14, Cream, 7);
        Box(50, 63, 10, 10, Amber, 5);
        Box(66, 63, 10, 10, Amber, 5);
    }
}
