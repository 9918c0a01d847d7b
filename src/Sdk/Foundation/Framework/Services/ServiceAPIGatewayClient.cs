using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Sends through the API gateway, whichever hosts the request names.</summary>
public sealed class ServiceAPIGatewayClient(string gameId, string? secretKey, string udid) : IServiceAPIClient
{
    private readonly APIGatewayMultiLinkAPIBaseClient apiGateway = new(gameId, secretKey, udid);

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => apiGateway.AddHTTPInterceptor(interceptor);

    public void Call(ServiceRequest request)
    {
        if (request.ServiceURLBuilder == null) return;
        var path = request.ServiceURLBuilder.GetPath();
        var callback = new APIClientResponseCallback(x => x.ReportTo(request.RequestFinishListener));
        if (request.Method == ServiceRequest.RequestMethod.UPDATE)
            new RequestResponse(HTTPException.UnsupportedMethod, RequestResponse.NotSent, null).ReportTo(request.RequestFinishListener);
        else if (request.Method == ServiceRequest.RequestMethod.GET)
            apiGateway.Get(path, request.Parameters, request.Heads, null, new HTTPRequestConfig(), callback);
        else
            apiGateway.Post(path, request.Heads, request.Queries, new HTTPFormDataRequestBody(request.Parameters), null, new HTTPRequestConfig(), callback);
    }
}
