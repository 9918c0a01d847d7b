using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Adds the SDK's user agent and the character set.</summary>
public sealed class HTTPCustomCommonInterceptor : HTTPInterceptor
{
    public void InterceptRequest(HTTPRequest request)
    {
        if (new UserAgentGenerator().Generate() is { Length: > 0 } userAgent) request.GetHeaders().SetHeader("User-Agent", userAgent);
        request.GetHeaders().SetHeader("Charset", "UTF-8");
    }
}
