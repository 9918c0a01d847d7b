using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Sends to the hosts that the request names, one after the other until one can be reached.</summary>
public sealed class ServiceAPIBaseClient(APIBaseClientHeadersBuilder signHeadersBuilder) : IServiceAPIClient
{
    private readonly SingleLinkAPIBaseClient apiBaseClient = new("", signHeadersBuilder);

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => apiBaseClient.AddHTTPInterceptor(interceptor);

    public void Call(ServiceRequest request)
    {
        if (request.ServiceURLBuilder?.GetPrefixes() is not { Count: > 0 } prefixes)
        {
            Log.Error("A request without a host is not sent.");
            return;
        }
        if (request.Method == ServiceRequest.RequestMethod.UPDATE)
            new RequestResponse(HTTPException.UnsupportedMethod, RequestResponse.NotSent, null).ReportTo(request.RequestFinishListener);
        else
            Send(request, prefixes);
    }

    private void Send(ServiceRequest request, List<string> prefixes)
    {
        var address = prefixes[0] + request.ServiceURLBuilder!.GetPath();
        var config = new HTTPRequestConfig { ShouldRetry = false };
        var callback = new APIClientResponseCallback(x => OnReponse(request, prefixes, x));
        if (request.Method == ServiceRequest.RequestMethod.GET)
            apiBaseClient.Get(address, request.Parameters, request.Heads, null, config, callback);
        else
            apiBaseClient.Post(address, request.Heads, request.Queries, request.Parameters, config, callback);
    }

    private void OnReponse(ServiceRequest request, List<string> prefixes, RequestResponse response)
    {
        var isUnreachable = HTTPException.IsUnreachable(response.RequestError);
        if (isUnreachable && prefixes.Count > 1)
        {
            Send(request, prefixes[1..]);
            return;
        }
        if (!isUnreachable) request.ServiceURLBuilder!.SetPickPrefix(prefixes[0]);
        response.ReportTo(request.RequestFinishListener);
    }
}
