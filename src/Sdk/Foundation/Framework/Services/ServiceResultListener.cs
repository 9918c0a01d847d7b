using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Answers an operation of a simple service once: with an error from its table, or with what was read from the reply.</summary>
/// <param name="read">Raises when the reply lacks something.</param>
internal class ServiceResultListener<T>(ServiceErrorCodes codes, Func<JObject, T> read, Action<TrelvanError, T?> answer)
    : TrelvanServiceClientResponseListener
{
    private const string Client = "10", Server = "20";

    public void OnSuccess(JObject reply)
    {
        T result;
        try
        {
            result = read(reply);
        }
        catch (Exception e)
        {
            // The failure's message may quote a value.
            Log.Error($"{codes.Unreadable.Code}: the reply can't be read: {e.GetType().Name}");
            Answer(TrelvanError.Instantiated(codes.Unreadable.Code, Server, codes.Unreadable.Cause));
            return;
        }
        Answer(TrelvanError.NoneError(), result);
    }

    public void OnBusinessError(int businessErrorCode, JObject reply) => Answer(TrelvanError.Instantiated(codes.Refused, Client, businessErrorCode));

    public void OnFail(int failCode) => Answer(TrelvanError.Instantiated(codes.OfFailure(failCode), Server, failCode));

    private void Answer(TrelvanError error, T? result = default) => GameCall.Run(() => answer(error, result));
}

/// <summary>For an operation that reads nothing from its reply.</summary>
internal sealed class ServiceResultListener(ServiceErrorCodes codes, Action<TrelvanError> answer)
    : ServiceResultListener<JObject>(codes, reply => reply, (error, _) => answer(error));
