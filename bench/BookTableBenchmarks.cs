using BenchmarkDotNet.Attributes;

namespace Hushery.Bench;

/// <summary>How long the frame stands still for a chapter's file, for the archive of all books, and for one step of its indexing.</summary>
public class BookTableBenchmarks
{
    private const int Books = 500, RowsOfAKind = 4000;

    private string chapter = "", archive = "";

    [GlobalSetup]
    public void Start()
    {
        chapter = JsonHelper.ObjectToJson(Rows<JDT_Dialog>(1000));
        archive = JsonHelper.ObjectToJson(new JsonDataTable
        {
            version = Rows<JDT_Version>(Books),
            book = Rows<JDT_Book>(Books),
            chapter = Rows<JDT_Chapter>(RowsOfAKind),
            skin = Rows<JDT_Skin>(RowsOfAKind),
            clothes_price = Rows<JDT_ClothesPrice>(RowsOfAKind),
            model_price = Rows<JDT_ModelPrice>(RowsOfAKind),
            role_model = Rows<JDT_RoleModel>(RowsOfAKind),
        });
        Archive();
    }

    [Benchmark]
    public void ChapterOfThousandLines() => JsonDTManager.Instance.SetDialogByJson(7, 1, chapter);

    [Benchmark]
    public void Archive()
    {
        JsonDTManager.Instance.SaveJDTToLocal(archive);
        CTimerManager.Instance.RemoveAllTimer();
    }

    [Benchmark]
    public void IndexingStep() => JsonDTManager.Instance.SaveChapterJsonInfoToLocoal();

    /// <summary>Rows with a value in every field, spread over all books.</summary>
    private static List<T> Rows<T>(int count) where T : new() => [.. Enumerable.Range(0, count).Select(i =>
    {
        var row = new T();
        foreach (var field in typeof(T).GetFields())
        {
            if (field.FieldType == typeof(int))
                field.SetValue(row, i % Books + 1);
            else if (field.FieldType == typeof(string))
                field.SetValue(row, $"A text, as of row {i}");
        }

        return row;
    })];
}
