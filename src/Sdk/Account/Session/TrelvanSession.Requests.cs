using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanSessionExpiredDelegate(TrelvanError error, bool localExpired, bool serverExpired, TrelvanSession session);

/// <param name="info">The JSON text of the reply's data.</param>
public delegate void TrelvanVerifyAccessKeyDelegate(TrelvanError error, bool isValid, bool isServerExpire, string? info);

/// <param name="bindings">One JSON text for each binding; none on failure.</param>
public delegate void TrelvanCheckBoundResultDelegate(TrelvanError error, List<string>? bindings);

/// <param name="TrelvanID">The account that the credential already belongs to, if that was the failure.</param>
public delegate void TrelvanBindThirdPartyAccountDelegate(TrelvanError error, string TrelvanID, TrelvanUserBindingProfile? userBindingProfile);

public delegate void TrelvanRequestWebSSOTokenCompleteDelegate(TrelvanError error, string? webSSOToken);

/// <param name="expirationTime">Unix seconds.</param>
public delegate void RequestWebSSOTokenCompleteDelegate(TrelvanError error, string? webSSOToken, long expirationTime);

// What a session asks the server.
public sealed partial class TrelvanSession
{
    private const long SSOTokenGrace = 300, ExpiredFor = 172800;

    /// <summary>Checks the session on the device, and once a day with the server.</summary>
    public void VerifyIfNeed(TrelvanSessionExpiredDelegate? sessionExpiredDelegate)
    {
        if (IsSessionError())
            GameCall.Run(() => sessionExpiredDelegate?.Invoke(TrelvanError.Instantiated("111906", "10", 7000), true, false, this));
        else if (IsNeedRenewalAccessKey())
            RenewalAccessKey(sessionExpiredDelegate);
        else
            GameCall.Run(() => sessionExpiredDelegate?.Invoke(TrelvanError.NoneError(), false, false, this));
    }

    public void RenewalAccessKey(TrelvanSessionExpiredDelegate? sessionExpiredDelegate) =>
        RequestVerifyAccessKey((error, isValid, isServerExpire, info) =>
        {
            if (isValid) Prolong(info);
            else UniformLogger.Warn(Tag, "The access key was not verified: " + error.GetReadableUniqueCode());
            GameCall.Run(() => sessionExpiredDelegate?.Invoke(error, false, isServerExpire, this));
        });

    public void RequestVerifyAccessKey(TrelvanVerifyAccessKeyDelegate? verifyAccessKeyDelegate) =>
        sessionService.RequestVerifyAccessKey(accessKey, (error, isValid, isServerExpire, info) =>
            GameCall.Run(() => verifyAccessKeyDelegate?.Invoke(error, isValid, isServerExpire, info)));

    /// <param name="platform">Wire names joined by commas; empty for all.</param>
    public void RequestBindingProfile(string platform, TrelvanCheckBoundResultDelegate? checkBoundResultDelegate) =>
        sessionService.RequestBindingProfile(accessKey, platform, (error, bindings) =>
        {
            NotifySessionExpiredIfNeed(error.GetBaseErrorCode());
            GameCall.Run(() => checkBoundResultDelegate?.Invoke(error, bindings));
        });

    public void BindToThirdPartyAccount(TrelvanThirdPartyAuthorizationProfile profile, TrelvanBindThirdPartyAccountDelegate? bindThirdPartyAccountDelegate) =>
        sessionService.BindToThirdPartyAccount(accessKey, profile, (error, trelvanId, binding) =>
        {
            NotifySessionExpiredIfNeed(error.GetBaseErrorCode());
            GameCall.Run(() => bindThirdPartyAccountDelegate?.Invoke(error, trelvanId, binding));
        });

    public void RequestSSOTokenForWeb(string tag, TrelvanRequestWebSSOTokenCompleteDelegate? completeDelegate) =>
        RequestSSOTokenForWeb(tag, accessKey, completeDelegate);

    /// <summary>A token that signs the player in on a web page. When no new one comes, the last one is given once more.</summary>
    /// <param name="tag">Who asks.</param>
    public void RequestSSOTokenForWeb(string tag, string accessKeyArg, TrelvanRequestWebSSOTokenCompleteDelegate? completeDelegate)
    {
        if (!string.IsNullOrEmpty(ssotoken) && IsUsable(ssotokenExpirationTime))
        {
            GameCall.Run(() => completeDelegate?.Invoke(TrelvanError.NoneError(), ssotoken));
            return;
        }
        sessionService.RequestSSOToken(accessKeyArg, (error, token, expiresAt) =>
        {
            if (!string.IsNullOrEmpty(token) && IsUsable(expiresAt))
            {
                SetSSOToken(token);
                SetSSOTokenExpirationTime(expiresAt);
            }
            else if (string.IsNullOrEmpty(token) && !string.IsNullOrEmpty(ssotoken))
            {
                token = ssotoken;
                SDKEventHelper.LogSSOTokenFailedEvent(error, tag);
            }
            GameCall.Run(() => completeDelegate?.Invoke(string.IsNullOrEmpty(token) ? error : TrelvanError.NoneError(), token));
        });
    }

    public void NotifySessionExpiredIfNeed(string errorCode)
    {
        if (errorCode != SessionService.SessionExpired) return;
        var isCurrent = IsCurrent;
        SetSessionToExpire();
        if (isCurrent) TrelvanNotificationCenter.SharedInstance().Announce(TrelvanNotification.SessionInvalided, currentSession);
    }

    public void SetSessionToExpire()
    {
        UniformLogger.Info(Tag, "The session expires now instead of at " + accessKeyExpireTimeStamp);
        SetTimeToVerify(DateTimeHelper.GetNowTimeStamp() - ExpiredFor);
    }

    public void InvalidateCurrentSession()
    {
        UniformLogger.Info(Tag, "invalidateCurrentSession");
        SetSessionToExpire();
    }

    // A token serves until five minutes after its expiry.
    private static bool IsUsable(long expirationTime) => DateTimeHelper.GetNowTimeStamp() < expirationTime + SSOTokenGrace;

    // A reply without a lifetime is still a good one; the old expiry then stays.
    private void Prolong(string? info)
    {
        try
        {
            SetTimeToVerify(DateTimeHelper.GetNowTimeStamp() + (long)Json.ParseObject(info ?? "")["lifecycle"]!);
            DumpToLogCat();
        }
        catch (Exception e)
        {
            Log.Error("The access key's lifetime can't be read: " + e.GetType().Name);
        }
    }
}
