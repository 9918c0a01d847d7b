/// <summary>Lists read from JSON: the list may be missing, and so may any of its rows.</summary>
internal static class RowLists
{
    public static T? FindFirst<T>(this List<T>? rows, Predicate<T> match) where T : class => rows?.Find(row => row != null && match(row));

    /// <summary>Never adds a row.</summary>
    public static void ReplaceFirst<T>(this List<T>? rows, Predicate<T> match, T replacement) where T : class
    {
        if (rows?.FindIndex(row => row != null && match(row)) is int at and >= 0)
            rows![at] = replacement;
    }
}
