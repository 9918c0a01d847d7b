using System.Collections.Concurrent;
using System.Text;
using Newtonsoft.Json;

namespace Hushery.Packer;

/// <summary>Puts the books' dialogue files, and the one archive with the rows of all books, into the served tree.</summary>
internal sealed class BookArchive(ServedTree tree)
{
    // Not the process's settings: they depend on whether a client has run in it.
    private static readonly JsonSerializerSettings settings = new() { NullValueHandling = NullValueHandling.Ignore };

    private readonly ConcurrentBag<(Book Book, JDT_Version Versions)> books = [];

    /// <summary>Any thread may add a book.</summary>
    /// <param name="version">The version of the book's bundles and pictures.</param>
    public void Add(Book book, string version)
    {
        var dialogues = book.Dialogues.Select(chapter => tree.Add($"resources/dialog/{book.Id}/{chapter.Key}.json.gz", chapter.Value)).ToList();
        book.Row.version = version;
        // Stories have no outfits, so those four lists stay empty.
        var ofNothing = VersionOf(Array.Empty<object>());
        books.Add((book, new JDT_Version
        {
            book_id = book.Id,
            book_version = VersionOf(book.Row),
            chapter_version = VersionOf(book.Chapters),
            dialog_version = ContentVersion.Of(dialogues),
            skin_version = ofNothing,
            clothes_price_version = ofNothing,
            model_price_version = ofNothing,
            role_model_version = ofNothing,
        }));
    }

    /// <summary>Adds the archive and answers its path.</summary>
    public string Finish()
    {
        var inOrder = books.OrderBy(entry => entry.Book.Id).ToList();
        var archive = Pack(new JsonDataTable
        {
            version = inOrder.ConvertAll(entry => entry.Versions),
            book = inOrder.ConvertAll(entry => entry.Book.Row),
            chapter = [.. inOrder.SelectMany(entry => entry.Book.Chapters)],
            skin = [],
            clothes_price = [],
            model_price = [],
            role_model = [],
        });
        var path = $"tables/{ContentVersion.Of(archive)}.json.gz";
        tree.Add(path, archive);
        return path;
    }

    /// <summary>The form in which the client gets rows and lines.</summary>
    public static byte[] Pack(object value) => GZipUtils.Compress(Json(value));

    private static int VersionOf(object rows) => ContentVersion.Of(Json(rows));

    private static byte[] Json(object value)
    {
        using var text = new StringWriter();
        JsonSerializer.Create(settings).Serialize(text, value);
        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
