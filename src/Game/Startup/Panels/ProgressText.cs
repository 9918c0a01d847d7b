/*
 * Formats a share as a percentage or as megabytes done of the total, with a decimal point in every
 * locale.
 */
using System.Globalization;

/// <summary>Writes progress as the loading screens show it.</summary>
internal static class ProgressText
{
    private const float BytesPerMegabyte = 1024 * 1024;

    /// <summary>
    /// Rounding first leaves tenths of a percent: 0.1234 becomes 12.30%.
    /// </summary>
    public static string Percentage(float share) => string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(share, 3) * 100:F2}%");

    public static string Size(float share, int bytes) =>
        string.Create(CultureInfo.InvariantCulture, $"{share * bytes / BytesPerMegabyte:F2}mb/{bytes / BytesPerMegabyte:F2}mb");
}
