using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Reports failed calls as events, as far as the running-time configuration asks for them.</summary>
public sealed class EventCollectionLogInterceptor : HTTPInterceptor
{
    private const string NoReply = "response body and header is null.";

    private static RemoteApi Switch => RunningTimeStateLogger.SharedInstance().GetProfiling().remoteApi;

    public void InterceptResponse(HTTPRequest request, HTTPResponse response)
    {
        if (!Switch.IsOpen() || !Switch.IsValidResponseCode(response.GetCode())) return;
        var reply = response.GetHeaders() + "\n" + response.GetBody()?.GetString();
        Send(request, x => x.SetHTTPCode(response.GetCode()), reply.Length > 1 ? reply : NoReply);
    }

    public void InterceptException(HTTPRequest request, HTTPException exception, int responseCode)
    {
        if (!Switch.IsOpen()) return;
        if (responseCode is < 100 or > 600) Send(request, x => x.SetException(exception.GetSysException()), exception.GetSysException().Message);
        else if (Switch.IsValidResponseCode(responseCode)) Send(request, x => x.SetHTTPCode(responseCode), NoReply);
    }

    private static void Send(HTTPRequest request, Action<SDKEvent> setCode, string message)
    {
        var sdkEvent = new SDKEvent();
        setCode(sdkEvent);
        if (request.GetURL() is { } url) sdkEvent.SetURL(url);
        sdkEvent.SetMsg(message);
        SDKEventHelper.SDKAPIFailedEvent(sdkEvent);
    }
}
