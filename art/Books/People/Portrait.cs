/*
 * Writes what the game shows of a role: a still icon with calm eyes, and a sheet with a head and a
 * pair of eyes for each mood, tied together by a skeleton. Sprites and skins find each other by
 * the text that Name makes, so both must go through it. The eyes are separate because the blink
 * scales their bone alone.
 */
namespace Hushery.Art.Books;

/// <summary>A role's round head, and its skeleton with a skin for each mood.</summary>
internal static class Portrait
{
    public static void Save(string bundle, int role, Person person)
    {
        Pictures.Save($"{bundle}/UI/PhoneCallHeadIcon/{role}.png", 176, 176, 176 / 96f, () => Framed(person, () => person.Draw(Mood.Calm)));

        var moods = Enum.GetValues<Mood>();
        // DrawWithoutEyes is framed with the point between the eyes at 48, 48, the middle of its
        // part, and the eyes are centred in theirs at 16, 6, so both sprites share one middle. The
        // sheet must be written before the skeleton, since File.WriteAllText makes no folders.
        Sheet($"{bundle}/Portraits/{role}",
        [
            .. moods.Select(mood => new Part(Name(mood), 96, 96, 0, () => Framed(person, () => person.DrawWithoutEyes(mood)))),
            .. moods.Select(mood => new Part(Name(mood) + "Eyes", 32, 12, 0, () => At(16, 6, () => Person.DrawEyes(mood)))),
        ]);

        var skins = moods.Select(Name).Select(name =>
            $"""  <Skin name="{name}"> <Sprite bone="head" sprite="{name}"/> <Sprite bone="eyes" sprite="{name}Eyes"/> </Skin>""");
        // A skeleton takes a pixel for a unit, and the sheet has two.
        File.WriteAllText($"{bundle}/Portraits/{role}.skeleton.xml", $"""
            <Skeleton>
              <Bone name="head" scale="0.5"/> <Bone name="eyes" parent="head"/>
            {string.Join('\n', skins)}
              <Clip name="blink" length="0.2"> <Scale object="eyes" keys="0: 1 1; 0: 1.15 0.15; 0.13: 1.15 0.15; 0.13: 1 1"/> </Clip>
            </Skeleton>

            """);
    }

    private static string Name(Mood mood) => mood.ToString().ToLowerInvariant();

    /// <summary>
    /// The circle stops half a unit short of the 96 by 96 square, which leaves room for its soft
    /// edge.
    /// </summary>
    private static void Framed(Person person, Action draw) => Within(Ellipse(48, 48, 47.5f, 47.5f), () =>
    {
        Box(0, 0, 96, 96, person.Backdrop);
        Halo(40, 36, 50, "FFFFFF/25");
        At(48, 48, draw);
    });
}
