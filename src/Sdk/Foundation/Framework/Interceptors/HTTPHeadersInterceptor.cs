using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Adds the character set, and the SDK's user agent for the publisher's own domains only.</summary>
public sealed class HTTPHeadersInterceptor : HTTPInterceptor
{
    private readonly List<string> DOMAINS = [.. SdkSettings.Current.OwnDomains.Append(URLObfuscator.SensitiveDomainOne()).Where(x => x.Length > 0)];

    public void InterceptRequest(HTTPRequest request)
    {
        var url = request.GetURL() ?? "";
        if (DOMAINS.Any(url.Contains) && new UserAgentGenerator().Generate() is { Length: > 0 } userAgent)
            request.GetHeaders().SetHeader("User-Agent", userAgent);
        request.GetHeaders().SetHeader("Charset", "UTF-8");
    }
}
