using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Sends everything to one address. When that is empty, the path is the whole address.</summary>
public sealed class SingleLinkAPIBaseClient(string baseUrl, APIBaseClientHeadersBuilder? headersBuilder) : APIBaseClient(headersBuilder)
{
    protected override IHTTPCall Send(HTTPRequest.Builder request, HTTPCallback callback) => Execute(request.Domain(baseUrl).Build(), callback);
}
