/// <summary>The calls that fetch what is newer in a book than in the client's table.</summary>
public partial class GameHttpNet
{
    /// <summary>Asks for the parts whose versions differ from the given ones. A negative version is left out.</summary>
    public void GetBookVersionInfo(
        int vBookId, int vChapterId, EventHandler? callback, int vBookVersion = -1, int vChapterVersion = -1,
        int vRoleModelVersion = -1, int vModelPrice = -1, int vClothesPrice = -1, int vSkinVersion = -1)
    {
        (string Name, object? Value)[] versions =
        [
            ("book_version", vBookVersion), ("chapter_version", vChapterVersion), ("role_model_version", vRoleModelVersion),
            ("model_price_version", vModelPrice), ("clothes_price_version", vClothesPrice), ("skin_version", vSkinVersion),
        ];
        // The pattern matches only a boxed int of zero or more, so a field added above as a long
        // or a string would be dropped without a word. Book 12, chapter 3 with vBookVersion 5 and
        // vSkinVersion 0 sends book_id, chapter_id, book_version=5 and skin_version=0; the four
        // versions left at -1 don't go out.
        GetText("api_getBookVersion", callback, [("book_id", vBookId), ("chapter_id", vChapterId), .. versions.Where(version => version.Value is >= 0)]);
    }

    /// <summary>
    /// Unlike GetBookVersionInfo, the calls from here on name no version, so the request doesn't
    /// tell the server what the client already holds.
    /// </summary>
    public void GetVersionBookDetailInfo(int vBookId, EventHandler? callback) =>
        GetText("api_getVersionBookDetailInfo", callback, ("book_id", vBookId));

    public void GetVersionChapterInfo(int vBookId, int vChapterId, EventHandler? callback) =>
        GetText("api_getVersionChapterInfo", callback, ("book_id", vBookId), ("chapter_id", vChapterId));

    /// <summary>
    /// Takes the same arguments as GetVersionChapterInfo and differs only in the address, so a
    /// mix-up of the two compiles.
    /// </summary>
    public void GetVersionChapterList(int vBookId, int vChapterId, EventHandler? callback) =>
        GetText("api_getVersionChapterList", callback, ("book_id", vBookId), ("chapter_id", vChapterId));

    public void GetVersionDialogList(int vBookId, int vChapterId, EventHandler? callback) =>
        GetText("api_getVersionDialogList", callback, ("book_id", vBookId), ("chapter_id", vChapterId));

    /// <summary>
    /// A JDT_Skin row carries a book's id and no chapter's, so the book alone is named.
    /// </summary>
    public void GetVersionSkinList(int vBookId, EventHandler? callback) => GetText("api_getVersionSkinList", callback, ("book_id", vBookId));

    public void GetVersionClothesPriceList(int vBookId, EventHandler? callback) =>
        GetText("api_getVersionClothesPriceList", callback, ("book_id", vBookId));

    public void GetVersionRoleModelList(int vBookId, EventHandler? callback) =>
        GetText("api_getVersionRoleModelList", callback, ("book_id", vBookId));

    public void GetVersionModelPriceList(int vBookId, EventHandler? callback) =>
        GetText("api_getVersionModelPriceList", callback, ("book_id", vBookId));
}
