using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Sends to a service by path; the host is the client's affair.</summary>
public interface IAPIBaseClient
{
    IHTTPCall Get(string path, Dictionary<string, string>? parameters, Dictionary<string, string>? customHeads,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback);

    IHTTPCall Post(string path, Dictionary<string, string>? customHeads, Dictionary<string, string>? queries, Dictionary<string, string>? body,
        HTTPRequestConfig? requestConfig, HTTPCallback callback);

    IHTTPCall Post(string path, Dictionary<string, string>? customHeads, Dictionary<string, string>? queries, Dictionary<string, string>? body,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback);

    /// <param name="queries">Go into the address; the form is the body.</param>
    IHTTPCall Post(string path, Dictionary<string, string>? customHeads, Dictionary<string, string>? queries, HTTPRequestBody body,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback);

    void AddHTTPInterceptor(HTTPInterceptor interceptor);
}
