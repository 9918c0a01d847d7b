// Each picture comes in a holder of its own, which the caller releases. The holder is empty when the file is no picture.
public partial class AbUISystem
{
    /// <summary>Downloads of book pictures that count into the preload's progress.</summary>
    public readonly List<DownloadMgr.Task> BannerLoadList = [];

    /// <summary>
    /// Sum of the sizes in BannerLoadList as of the last setSize. GetAllSize adds it to AllSize
    /// only while that is 0 or less, so a later change leaves a total already taken as it is.
    /// </summary>
    public int BannerResAllSize;

    private static DownloadMgr Downloads => DownloadMgr.Instance;

    public DownloadMgr.Task DownloadImage(string url, Action<string, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadImage(url), url, callback);

    public DownloadMgr.Task DownloadImageWall(string imageName, string imageType, Action<string, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadImageWall(imageName, imageType), imageName, callback);

    public DownloadMgr.Task DownloadBanner(int bookId, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadBanner(bookId), bookId, callback);

    public DownloadMgr.Task DownloadCover(int bookId, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadCover(bookId), bookId, callback);

    public DownloadMgr.Task DownloadHorizontalCover(int bookId, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadHorizontalCover(bookId), bookId, callback);

    public DownloadMgr.Task DownloadChapterBG2(int bookId, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadChapterBG2(bookId), bookId, callback);

    public DownloadMgr.Task DownloadChapterBG(int bookId, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadChapterBG(bookId), bookId, callback);

    public DownloadMgr.Task DownloadBookCover(int bookId, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadBookCover(bookId), bookId, callback);

    public DownloadMgr.Task DownloadBookSceneBG(int bookId, string name, Action<int, SpriteRefCount>? callback) =>
        Deliver(Downloads.DownloadBookSceneBG(bookId, name), bookId, callback);

    /// <summary>
    /// Fetches a chapter's lines into <see cref="JsonDTManager"/>, then calls back, also when they can't be read. Null, and no
    /// call, before the server has named the book's dialogue version.
    /// </summary>
    public DownloadMgr.Task? DownloadBookDialogZip(int vBookId, int vChapterId, Action? callback)
    {
        var download = Downloads.DownloadBookDialog(vBookId, vChapterId);
        download?.Read(ChapterFile.Read, file =>
        {
            // Stored first, since the list returned next is looked up in the same manager under
            // the same book and chapter.
            JsonDTManager.Instance.SetDialog(vBookId, vChapterId, file);
            return JsonDTManager.Instance.GetBookChapterDialogList(vBookId, vChapterId);
        }, _ => callback?.Invoke());
        return download;
    }

    public void AddBannerLoadList(int bookId, Action<int, SpriteRefCount>? callback) => CountIn(DownloadCover(bookId, callback));

    public void AddBannerLoadList2(int bookId, Action<int, SpriteRefCount>? callback) => CountIn(DownloadBookCover(bookId, callback));

    public void AddBannerLoadList3(int bookId, Action<int, SpriteRefCount>? callback) => CountIn(DownloadHorizontalCover(bookId, callback));

    public void BannerLoadListClear()
    {
        // Only empties the list: the tasks aren't stopped and their callbacks stay attached.
        // AllSize isn't reset either.
        BannerLoadList.Clear();
        BannerResAllSize = 0;
    }

    /// <summary>
    /// Sizes are read at the call, so a task whose size changes later counts with the old one until
    /// the next call. Tasks of 300 and 500 give 800.
    /// </summary>
    public void setSize() => BannerResAllSize = BannerLoadList.Sum(static download => download.size);

    /// <summary>
    /// Hands the key back with the picture, so that one callback can serve several downloads. The
    /// new holder starts with a count of 1, which belongs to the receiver: its Release brings the
    /// count to 0 and queues the holder for the next sweep, which destroys the picture unless it
    /// was retained again.
    /// </summary>
    private static DownloadMgr.Task Deliver<TKey>(DownloadMgr.Task download, TKey key, Action<TKey, SpriteRefCount>? callback)
    {
        // Without a callback nobody could release a holder, so none is made and the caller just
        // gets the task.
        if (callback != null)
            download.ReadPicture(picture => callback(key, SpriteRefCount.Create(picture)));
        return download;
    }

    private void CountIn(DownloadMgr.Task download)
    {
        // There is no check for duplicates: a task added twice counts twice in size and progress.
        BannerLoadList.Add(download);
        setSize();
    }
}
