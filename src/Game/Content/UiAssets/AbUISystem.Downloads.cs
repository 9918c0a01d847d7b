using Hushery.Engine;

// Each picture comes in a holder of its own, which the caller releases. The holder is empty when the file is no picture.
public partial class AbUISystem
{
    /// <summary>Downloads of book pictures that count into the preload's progress.</summary>
    public readonly List<DownloadMgr.Task> BannerLoadList = [];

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
        download?.AddComplete(() =>
        {
            Decode(download, file =>
            {
                JsonDTManager.Instance.SetDialogByJson(vBookId, vChapterId, GZipUtils.DecompressFromFile(file));
                return JsonDTManager.Instance.GetBookChapterDialogList(vBookId, vChapterId);
            });
            callback?.Invoke();
        });
        return download;
    }

    public void AddBannerLoadList(int bookId, Action<int, SpriteRefCount>? callback) => CountIn(DownloadCover(bookId, callback));

    public void AddBannerLoadList2(int bookId, Action<int, SpriteRefCount>? callback) => CountIn(DownloadBookCover(bookId, callback));

    public void AddBannerLoadList3(int bookId, Action<int, SpriteRefCount>? callback) => CountIn(DownloadHorizontalCover(bookId, callback));

    public void BannerLoadListClear()
    {
        BannerLoadList.Clear();
        BannerResAllSize = 0;
    }

    public void setSize() => BannerResAllSize = BannerLoadList.Sum(static download => download.size);

    private static DownloadMgr.Task Deliver<TKey>(DownloadMgr.Task download, TKey key, Action<TKey, SpriteRefCount>? callback)
    {
        if (callback != null)
            download.AddComplete(() => callback(key, SpriteRefCount.Create(Decode(download, static file => LuaHelper.LoadSprite(file)))));
        return download;
    }

    /// <summary>A file that gives nothing loses its version, or it would count as current for good.</summary>
    private static T? Decode<T>(DownloadMgr.Task download, Func<string, T?> read) where T : class
    {
        // A refused download has no file.
        if (download.filename.Length == 0)
            return null;

        var reason = "It holds nothing of use.";
        try
        {
            if (read(download.filename) is { } content)
                return content;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            reason = e.Message;
        }

        Log.Error($"'{download.filename}' can't be read and will be fetched anew. {reason}");
        AbUtility.ForgetVersion(download.filename);
        return null;
    }

    private void CountIn(DownloadMgr.Task download)
    {
        BannerLoadList.Add(download);
        setSize();
    }
}
