using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>The books and the versions of the served tree.</summary>
public sealed class CatalogueArea : ServiceArea
{
    private static readonly string[] VersionedLists = ["chapter", "skin", "clothes_price", "model_price", "role_model"];

    private readonly ServedTree tree;
    private ServedVersions? versions;
    private OrderedDictionary<int, Book>? books;

    internal CatalogueArea(ServiceContext services)
        : base(services) => tree = new ServedTree(services.Options.ServedFolder, services.Log);

    /// <summary>Whether the version reply asks the client for its analytics points.</summary>
    public bool WantsPoints { get; set; } = true;

    /// <summary>As they stand in the served tree now. Each is 1 when there is no tree.</summary>
    public ServedVersions Versions => Store.Use(ReadAnew);

    /// <summary>Empty as long as the archive can't be read.</summary>
    private OrderedDictionary<int, Book> Books => (books ??= ReadArchive()) ?? [];

    internal override void Register(Routes routes)
    {
        routes.Game("GET", "api_getVersion", _ => Version());
        routes.Game("GET", "api_getAllBook", _ => AllBooks());
        routes.Player("GET", "api_getBookVersion", (call, _) => BookVersion(call));
    }

    internal Book? FindBook(int id) => Books.GetValueOrDefault(id);

    /// <summary>Refuses the call when there is no such book.</summary>
    internal Book Book(int id) => FindBook(id) ?? throw Refusal.NoSuch("book");

    /// <summary>The line that a call names by these two fields. Refuses the call when there is none.</summary>
    internal (int Book, int Line) LineOf(ServiceCall call, string bookField, string lineField)
    {
        var (book, line) = (Book(call.Number(bookField)), call.Number(lineField));
        return book.FindChapterOfLine(line) != null ? (book.Id, line) : throw Refusal.NoSuch("line");
    }

    /// <summary>Whatever hands out books begins with it: they may have been built anew, and the next steps go by what the client got.</summary>
    private ServedVersions ReadAnew()
    {
        var read = tree.Read<ServedVersions>("versions.json") ?? new();
        if (read.Archive != versions?.Archive)
            books = null;
        return versions = read;
    }

    private OrderedDictionary<int, Book>? ReadArchive() =>
        Versions.Archive is { Length: > 0 } path && tree.Read<JObject>(path) is { } archive
            ? new(LocalServices.Book.AllIn(archive, tree, fault => Services.Log($"Local services: {path}: {fault}")).DistinctBy(book => book.Id).Select(book => KeyValuePair.Create(book.Id, book)))
            : null;

    private object Version()
    {
        var (served, address) = (Versions, Services.Address);
        return new
        {
            host = "",
            resource_version = $"{served.Resources}",
            database_version = $"{served.Database}",
            resource_url = $"{address}@{address}",
            log_status = WantsPoints ? 1 : 0,
            is_test_pay = 0,
            zip = served.Archive == "" ? "" : $"{address}/{served.Archive}",
        };
    }

    private object AllBooks()
    {
        var served = ReadAnew();
        var list = Books.Values.Select(book => new
        {
            id = book.Id,
            chaptercount = book.ChapterCount,
            chapteropen = book.Released,
            // The client fetches the pictures of a book without a version again and again.
            version = (served.Books.GetValueOrDefault(book.Id) ?? book.Version) is { Length: > 0 } own ? own : "1",
            tag = book.Tag,
        });
        return new { book_list = list.ToArray() };
    }

    /// <summary>The parts of a book of which the client names no version, or another.</summary>
    private object BookVersion(ServiceCall call)
    {
        ReadAnew();
        var book = Book(call.Number("book_id"));
        var reply = new Dictionary<string, object>
        {
            ["info"] = book.Info,
            ["dialog_version"] = new { key = "", version = book.DialogueVersion, zip = "", path = Services.Address + "/resources/dialog" },
        };
        Offer("book_version", book.Row);
        foreach (var list in VersionedLists)
            Offer(list + "_version", book.RowsOf(list));
        return reply;

        void Offer(string key, object part)
        {
            if (call.Text(key) != $"{book.VersionOf(key)}")
                reply[key] = part;
        }
    }
}
