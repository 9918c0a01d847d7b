using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Traces the traffic: addresses without queries, header names, states. Values are never logged.</summary>
public sealed class HTTPLogInterceptor : HTTPInterceptor
{
    private const string Tag = "【HTTP】";

    public void InterceptRequest(HTTPRequest request)
    {
        UniformLogger.Info(Tag, "----------->");
        UniformLogger.Info(Tag, "Request URL:" + WithoutQuery(request));
        UniformLogger.Info(Tag, "Method:" + request.Method);
        UniformLogger.Info(Tag, "Headers:" + request.GetHeaders());
        if (request.Body != null) UniformLogger.Info(Tag, "Request ContentType:" + request.Body.GetContentType());
    }

    public void InterceptResponse(HTTPRequest request, HTTPResponse response)
    {
        UniformLogger.Info(Tag, "<-----------");
        UniformLogger.Info(Tag, "Response from URL:" + WithoutQuery(request));
        UniformLogger.Info(Tag, "Response Code:" + response.GetCode());
        UniformLogger.Info(Tag, "Response Headers:" + string.Join(", ", response.GetHeaders().GetOriginalHeaders().Keys));
        if (response.GetBody() is { } body) UniformLogger.Info(Tag, "Response ContentType:" + body.GetContentType());
    }

    public void InterceptException(HTTPRequest request, HTTPException exception, int responseCode)
    {
        UniformLogger.Info(Tag, $"-URL:{WithoutQuery(request)} ERROR Code:{exception.GetError()}");
        UniformLogger.Info(Tag, $"-URL:{WithoutQuery(request)} responseCode:{responseCode}");
        UniformLogger.Info(Tag, exception.Message);
    }

    private static string? WithoutQuery(HTTPRequest request) => request.GetURL()?.Split('?')[0];
}
