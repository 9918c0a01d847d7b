using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Trelvan.SDK.Foundation;

/// <summary>Masks what looks like a key or a token in texts that leave the device.</summary>
public static partial class SensitiveHelper
{
    [return: NotNullIfNotNull(nameof(text))]
    public static string? Process(string? text) => text == null ? null : LongHex().Replace(text, "******");

    [GeneratedRegex("[0-9a-fA-F]{32}")]
    private static partial Regex LongHex();
}
