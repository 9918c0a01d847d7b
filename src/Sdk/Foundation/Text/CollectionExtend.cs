using System.Diagnostics.CodeAnalysis;

namespace Trelvan.SDK.Foundation;

public static class DictionaryExtend
{
    /// <summary>Copies every entry over, replacing the value of a key that is already there.</summary>
    public static void AddAll<TKey, TValue>(this IDictionary<TKey, TValue> target, IEnumerable<KeyValuePair<TKey, TValue>>? source)
    {
        if (source == null) return;
        foreach (var (key, value) in source) target[key] = value;
    }
}

public static class ArraysHelper
{
    public static bool IsValid<T>([NotNullWhen(true)] IReadOnlyCollection<T>? list) => list is { Count: > 0 };

    /// <summary>Every item followed by a comma, the last one too.</summary>
    public static string ToString<T>(IEnumerable<T>? list) => string.Concat((list ?? []).Where(x => x != null).Select(x => x + ","));
}
