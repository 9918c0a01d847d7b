using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Sorts a service's result into failure, refusal, success and unreadable reply.</summary>
public abstract class ServiceBaseListener : IServiceRequestFinishListener
{
    public virtual void OnFinished(TrelvanError error, string? rawResponse)
    {
        if (OnFinishedStart(error, rawResponse)) return;
        if (error.IsOccurred() || string.IsNullOrEmpty(rawResponse))
        {
            OnExceptionOccurred(error);
            return;
        }
        try
        {
            var response = Json.ParseObject(rawResponse);
            var code = CodeOf(response);
            if (code == 0) OnSuccess(response);
            else OnBusinessError(code, response);
        }
        catch (Exception e)
        {
            // The message may quote the reply.
            Log.Error($"{GetType().Name}: the reply can't be read: {e.GetType().Name}");
            OnSysException(e);
        }
    }

    /// <summary>The code of the reply's envelope; raises when there is none.</summary>
    internal static int CodeOf(JObject response) => (int)response["error"]!["code"]!;

    /// <summary>True ends the handling at once.</summary>
    protected virtual bool OnFinishedStart(TrelvanError error, string? rawResponse) => false;

    protected abstract void OnExceptionOccurred(TrelvanError error);

    protected abstract void OnBusinessError(int errorCode, JObject response);

    protected abstract void OnSuccess(JObject response);

    protected abstract void OnSysException(Exception exception);
}
