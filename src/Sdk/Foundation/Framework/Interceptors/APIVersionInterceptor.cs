using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Names the service's version.</summary>
public sealed class APIVersionInterceptor(string apiVersion) : HTTPInterceptor
{
    public void InterceptRequest(HTTPRequest request) => request.GetHeaders().SetHeader("Trelvan-Ver", apiVersion);
}
