// Computes the sounds of the sample content and encodes them with Debian's lame:
//   dotnet run art/Tones.cs .
using System.Diagnostics;

const int rate = 44100;
const string tones = "sample/bundle/Music/AudioTones/";

// Overtones as a multiple of the pitch and a loudness. The higher they are, the sooner they die away.
(double, double)[] round = [(1, 1), (2, 0.12)], wood = [(1, 1), (3.9, 0.3)], glass = [(1, 1), (2.76, 0.25), (5.4, 0.08)];
(double, double)[] reed = [(1, 1), (2, 0.35), (3, 0.18)], bronze = [(0.5, 0.4), (1, 1), (1.19, 0.5), (1.5, 0.25), (2, 0.5), (2.67, 0.2)];

Save(tones + "book_click", 0.4, new Note(0, 392, 0.03, wood));
Save(tones + "dialog_click", 0.25, new Note(0, 620, 0.022, round, Glide: 7));
Save(tones + "diamond_click", 0.3, new(0, 1568, 0.06, glass), new(0.06, 2093, 0.09, glass));
Save(tones + "dialog_choice_click", 0.35, new(0, 587, 0.035, wood), new(0.07, 880, 0.05, wood));
Save(tones + "RewardWin", 0.4, new(0, 523, 0.1, glass), new(0.09, 659, 0.1, glass), new(0.18, 784, 0.1, glass), new(0.27, 1047, 0.16, glass));
Save(tones + "LoseFail", 0.35, new(0, 330, 0.07, reed), new(0.18, 262, 0.11, reed, Glide: -0.15));
Save("sample/books/7/bundle/Sounds/Bell", 0.4, new(0, 440, 0.25, bronze), new(0.45, 440, 0.3, bronze));

void Save(string name, double peak, params Note[] notes)
{
    // After six times its decay a note is below hearing.
    var samples = new double[(int)(notes.Max(note => note.Start + note.Decay * 6) * rate)];
    for (var i = 0; i < samples.Length; i++)
        samples[i] = notes.Sum(note => note.At((double)i / rate)) * Math.Min(1, (samples.Length - i) / (0.02 * rate));
    var gain = peak * short.MaxValue / samples.Max(Math.Abs);

    var file = Path.GetFullPath(Path.Combine(args[0], name + ".mp3"));
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    // Without -t a silent frame with a tag comes first, and a click is heard 51 ms late instead of 25.
    string[] arguments = ["--quiet", "-r", "-s", "44.1", "-t", "-m", "m", "-b", "96", "-", file];
    using var lame = Process.Start(new ProcessStartInfo("lame", arguments) { RedirectStandardInput = true })!;
    using (var input = new BinaryWriter(lame.StandardInput.BaseStream))
        foreach (var sample in samples)
            input.Write((short)Math.Round(sample * gain));
    lame.WaitForExit();
    if (lame.ExitCode != 0)
        throw new IOException($"lame could not write {file}");
}

/// <param name="Glide">How much of its pitch the note gains in a second.</param>
record Note(double Start, double Pitch, double Decay, (double Ratio, double Level)[] Partials, double Glide = 0)
{
    private const double Attack = 0.004;

    public double At(double seconds)
    {
        var t = seconds - Start;
        if (t < 0)
            return 0;
        var phase = Math.Tau * Pitch * (t + Glide * t * t / 2);
        return Math.Min(1, t / Attack) * Partials.Sum(part => part.Level * Math.Sin(phase * part.Ratio) * Math.Exp(-t * Math.Sqrt(part.Ratio) / Decay));
    }
}
