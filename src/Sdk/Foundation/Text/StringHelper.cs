/*
 * Null-tolerant, ordinal text tests: two nulls are equal, but StartWith is false when either side
 * is null.
 */
namespace Trelvan.SDK.Foundation;

public static class StringHelper
{
    public static bool IsEmpty(string? text) => string.IsNullOrEmpty(text);

    public static bool IsEquals(string? a, string? b) => a == b;

    public static bool StartWith(string? text, string? prefix) =>
        text != null && prefix != null && text.StartsWith(prefix, StringComparison.Ordinal);
}
