using System.Text;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Hears the outcome of a call once, with the request as the caller gave it.</summary>
public interface HTTPCallback
{
    void OnResponse(HTTPRequest request, HTTPResponse response);

    void OnConnectionError(HTTPRequest request, HTTPException t);
}

public interface IHTTPCall
{
    /// <summary>Always true. A transfer on its way goes on, and its callback still comes.</summary>
    bool Cancel(bool mayInterruptIfRunning);

    void Execute(HTTPCallback callback);
}

/// <summary>One request on its way through interceptors and connection, with its one retry.</summary>
internal sealed class HTTPCall(IReadOnlyList<HTTPInterceptor> interceptors, HTTPRequestHeaders clientHeaders, HTTPRequest request,
    IHTTPConnection connection) : IHTTPCall
{
    private const string Tag = "HTTPClient";
    private const int Unauthorized = 401;

    private HTTPCallback? httpCallback;
    private bool isCanRetry;

    public bool Cancel(bool mayInterruptIfRunning) => true;

    public void Execute(HTTPCallback callback)
    {
        httpCallback = callback;
        Attempt();
    }

    private void Attempt()
    {
        isCanRetry = true;
        HTTPException? failure;
        try
        {
            failure = Start();
            if (failure != null) Report(failure, 0);
        }
        catch (Exception e)
        {
            Log.Exception(e, "A request failed in its own code");
            isCanRetry = false;
            failure = new HTTPException(HTTPException.Runtime, "http error for RuntimeException!!", e);
        }
        if (failure != null) Finish(failure, null);
    }

    /// <summary>Starts the transfer, or gives the reason why there is none.</summary>
    private HTTPException? Start()
    {
        request.GetHeaders().AddHeaders(clientHeaders.GetHeaders());
        request.GetHeaders().AddHeaders(request.HeadersDelegate?.GetHeaders());
        var processed = HTTPRequest.NewBuilder(request).Build();
        foreach (var interceptor in interceptors) interceptor.InterceptRequest(processed);
        var config = processed.Config ?? new HTTPRequestConfig();
        isCanRetry = config.ShouldRetry;
        if (processed.GetURL() == null) return new HTTPException(HTTPException.NoUrl, "domain is null.");
        try
        {
            connection.OpenConnection(processed);
            connection.SetConnectTimeout(config.ConnectTimeOut);
            connection.SetReadTimeout(config.ReadTimeOut);
            connection.Headers(processed.GetHeaders().GetHeaders());
        }
        catch (Exception e)
        {
            return new HTTPException(HTTPException.Connect, "http connect error.", e);
        }
        if (processed.Method == "GET") connection.List(processed, OnTransferred);
        else if (processed.Method == "POST") connection.Create(processed, OnTransferred);
        else return new HTTPException(HTTPException.UnsupportedMethod, "unsupport request " + processed.Method);
        return null;
    }

    private void OnTransferred(IHTTPConnection connection)
    {
        HTTPException? failure = null;
        HTTPResponse? response = null;
        var status = connection.GetResponseCode();
        if (connection.IsNetworkError())
            failure = new HTTPException(HTTPException.Network, "http request error for net." + connection.Error());
        else if (connection.IsHTTPError() && status != Unauthorized)
            failure = new HTTPException(HTTPException.BadStatus, "http request error for server." + connection.Error());
        else
        {
            try
            {
                response = Read(status);
            }
            catch (Exception e)
            {
                failure = new HTTPException(HTTPException.Read, "http read error.", e);
            }
        }
        if (failure != null) Report(failure, status);
        connection.Disconnect();
        Finish(failure, response);
    }

    private HTTPResponse Read(int status)
    {
        var body = status is 200 or Unauthorized
            ? new HTTPResponseBody(Encoding.UTF8.GetString(connection.GetResponse()), request.Body?.GetContentType())
            : null;
        var response = new HTTPResponse(status, new HTTPResponseHeaders(connection.GetHeaderFields()), body);
        foreach (var interceptor in interceptors) interceptor.InterceptResponse(request, response);
        return response;
    }

    private void Report(HTTPException failure, int status)
    {
        foreach (var interceptor in interceptors)
        {
            try
            {
                interceptor.InterceptException(request, failure, status);
            }
            catch (Exception e)
            {
                Log.Exception(e, "An interceptor failed");
            }
        }
    }

    private void Finish(HTTPException? failure, HTTPResponse? response)
    {
        // The mark stays on the caller's request: sending it again, to another host too, brings no second retry.
        if (isCanRetry && !request.GetIsRetried())
        {
            request.SetIsRetried(true);
            if (failure != null || response!.GetCode() == Unauthorized)
            {
                UniformLogger.Info(Tag, "httpRequest 基础重试机制 尝试重试");
                Attempt();
                return;
            }
        }
        if (failure != null) httpCallback?.OnConnectionError(request, failure);
        else httpCallback?.OnResponse(request, response!);
    }
}
