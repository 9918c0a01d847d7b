using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Sends service requests, through the API gateway unless told otherwise.</summary>
public sealed class ServiceCall
{
    private const string AccountVersion = "2.3";

    private readonly IServiceAPIClient client;

    public ServiceCall(string gameId, string? secretKey, string udid, bool isUseApiGateway = true)
    {
        client = isUseApiGateway
            ? new ServiceAPIGatewayClient(gameId, secretKey, udid)
            : new ServiceAPIBaseClient(new TrelvanSignHeadersBuilder(new ServiceDefaultCommonHeadsBuilder(gameId, secretKey, AccountVersion, udid)));
        AddHTTPInterceptor(new HTTPCustomCommonInterceptor());
    }

    public static ServiceCall CreateAccountAPIServiceCall(string gameId, string? secretKey, string udid)
    {
        var call = new ServiceCall(gameId, secretKey, udid);
        call.AddHTTPInterceptor(new APIVersionInterceptor(AccountVersion));
        return call;
    }

    public static ServiceCall CreateAccountBaseServiceCall(string gameId, string? secretKey, string udid) => new(gameId, secretKey, udid, false);

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => client.AddHTTPInterceptor(interceptor);

    public void Call(ServiceRequest request) => client.Call(request);
}
