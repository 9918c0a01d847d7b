namespace Hushery.Art;

/// <summary>Overtones as a multiple of the pitch and a loudness. The higher they are, the sooner they die away.</summary>
internal static class Timbres
{
    public static readonly (double, double)[] Round = [(1, 1), (2, 0.12)];
    public static readonly (double, double)[] Wood = [(1, 1), (3.9, 0.3)];
    public static readonly (double, double)[] Glass = [(1, 1), (2.76, 0.25), (5.4, 0.08)];
    public static readonly (double, double)[] Reed = [(1, 1), (2, 0.35), (3, 0.18)];
    public static readonly (double, double)[] Piano = [(1, 1), (1.003, 0.4), (2.001, 0.5), (3.004, 0.22), (4.01, 0.12), (5.02, 0.05)];
    public static readonly (double, double)[] Bronze = [(0.5, 0.4), (1, 1), (1.19, 0.5), (1.5, 0.25), (2, 0.5), (2.67, 0.2)];

    public static (double, double)[] Louder((double Ratio, double Level)[] partials, double factor) => [.. partials.Select(part => (part.Ratio, part.Level * factor))];

    /// <summary>Of a piano's key; 69 is the a' that orchestras tune to.</summary>
    public static double Pitch(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);
}
