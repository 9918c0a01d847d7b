using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>An HTTP client that signs, traces and reports its requests.</summary>
public abstract class APIBaseClient : IAPIBaseClient
{
    private readonly HTTPClient restAPIClient = HTTPFactory.CreateHTTPClient();

    protected APIBaseClient(APIBaseClientHeadersBuilder? headersBuilder)
    {
        if (headersBuilder != null) AddHTTPInterceptor(new APIBaseClientHeadersInterceptor(headersBuilder));
        AddHTTPInterceptor(new HTTPLogInterceptor());
        AddHTTPInterceptor(new EventCollectionLogInterceptor());
    }

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => restAPIClient.AddHTTPInterceptor(interceptor);

    public IHTTPCall Get(string path, Dictionary<string, string>? parameters, Dictionary<string, string>? customHeads,
        HTTPRequestHeadersDelegate? headersDelegate, HTTPRequestConfig? requestConfig, HTTPCallback callback) =>
        Send(new HTTPRequest.Builder().Path(path, parameters).Method("GET").Headers(customHeads)
            .HeadersDelegate(headersDelegate).RequestConfig(requestConfig), callback);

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
