using System.Threading;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.EventCollection;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanLoginDelegate(TrelvanError error, TrelvanSession? session);

/// <param name="TrelvanID">The account, "0" when unbound, none when the check failed.</param>
/// <param name="isAssigned">Always false.</param>
public delegate void TrelvanCheckAccountBindStateDelegate(TrelvanError error, string? TrelvanID, bool bounding, bool isAssigned);

/// <summary>Logs in: by itself at the start, or step by step for the login scenes.</summary>
/// <param name="stop">Ends it where it stands: replies that come later change nothing and reach nobody.</param>
public sealed class TrelvanLogin(TrelvanConfiguration configuration, CancellationToken stop = default)
{
    private const string Tag = "TrelvanLogin", NotAllowed = "911";

    private readonly AccountLoginService accountLoginService = new(configuration) { Stop = stop };
    private readonly AccountBindService accountBindService = new(configuration) { Stop = stop };

    /// <summary>Takes up the stored session, or signs the player in as this device's guest.</summary>
    public void Start(TrelvanLoginDelegate? loginDelegate)
    {
        void Answer(TrelvanError error, TrelvanSession? session)
        {
            // A renewal may end after another account has logged in.
            if (session is { IsCurrent: true } && session.GetTrelvanId() is { Length: > 0 } trelvanId) EventHub.SharedInstance().OnTrelvanIdChange(trelvanId);
            GameCall.Run(() => loginDelegate?.Invoke(error, session));
        }

        var restored = TrelvanSession.RestoreAsCurrent(configuration);
        if (restored.IsValid() || restored.IsLocked)
        {
            restored.VerifyIfNeed((_, localExpired, serverExpired, session) =>
            {
                if (stop.IsCancellationRequested) return;
                if (localExpired || serverExpired)
                {
                    if (restored.IsCurrent) Post(TrelvanNotification.SessionExpired, restored);
                    GameCall.Run(() => loginDelegate?.Invoke(TrelvanError.Error("110101"), session));
                    return;
                }
                // The session has not expired, so a renewal that fails in any way must not keep the player out.
                if (restored.IsCurrent) Post(TrelvanNotification.Logined, restored);
                Answer(TrelvanError.NoneError(), session);
            });
            return;
        }
        try
        {
            CheckDeviceHasBind((error, _, bounding, _) =>
            {
                // Nobody knows whether the device has an account, so none is made.
                if (error.IsOccurred()) Answer(error, null);
                else if (bounding) LoginAsGuest(Answer);
                else CreateAndLoginWithDevice(Answer);
            });
        }
        catch (Exception e)
        {
            Log.Exception(e, "The device check can't be sent");
            Answer(TrelvanError.Instantiated("110104", "10", 1001), null);
        }
    }

    public void LoginAsGuest(TrelvanLoginDelegate? loginDelegate) => accountLoginService.LoginAsGuest(ResultFor(loginDelegate));

    public void LoginWithThirdPartyAccount(TrelvanThirdPartyAuthorizationProfile profile, TrelvanLoginDelegate? loginDelegate) =>
        accountLoginService.LoginWithThirdPartyAccount(profile, ResultFor(loginDelegate));

    public void CreateAndLoginWithDevice(TrelvanLoginDelegate? loginDelegate) =>
        accountLoginService.CreateAndLoginWithDevice(ResultFor(loginDelegate));

    public void CreateAndLoginWithThirdPartyAuthorization(TrelvanThirdPartyAuthorizationProfile profile, TrelvanLoginDelegate? loginDelegate) =>
        accountLoginService.CreateAndLoginWithThirdPartyAuthorization(profile, ResultFor(loginDelegate));

    public void CheckDeviceHasBind(TrelvanCheckAccountBindStateDelegate? checkAccountBindStateDelegate) =>
        accountBindService.CheckDeviceHasBind(Guarded(checkAccountBindStateDelegate));

    public void CheckThirdPartyAccountHasBind(TrelvanThirdPartyAuthorizationProfile profile,
        TrelvanCheckAccountBindStateDelegate? checkAccountBindStateDelegate) =>
        accountBindService.CheckThirdPartyAccountHasBind(profile, Guarded(checkAccountBindStateDelegate));

    private static TrelvanLoginDelegate ResultFor(TrelvanLoginDelegate? loginDelegate) => (error, session) =>
    {
        if (error.GetBaseErrorCode() == NotAllowed) Post(TrelvanNotification.AccountNotAllowOperation, TrelvanSession.currentSession);
        if (error.IsNone()) Post(TrelvanNotification.Logined, TrelvanSession.currentSession);
        GameCall.Run(() => loginDelegate?.Invoke(error, session));
    };

    private static TrelvanCheckAccountBindStateDelegate Guarded(TrelvanCheckAccountBindStateDelegate? answer) =>
        (error, trelvanId, bounding, isAssigned) => GameCall.Run(() => answer?.Invoke(error, trelvanId, bounding, isAssigned));

    private static void Post(string name, TrelvanSession? session)
    {
        UniformLogger.Info(Tag, name);
        TrelvanNotificationCenter.SharedInstance().Announce(name, session);
    }
}
