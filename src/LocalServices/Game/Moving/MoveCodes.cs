using System.Security.Cryptography;

namespace Hushery.LocalServices;

/// <summary>The codes that players copy from the app into the web page.</summary>
internal static class MoveCodes
{
    // Without the look-alikes 0 O Q D, 1 I L, 2 Z, 5 S, 6 G, 8 B and U V.
    private const string Letters = "3479ACEFHJKMNPRTWXY";
    private const int Length = 12;

    public static string New() => RandomNumberGenerator.GetString(Letters, Length);

    /// <summary>Letter case and blanks don't count.</summary>
    public static string Tidy(string typed) => string.Concat(typed.Where(letter => !char.IsWhiteSpace(letter))).ToUpperInvariant();
}
