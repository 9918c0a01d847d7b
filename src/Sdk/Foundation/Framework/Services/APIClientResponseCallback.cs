using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

internal sealed class APIClientResponseCallback(Action<RequestResponse> answer) : HTTPCallback
{
    public void OnResponse(HTTPRequest request, HTTPResponse response) => answer(response.GetCode() == 200
        ? new RequestResponse(200, RequestResponse.Success, response.GetBody()?.GetString())
        : new RequestResponse(response.GetCode(), RequestResponse.BadStatus, null));

    public void OnConnectionError(HTTPRequest request, HTTPException t) => answer(new RequestResponse(t.GetError(),
        t.GetError() is HTTPException.NoUrl or HTTPException.UnsupportedMethod ? RequestResponse.NotSent : RequestResponse.Failed, null));
}
