/*
 * Decodes the file of each tone and checks that it is neither silent nor loud, that it is short,
 * and that it can be heard almost from its start.
 */
using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop.Tests;

public class ToneTests
{
    public static TheoryData<AudioTones> Tones => [.. Enum.GetValues<AudioTones>()];

    [Theory]
    [MemberData(nameof(Tones))]
    public unsafe void AToneIsSoftAndShortAndComesAtOnce(AudioTones tone)
    {
        var clip = SoundClip.Decode(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Tones", $"{tone}.mp3")))!;
        var wave = Raylib.LoadWaveFromMemory(Voice.FileType, clip.Data);
        Assert.True(Raylib.IsWaveValid(wave));
        var decoded = Raylib.LoadWaveSamples(wave);
        // The samples are copied into a managed array, because the native buffer is released right
        // after.
        var samples = new Span<float>(decoded, (int)wave.SampleCount).ToArray();
        Raylib.UnloadWaveSamples(decoded);
        Raylib.UnloadWave(wave);

        Assert.InRange(samples.Max(Math.Abs), 0.1, 0.6);
        Assert.InRange((double)samples.Length / wave.SampleRate, 0.05, 2);
        // FindIndex gives -1 if no sample exceeds 0.02, and the negative time then fails the range
        // as well.
        Assert.InRange((double)Array.FindIndex(samples, sample => Math.Abs(sample) > 0.02) / wave.SampleRate, 0, 0.035);
    }
}
