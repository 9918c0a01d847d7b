/// <summary>The table's long lists by book. One is indexed every half second, so that the start doesn't stutter.</summary>
public partial class JsonDTManager
{
    private const int StepMilliseconds = 500;

    private readonly BookIndex<JDT_Chapter> chapterDic = new(row => row.bookid);
    private readonly BookIndex<JDT_ClothesPrice> clothesPriceitemDic = new(row => row.bookid);
    private readonly BookIndex<JDT_Skin> skinItemDic = new(row => row.book_id);
    private readonly BookIndex<JDT_ModelPrice> modelPriceItemDic = new(row => row.book_id);
    private readonly BookIndex<JDT_RoleModel> roleModelItemDic = new(row => row.book_id);

    /// <summary>
    /// The step IndexNext takes next: 0 to 4 fill one index each, 5 ends the timer and leaves 6
    /// here.
    /// </summary>
    private int mCurSaveIndex;
    private int mTimeQue;

    /// <summary>The table was read, and its chapters are not found yet.</summary>
    public bool AreChaptersPending => mTimeQue != 0 && mCurSaveIndex == 0;

    /// <summary>
    /// The book is compared again because Replace files rows under the id it is given, without
    /// looking at their own bookid.
    /// </summary>
    public JDT_Chapter? GetJDTChapterInfo(int bookId, int chapterId) => chapterDic.Find(bookId, row => row.bookid == bookId && row.chapter == chapterId);

    public JDT_ClothesPrice? GetJDTClothesPrice(int bookId, int clothesId) =>
        clothesPriceitemDic.Find(bookId, row => row.bookid == bookId && row.clotheid == clothesId);

    public JDT_Skin? GetJDTSkin(int bookId, int clothesId) => skinItemDic.Find(bookId, row => row.book_id == bookId && row.icon_id == clothesId);

    public JDT_ModelPrice? GetJDTModelPrice(int bookId, int type, int itemId) =>
        modelPriceItemDic.Find(bookId, row => row.book_id == bookId && row.type == type && row.item_id == itemId);

    public JDT_RoleModel? GetJDTRoleModel(int bookId, int modelId)
    {
        // Only the id is compared, so a replaced row is found under the book it was saved for,
        // whatever its own book_id says.
        var model = roleModelItemDic.Find(bookId, row => row.id == modelId);
        model?.Init();
        return model;
    }

    // The game server's rows for one book take the place of the archive's. The table's own lists stay as they are.

    public void SaveLocalVersionChapter(int bookId, List<JDT_Chapter>? list) => chapterDic.Replace(bookId, list);

    /// <summary>
    /// A null list counts as a replacement too: the book has no rows here then, and Fill leaves out
    /// the archive's.
    /// </summary>
    public void SaveLocalVersionClothesPrice(int bookId, List<JDT_ClothesPrice>? list) => clothesPriceitemDic.Replace(bookId, list);

    public void SaveLocalVersionSkin(int bookId, List<JDT_Skin>? list) => skinItemDic.Replace(bookId, list);

    public void SaveLocalVersionModelPrice(int bookId, List<JDT_ModelPrice>? list) => modelPriceItemDic.Replace(bookId, list);

    public void SaveLocalVersionRoleModel(int bookId, List<JDT_RoleModel>? list) => roleModelItemDic.Replace(bookId, list);

    /// <summary>Indexes the chapters now.</summary>
    public void SaveChapterJsonInfoToLocoal() => chapterDic.Fill(serJsonDataTable?.chapter);

    private void StartIndexing()
    {
        // Clearing also forgets which books were replaced, so rows saved before a new table give
        // way to the archive's.
        chapterDic.Clear();
        clothesPriceitemDic.Clear();
        skinItemDic.Clear();
        modelPriceItemDic.Clear();
        roleModelItemDic.Clear();

        mCurSaveIndex = 0;
        // A timer still running for an earlier table has to go first, or both would advance
        // mCurSaveIndex.
        CTimerManager.Instance.RemoveTimerSafely(ref mTimeQue);
        mTimeQue = CTimerManager.Instance.AddTimer(StepMilliseconds, -1, IndexNext);
    }

    private void IndexNext(int sequence)
    {
        // The field moves on before the case runs, so AreChaptersPending turns false within the
        // first tick. At 500 ms a step, the chapters come after about 0.5 s, the role models after
        // 2.5 s, and the sixth tick removes the timer.
        switch (mCurSaveIndex++)
        {
            case 0: SaveChapterJsonInfoToLocoal(); break;
            case 1: clothesPriceitemDic.Fill(serJsonDataTable?.clothes_price); break;
            case 2: skinItemDic.Fill(serJsonDataTable?.skin); break;
            case 3: modelPriceItemDic.Fill(serJsonDataTable?.model_price); break;
            case 4: roleModelItemDic.Fill(serJsonDataTable?.role_model); break;
            default: CTimerManager.Instance.RemoveTimerSafely(ref mTimeQue); break;
        }
    }
}
