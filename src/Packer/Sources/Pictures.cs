namespace Hushery.Packer;

/// <summary>The pictures that are served as they are. One named "7", "h-7" or "7_..." belongs to book 7 and counts for its version.</summary>
internal sealed class Pictures
{
    private readonly ILookup<Book?, ServedFile> byBook;

    public Pictures(string folder, List<Book> books)
    {
        All = [.. SourceFile.Below(folder).Select(file => new ServedFile("resources/image/" + file.Name, file.Read()))];
        byBook = All.ToLookup(picture => books.Find(book => IsOf(book, Path.GetFileNameWithoutExtension(picture.Path))));
    }

    public List<ServedFile> All { get; }

    public IEnumerable<ServedFile> OfNoBook => byBook[null];

    public IEnumerable<ServedFile> Of(Book book) => byBook[book];

    private static bool IsOf(Book book, string name) => name == $"{book.Id}" || name == $"h-{book.Id}" || name.StartsWith($"{book.Id}_", StringComparison.Ordinal);
}
