/*
 * Draws the backgrounds and small signs of a chat and registers them in two atlases. Make pairs
 * each name with a size, a border and a callback that paints on the shared Canvas. The tailed
 * bubbles come from one Body outline: Bubble lays a shadow and then the flat shape, Own mirrors
 * the canvas first, and Phone adds its extras on top. Choice draws both choice buttons, differing
 * only in colours and edge width.
 */
namespace Hushery.Art;

/// <summary>The chat's bubbles and the buttons of a choice.</summary>
internal static class ChatBubbles
{
    // A bubble's body is a square of 74 with 16 units around it for tail and shadow. All that must not stretch lies in the corners.
    private const int Side = 106, Border = 52;
    /// <summary>
    /// A fragment, not a whole path: it must follow a move to y 16 and ends at (16, 58), where each
    /// outline adds its own tail and closes. With a Border of 52 on a Side of 106 only 52 to 54
    /// lies between the corners, and all four edges are straight there; a tail must therefore
    /// rejoin the left edge above 52.
    /// </summary>
    private const string Body = "H58 A32 32 0 0 1 90 48 V58 A32 32 0 0 1 58 90 H48 A32 32 0 0 1 16 58";
    private const string Spoken = "M7 16 " + Body + " V42 Q16 29 5 20 Q2 16 7 16 Z";
    private const string Crackling = "M2 16 " + Body + " V50 L5 38 L16 35 Z";

    public static void Make()
    {
        Atlas("Email",
            new("call_bg_chat_phonecall1", Side, Side, Border, Narration),
            new("call_bg_chat_phonecall2", Side, Side, Border, () => Bubble(Spoken, Cream)),
            new("call_bg_chat_phonecall3", Side, Side, Border, Own),
            new("call_bg_chat_phonecall4", Side, Side, Border, Phone),
            new("picture", 330, 220, 0, () => Round(330, 220, 32)),
            new("wave", 104, 48, 0, Wave),
            new("play", 48, 48, 0, Play),
            new("noPicture", 96, 72, 0, NoPicture),
            new("unknownHead", 80, 80, 0, UnknownHead));
        Atlas("DialogBox",
            new("bg_chat_choice", 100, 98, 48, () => Choice(Colour(Violet), Colour(Mist, 0.55), 2)),
            new("bg_chat_choice2", 100, 98, 48, () => Choice(Colour(Ink), Colour(Amber), 3)),
            new("sparkles", 56, 48, 0, Sparkles));
    }

    private static void Bubble(string outline, string colour)
    {
        // The shadow goes first, 3 lower, so that only its blurred fringe shows around the bubble.
        using var shadow = Fill(Colour(Night, 0.45));
        shadow.ImageFilter = SKImageFilter.CreateBlur(4, 4);
        At(0, 3, () => Shape(shadow, outline));
        Flat(outline, colour);
    }

    private static void Own()
    {
        // Mirrors about the middle, x 53, so the tail's tip moves to the right. It must precede
        // the drawing, since a transform affects only what is drawn after it.
        Canvas.Scale(-1, 1, Side / 2f, 0);
        Bubble(Spoken, Rose);
    }

    private static void Narration()
    {
        Box(16, 16, 74, 74, $"{Night}/80", 32);
        using var rim = Stroke(Colour(Mist, 0.14), 1.5f);
        Canvas.DrawRoundRect(16, 16, 74, 74, 32, 32, rim);
    }

    // A jagged tail, a line inside the edge and a handset on the corner.
    private static void Phone()
    {
        Bubble(Crackling, Mist);
        using var line = Stroke(Colour(Violet, 0.55), 2);
        Canvas.DrawRoundRect(22, 22, 62, 62, 26, 26, line);

        // In the bubble's own colour, this disc hides the inner line and leaves a ring of 2.5
        // around the badge. The badge stays in the top right corner, clear of the stretch.
        using var rim = Fill(Colour(Mist));
        Canvas.DrawCircle(85, 21, 20, rim);
        using var badge = Fill(Colour(Violet));
        Canvas.DrawCircle(85, 21, 17.5f, badge);
        using var handset = Fill(Colour(Cream));
        At(85, 21, () => Shape(handset, "M-9 -7 Q-7 -11 -4.5 -9 L-2 -5 Q-1.5 -3.5 -4 -1.5 Q-2 2 1.5 4 Q3.5 1.5 5 2 L9 4.5 Q11 7 7 9 Q3 11 -4 4 Q-11 -3 -9 -7 Z"));
    }

    private static void Wave()
    {
        int[] heights = [6, 18, 32, 22, 40, 26, 12, 24, 14, 4];
        using var bar = Stroke(SKColors.White, 5);
        // Bars stand 10.4 apart and are centred on y 24: the fifth, 40 high, runs from 4 to 44 at
        // x 46.6.
        for (var i = 0; i < heights.Length; i++)
            Canvas.DrawLine(5 + i * 10.4f, 24 - heights[i] / 2f, 5 + i * 10.4f, 24 + heights[i] / 2f, bar);
    }

    // A disc with the sign cut out of it.
    private static void Play()
    {
        Round(48, 48, 24);
        // Clear erases what is already there, so the disc must come first and the pen's colour
        // does not matter. Stroking as well as filling widens the hole by 2.
        using var cut = Stroke(SKColors.White, 4);
        (cut.Style, cut.BlendMode) = (SKPaintStyle.StrokeAndFill, SKBlendMode.Clear);
        Shape(cut, "M20 16 L33 24 L20 32 Z");
    }

    private static void NoPicture()
    {
        using var pen = Stroke(SKColors.White, 4);
        Canvas.DrawRoundRect(3, 3, 90, 66, 12, 12, pen);
        Canvas.DrawCircle(68, 23, 7, pen);
        Shape(pen, "M4 56 L30 28 L52 52 L63 43 L90 63");
    }

    private static void UnknownHead()
    {
        using var disc = Fill(Colour(Violet));
        Canvas.DrawCircle(40, 40, 40, disc);
        At(16, 15, () => Icons.Draw("person", Colour(Mist)));
    }

    // The buttons' cells nearly touch, so the gap between them is part of the picture.
    private static void Choice(SKColor ground, SKColor edge, float edgeWidth)
    {
        var shape = new SKRoundRect(SKRect.Create(2, 5, 96, 88), 44);
        using var fill = Fill(ground);
        Canvas.DrawRoundRect(shape, fill);
        // The same shape is shrunk after the fill, by half the edge's width, so that the line's
        // outer side meets the fill's outline.
        shape.Deflate(edgeWidth / 2, edgeWidth / 2);
        using var rim = Stroke(edge, edgeWidth);
        Canvas.DrawRoundRect(shape, rim);
    }

    private static void Sparkles()
    {
        Glow(22, 22, 20, Colour(Amber, 0.6));
        Star(22, 22, 17, Colour(Cream));
        Star(45, 36, 9, Colour(Amber));
    }
}
