using System.Globalization;

namespace Hushery.Packer;

/// <summary>Reads the books. Nothing else knows how a book's folder is laid out or what its files are written in.</summary>
internal sealed class BookSources(Mistakes mistakes)
{
    /// <summary>The books in the order of their numbers.</summary>
    public List<Book> ReadAll(string folder)
    {
        var books = new List<Book>();
        foreach (var bookFolder in Directory.Exists(folder) ? Directory.GetDirectories(folder) : [])
        {
            if (Number(Path.GetFileName(bookFolder)) is { } id)
                books.Add(Read(id, bookFolder));
            else
                mistakes.Add(bookFolder, 0, "a book's folder is named by the book's number");
        }
        return [.. books.OrderBy(book => book.Id)];
    }

    // Only as the client writes it: "07" would be a second book 7.
    private static int? Number(string text) =>
        text is [not '0', ..] && int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    private Book Read(int id, string folder)
    {
        var rows = ReadRows(Path.Combine(folder, "book.json"));
        rows.SetBookId(id);
        return new Book(rows, ReadChapters(id, Path.Combine(folder, "chapters")), Asset.Below(Path.Combine(folder, "bundle"), $"Assets/Bundle/Book/{id}/"));
    }

    private BookRows ReadRows(string file)
    {
        if (File.Exists(file))
            return new JsonSource(file, mistakes).Read<BookRows>();
        mistakes.Add(file, 0, "every book needs this file");
        return new BookRows();
    }

    private SortedDictionary<int, List<JDT_Dialog>> ReadChapters(int id, string folder)
    {
        var chapters = new SortedDictionary<int, List<JDT_Dialog>>();
        foreach (var file in SourceFile.Below(folder))
        {
            if (file.Name.Split('.') is not [var name, "json"] || Number(name) is not { } chapter)
            {
                mistakes.Add(file.FullPath, 0, "a chapter's file is named by the chapter's number, as in 1.json");
                continue;
            }
            chapters[chapter] = new JsonSource(file.FullPath, mistakes).Read<List<JDT_Dialog>>();
            foreach (var line in chapters[chapter])
                (line.bookid, line.chapterid) = (id, chapter);
        }
        return chapters;
    }
}
