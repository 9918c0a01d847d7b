using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

internal sealed class LegacyServiceClient : ILegacyServiceClient
{
    private const int DefaultTimeout = 15000;

    private readonly IAPIBaseClient apiBaseClient;
    private readonly bool shouldRetry;

    public LegacyServiceClient(bool isUseAPIGateway, string gameId, string? secretKey, string udid, bool shouldRetry)
    {
        this.shouldRetry = shouldRetry;
        apiBaseClient = isUseAPIGateway
            ? new APIGatewayMultiLinkAPIBaseClient(gameId, secretKey, udid)
            : new SingleLinkAPIBaseClient("", null);
        apiBaseClient.AddHTTPInterceptor(new HTTPHeadersInterceptor());
    }

    public void AddHTTPInterceptor(HTTPInterceptor interceptor) => apiBaseClient.AddHTTPInterceptor(interceptor);

    public void GetRequest(string url, Dictionary<string, string>? parameters, int connectTimeOut, int readTimeOut,
        HTTPRequestHeadersDelegate? headersDelegate, GeneralRequestDelegate? answer) =>
        apiBaseClient.Get(url, parameters, null, headersDelegate, Config(connectTimeOut, readTimeOut), General(answer));

    public void GetRequest(string url, Dictionary<string, string>? parameters, int readTimeOut,
        HTTPRequestHeadersDelegate? headersDelegate, HeadersRequestDelegate? answer) =>
        apiBaseClient.Get(url, parameters, null, headersDelegate, Config(0, readTimeOut), new Callback(
            reply => answer?.Invoke(reply.GetCode() == 200 ? TrelvanError.NoneError() : TrelvanError.Error("6000"),
                reply.GetCode() == 200 ? reply.GetHeaders().GetOriginalHeaders() : null, reply.GetCode() == 200 ? TextOf(reply) : null),
            () => answer?.Invoke(TrelvanError.Error("4000"), null, null)));

    public void PostRequest(string url, Dictionary<string, string>? queries, Dictionary<string, string>? parameters,
        HTTPRequestHeadersDelegate? headersDelegate, GeneralRequestDelegate? answer) =>
        apiBaseClient.Post(url, null, queries, new HTTPFormDataRequestBody(parameters), headersDelegate,
            Config(DefaultTimeout, DefaultTimeout), General(answer));

    private HTTPRequestConfig Config(int connectTimeOut, int readTimeOut) =>
        new() { ConnectTimeOut = connectTimeOut, ReadTimeOut = readTimeOut, ShouldRetry = shouldRetry };

    private static Callback General(GeneralRequestDelegate? answer) => new(
        reply =>
        {
            if (reply.GetCode() is 200 or 304) answer?.Invoke(TrelvanError.NoneError(), reply.GetCode(), TextOf(reply));
            else answer?.Invoke(TrelvanError.Error("6000"), reply.GetCode(), null);
        },
        () => answer?.Invoke(TrelvanError.Error("4000"), 0, null));

    private static string TextOf(HTTPResponse reply) => reply.GetBody()?.GetString() ?? "";

    private sealed class Callback(Action<HTTPResponse> onReply, Action onFailure) : HTTPCallback
    {
        public void OnResponse(HTTPRequest request, HTTPResponse response) => onReply(response);

        public void OnConnectionError(HTTPRequest request, HTTPException t) => onFailure();
    }
}
