/// <summary>The rows of one of the table's lists by book, in the table's order.</summary>
internal sealed class BookIndex<T>(Func<T, int> bookOf) where T : class
{
    private readonly Dictionary<int, List<T>?> rowsByBook = [];

    // What the game server sent for a book is newer than the archive.
    private readonly HashSet<int> replaced = [];

    public T? Find(int bookId, Predicate<T> match) => rowsByBook.GetValueOrDefault(bookId).FindFirst(match);

    public void Replace(int bookId, List<T>? rows)
    {
        rowsByBook[bookId] = rows;
        replaced.Add(bookId);
    }

    /// <summary>Takes the archive's rows, except those of books that were replaced since the last clearing.</summary>
    public void Fill(List<T>? rows)
    {
        foreach (var book in (rows ?? []).Where(row => row != null).GroupBy(bookOf))
        {
            if (!replaced.Contains(book.Key))
                rowsByBook[book.Key] = [.. book];
        }
    }

    public void Clear()
    {
        rowsByBook.Clear();
        replaced.Clear();
    }
}
