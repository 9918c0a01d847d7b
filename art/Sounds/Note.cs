namespace Hushery.Art;

/// <param name="Glide">How much of its pitch the note gains in a second.</param>
internal sealed record Note(double Start, double Pitch, double Decay, (double Ratio, double Level)[] Partials, double Glide = 0)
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
