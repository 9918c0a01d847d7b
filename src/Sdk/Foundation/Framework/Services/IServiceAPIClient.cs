using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

public interface IServiceAPIClient
{
    void AddHTTPInterceptor(HTTPInterceptor interceptor);

    void Call(ServiceRequest request);
}

/// <summary>How a transfer ended: its status or exception code, the code for the listener, and the text of a 200.</summary>
internal readonly record struct RequestResponse(int RequestError, int BusinessErrorCode, string? Data)
{
    public const int Success = 0, NotSent = 3000, Failed = 4000, BadStatus = 6000;

    public void ReportTo(IServiceRequestFinishListener? listener) =>
        listener?.OnFinished(BusinessErrorCode == Success ? TrelvanError.NoneError() : TrelvanError.Error(BusinessErrorCode.ToString()), Data);
}

internal sealed class APIClientResponseCallback(Action<RequestResponse> answer) : HTTPCallback
{
    public void OnResponse(HTTPRequest request, HTTPResponse response) => answer(response.GetCode() == 200
        ? new RequestResponse(200, RequestResponse.Success, response.GetBody()?.GetString())
        : new RequestResponse(response.GetCode(), RequestResponse.BadStatus, null));

    public void OnConnectionError(HTTPRequest request, HTTPException t) => answer(new RequestResponse(t.GetError(),
        t.GetError() is HTTPException.NoUrl or HTTPException.UnsupportedMethod ? RequestResponse.NotSent : RequestResponse.Failed, null));
}
