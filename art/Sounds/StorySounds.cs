/*
 * Composes the story sounds as lists of notes, which Mp3.Save computes, levels and encodes. Make
 * goes through them book by book, and the private Save turns book and name into a path. Starts and
 * decays are in seconds, and the levels of partials only weigh notes against each other, as the
 * peak sets how loud the finished sound is.
 */
namespace Hushery.Art;

/// <summary>What the sample books let the reader hear.</summary>
internal static class StorySounds
{
    private const double Beat = 0.52;
    /// <summary>
    /// Waltz compares every key of the tune with this one: its note decays in 0.06 s instead of
    /// 0.55, and a knock two octaves lower joins it.
    /// </summary>
    private const int BrokenF = 77;

    private static readonly (double, double)[] Knuckle = [(1, 1), (1.58, 0.7), (2.31, 0.6), (3.7, 0.45), (5.9, 0.3), (9.2, 0.15)];

    public static void Make()
    {
        Save(1, "bell", 0.55, new[] { 0, 1.1, 2.2 }.SelectMany(start => new Note[] { new(start, 311, 0.6, Timbres.Bronze), new(start, 933, 0.012, Knuckle) }));
        Save(1, "clock", 0.5, Enumerable.Range(0, 6).SelectMany(tick => Echoed(new(tick * 0.72, tick % 2 == 0 ? 520 : 390, 0.022, Knuckle))));
        Save(1, "buzz", 0.3, new[] { 0, 0.9 }.SelectMany(start => Enumerable.Range(0, 14).Select(turn => new Note(start + turn * 0.036, 148, 0.02, Timbres.Reed))));
        Save(1, "telephone", 0.3, new[] { 0, 1.9 }.SelectMany(start => Enumerable.Range(0, 22).Select(stroke => new Note(start + stroke * 0.048, stroke % 2 == 0 ? 1245 : 1480, 0.12, Timbres.Glass))));
        Save(2, "waltz", 0.5, Waltz());
        // The knocks sink as they go on, from 128 Hz at the start to 110.5 Hz at 3.5 s.
        Save(3, "knocks", 0.65, new[] { 0, 0.55, 1.1, 2.3, 2.48, 2.66, 3.5 }.SelectMany(start => Echoed(new(start, 128 - start * 5, 0.05, Knuckle))));
    }

    private static void Save(int book, string name, double peak, IEnumerable<Note> notes) =>
        Mp3.Save($"sample/books/{book}/bundle/Sounds/{name}", peak, [.. notes]);

    private static IEnumerable<Note> Waltz()
    {
        (int Beat, int Key)[] tune = [(0, 76), (2, 79), (3, 81), (4, 79), (5, 76), (6, 74), (7, BrokenF), (8, 71), (9, 72)];
        int[][] bars = [[48, 64, 67], [45, 60, 64], [43, 59, 62], [48, 55, 64]];
        foreach (var (beat, key) in tune)
            yield return new(beat * Beat, Timbres.Pitch(key), key == BrokenF ? 0.06 : 0.55, Timbres.Piano);
        // The 7 has to match the beat of BrokenF in the tune, or key and knock come apart.
        yield return new(7 * Beat, Timbres.Pitch(BrokenF - 24), 0.04, Timbres.Louder(Knuckle, 1.2));
        // The last bar strikes its chord together with the bass on beat 9, where the tune ends,
        // not on the two beats after it.
        for (var bar = 0; bar < bars.Length; bar++)
        {
            yield return new(bar * 3 * Beat, Timbres.Pitch(bars[bar][0]), 0.55, Timbres.Louder(Timbres.Piano, 0.55));
            foreach (var key in bars[bar][1..])
                foreach (var beat in bar < bars.Length - 1 ? new[] { 1, 2 } : [0])
                    yield return new((bar * 3 + beat) * Beat, Timbres.Pitch(key), 0.26, Timbres.Louder(Timbres.Piano, 0.22));
        }
    }

    private static Note[] Echoed(Note note) =>
        [note, note with { Start = note.Start + 0.09, Partials = Timbres.Louder(note.Partials, 0.25) }, note with { Start = note.Start + 0.2, Partials = Timbres.Louder(note.Partials, 0.08) }];
}
