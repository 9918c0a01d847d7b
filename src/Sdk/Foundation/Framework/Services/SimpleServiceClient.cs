using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Base of the simple services: a base address, a version, and requests that answer with JSON.</summary>
public abstract class SimpleServiceClient
{
    protected readonly TrelvanConfiguration configuration;

    private readonly HTTPRequestConfig requestConfig = new();
    private readonly IAPIBaseClient apiBaseClient;

    /// <remarks>Asks for <see cref="BaseURL"/> and <see cref="APIVersion"/> already: answer constants, not fields.</remarks>
    protected SimpleServiceClient(TrelvanConfiguration configuration, string gameId, string? secretKey, string udid, bool isUseAPIGateway)
    {
        this.configuration = configuration;
        apiBaseClient = isUseAPIGateway
            ? new APIGatewayMultiLinkAPIBaseClient(gameId, secretKey, udid)
            : new SingleLinkAPIBaseClient(BaseURL(), new SignHeadersBuilder(new ServiceDefaultCommonHeadsBuilder(gameId, secretKey, APIVersion(), udid)));
        AddHTTPInterceptor(new HTTPCustomCommonInterceptor());
    }

    /// <summary>For the configured game and this device.</summary>
    protected SimpleServiceClient(TrelvanConfiguration configuration, bool isUseAPIGateway)
        : this(configuration, configuration.GameId, configuration.SecretKey, UDID, isUseAPIGateway)
    {
    }

    protected static DefaultRequestHeaders DeviceHeaders => new(UDID);

    private static string UDID => UDIDManager.SharedInstance().GetUDID() ?? "";

    /// <summary>Only a service without the gateway has one.</summary>
    protected abstract string BaseURL();

    protected abstract string APIVersion();

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => apiBaseClient.AddHTTPInterceptor(interceptor);

    public void Get(string path, Dictionary<string, string>? parameters, HTTPRequestHeadersDelegate? headersDelegate,
        TrelvanServiceClientResponseListener listener) =>
        apiBaseClient.Get(path, parameters, null, headersDelegate, requestConfig, new APIGatewayCallback(listener));

    public void Post(string path, Dictionary<string, string>? queries, Dictionary<string, string>? parameters,
        HTTPRequestHeadersDelegate? headersDelegate, TrelvanServiceClientResponseListener listener) =>
        Post(path, queries, new HTTPFormDataRequestBody(parameters), headersDelegate, listener);

    /// <param name="binaryDatas">Field name to file name to bytes.</param>
    public void Post(string path, Dictionary<string, string>? queries, Dictionary<string, string>? parameters,
        Dictionary<string, Dictionary<string, byte[]>>? binaryDatas, HTTPRequestHeadersDelegate? headersDelegate,
        TrelvanServiceClientResponseListener listener) =>
        Post(path, queries, new HTTPMultipartFormDataRequestBody(parameters, binaryDatas), headersDelegate, listener);

    private void Post(string path, Dictionary<string, string>? queries, HTTPRequestBody body, HTTPRequestHeadersDelegate? headersDelegate,
        TrelvanServiceClientResponseListener listener) =>
        apiBaseClient.Post(path, null, queries, body, headersDelegate, requestConfig, new APIGatewayCallback(listener));
}
