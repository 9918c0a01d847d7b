using System.Globalization;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Reads the gateway's reply about a subscription, and answers exactly once.</summary>
/// <param name="operation">The first four digits of this request's error codes.</param>
/// <param name="read">Reads the "data" of a success.</param>
/// <param name="failed">The value that goes with every error.</param>
internal sealed class SubscriptionReply<T>(string operation, Func<JToken?, T> read, T failed, Action<TrelvanError, T, RequestRetryProfile?> answer)
    : ServiceBaseListener
{
    private const int NoReply = 5001;

    public string RefusalSituation { get; init; } = PaymentErrors.Client;

    /// <summary>Names the transport's own code as the cause of its failure.</summary>
    public bool TellsTransportCode { get; init; }

    /// <summary>A refusal that counts as success, with the value that stands for it.</summary>
    public (string Code, T Value)? Harmless { get; init; }

    protected override void OnSuccess(JObject response) => Answer(TrelvanError.NoneError(), read(response["data"]));

    protected override void OnBusinessError(int errorCode, JObject response)
    {
        if (Harmless is var (code, value) && code == errorCode.ToString(CultureInfo.InvariantCulture)) Answer(TrelvanError.NoneError(), value);
        else Answer(TrelvanError.Instantiated(operation + "04", RefusalSituation, errorCode), failed, RequestRetryProfile.InstanceFormJobject(response));
    }

    protected override void OnExceptionOccurred(TrelvanError error) =>
        Answer(TrelvanError.Instantiated(operation + "02", PaymentErrors.Server, TellsTransportCode ? error.GetCodeInteger() : NoReply), failed);

    protected override void OnSysException(Exception exception) =>
        Answer(TrelvanError.Instantiated(operation + "03", PaymentErrors.Server, NoReply), failed);

    private void Answer(TrelvanError error, T value, RequestRetryProfile? profile = null) => GameCall.Run(() => answer(error, value, profile));
}
