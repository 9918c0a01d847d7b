using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.EventCollection;

namespace Trelvan.SDK.Core;

/// <summary>Reports the SDK's own health as events.</summary>
public static class SDKEventHelper
{
    public static void SDKAPIFailedEvent(SDKEvent sdkEvent)
    {
        sdkEvent.SensitiveData();
        UniformLogger.Info("SDKEventHelper", "sdk.api.failed: " + sdkEvent);
        LogEvent("sdk.api.failed", sdkEvent.ToJson());
    }

    public static void LogProductsExceptionEvent(TrelvanError error, string? reponse) =>
        Report("sdk.payment.products.exception", TrelvanEventImportance.Crucial, () => Failure("products", error, new JProperty("reponse", reponse)));

    /// <param name="tag">Who asked for the token.</param>
    public static void LogSSOTokenFailedEvent(TrelvanError error, string tag) =>
        Report("sdk.accout.ssotoken.failover.failed", TrelvanEventImportance.Crucial, () => Failure(tag, error));

    /// <param name="time">How long the device took to tell its advertising id.</param>
    public static void LogOAIDTimeEvent(long time) =>
        Report("sdk.oaid.elapsed_time", TrelvanEventImportance.Important, () => new JObject { ["elapsed_time"] = time });

    public static void LogEvent(string name, JObject value) => Push(name, value, TrelvanEventImportance.Crucial);

    // A report must not break what it reports on.
    private static void Report(string name, TrelvanEventImportance importance, Func<JObject> makeValue)
    {
        try
        {
            Push(name, makeValue(), importance);
        }
        catch (Exception e)
        {
            Log.Exception(e, "No event was made of " + name);
        }
    }

    private static void Push(string name, JObject value, TrelvanEventImportance importance) =>
        new InternalEventCollection().PushWithPlanB(new InternalEvent(name, value), TrelvanEventEscalation.None, importance);

    private static JObject Failure(string module, TrelvanError error, params JProperty[] more) =>
        new([new JProperty("module", module), new JProperty("code", error.GetCode()), new JProperty("msg", error.GetBaseErrorCode()), .. more]);
}
