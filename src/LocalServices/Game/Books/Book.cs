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

    private Book(JObject row, Dictionary<string, JObject[]> lists, ServedTree tree)
    {
        this.lists = lists;
        Row = row;
        Id = IdIn(row, "id");
        Released = (int?)row["chapteropen"] ?? 0;
        DialogueVersion = (int?)lists["version"].FirstOrDefault()?["dialog_version"] ?? 0;
        chapters = lists["chapter"].Select(chapter => new Chapter(chapter, tree))
            .DistinctBy(chapter => chapter.Number).ToDictionary(chapter => chapter.Number);
    }

    public int Id { get; }

    /// <summary>The last chapter that can be read.</summary>
    public int Released { get; }

    /// <summary>Another one after every edit of its lines.</summary>
    public int DialogueVersion { get; }

    public JObject Row { get; }

    // A chapter that is only announced has no dialogue file.
    private IEnumerable<Chapter> ReleasedChapters => chapters.Values.Where(chapter => chapter.Number <= Released);

    public static IEnumerable<Book> AllIn(JObject archive, ServedTree tree)
    {
        var rowsByBook = Lists.ToDictionary(list => list.Name, list => Rows(list.Name).ToLookup(row => IdIn(row, list.BookKey)));
        return Rows("book").DistinctBy(row => IdIn(row, "id")).Select(row =>
            new Book(row, rowsByBook.ToDictionary(list => list.Key, list => list.Value[IdIn(row, "id")].ToArray()), tree));

        IEnumerable<JObject> Rows(string list) => archive[list]?.OfType<JObject>() ?? [];
    }

    public JObject[] RowsOf(string list) => lists[list];

    public Chapter? FindChapter(int number) => chapters.GetValueOrDefault(number);

    /// <summary>Refuses the call when there is no such chapter.</summary>
    public Chapter Chapter(int number) => FindChapter(number) ?? throw Refusal.NoSuch("chapter");

    /// <summary>Line ids are unique within a book. The likeliest chapter is asked first, which spares reading the others.</summary>
    public Chapter? FindChapterOfLine(int line) =>
        ReleasedChapters.OrderByDescending(chapter => chapter.FirstLine <= line && line <= chapter.LastLine)
            .FirstOrDefault(chapter => chapter.Lines.ContainsKey(line));

    public Line? FindLabelled(string label) => ReleasedChapters.Select(chapter => chapter.FindLabelled(label)).FirstOrDefault(line => line != null);

    private static int IdIn(JObject row, string key) => (int?)row[key] ?? 0;
}
