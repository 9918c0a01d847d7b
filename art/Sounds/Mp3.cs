using System.Diagnostics;

namespace Hushery.Art;

/// <summary>Encodes samples with Debian's lame, those of notes after computing them.</summary>
internal static class Mp3
{
    public const int Rate = 44100;

    public static void Save(string name, double peak, params Note[] notes)
    {
        // After six times its decay a note is below hearing.
        var samples = new double[(int)(notes.Max(note => note.Start + note.Decay * 6) * Rate)];
        Parallel.For(0, samples.Length, i =>
            samples[i] = notes.Sum(note => note.At((double)i / Rate)) * Math.Min(1, (samples.Length - i) / (0.02 * Rate)));
        Save(name, peak, samples);
    }

    public static void Save(string name, double peak, double[] samples)
    {
        var gain = peak * short.MaxValue / samples.Max(Math.Abs);

        var file = Path.GetFullPath(name + ".mp3");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Without -t a silent frame with a tag comes first, and a click is heard 51 ms late instead of 25.
        var kilobits = samples.Length < 10 * Rate ? "96" : "64";
        string[] arguments = ["--quiet", "-r", "-s", "44.1", "-t", "-m", "m", "-b", kilobits, "-", file];
        using var lame = Process.Start(new ProcessStartInfo("lame", arguments) { RedirectStandardInput = true })!;
        using (var input = new BinaryWriter(lame.StandardInput.BaseStream))
            foreach (var sample in samples)
                input.Write((short)Math.Round(sample * gain));
        lame.WaitForExit();
        if (lame.ExitCode != 0)
            throw new IOException($"lame could not write {file}");
    }
}
