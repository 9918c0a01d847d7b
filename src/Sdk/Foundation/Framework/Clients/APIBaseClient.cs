using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>An HTTP client that signs, traces and reports its requests.</summary>
public abstract class APIBaseClient : IAPIBaseClient
{
    private readonly HTTPClient restAPIClient = HTTPFactory.CreateHTTPClient();
    private APIBaseClientHeadersBuilder? headersBuilder;

    protected APIBaseClient(APIBaseClientHeadersBuilder? headersBuilder)
    {
        this.headersBuilder = headersBuilder;
        AddHTTPInterceptor(new APIBaseClientHeadersInterceptor(GetHeadersBuilder));
        AddHTTPInterceptor(new HTTPLogInterceptor());
        AddHTTPInterceptor(new EventCollectionLogInterceptor());
    }

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => restAPIClient.AddHTTPInterceptor(interceptor);

    public APIBaseClientHeadersBuilder? GetHeadersBuilder() => headersBuilder;

    /// <summary>Signs from the next request on.</summary>
    public void SetHeadersBuilder(APIBaseClientHeadersBuilder? builder) => headersBuilder = builder;

    public IHTTPCall Get(string path, Dictionary<string, string>? parameters, Dictionary<string, string>? customHeads,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback) =>
        Send(new HTTPRequest.Builder().Path(path, parameters).Method("GET").Headers(customHeads)
            .HeadersDelegate(headersDelegate).RequestConfig(requestConfig), callback);

    public IHTTPCall Post(string path, Dictionary<string, string>? customHeads, Dictionary<string, string>? queries, Dictionary<string, string>? body,
        HTTPRequestConfig? requestConfig, HTTPCallback callback) =>
        Post(path, customHeads, queries, body, null, requestConfig, callback);

    public IHTTPCall Post(string path, Dictionary<string, string>? customHeads, Dictionary<string, string>? queries, Dictionary<string, string>? body,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback) =>
        Post(path, customHeads, queries, new HTTPFormDataRequestBody(body), headersDelegate, requestConfig, callback);

    public IHTTPCall Post(string path, Dictionary<string, string>? customHeads, Dictionary<string, string>? queries, HTTPRequestBody body,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback) =>
        Send(new HTTPRequest.Builder().Path(path, queries).Method("POST").Headers(customHeads).Body(body)
            .HeadersDelegate(headersDelegate).RequestConfig(requestConfig), callback);

    /// <summary>Sends the request to the client's host.</summary>
    protected abstract IHTTPCall Send(HTTPRequest.Builder request, HTTPCallback callback);

    protected IHTTPCall Execute(HTTPRequest request, HTTPCallback callback)
    {
        var call = restAPIClient.Request(request);
        call.Execute(callback);
        return call;
    }
}
