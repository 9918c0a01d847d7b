namespace Hushery.Art;

/// <summary>
/// What plays round and round behind a story. An encoder adds some silence at both ends, so each round begins and ends in silence
/// of its own.
/// </summary>
internal static class Backgrounds
{
    private const string Folder = "sample/books/1/bundle/";
    private const double Quaver = 0.42;

    public static void Make()
    {
        Mp3.Save(Folder + "Music/1", 0.5, [.. NightWatch()]);
        Mp3.Save(Folder + "Sounds/sea", 0.13, Sea());
    }

    private static IEnumerable<Note> NightWatch()
    {
        // Each bar has a bass, three keys of its chord to rock on, and two of the tune. The last one rings on for a bar, up to the next round.
        (int Bass, int[] Chord, int[] Tune)[] bars =
        [
            (45, [57, 60, 64], [76, 74]), (41, [57, 60, 65], [72, 69]), (48, [55, 60, 64], [67, 72]), (43, [55, 59, 62], [71, 74]),
            (45, [57, 60, 64], [76, 79]), (41, [57, 60, 65], [77, 76]), (38, [57, 62, 65], [74, 72]), (40, [56, 59, 64], [71]),
        ];
        foreach (var (bar, (bass, chord, tune)) in bars.Index())
        {
            var start = bar * 6 * Quaver;
            yield return new(start, Timbres.Pitch(bass), 2 * Quaver, Timbres.Louder(Timbres.Piano, 0.5));
            foreach (var (place, key) in new[] { chord[0], chord[1], chord[2], chord[1], chord[0] }.Index())
                yield return new(start + (place + 1) * Quaver, Timbres.Pitch(key), 0.45, Timbres.Louder(Timbres.Piano, 0.2));
            foreach (var (place, key) in tune.Index())
                yield return new(start + place * 3 * Quaver, Timbres.Pitch(key), 0.8, Timbres.Louder(Timbres.Round, 0.5));
        }
    }

    /// <summary>Waves that run up a shore: noise that swells and brightens, then draws back.</summary>
    private static double[] Sea()
    {
        (double Start, double Rise, double Fall, double Height)[] waves = [(0, 2.2, 4.4, 0.8), (6.2, 2.6, 5, 1), (13.1, 1.9, 4, 0.7), (18.4, 2.4, 5.2, 0.9)];
        var samples = new double[(int)(waves.Max(wave => wave.Start + wave.Rise + wave.Fall) * Mp3.Rate)];
        var random = new Random(1);
        double low = 0, lower = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var swell = waves.Sum(wave => wave.Height * Swell((double)i / Mp3.Rate - wave.Start, wave.Rise, wave.Fall));
            var brightness = 0.02 + 0.12 * swell;
            low += brightness * (random.NextDouble() * 2 - 1 - low);
            lower += brightness * (low - lower);
            samples[i] = lower * swell;
        }
        return samples;
    }

    private static double Swell(double seconds, double rise, double fall)
    {
        var part = seconds < rise ? seconds / rise : 1 - (seconds - rise) / fall;
        return part <= 0 ? 0 : part * part * (3 - 2 * part);
    }
}
