using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>
/// Saves sending an unchanged configuration. The server says so with headers of its own inside an ordinary reply.
/// </summary>
internal sealed class AppConfRequestCacheInterceptor : HTTPInterceptor
{
    private readonly HttpReponseCacher cacher = new(Folders.PersistentData + "/appconf_response_cache");

    public void InterceptRequest(HTTPRequest request)
    {
        if (cacher.ReadETagFromCache(request.GetURL()!) is { Length: > 0 } eTag) request.GetHeaders().SetHeader("X-If-None-Match", eTag);
    }

    public void InterceptResponse(HTTPRequest request, HTTPResponse response)
    {
        var url = request.GetURL()!;
        if (response.GetHeaders().Get("X-Status") == "304")
            response.SetBody(new HTTPResponseBody(cacher.ReadResponseFromCache(url), "text/plain"));
        else if (response.GetBody()?.GetString() is { Length: > 0 } text)
            cacher.CacheHttpResponse(url, response.GetHeaders().Get("X-ETag"), text);
    }
}
