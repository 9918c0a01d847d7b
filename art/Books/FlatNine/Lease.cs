/*
 * Paints the old lease lying on a table, with an open tin, coins and a hanging spider around it.
 * Picture puts down the table and its green light first, then the tin, the paper over it, the
 * coins and last the spider. Paper and Gerald draw around their own origin, so each can be moved
 * or turned as a whole through At.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>The paper from the tin box.</summary>
internal static class Lease
{
    private const string Script = "4A2C38";

    public static void Picture()
    {
        Tabletop("5A3460 34203F");
        Halo(380, 220, 440, "8CFFC8/32");
        Raised(8, () => At(120, 190, () =>
        {
            Box(-120, -160, 240, 320, "9CC8BC 4A7C78", 20);
            Box(-107, -147, 214, 294, "24484C 3A6464", 12);
            Soft(4, () => Scatter(9, -110, -150, 200, 300, () => Disc(0, 0, Any(5, 14), "A86038/55")));
        }, degrees: -12));
        Raised(10, () => At(400, 250, Paper, degrees: 3));
        foreach (var (x, y) in new[] { (84, 420), (128, 452), (690, 400) })
            Raised(3, () =>
            {
                Disc(x, y, 25, "F0F0F4 9898AC");
                Ring(x, y, 20, "6A6A84/70", 1.5f);
                // Words takes the baseline, so a figure is lowered by about 0.35 of its size to
                // look centred: 7 for 20 here, 12 for 34 on the seal.
                Words("1s", x, y + 7, 20, "6A6A84");
            });
        At(690, 130, Gerald);
    }

    private static void Paper()
    {
        Flat("M-230 -218 H226 L232 -60 L224 -52 L231 -40 V218 H-200 L-232 190Z", "FCF0D0 E8D0A0");
        Line("M-230 -72 H230 M-230 76 H230", "8A6438/18", 2);
        // The border repeats the sheet's cut corner further in, so the two outlines change
        // together.
        Line("M-212 -200 H210 V200 H-196 L-212 184Z", "8A6438/50", 1.5f);
        Words("LEASE", 0, -146, 48, Script);
        Words("Flat 9, Larch House, 1911", 0, -114, 20, Script + "/80");
        Line("M-120 -96 q60 -10 120 0 t120 0", Script + "/60", 1.6f);
        Words("To Edwin Pruitt,", 0, -42, 34, Script);
        Words("at four shillings a week,", 0, 0, 31, Script);
        Words("until such time", 0, 42, 31, Script);
        Words("as he shall leave.", 0, 84, 34, Script);
        Line("M-136 97 q130 8 272 -2", "2A9474", 4);
        Line("M-150 166 c-30 -50 40 -50 4 -22 c-30 22 0 34 26 10 m12 18 c6 -70 50 -46 4 -20 q16 14 22 0 q4 18 14 0 q4 18 14 0 q2 18 14 -16 q-4 34 34 14 M-160 180 q80 -10 160 -4", "2A3060", 2.2f);
        // The ribbon comes before the seal, which covers its root, and its ends hang past the
        // paper's edge at 218.
        Flat("M130 160 l-20 66 l18 -8 l12 14 l6 -60 l18 56 l10 -16 l18 4 l-32 -60Z", "7A2C70");
        At(146, 152, () =>
        {
            // Eleven blobs reach 37 from the middle and the disc on top only 29, which leaves an
            // uneven rim of wax.
            Around(11, () => Disc(0, -27, 10, "B02C40"));
            Disc(0, 0, 29, "D04050 9A2038");
            Words("9", 0, 12, 34, "701428");
        });
    }

    private static void Gerald()
    {
        // The thread is 140 long and the spider hangs at y = 130, so it starts above the picture.
        Line("M0 -140 V0", "FFFFFF/55", 1.2f);
        // Four strokes, mirrored, make the eight legs.
        BothSides(() => Line("M8 -4 q18 -22 28 -8 M10 0 q22 -10 30 6 M10 5 q20 0 24 20 M8 9 q12 8 10 26", "140A20", 3));
        Oval(0, 0, 16, 19, "2A1C3C 140A20");
        BothSides(() =>
        {
            Disc(6, 5, 5, "FFFFFF");
            Disc(5, 6, 2.2f, "140A20");
        });
    }
}
