/*
 * Holds the colours as hex strings, so that they can be used as tints or joined with a percentage,
 * and turns them into SKColor values.
 */
namespace Hushery.Art;

/// <summary>The app's colours. Outside pictures there are no others.</summary>
internal static class Palette
{
    public const string Night = "241B3A", Violet = "4A3A78", Rose = "C8385A", Amber = "F2B65A", Cream = "FFF8F0", Mist = "EAE3F3";
    public const string Ink = "2B2140", Slate = "6B6080", White = "FFFFFF";

    /// <summary>
    /// Alpha goes from 0 to 1: 0.4 becomes 102.
    /// </summary>
    public static SKColor Colour(string hex, double alpha = 1) => SKColor.Parse(hex).WithAlpha((byte)Math.Round(alpha * 255));

    public static SKColor Mix(string from, string to, float part)
    {
        var (a, b) = (SKColor.Parse(from), SKColor.Parse(to));
        // The difference may be negative, so mixing works downwards too: from 200 to 100 at 0.25
        // gives 175.
        byte Of(byte x, byte y) => (byte)MathF.Round(x + (y - x) * part);
        return new(Of(a.Red, b.Red), Of(a.Green, b.Green), Of(a.Blue, b.Blue));
    }
}
