using System.Diagnostics.CodeAnalysis;

/// <summary>
/// Sequence operations on text arrays; null stays null. No extension methods: here they would hide the standard ones.
/// </summary>
public static class LinqS
{
    [return: NotNullIfNotNull(nameof(array))]
    public static List<string?>? ToStringList(string?[]? array) => array == null ? null : [.. array];

    [return: NotNullIfNotNull(nameof(array))]
    public static string?[]? Skip(string?[]? array, int n) => array?[n..];

    /// <summary>Exactly n entries; those past the array's end are null.</summary>
    [return: NotNullIfNotNull(nameof(array))]
    public static string?[]? Take(string?[]? array, int n)
    {
        if (array == null)
            return null;

        var taken = new string?[n];
        Array.Copy(array, taken, Math.Min(n, array.Length));
        return taken;
    }

    [return: NotNullIfNotNull(nameof(array))]
    public static string?[]? Where(string?[]? array, Predicate<string?> predicate) => array == null ? null : Array.FindAll(array, predicate);

    public static bool Contains<T>(T[]? array, T value) => array != null && Array.IndexOf(array, value) >= 0;

    [return: NotNullIfNotNull(nameof(list))]
    public static T[]? ToArray<T>(List<T>? list) => list?.ToArray();
}
