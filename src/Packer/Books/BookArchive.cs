using System.Text;
using Newtonsoft.Json;

namespace Hushery.Packer;

/// <summary>Puts the books' dialogue files, and the one archive with the rows of all books, into the served tree.</summary>
internal sealed class BookArchive(ServedTree tree)
{
    // Not the process's settings: they depend on whether a client has run in it.
    private readonly JsonSerializer serializer = JsonSerializer.Create(new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore });

    private readonly List<Book> books = [];
    private readonly List<JDT_Version> versions = [];

    /// <param name="version">The version of the book's bundles and pictures.</param>
    public void Add(Book book, string version)
    {
        var dialogues = book.Dialogues.Select(chapter => new ServedFile($"resources/dialog/{book.Id}/{chapter.Key}.json.gz", Packed(chapter.Value))).ToList();
        tree.Add(dialogues);

        book.Row.version = version;
        books.Add(book);
        // Stories have no outfits, so those four lists stay empty.
        var ofNothing = VersionOf(Array.Empty<object>());
        versions.Add(new JDT_Version
        {
            book_id = book.Id,
            book_version = VersionOf(book.Row),
            chapter_version = VersionOf(book.Chapters),
            dialog_version = ContentVersion.Of(dialogues),
            skin_version = ofNothing,
            clothes_price_version = ofNothing,
            model_price_version = ofNothing,
            role_model_version = ofNothing,
        });
    }

    /// <summary>Adds the archive and answers its path.</summary>
    public string Finish()
    {
        var archive = Packed(new JsonDataTable
        {
            version = versions,
            book = [.. books.Select(book => book.Row)],
            chapter = [.. books.SelectMany(book => book.Chapters)],
            skin = [],
            clothes_price = [],
            model_price = [],
            role_model = [],
        });
        var path = $"tables/{ContentVersion.Of(archive)}.json.gz";
        tree.Add(new ServedFile(path, archive));
        return path;
    }

    private int VersionOf(object rows) => ContentVersion.Of(Json(rows));

    private byte[] Packed(object value) => GZipUtils.Compress(Json(value));

    private byte[] Json(object value)
    {
        using var text = new StringWriter();
        serializer.Serialize(text, value);
        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
