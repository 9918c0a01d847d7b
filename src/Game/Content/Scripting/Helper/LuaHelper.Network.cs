using Hushery.Engine;

public static partial class LuaHelper
{
    /// <summary>Posts the form under the player's token, and calls back whatever came of it.</summary>
    public static HttpTransfer UploadImage(string url, HttpForm form, Action<HttpTransfer>? callback)
    {
        // The token must not follow a redirect to another server.
        var request = new HttpRequest("POST", url) { Body = form.Encode(), ContentType = form.ContentType, Redirects = RedirectPolicy.SameOrigin };
        request.SetHeader("token", GameHttpNet.Instance.IsOwnServer(url) ? GameHttpNet.Instance.TOKEN : "");
        return HttpTransport.Shared.Send(request, callback);
    }

    /// <summary>Calls back with a readable picture, or with null.</summary>
    public static HttpTransfer DownloadSprite(string url, Action<Sprite?>? callback) =>
        HttpTransport.Shared.Send(new HttpRequest("GET", url) { Redirects = RedirectPolicy.All }, transfer =>
        {
            const string Failed = "[E]DownloadSprite:";
            if (transfer.Error.Length == 0)
            {
                DecodeSprite(url, () => transfer.Body, true, Failed, callback);
                return;
            }

            Log.Error(Failed + transfer.Error);
            callback?.Invoke(null);
        });

    /// <summary>Calls back with true when the whole file lies at the path.</summary>
    public static DownloadMgr.Task? DownloadFile(string? url, string? path, Action<bool>? callback)
    {
        if (string.IsNullOrEmpty(url) || string.IsNullOrEmpty(path))
        {
            Log.Error($"A download needs an address and a file: '{url}' to '{path}'.");
            callback?.Invoke(false);
            return null;
        }

        var task = DownloadMgr.Instance.Download(url, path, UserDataManager.Instance.ResVersion, 0, true, false);
        task.AddComplete(() =>
        {
            // A task also ends when it gives up half way, and one address has one task, perhaps with another caller's path.
            var hasArrived = task.isDone && string.IsNullOrEmpty(task.strError) && Files.Exists(path);
            if (!hasArrived)
                Log.Error($"[E]DownloadFile:{task.strError}\n{url}\n{path}");
            callback?.Invoke(hasArrived);
        });
        return task;
    }

    /// <summary>Splits an address at its last "?".</summary>
    public static void ParseImageUrl(string? url, out string imageUrl, out string digest) =>
        (imageUrl, digest) = url?.LastIndexOf('?') is >= 0 and int mark ? (url[..mark], url[(mark + 1)..]) : (url ?? "", "");
}
