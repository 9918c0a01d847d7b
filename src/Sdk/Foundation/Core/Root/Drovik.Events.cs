/*
 * Turns session notifications into calls on the game's listeners and decides when advertising
 * events are due. OnNotification sends expired, invalidated and banned sessions to the session
 * error listener, and a login to OnLogined, which compares time stamps in the profile storage to
 * find sign-up, launch and second-day events. Events that the game must confirm go through
 * TryNotify, which keeps a flag and a counter in the same storage; Initialize uses it for the
 * install event too.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Core;

// What the game hears about sessions, and which events it is asked to report.
public sealed partial class Drovik
{
    private const string Prefix = "trelvan.sdk.primary.", InstalledKey = Prefix + "event.installed", InstallKey = Prefix + "ad.installed",
        SignUpKey = Prefix + "ad.signup", LaunchDateKey = Prefix + "launch.date", FirstLoginKey = Prefix + "ad.day.two.retension",
        FirstSessionKey = Prefix + "first.logined.date";
    private const int MaximumAttempts = 3;

    public void OnNotification(TrelvanNotification notification)
    {
        // An object of another type gives null here. Ended and banned sessions are still reported
        // then, with a null session, while a login without a session is ignored.
        var session = notification.GetObject() as TrelvanSession;
        switch (notification.GetName())
        {
            case TrelvanNotification.SessionExpired:
                OnSessionEnded("110101", session);
                break;
            case TrelvanNotification.SessionInvalided:
                OnSessionEnded("110102", session);
                break;
            case TrelvanNotification.AccountNotAllowOperation:
                GameCall.Run(() => sessionErrorListener?.OnBanned(GetPreparedAccountManagementGuideline(), session));
                break;
            case TrelvanNotification.Logined when session != null:
                OnLogined(session);
                break;
        }
    }

    public void ShowReLoginPanel() => GetPreparedAccountUI().ShowReLoginPanel(TrelvanAccountUI.ReloginType.Expire);

    /// <summary>
    /// Without a listener the guideline isn't fetched either, since the null check skips the
    /// arguments as well.
    /// </summary>
    private void OnSessionEnded(string code, TrelvanSession? session) => GameCall.Run(() =>
        sessionErrorListener?.OnSessionInvalidated(TrelvanError.Error(code), GetPreparedAccountManagementGuideline(), session, ShowReLoginPanel));

    private void OnLogined(TrelvanSession session)
    {
        var firstSession = session;
        // Zero counts as no login so far: this session is then stored as the first. Later logins
        // read the stored one back, so that a sign-up offered again still names the first session.
        if (profile.ReadLong(FirstSessionKey) != 0)
        {
            firstSession = TrelvanSession.FirstLoginedSession(Configuration);
        }
        else
        {
            session.PersistFirstLoginedSession();
            profile.WriteLong(FirstSessionKey, DateTimeHelper.GetNowTimeStamp());
        }
        TryNotify(SignUpKey, () => advertisingListener?.OnSignUp(firstSession) ?? false);

        var lastLaunch = profile.ReadLong(LaunchDateKey);
        if (lastLaunch == 0 || DateTimeHelper.DoesExceedOneNaturalDay(lastLaunch))
        {
            // Written before the game is told. OnLaunch gives no answer, so a launch is not
            // offered again until the date check lets it through.
            profile.WriteLong(LaunchDateKey, DateTimeHelper.GetNowTimeStamp());
            GameCall.Run(() => advertisingListener?.OnLaunch(session));
        }

        // The first login only leaves its time stamp. A later one offers the event if IsMorrow
        // accepts that stamp. The key itself holds the stamp, so the flag and the counter need
        // suffixes of their own.
        var firstLogin = profile.ReadLong(FirstLoginKey);
        if (firstLogin == 0) profile.WriteLong(FirstLoginKey, DateTimeHelper.GetNowTimeStamp());
        else if (DateTimeHelper.IsMorrow(firstLogin))
            TryNotify(FirstLoginKey + ".flag", FirstLoginKey + ".times", () => advertisingListener?.OnDayTwoRetension(firstSession) ?? false);
    }

    private void TryNotify(string flagKey, Func<bool> operation) => TryNotify(flagKey, flagKey + ".times", operation);

    /// <summary>Offers an event until the game has reported it, three times at most.</summary>
    private void TryNotify(string flagKey, string timesKey, Func<bool> operation)
    {
        var attempts = profile.ReadInt(timesKey);
        if (profile.ReadBoolean(flagKey) || attempts >= MaximumAttempts) return;
        // Counted before the game is asked, so a failing call uses up an attempt too. The counter
        // goes 1, 2, 3, and the fourth call returns above. A missing listener answers false and
        // also costs an attempt, so set it before Initialize.
        profile.WriteInt(timesKey, attempts + 1);
        if (GameCall.Ask(operation, false)) profile.WriteBoolean(flagKey, true);
    }
}
