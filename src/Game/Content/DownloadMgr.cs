/*
 * Fetches the loading picture over HTTP, writes it to the cache with its version beside it, and
 * passes it to the callback. Keep does the decoding and writing; a null from it counts as a failed
 * download.
 */
using Framework;
using Hushery.Engine;

/// <summary>Fetches files, each kept with its version in a file beside it.</summary>
[HotPatchable]
public class DownloadMgr : CMonoSingleton<DownloadMgr>
{
    private const int LongestDownload = 30;

    /// <summary>Fetches the picture behind the loading form. Calls back with 0 and the picture, or another number.</summary>
    public void DownloadLoadImg(string version, Action<int, SpriteRefCount?, string> callback)
    {
        var file = GameUtility.WritablePath + "cache/book/loading/0.jpg";
        var url = GameHttpNet.Instance.GetResourcesUrl() + "image/book_loading/0.jpg?" + version;
        var request = new HttpRequest("GET", url) { TimeoutSeconds = LongestDownload, Redirects = RedirectPolicy.SameOrigin };
        HttpTransport.Shared.Send(request, transfer =>
        {
            // Null covers another status, bytes that don't decode and a failed write; each is
            // logged and reported as 1.
            var picture = transfer.Status == 200 ? Keep(file, transfer.Body, version) : null;
            if (picture == null)
                Log.Error($"'{url}' could not be fetched: {transfer.Status} {transfer.Error}");
            callback(picture == null ? 1 : 0, picture, version);
        });
    }

    private static SpriteRefCount? Keep(string file, byte[] content, string version)
    {
        // Decoding comes first, so bytes that aren't a picture don't replace the kept file.
        if (Sprite.Decode(content) is not { } sprite)
            return null;

        var picture = SpriteRefCount.Create(sprite);
        try
        {
            Files.WriteBytes(file, content);
            // Written last, so a failed picture write leaves the version text as it was.
            Files.WriteText(file + ".txt", version);
            return picture;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{file}' can't be kept: {e.Message}");
            // The caller gets null and couldn't release it.
            picture.Release();
            return null;
        }
    }
}
