// Where each kind of picture, and a chapter's lines, lie on the resource server and in the cache.
public partial class DownloadMgr
{
    private const int UsualSize = 1024 * 1024;

    /// <summary>Where the picture behind the loading form is kept.</summary>
    public static string LoadImgPath => CacheFolder + "/book/loading/0.jpg";

    /// <summary>Where pictures and dialogue are kept.</summary>
    internal static string CacheFolder => GameUtility.WritablePath + "cache";

    public Task DownloadImage(string url)
    {
        // Pictures of two folders may have the same name.
        var name = url.LastIndexOf('/') + 1;
        return Cached(url, $"download/image/{HashUtil.Get(url[..name])}/{url[name..]}", UserDataManager.Instance.ResVersion, size: 0);
    }

    public Task DownloadImageWall(string name, string type) =>
        Picture($"image_wall/{type}/{name}", $"image_wall/{type}/{name}.jpg", UserDataManager.Instance.ResVersion);

    public Task DownloadBanner(int bookId) => BookPicture(bookId, $"book_banner/{bookId}.jpg", $"banner/{bookId}");

    public Task DownloadCover(int bookId) => BookPicture(bookId, $"book_cover/{bookId}.jpg", $"cover/{bookId}");

    public Task DownloadHorizontalCover(int bookId) => BookPicture(bookId, $"book_cover_horizontal/h-{bookId}.png", $"horizontalCover/{bookId}");

    public Task DownloadChapterBG2(int bookId) => BookPicture(bookId, $"book_chapterBG/{bookId}.jpg", $"chapterBG/{bookId}");

    public Task DownloadChapterBG(int bookId) => BookPicture(bookId, $"book_description/{bookId}.jpg", $"description/{bookId}");

    public Task DownloadBookCover(int bookId) => BookPicture(bookId, $"book_loading/{bookId}.jpg", $"loading/{bookId}");

    public Task DownloadBookSceneBG(int bookId, string name) => BookPicture(bookId, $"book_scene/{name}.jpg", $"scene/{name}");

    /// <summary>Null until the game server has told where the book's dialogue lies.</summary>
    public Task? DownloadBookDialog(int bookId, int chapterId)
    {
        if (UserDataManager.Instance.bookJDTFormSever?.data?.dialog_version is not { } dialogue)
            return null;

        var version = $"{SdkMgr.Instance.GameVersion}_{dialogue.version}";
        var name = $"{bookId}/{chapterId}.json.gz";
        return Cached($"{dialogue.path}/{name}?{version}", "book/dialog/" + name, version, UsualSize);
    }

    /// <summary>Fetches the picture behind the loading form. Calls back with 0 and the picture, or with 1 and none.</summary>
    public Task DownloadLoadImg(string version, Action<int, SpriteRefCount?, string> callback)
    {
        var task = Instance.Picture("book_loading/0.jpg", "book/loading/0.jpg", version);
        task.ReadPicture(picture =>
            callback(picture == null ? 1 : 0, picture == null ? null : SpriteRefCount.Create(picture), version));
        return task;
    }

    private Task BookPicture(int bookId, string served, string kept) =>
        Picture(served, $"book/{kept}.jpg", UserDataManager.Instance.GetBookVersion(bookId));

    private Task Picture(string served, string kept, string? version) =>
        Cached(GameHttpNet.Instance.GetResourcesUrl() + "image/" + served, kept, version, UsualSize);

    private Task Cached(string url, string name, string? version, int size) =>
        DownloadInto(CacheFolder, name, url, version, size, stopIfError: true, autoConnectVersion: true);
}
