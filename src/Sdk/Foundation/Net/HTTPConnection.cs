using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public sealed class HTTPConnection(ITaskManager taskManager) : IHTTPConnection
{
    private const string Tag = "HTTPConnection", Charset = "Charset";

    private IReadOnlyDictionary<string, string> headersValue = new Dictionary<string, string>();
    private HttpTransfer? transfer;
    private string refusal = "";
    private int connectTimeout, readTimeout;

    private HttpTransfer? Done => transfer is { IsDone: true } ? transfer : null;

    public void OpenConnection(HTTPRequest request) => SdkSettings.Current.EnsureSafe(new Uri(request.GetURL()!));

    public void Headers(IReadOnlyDictionary<string, string> headers) => headersValue = headers;

    public void SetConnectTimeout(int milliseconds) => connectTimeout = milliseconds;

    public void SetReadTimeout(int milliseconds) => readTimeout = milliseconds;

    public void List(HTTPRequest request, ResponseListener listener) => taskManager.AddRunnable(() => Send("GET", request, listener));

    public void Create(HTTPRequest request, ResponseListener listener) => taskManager.AddRunnable(() => Send("POST", request, listener));

    public void Disconnect() => transfer?.Abort();

    public int GetResponseCode() => Done is { NoReply: false } reply ? reply.Status : -1;

    public IReadOnlyDictionary<string, string> GetHeaderFields() => Done?.Headers ?? new Dictionary<string, string>();

    public bool IsHTTPError() => Done?.StatusIsFailure ?? true;

    public bool IsNetworkError() => Done?.NoReply ?? true;

    public string Error() => Done?.Error ?? refusal;

    public byte[] GetResponse() => Done?.Body ?? [];

    private void Send(string method, HTTPRequest request, ResponseListener listener)
    {
        (transfer, refusal) = (null, "");
        try
        {
            transfer = HttpTransport.Shared.Send(Prepare(method, request), _ =>
            {
                if (Error().Length > 0) UniformLogger.Info(Tag, "sendWebRequest: " + Error());
                listener(this);
            });
        }
        catch (Exception e)
        {
            Log.Error("A request can't be sent: " + e.Message);
            refusal = e.Message;
            listener(this);
        }
    }

    private HttpRequest Prepare(string method, HTTPRequest request)
    {
        var prepared = new HttpRequest(method, request.GetURL()!) { TimeoutSeconds = (connectTimeout + readTimeout) / 1000 };
        foreach (var (name, value) in headersValue) prepared.SetHeader(name, value);
        if (prepared.GetHeader(Charset).Length == 0) prepared.SetHeader(Charset, "UTF-8");
        if (method != "GET") (prepared.Body, prepared.ContentType) = (request.Body?.GetBytes() ?? [], request.Body?.GetContentType());
        return prepared;
    }
}
