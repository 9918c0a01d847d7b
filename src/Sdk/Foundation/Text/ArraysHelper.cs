using System.Diagnostics.CodeAnalysis;

namespace Trelvan.SDK.Foundation;

public static class ArraysHelper
{
    public static bool IsValid<T>([NotNullWhen(true)] IReadOnlyCollection<T>? list) => list is { Count: > 0 };

    /// <summary>Every item followed by a comma, the last one too.</summary>
    public static string ToString<T>(IEnumerable<T>? list) => string.Concat((list ?? []).Where(x => x != null).Select(x => x + ","));
}
