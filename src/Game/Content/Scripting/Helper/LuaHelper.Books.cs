using System.Globalization;

public static partial class LuaHelper
{
    /// <summary>By book: the countdown of its day pass, and the kind of that pass.</summary>
    public static Dictionary<int, string> DayPassDic = [], DayPassTypeDic = [];

    /// <summary>The one list that every search fills anew.</summary>
    public static List<JDT_Book> SearchResult = [];

    /// <summary>A genre's number is its place here, counted from 1.</summary>
    public static List<string>? typenamelist = UsualGenres();

    /// <summary>The genre that the last search matched; -1 for none.</summary>
    public static int typeIndex = -1;

    /// <summary>The book whose chapter background was asked for last.</summary>
    public static int old_bookid;

    /// <summary>The first text of a book stays.</summary>
    public static void DayPassAdd(int bookId, string countdown) => DayPassDic.TryAdd(bookId, countdown);

    /// <inheritdoc cref="DayPassAdd"/>
    public static void DayPassTypAdd(int bookId, string type) => DayPassTypeDic.TryAdd(bookId, type);

    public static void DayPassRemoveAll() => DayPassDic.Clear();

    public static void DayPassTypRemoveAll() => DayPassTypeDic.Clear();

    public static BookData? GetBookData(JDT_Book book) => UserDataManager.Instance.UserData.BookDataList.Find(data => data.BookID == book.id);

    /// <summary>The books whose name holds the text, and those of the first genre whose name does; null without the data table.</summary>
    /// <param name="text">Plain characters, in any letter case.</param>
    /// <param name="genresJson">Read only after a script has cleared <see cref="typenamelist"/>.</param>
    public static List<JDT_Book>? SearchBook(string text, string? genresJson)
    {
        typenamelist ??= JsonHelper.JsonToObject<List<string>>(genresJson ?? "");
        typeIndex = typenamelist?.FindIndex(HoldsText) is >= 0 and int place ? place + 1 : -1;
        SearchResult.Clear();
        if (JsonDTManager.Instance.serJsonDataTable?.book is not { } books)
            return null;

        SearchResult.AddRange(books.Where(book => HoldsText(book.bookname) || (typeIndex > 0 && HasGenre(book, typeIndex))));
        return SearchResult;

        bool HoldsText(string? name) => (name ?? "").Contains(text, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Takes over the parts of a book's data that the reply brings, each with its version.</summary>
    public static void SaveBookJDTFormSever(int bookId, string reply)
    {
        if (JsonHelper.JsonToJObject(reply) is not { code: 200 })
            return;

        var tables = JsonDTManager.Instance;
        var parsed = UserDataManager.Instance.bookJDTFormSever = JsonHelper.JsonToObject<HttpInfoReturn<BookJDTFormSever>>(reply);
        if (parsed?.data is not { } parts || tables.GetJDTVersionInfo(bookId) is not { } kept)
            return;

        var told = parts.info ?? kept;
        Save(parts.book_version, tables.SaveLocalVersionBookDetail, told.book_version, ref kept.book_version);
        Save(parts.chapter_version, tables.SaveLocalVersionChapter, told.chapter_version, ref kept.chapter_version);
        Save(parts.clothes_price_version, tables.SaveLocalVersionClothesPrice, told.clothes_price_version, ref kept.clothes_price_version);
        Save(parts.model_price_version, tables.SaveLocalVersionModelPrice, told.model_price_version, ref kept.model_price_version);
        Save(parts.role_model_version, tables.SaveLocalVersionRoleModel, told.role_model_version, ref kept.role_model_version);
        Save(parts.skin_version, tables.SaveLocalVersionSkin, told.skin_version, ref kept.skin_version);
        tables.SaveLocalJDTVersionInfo(bookId, kept);

        void Save<T>(T? part, Action<int, T> save, int version, ref int keptVersion) where T : class
        {
            if (part == null)
                return;

            save(bookId, part);
            keptVersion = version;
        }
    }

    /// <summary>Hands the picture to "GameHelper.SaveBookBG". Never asks twice in a row for one book, even when the picture never came.</summary>
    public static void DownloadChapterBG2(int bookId)
    {
        if (bookId == old_bookid)
            return;

        old_bookid = bookId;
        ABSystem.ui.DownloadChapterBG2(bookId, (id, picture) =>
        {
            if (id == bookId)
                Scripts.Tell("SaveBookBG", id, picture?.GetObject());
            else
                picture?.Release();
        });
    }

    private static bool HasGenre(JDT_Book book, int genre) =>
        (book.search_type ?? "").Split(',').Any(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) && number == genre);

    private static List<string> UsualGenres() =>
        ["Lesbian", "Gay", "Bisexual", "Trans", "Romance", "Mystery", "Paranormal", "Fantasy", "Suspense", "Horror"];

    private static void ClearBooks()
    {
        (DayPassDic, DayPassTypeDic, SearchResult) = ([], [], []);
        (typenamelist, typeIndex, old_bookid) = (UsualGenres(), -1, 0);
    }
}
