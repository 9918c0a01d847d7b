using Hushery.Engine;

/// <summary>The calls about books, chapters and the player's way through them.</summary>
public partial class GameHttpNet
{
    private const int KeyPassProp = 4;

    private enum PropMode { None, Coupon, KeyPass }

    /// <summary>What the home screen shows.</summary>
    public void GetSelfBookInfo(EventHandler? callback) => GetText("api_getIndexData", callback, ("is_newer", TrelvanSDKManager.Instance.isNewUser ? 1 : 0));

    /// <summary>The versions of all books.</summary>
    public void GetBookVersion(Action<long, string>? callback) => Get("api_getAllBook", callback);

    public void GetAllBook2(Action<long, string>? callback) => Get("api_getAllBook2", callback);

    public void GetBookChapterInfo(int vBookId, int vChapterId, EventHandler? callback) =>
        GetText("api_getbookchapter", callback, ("bookid", vBookId), ("chapterid", vChapterId));

    public void GetBookDetailInfo(int vBookId, EventHandler? callback) => GetText("api_getBookInfo", callback, ("bookid", vBookId));

    public void ResetBook(int vBookId, EventHandler? callback) => PostForm("api_resetBook", callback, ("bookid", vBookId));

    /// <summary>The panel is brought up to date when the server agrees.</summary>
    /// <param name="isUseProp">What pays, as the call names it. By default the prop that the player has chosen, if any.</param>
    /// <param name="shownPrice">The most that may go in keys. By default the call names none.</param>
    public void ResetChapter(
        int vBookId, int vChapterId, EventHandler? callback, BookDisplayGridChild? bookDisplayGridChild = null, int? isUseProp = null, int? shownPrice = null)
    {
        var user = UserDataManager.Instance;
        var mode = (PropMode?)isUseProp ?? (!user.is_use_prop ? PropMode.None : user.propType == KeyPassProp ? PropMode.KeyPass : PropMode.Coupon);
        ReadOnlySpan<(string, object?)> shown = shownPrice == null ? [] : [("shown_price", shownPrice)];
        PostForm("api_resetChapter", reply =>
        {
            callback?.Invoke(reply);
            if (JsonHelper.JsonToJObject(reply as string) is { code: 200 })
                ShowReset(vBookId, mode, bookDisplayGridChild);
        }, [("bookid", vBookId), ("chapterid", vChapterId), ("is_use_prop", (int)mode), .. shown]);
    }

    /// <summary>The chapters that are paid for.</summary>
    public void GetCostChapterList(int vBookId, EventHandler? callback) => PostForm("api_getuserchaptercost", callback, ("bookid", vBookId));

    public void ClearUserRecord(EventHandler? callback) => PostForm("api_userlogDel", callback);

    public void GetRecommendABook(float vTime, EventHandler? callback) => GetText("api_getNewUserRecommendBook", callback, ("logintime", vTime));

    /// <summary>Makes a book a favourite, or no longer one.</summary>
    public void BookCollectionSettings(int bookid, int isfav, EventHandler? callback) => PostForm("api_userBookFav", callback, ("bookid", bookid), ("isfav", isfav));

    public void Userbookrate(int type, int dialogid, int option, EventHandler? callback) =>
        PostForm("api_userbookrate", callback, ("type", type), ("dialogid", dialogid), ("option", option));

    public void SetUserRating(int value, EventHandler? callback) => PostForm("api_setUserInfo", callback, ("value", value), ("change_type", 3));

    public void GetbooksUpdatedWeekly(EventHandler? callback) => GetText("api_booksUpdatedWeekly", callback);

    public void SetSubscribe(int vBookId, EventHandler? callback) => PostForm("api_setSubscribe", callback, ("bookid", vBookId));

    public void GetBookNotUser(int type, EventHandler? callback) => GetText("api_getBookNotUser", callback, ("type", type));

    // Books that players wrote.

    public void GetWriterIndex(EventHandler? callback) => GetText("api_writerIndex", callback);

    public void GetWriterHotBookList(int page, EventHandler? callback) => GetText("api_getWriterHotBookList", callback, ("page", page));

    public void GetWriterNewBookList(int page, EventHandler? callback) => GetText("api_getWriterNewBookList", callback, ("page", page));

    public void GetWriterBookList(int page, string? tag, string? title, EventHandler? callback) =>
        GetText("api_getWriterBookList", callback, ("page", page), ("tag", tag), ("title", title));

    private static void ShowReset(int bookId, PropMode mode, BookDisplayGridChild? panel)
    {
        if (mode == PropMode.KeyPass)
        {
            LuaManager.Instance?.Execute($"local info2=Cache.PopWindowCache:GetInfoById(2);if (info2) then info2:AddData({bookId}) end");
            LuaHelper.DayPassTypAdd(bookId, "key_pass");
            LuaHelper.DayPassAdd(bookId, "23h:59m");
        }

        // The player may have left the panel while the call was under way.
        if (!panel.Exists())
            return;

        if (mode == PropMode.KeyPass)
        {
            panel.DayPass2(bookId);
            panel.UpdateCountdown2();
        }

        panel.mIsComplete = false;
        panel.UpdateShow();
    }
}
