using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

public interface TrelvanServiceClientResponseListener
{
    void OnSuccess(JObject reply);

    void OnBusinessError(int businessErrorCode, JObject reply);

    /// <param name="failCode">1001 without a reply, 5001 for an unreadable one, else the reply's status.</param>
    void OnFail(int failCode);
}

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

internal sealed class APIGatewayCallback(TrelvanServiceClientResponseListener listener) : HTTPCallback
{
    private const string Tag = "APIGatewayCallback";
    private const int NoReply = 1001, UnreadableReply = 5001;

    public void OnConnectionError(HTTPRequest request, HTTPException t) => listener.OnFail(NoReply);

    public void OnResponse(HTTPRequest request, HTTPResponse response)
    {
        if (response.GetCode() is < 200 or >= 300)
        {
            listener.OnFail(response.GetCode());
            return;
        }
        try
        {
            var reply = Json.ParseObject(response.GetBody()!.GetString());
            var code = (int)reply["error"]!["code"]!;
            UniformLogger.Info(Tag, "APIGatewayCallback errorCode:" + code);
            if (code == 0) listener.OnSuccess(reply);
            else listener.OnBusinessError(code, reply);
        }
        catch (Exception e)
        {
            UniformLogger.Error(Tag, "The reply can't be read: " + e.GetType().Name);
            listener.OnFail(UnreadableReply);
        }
    }
}
