using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>A book of the catalogue, with its rows of the data-table archive as they stand there.</summary>
internal sealed class Book
{
    /// <summary>The archive's other lists, each with the member by which its rows name their book.</summary>
    private static readonly (string Name, string BookKey)[] Lists =
    [
        ("version", "book_id"), ("chapter", "bookid"), ("skin", "book_id"), ("clothes_price", "bookid"),
        ("model_price", "book_id"), ("role_model", "book_id"),
    ];

    private readonly Dictionary<string, JObject[]> lists;
    private readonly Dictionary<int, Chapter> chapters;
    private readonly Dictionary<string, int> partVersions;

    private Book(JObject row, Dictionary<string, JObject[]> lists, ServedTree tree)
    {
        this.lists = lists;
        Row = row;
        Id = (int?)row["id"] ?? 0;
        Released = (int?)row["chapteropen"] ?? 0;
        chapters = lists["chapter"].Select(chapter => new Chapter(chapter, tree))
            .DistinctBy(chapter => chapter.Number).ToDictionary(chapter => chapter.Number);
        (ChapterCount, ReadCount) = ((int?)row["chaptercount"] ?? 0, (int?)row["read_count"] ?? 0);
        (Version, Tag) = ((string?)row["version"] ?? "", (string?)row["search_type"] ?? "");
        partVersions = Info.Properties().Where(part => part.Name.EndsWith("_version", StringComparison.Ordinal))
            .ToDictionary(part => part.Name, part => (int?)part.Value ?? 0);
    }

    public int Id { get; }

    /// <summary>The last chapter that can be read.</summary>
    public int Released { get; }

    /// <summary>Another one after every edit of its lines.</summary>
    public int DialogueVersion => VersionOf("dialog_version");

    public JObject Row { get; }

    public int ChapterCount { get; }

    public int ReadCount { get; }

    /// <summary>Empty when the row has none.</summary>
    public string Version { get; }

    public string Tag { get; }

    /// <summary>The row that tells the versions of the book's parts.</summary>
    public JObject Info => lists["version"].FirstOrDefault() ?? new JObject { ["book_id"] = Id };

    // A chapter that is only announced has no dialogue file.
    private IEnumerable<Chapter> ReleasedChapters => chapters.Values.Where(chapter => chapter.Number <= Released);

    /// <param name="complain">Hears of each book that is left out because one of its values has the wrong type.</param>
    public static IEnumerable<Book> AllIn(JObject archive, ServedTree tree, Action<string> complain)
    {
        var rowsByBook = Lists.ToDictionary(list => list.Name, list => Rows(list.Name).ToLookup(row => IdIn(row, list.BookKey)));
        foreach (var row in Rows("book"))
        {
            Book? book = null;
            try
            {
                book = new Book(row, rowsByBook.ToDictionary(list => list.Key, list => list.Value[IdIn(row, "id")].ToArray()), tree);
            }
            catch (Exception failure) when (failure is FormatException or ArgumentException or OverflowException or InvalidCastException)
            {
                complain($"book {row["id"]} has a value that can't be used, and is left out. {failure.Message}");
            }
            if (book != null)
                yield return book;
        }

        IEnumerable<JObject> Rows(string list) => archive[list]?.OfType<JObject>() ?? [];
    }

    public JObject[] RowsOf(string list) => lists[list];

    /// <summary>0 for a part without one.</summary>
    public int VersionOf(string part) => partVersions.GetValueOrDefault(part);

    public Chapter? FindChapter(int number) => chapters.GetValueOrDefault(number);

    /// <summary>Refuses the call when there is no such chapter.</summary>
    public Chapter Chapter(int number) => FindChapter(number) ?? throw Refusal.NoSuch("chapter");

    /// <summary>Line ids are unique within a book. The likeliest chapter is asked first, which spares reading the others.</summary>
    public Chapter? FindChapterOfLine(int line) =>
        ReleasedChapters.OrderByDescending(chapter => chapter.FirstLine <= line && line <= chapter.LastLine)
            .FirstOrDefault(chapter => chapter.Lines.ContainsKey(line));

    public Line? FindLabelled(string label) => ReleasedChapters.Select(chapter => chapter.FindLabelled(label)).FirstOrDefault(line => line != null);

    // As text, so that one odd id is no fault of the other rows.
    private static string IdIn(JObject row, string key) => $"{row[key]}";
}
