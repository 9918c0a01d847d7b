using Hushery.Engine;

/// <summary>Holds the table of all books. Lookups give the stored row itself, or null.</summary>
[HotPatchable]
public partial class JsonDTManager : Singleton<JsonDTManager>
{
    /// <summary>A storage key for scripts.</summary>
    public static string JsonDTZipVersionFlag = "JsonDTZipVersionFlag";

    public JsonDataTable? serJsonDataTable;

    /// <summary>Takes the archive's text. Books and versions are found at once, the other rows once they are indexed.</summary>
    public void SaveJDTToLocal(string? text)
    {
        serJsonDataTable = JsonHelper.JsonToObject<JsonDataTable>(text);
        // Scripts go through the books themselves.
        serJsonDataTable?.book?.RemoveAll(book => book == null);
        if (serJsonDataTable != null)
            Log.Info(" 加载配置成功: JDT");
        StartIndexing();
    }

    public JDT_Version? GetJDTVersionInfo(int bookId) => serJsonDataTable?.version.FindFirst(row => row.book_id == bookId);

    public JDT_Book? GetJDTBookDetailInfo(int bookId)
    {
        var book = serJsonDataTable?.book.FindFirst(row => row.id == bookId);
        book?.Init();
        return book;
    }

    /// <summary>Does nothing for a book that the table doesn't know.</summary>
    public void SaveLocalJDTVersionInfo(int bookId, JDT_Version record) => serJsonDataTable?.version.ReplaceFirst(row => row.book_id == bookId, record);

    /// <inheritdoc cref="SaveLocalJDTVersionInfo"/>
    public void SaveLocalVersionBookDetail(int bookId, JDT_Book record) => serJsonDataTable?.book.ReplaceFirst(row => row.id == bookId, record);

    /// <summary>Takes the reply with one book's details.</summary>
    public void SaveLocalVersionBookDetailByStr(string? text)
    {
        var reply = UserDataManager.Instance.VersionBookDetailInfo = JsonHelper.JsonToObject<HttpInfoReturn<VersionBookDetailInfo>>(text);
        if (reply?.data?.info is { } book)
            SaveLocalVersionBookDetail(book.id, book);
    }

    public void RemoveLocalJDT(int bookId)
    {
        var books = serJsonDataTable?.book;
        if (books.FindFirst(row => row.id == bookId) is { } book)
            books!.Remove(book);
    }

    public void SaveJDTItemToLocal(string key, string text)
    {
        KeyValueStore.SetText(key, text);
        KeyValueStore.Flush();
    }

    public string GetJDTItemByLocal(string key) => KeyValueStore.GetText(key);
}
