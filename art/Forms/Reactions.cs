/*
 * Builds an atlas of four faces: a yellow disc of skin, then the features of one mood over it. The
 * place in the array sets the sprite's name, so Love at index 0 becomes face_999_01 and Cry at
 * index 3 becomes face_999_04; reordering the array would swap the faces behind the names.
 */
namespace Hushery.Art;

/// <summary>The four emoji with which readers react to a line, each in a square of 96.</summary>
internal static class Reactions
{
    private const string Tear = "6CC4F0";

    public static void Make() =>
        Atlas("MetaGames", [.. new[] { Love, Laugh, Gasp, Cry }.Select((draw, i) => new Part($"face_999_0{i + 1}", 96, 96, 0, () =>
        {
            using var skin = Gradient(new(0, 4), new(0, 92), Colour("FFDD85"), Colour("EFA143"));
            Canvas.DrawCircle(48, 48, 44, skin);
            draw();
        }))]);

    private static void Love()
    {
        // At 0.68 the 48-unit sign is about 33 wide, so the hearts take up 14 to 47 and 49 to 82,
        // nearly even about the middle at 48.
        foreach (var x in new[] { 14, 49 })
            At(x, 22, () => Icons.Draw("heart", Colour(Rose), SKPaintStyle.StrokeAndFill), 0.68f);
        Flat("M32 61 Q48 66 64 61 C62 82 34 82 32 61 Z", Ink);
    }

    private static void Laugh()
    {
        Line("M25 31 L38 38 L25 43 M71 31 L58 38 L71 43", Ink, 5);
        Flat("M24 53 H72 C70 89 26 89 24 53 Z", Ink);
        Flat("M28 56 H68 L66 62 H30 Z", Cream);
        Flat("M37 76 Q48 66 59 76 Q48 83 37 76 Z", Rose);
    }

    private static void Gasp()
    {
        foreach (var x in new[] { 33, 63 })
        {
            Disc(x, 42, 11, Cream);
            Disc(x, 42, 5, Ink);
        }
        Line("M25 25 Q31 19 38 21 M71 25 Q65 19 58 21", Ink, 5);
        Flat("M38 70 C38 53 58 53 58 70 C58 87 38 87 38 70 Z", Ink);
    }

    private static void Cry()
    {
        Line("M24 34 Q33 34 38 27 M72 34 Q63 34 58 27 M25 46 Q32 52 39 46 M57 46 Q64 52 71 46 M37 72 Q48 61 59 72", Ink, 5);
        Flat("M23 54 C42 80 4 80 23 54 Z M73 54 C92 80 54 80 73 54 Z", Tear);
    }
}
