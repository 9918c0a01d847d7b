using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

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
            var code = ServiceBaseListener.CodeOf(reply);
            UniformLogger.Info(Tag, "APIGatewayCallback errorCode:" + code);
            if (code == 0) listener.OnSuccess(reply);
            else listener.OnBusinessError(code, reply);
        }
        catch (Exception e)
        {
            Log.Error($"{listener.GetType().Name}: the gateway's reply can't be read: {e.GetType().Name}");
            listener.OnFail(UnreadableReply);
        }
    }
}
