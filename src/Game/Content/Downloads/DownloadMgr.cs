using Framework;
using Hushery.Engine;

/// <summary>Fetches files, each kept with its version in a file beside it.</summary>
[HotPatchable]
public class DownloadMgr : CMonoSingleton<DownloadMgr>
{
    private const int LongestDownload = 30;

    /// <summary>Where the picture behind the loading form is kept.</summary>
    public static string LoadImgPath => GameUtility.WritablePath + "cache/book/loading/0.jpg";

    /// <summary>Fetches the picture behind the loading form. Calls back with 0 and the picture, or another number.</summary>
    public void DownloadLoadImg(string version, Action<int, SpriteRefCount?, string> callback)
    {
        var url = GameHttpNet.Instance.GetResourcesUrl() + "image/book_loading/0.jpg?" + version;
        var request = new HttpRequest("GET", url) { TimeoutSeconds = LongestDownload, Redirects = RedirectPolicy.SameOrigin };
        HttpTransport.Shared.Send(request, transfer =>
        {
            var picture = transfer.Status == 200 ? Keep(transfer.Body, version) : null;
            if (picture == null)
                Log.Error($"No picture came from '{url}': {transfer.Status} {transfer.Error}");
            callback(picture == null ? 1 : 0, picture, version);
        });
    }

    private static SpriteRefCount? Keep(byte[] content, string version)
    {
        if (Sprite.Decode(content) is not { } sprite)
            return null;

        var picture = SpriteRefCount.Create(sprite);
        try
        {
            Files.WriteBytes(LoadImgPath, content);
            Files.WriteText(LoadImgPath + ".txt", version);
            return picture;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{LoadImgPath}' can't be kept: {e.Message}");
            picture.Release();
            return null;
        }
    }
}
