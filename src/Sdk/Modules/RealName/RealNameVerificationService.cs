using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Compliance;

/// <param name="answer">None with an error.</param>
internal delegate void VerificationStateDelegate(TrelvanError error, RealNameVerificationInternal? answer);

/// <summary>Asks the publisher whether an account's owner has proved who he is.</summary>
internal sealed class RealNameVerificationService
{
    private const string Tag = "RealNameVerificationService", StatePath = "/ums/verify/client/get_state";
    private const int ReadTimeOut = 10000;

    private readonly string udid = UDIDManager.SharedInstance().GetUDID() ?? "";
    private readonly ILegacyServiceClient client;

    public RealNameVerificationService(TrelvanConfiguration configuration)
    {
        client = ServiceFactory.CreateService(true, configuration.GameId, configuration.SecretKey, udid);
        client.AddHTTPInterceptor(new APIVersionInterceptor("1.0"));
    }

    /// <param name="mID">The account id.</param>
    /// <param name="gID">The game id.</param>
    public void RequestState(string ssoToken, string mID, string gID, VerificationStateDelegate stateDelegate)
    {
        if (ssoToken.Length == 0) UniformLogger.Warn(Tag, "ssoToken is empty!");
        if (mID.Length == 0) UniformLogger.Warn(Tag, "TrelvanID is empty!");
        if (gID.Length == 0) UniformLogger.Warn(Tag, "gameId is empty!");
        client.GetRequest(StatePath, new() { ["sso_token"] = ssoToken, ["trelvanid"] = mID, ["game_id"] = gID }, ReadTimeOut,
            new DefaultRequestHeaders(udid), (transportError, _, text) =>
            {
                var (error, answer) = transportError.IsNone()
                    ? RealNameVerificationInternal.Create(text ?? "")
                    : (ExceptionWithRequestState(transportError), null);
                stateDelegate(error, answer);
            });
    }

    private static TrelvanError ExceptionWithRequestState(TrelvanError error) => (error.GetCode() switch
    {
        "4000" or "6000" => TrelvanError.Error("290102", "32"),
        "5000" or "5001" => TrelvanError.Error("290103", "20"),
        _ => TrelvanError.Error("290101", "10"),
    }).SetUnderlyingError(error);
}
