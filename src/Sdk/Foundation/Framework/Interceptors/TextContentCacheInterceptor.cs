using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Keeps text replies and asks only whether they have changed. Requests switch it on with a header.</summary>
public sealed class TextContentCacheInterceptor : HTTPInterceptor
{
    internal const string EnableHeader = "TEXT_CONTENT_CACHE_ENABLE";

    private readonly HttpReponseCacher cacher = new(Folders.PersistentData + "/http_response_cache");

    // Without a stored text the header goes out empty, and the server answers in full.
    public void InterceptRequest(HTTPRequest request)
    {
        if (IsEnable(request)) request.GetHeaders().SetHeader("If-None-Match", cacher.ReadETagFromCache(request.GetURL()!));
    }

    public void InterceptResponse(HTTPRequest request, HTTPResponse response)
    {
        if (!IsEnable(request)) return;
        var url = request.GetURL()!;
        if (response.GetCode() == 304) response.SetBody(new HTTPResponseBody(cacher.ReadResponseFromCache(url), "text/plain"));
        else if (response.GetCode() == 200) cacher.CacheHttpResponse(url, response.GetHeaders().Get("ETag"), response.GetBody()?.GetString() ?? "");
    }

    private static bool IsEnable(HTTPRequest request) => request.GetHeaders().GetHeaders().ContainsKey(EnableHeader);
}
