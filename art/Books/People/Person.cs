/*
 * Paints a person from skin colours, a few face measures and drawings for clothes and hair. Draw
 * gives the whole face, while Portrait calls DrawWithoutEyes and DrawEyes apart so that the eyes
 * can be a sprite of their own. The order inside is fixed: what lies behind, neck, clothes, ears,
 * head, features and at last the hair, which may cover the forehead.
 */
namespace Hushery.Art.Books;

/// <summary>A head and shoulders, some 90 units high, with the origin between the eyes.</summary>
internal sealed record Person(string Backdrop, string Skin, string Shade, string Brows, Action Clothes, Action Hair)
{
    /// <summary>
    /// Half the width of the head from y -8 to 3; the ears move with it.
    /// </summary>
    public float Cheek { get; init; } = 19;
    /// <summary>
    /// How far the curve runs level beside the chin: more makes a broader jaw.
    /// </summary>
    public float Jaw { get; init; } = 10;
    /// <summary>
    /// The lowest point of the face, measured downwards from the eyes.
    /// </summary>
    public float Chin { get; init; } = 24;
    public string Lips { get; init; } = "8E3B3B";
    public string Blush { get; init; } = "E8605A/24";
    public bool Lined { get; init; }
    public Action? Behind { get; init; }

    public void Draw(Mood mood)
    {
        DrawWithoutEyes(mood);
        DrawEyes(mood);
    }

    public void DrawWithoutEyes(Mood mood)
    {
        Behind?.Invoke();
        Box(-8, 14, 16, 26, Shade, 6);
        Clothes();
        BothSides(() => Oval(Cheek + 0.5f, 3, 3.8f, 5.2f, Shade));
        var head = $"M{-Cheek} -8 C{-Cheek} -34 {Cheek} -34 {Cheek} -8 V3 C{Cheek} {Chin - 8} {Jaw} {Chin} 0 {Chin} C{-Jaw} {Chin} {-Cheek} {Chin - 8} {-Cheek} 3Z";
        Flat(head, Skin);
        Within(head, () => Flat($"M{Cheek - 9} -30 Q{Cheek + 3} 8 2 {Chin + 2} H30 V-30Z", Shade + "/42"));
        BothSides(() =>
        {
            Oval(12, 8.5f, 4.6f, 3.2f, Blush);
            if (Lined)
                Line("M13.5 1 l2.6 1 M6 4.6 q2.6 1.2 5 0 M7 10.5 q2.4 2 2.6 5", Shade, 0.7f);
            // A mood without a case here gets the calm brows, yet DrawMouth would give it the
            // worried mouth, so a new mood needs a look at both and at DrawEyes.
            Line(mood switch { Mood.Worried => "M4 -9 Q8 -6.4 13 -5.6", Mood.Glad => "M4.5 -8 Q9 -11 13 -7.4", _ => "M4.5 -6.8 Q9 -8.6 13 -6.4" }, Brows, 1.9f);
        });
        Line("M0.6 2 Q4.4 8.4 -1 8.6", Shade, 1.5f);
        DrawMouth(mood);
        Hair();
    }

    public static void DrawEyes(Mood mood)
    {
        foreach (var x in new[] { -8.4f, 8.4f })
        {
            // Whites show only in worry, and have to lie under the pupils.
            if (mood == Mood.Worried)
                Oval(x, 0, 3.5f, 3.6f, "FFFFFF");
            Oval(x, 0, 2.3f, mood == Mood.Calm ? 2.9f : 2.5f, "221A2E");
            Disc(x - 0.7f, -1, 0.8f, "FFFFFF");
        }
    }

    private void DrawMouth(Mood mood)
    {
        const string laugh = "M-7 12.6 Q0 14 7 12.6 C6 22 -6 22 -7 12.6Z";
        if (mood != Mood.Glad)
        {
            Line(mood == Mood.Calm ? "M-4.8 14.6 Q0 17.4 4.8 14.6" : "M-4.2 17 Q0 13.8 4.2 16.6", Lips, 1.7f);
            return;
        }
        Flat(laugh, "5E2030");
        Within(laugh, () =>
        {
            Box(-7, 12, 14, 3.4f, "FFFFFF");
            Oval(0, 20, 4, 2.4f, "E8707A");
        });
    }
}
