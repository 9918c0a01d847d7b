using System.Threading;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Sends requests to the user service. The device travels in the signed headers.</summary>
public abstract class AccountService(TrelvanConfiguration configuration)
{
    /// <summary>Once it is cancelled, results are dropped.</summary>
    internal CancellationToken Stop { get; init; }

    protected TrelvanConfiguration Configuration => configuration;

    protected static string UDID => UDIDManager.SharedInstance().GetUDID() ?? "";

    protected virtual ServiceCall CreateCall() => ServiceCall.CreateAccountAPIServiceCall(configuration.GameId, configuration.SecretKey, UDID);

    protected void Get(string path, Dictionary<string, string>? parameters, IServiceRequestFinishListener listener) =>
        Send(ServiceRequest.RequestMethod.GET, path, parameters, listener);

    protected void Post(string path, Dictionary<string, string>? parameters, IServiceRequestFinishListener listener) =>
        Send(ServiceRequest.RequestMethod.POST, path, parameters, listener);

    /// <summary>For a request without a callback: it is sent all the same, and its result dropped with a warning.</summary>
    private protected IServiceRequestFinishListener Unheard(string callbackName) =>
        new Result((_, _) => UniformLogger.Warn(GetType().Name + "Decider", $"unset {callbackName}!"));

    /// <summary>For a request that concerns who is signed in now: once another account has logged in, its result is dropped.</summary>
    private protected static IServiceRequestFinishListener UnlessReplaced(IServiceRequestFinishListener listener)
    {
        var asker = TrelvanSession.currentSession;
        return new Result((error, reply) =>
        {
            if (asker is not { IsCurrent: false }) listener.OnFinished(error, reply);
        });
    }

    private protected static Dictionary<string, string> TokenOf(TrelvanThirdPartyAuthorizationProfile profile) => new()
    {
        ["type"] = TrelvanLoginTypeHelper.GetLoginTypeName(profile.GetPlatform()),
        ["platform_token"] = profile.ToJSON(),
    };

    private void Send(ServiceRequest.RequestMethod method, string path, Dictionary<string, string>? parameters, IServiceRequestFinishListener listener) =>
        CreateCall().Call(new ServiceRequest.Builder()
            .SetServiceUrlBuilder(ServiceURLBuilderManager.SharedInstance().GetServiceUrlBuilder(RuleType.UMS, path))
            .SetMethod(method)
            .SetParameters(parameters)
            .SetRequestFinishListener(new Result((error, reply) =>
            {
                if (!Stop.IsCancellationRequested) listener.OnFinished(error, reply);
            }))
            .Build());

    private protected sealed class Result(Action<TrelvanError, string?> finished) : IServiceRequestFinishListener
    {
        public void OnFinished(TrelvanError error, string? rawResponse) => finished(error, rawResponse);
    }
}
