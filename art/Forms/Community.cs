/*
 * Builds three atlases of round buttons, speech bubbles and avatar pictures. Make lists the parts;
 * Mode and Send each draw two states of a button from one flag, and Bubble covers five variants
 * through its colour, rim and tail arguments. The faces themselves are drawn by ReaderFaces.
 */
namespace Hushery.Art;

/// <summary>What live comments and chapter comments are made of: buttons, bubbles and the readers' faces.</summary>
internal static class Community
{
    private const int Button = 88, Corner = 32;

    /// <summary>
    /// Order matters: the position plus one goes into the part names, so the first sign yields
    /// barrage_btn_sort1 when chosen and barrage_btn_sort1_1 when not. The signs are centred on
    /// (24, 24), which Mode's shift of 20 brings to the button's centre at 44.
    /// </summary>
    private static readonly string[] modeSigns =
    [
        "M20 12 H42 M6 24 H34 M13 17 L6 24 L13 31 M24 36 H42",
        "M26 12 H42 M26 24 H42 M26 36 H42 M13 38 V10 M6 17 L13 10 L20 17",
        "M8 11 H20 M28 20 H42 M6 29 H18 M22 38 H36",
    ];

    public static void Make()
    {
        Atlas("Danmaku", [.. modeSigns.Index().SelectMany(mode => new Part[]
        {
            new($"barrage_btn_sort{mode.Index + 1}", Button, Button, 0, () => Mode(mode.Item, isChosen: true)),
            new($"barrage_btn_sort{mode.Index + 1}_{mode.Index + 1}", Button, Button, 0, () => Mode(mode.Item, isChosen: false)),
        })]);
        Atlas("Common1",
            new("com_bnt_send", Button, Button, 0, () => Send(isReady: false)),
            new("com_bnt_send1", Button, Button, 0, () => Send(isReady: true)));
        Atlas("ProfileForm",
            new("img_renwu1", 176, 176, 0, ReaderFaces.Bob),
            new("img_renwu2", 176, 176, 0, ReaderFaces.Curls),
            new("img_renwu3", 176, 176, 0, ReaderFaces.Beanie),
            new("avatar_frame", 72, 72, 0, AvatarFrame),
            new("bg_duihuak", 72, 72, Corner, () => Bubble(Cream)),
            new("bg_shuruk", 72, 72, Corner, () => Bubble(Cream, rim: Amber)),
            new("bg_duihuak1", 72, 72, Corner, () => Bubble(Mist, rim: Rose)),
            new("barrage_frame", 72, 72, Corner, () => Bubble(Cream, rim: Violet, hasTail: false)),
            new("barrage_frame1", 72, 72, Corner, () => Bubble(Cream, rim: Amber, hasTail: false)));
    }

    private static void Mode(string sign, bool isChosen)
    {
        // At opacity 0 the disc vanishes, leaving only the sign.
        using var disc = Fill(Colour(Cream, isChosen ? 1 : 0));
        Canvas.DrawCircle(44, 44, 38, disc);
        using var pen = Icons.Line(Colour(isChosen ? Ink : Mist));
        At(20, 20, () => Shape(pen, sign));
    }

    private static void Send(bool isReady)
    {
        using var disc = Fill(Colour(Rose, isReady ? 1 : 0));
        Canvas.DrawCircle(44, 44, 44, disc);
        At(18, 21, () => Icons.Draw("send", Colour(isReady ? Cream : Mist)));
    }

    private static void AvatarFrame()
    {
        using var ring = Stroke(Colour(Amber), 4);
        Canvas.DrawCircle(36, 36, 31, ring);
        // The star's centre lies about 32.5 from the middle, so it sits on the ring, and its
        // radius of 12 just stays inside the 72 square.
        Star(59, 13, 12, Colour(Amber));
    }

    // The sharp corner points at the writer's face.
    private static void Bubble(string colour, string? rim = null, bool hasTail = true)
    {
        // The rim is no stroke but a larger shape showing 4 units around the smaller one. Without
        // a rim both layers share a colour and merge.
        Layer(rim ?? colour, 0);
        Layer(colour, 4);

        void Layer(string fill, float inset)
        {
            // Radii shrink with the inset, 32 to 28 and 8 to 4, keeping the band even around
            // corners. Skia takes them clockwise from the top left, so the sharp one is bottom
            // left.
            SKPoint round = new(Corner - inset, Corner - inset), sharp = new(8 - inset, 8 - inset);
            using var shape = new SKRoundRect();
            shape.SetRectRadii(new(inset, inset, 72 - inset, 72 - inset), [round, round, round, hasTail ? sharp : round]);
            using var paint = Fill(Colour(fill));
            Canvas.DrawRoundRect(shape, paint);
        }
    }
}
