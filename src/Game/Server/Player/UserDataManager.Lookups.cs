using System.Globalization;
using Hushery.Engine;

/// <summary>Answers from the kept replies and the fixed tables.</summary>
public partial class UserDataManager
{
    // A request whose reply never reaches this class has certainly ended by then.
    private const float LongestRequest = 60;

    private static readonly string[] BookTypeNameArr =
        ["Romance", "LGBT", "Action", "Youth", "Adventure", "Drama", "Comedy", "Horror", "18+", "Fantasy", "Suspense", "Others"];

    private readonly Dictionary<int, string> mStarMap = [];
    private float bookVersionsAwaitedUntil;

    /// <summary>Asks for the versions of all books, unless they are on their way already.</summary>
    public void GetBookVersionInfo()
    {
        if (Time.RealTime < bookVersionsAwaitedUntil)
            return;

        bookVersionsAwaitedUntil = Time.RealTime + LongestRequest;
        GameHttpNet.Instance.GetBookVersion((_, reply) =>
        {
            bookVersionsAwaitedUntil = 0;
            if (JsonHelper.JsonToJObject(reply) is { code: 200 })
                SetBookSelfInfo(reply);
        });
    }

    public string? GetBookVersion(int bookId) => GetBookItemInfo(bookId).version;

    /// <summary>An unknown book gets the present time for its version, so that nothing of it is taken from a cache.</summary>
    public BookItemInfo GetBookItemInfo(int bookId)
    {
        if (bookItemsInfo?.data?.book_list is not { Count: > 0 } books)
            GetBookVersionInfo();
        else if (books.FindFirst(book => book.id == bookId) is { } known)
            return known;
        else
            Log.Error($"服务器未配置书本{bookId}的版本号");

        return new() { version = Time.BootMilliseconds.ToString(CultureInfo.InvariantCulture) };
    }

    public string GetBookTypeName(int index) => BookTypeNameArr.ElementAtOrDefault(index) ?? "";

    /// <summary>Takes the player's country for the language of the server's answers.</summary>
    public void AnalyzeUserIp()
    {
        UserCountry = userInfo?.data?.ipinfo is { } place ? place.country_code ?? "" : "US";
        GameHttpNet.Instance.LANG = UserCountry;
    }

    /// <summary>2 for the countries where every book is open, else 1.</summary>
    public int CountryId()
    {
        AnalyzeUserIp();
        return UserCountry is "CN" or "TW" or "HK" or "MO" or "MY" or "SG" ? 2 : 1;
    }

    public bool BookOpenState(int availability) => CountryId() switch { 2 => true, 1 => availability == 1, _ => false };

    public bool CheckTraitIsUnlock() => profileData?.data is { info: { } made, select: { } needed } && made.option_num >= needed.Select1;

    public bool CheckGameFunIsOpen(int id) => gameFunStateList?.data?.disjunctor.FindFirst(feature => feature.id == id && feature.state == 1) != null;

    /// <summary>Puts a comment in the place of its older self.</summary>
    public void UpdateCommentList(ChapterCommentItemInfo? comment)
    {
        if (comment != null)
            chapterCommentList?.data?.msgarr.ReplaceFirst(kept => kept.discussid == comment.discussid, comment);
    }

    /// <summary>The text in lower case, with stars for the banned words.</summary>
    public string CheckBannedWords(string? text)
    {
        text = (text ?? "").ToLowerInvariant();
        foreach (var row in GameDataMgr.Instance.table.GetBannedWordsList() ?? [])
            text = RecursionReplaceWord(text, row.BannedWord);
        return text;
    }

    public string RecursionReplaceWord(string text, string? word) =>
        string.IsNullOrEmpty(word) ? text : text.Replace(word, GetStarsByLen(word.Length), StringComparison.Ordinal);

    public string GetStarsByLen(int length) =>
        mStarMap.TryGetValue(length, out var stars) ? stars : mStarMap[length] = new string('*', Math.Max(0, length));
}
