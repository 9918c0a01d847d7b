/*
 * Paints a cat from the side in three pictures, standing and in two strides, and its head once
 * more for an atlas. Make picks the swing, Cat layers far legs, tail, body, near legs and head,
 * and Leg turns each leg about its hip. The paints are disposed when the method that made them
 * ends, by which time their shapes are drawn.
 */
namespace Hushery.Art;

/// <summary>The three steps of the demos' cat, and the atlas with its head.</summary>
internal static class WalkingCat
{
    private const string Fur = Amber, Shade = "D08F3C";

    public static void Make()
    {
        // Degrees by which the legs swing; the first picture is also the cat at rest.
        int[] swings = [0, 24, -24];
        // The drawing reads step when it runs, not when it is handed over, so it has to run before
        // the loop goes on.
        for (var step = 0; step < swings.Length; step++)
            Save($"content/Cat/0101{step + 1:D2}.png", 280, 208, 1, () => Cat(swings[step]));
        Sheet("sample/bundle/Debug/Numbered", new Part("0001", 96, 96, 0, () => At(48, 56, Head)));
    }

    private static void Cat(int swing)
    {
        using var shadow = Fill(Colour(Night, 0.4));
        Canvas.DrawOval(136, 190, 96, 10, shadow);
        // A leg turned by 24 degrees reaches some 5 units less far down (54 becomes 49), so the
        // striding cat sinks by 3. The shadow stays where it is.
        At(0, swing == 0 ? 0 : 3, () =>
        {
            // The far legs come before the body and swing against the near ones. With 24, the far
            // foreleg at 178 and the near hind leg at 84 go the same way, as in a trot.
            Leg(96, -swing, Shade);
            Leg(178, swing, Shade);
            using var tail = Stroke(Colour(Fur), 16);
            At(72, 104, () => Shape(tail, "M0 0 Q-40 -8 -34 -44 Q-30 -68 -44 -76"), degrees: swing / 3f);
            using var body = Gradient(new(0, 76), new(0, 150), Colour(Fur), Mix(Fur, Shade, 0.35f));
            Canvas.DrawRoundRect(60, 82, 140, 68, 34, 34, body);
            Leg(84, swing, Fur);
            Leg(166, -swing, Fur);
            Line("M100 86 Q104 96 100 106 M122 86 Q127 99 122 112 M144 86 Q148 96 144 106", Shade, 7);
            At(206, 78, Head);
        });
    }

    private static void Leg(float x, int swing, string colour) => At(x, 128, () =>
    {
        using var leg = Stroke(Colour(colour), 18);
        Canvas.DrawLine(0, 0, 0, 52, leg);
        // The colour also tells near legs from far ones: only those in Fur get the bright paw.
        using var paw = Fill(Colour(colour == Fur ? Cream : Mist));
        Canvas.DrawOval(3, 54, 12, 8, paw);
    }, degrees: swing);

    private static void Head()
    {
        using SKPaint fur = Fill(Colour(Fur)), rose = Fill(Colour(Rose, 0.75)), cream = Fill(Colour(Cream)), ink = Fill(Colour(Ink));
        Shape(fur, "M-36 -10 L-32 -50 L-4 -28 Z M36 -10 L32 -50 L4 -28 Z");
        Shape(rose, "M-29 -22 L-27 -38 L-15 -28 Z M29 -22 L27 -38 L15 -28 Z");
        // The face covers the lower ends of the ears. Eyes and nose sit around x 4, not 0, which
        // turns the head to the right.
        Canvas.DrawOval(0, 0, 40, 34, fur);
        Canvas.DrawOval(4, 15, 18, 13, cream);
        Canvas.DrawOval(-12, -4, 4, 6, ink);
        Canvas.DrawOval(19, -4, 4, 6, ink);
        Shape(rose, "M-1 7 H9 L4 13 Z");
        Line("M-4 18 Q1 22 4 14 Q7 22 12 18", Ink, 2);
    }
}
