using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <param name="statusCode">0 without a reply.</param>
/// <param name="responseString">None unless the reply was 200 or 304.</param>
public delegate void GeneralRequestDelegate(TrelvanError error, int statusCode, string? responseString);

/// <summary>Headers and text are none unless the reply was 200.</summary>
public delegate void HeadersRequestDelegate(TrelvanError error, IReadOnlyDictionary<string, string>? headerFieldsMap, string? responseString);

/// <summary>Answers with an error, a status or the headers, and the raw text. Time-outs are in milliseconds.</summary>
public interface ILegacyServiceClient
{
    void AddHTTPInterceptor(HTTPInterceptor interceptor);

    void GetRequest(string url, Dictionary<string, string>? parameters, int connectTimeOut, int readTimeOut,
        HTTPRequestHeadersDelegate? headersDelegate, GeneralRequestDelegate? answer);

    void GetRequest(string url, Dictionary<string, string>? parameters, int readTimeOut,
        HTTPRequestHeadersDelegate? headersDelegate, HeadersRequestDelegate? answer);

    void PostRequest(string url, Dictionary<string, string>? queries, Dictionary<string, string>? parameters,
        HTTPRequestHeadersDelegate? headersDelegate, GeneralRequestDelegate? answer);
}
