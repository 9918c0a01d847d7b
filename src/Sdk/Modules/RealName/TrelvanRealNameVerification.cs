using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Modules.Compliance;

/// <summary>
/// Tells whether the player's identity has been verified. The last good answer is kept: it serves while it is valid, and
/// comes with the error when the service can't be reached.
/// </summary>
public sealed class TrelvanRealNameVerification(TrelvanConfiguration? configuration, TrelvanContent? content) : AbstractBaseModule(configuration, content)
{
    internal const string Tag = "RealName";

    private RealNameVerificationListener? listener;

    /// <param name="listener">Takes the place of an earlier one, also for a request that is still on its way.</param>
    public void RequestState(RealNameVerificationListener? listener)
    {
        this.listener = listener;
        if (TrelvanSession.currentSession is not { } session || string.IsNullOrEmpty(session.GetTrelvanId()))
        {
            Fail(TrelvanError.Instantiated("290101", "10", 1001), null);
            return;
        }

        // Taken now: by the time of the answer another account may have logged in.
        var (accountId, gameId, accessKey) = (session.GetTrelvanId(), configuration.GameId, session.GetAccesskey());
        var kept = RealNameVerificationInternal.CreateFromCache(accountId, gameId);
        if (kept?.IsValidFor(accessKey) == true)
        {
            UniformLogger.Info(Tag, "RealName data cache is ok");
            Succeed(kept);
            return;
        }

        UniformLogger.Info(Tag, kept == null ? "RealName data no cache" : "RealName data cache is invalid");
        var service = new RealNameVerificationService(configuration);
        session.RequestSSOTokenForWeb("TRELVANSDK_REALNAME_VERIFICATION", accessKey, (error, token) =>
        {
            if (error.IsOccurred()) Fail(error, kept);
            else service.RequestState(token ?? "", accountId, gameId, OnAnswer);
        });

        void OnAnswer(TrelvanError error, RealNameVerificationInternal? answer)
        {
            if (answer == null) Fail(error, kept);
            else Succeed(answer);
        }

        void Succeed(RealNameVerificationInternal answer)
        {
            UniformLogger.Info(Tag, "normal return");
            answer.Serialize(accountId, gameId, accessKey);
            GameCall.Run(() => this.listener?.OnSuccess(answer.Data.RealNameVerificationResult));
        }
    }

    public override void Destroy()
    {
    }

    private void Fail(TrelvanError error, RealNameVerificationInternal? kept)
    {
        UniformLogger.Info(Tag, kept == null ? "error return" : "error return cache");
        GameCall.Run(() => listener?.OnFailed(kept == null ? error : TrelvanError.Instantiated("290102", "20"), kept?.Data));
    }
}
