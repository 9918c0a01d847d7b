using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Payment;

namespace Trelvan.SDK.Core;

/// <summary>Reports events for attribution. True says that the game has reported the event; else it is offered again.</summary>
public interface TrelvanAdvertisingListener
{
    void ShouldInitialize();

    void OnLaunch(TrelvanSession session);

    bool OnInstall();

    bool OnSignUp(TrelvanSession session);

    bool OnDayTwoRetension(TrelvanSession session);
}

/// <summary>Hears that the session has ended.</summary>
public interface TrelvanSessionErrorListener
{
    void OnSessionInvalidated(TrelvanError error, TrelvanAccountManagementGuideline guideline, TrelvanSession? previousSession,
        TrelvanUIGeneralAction showReLoginPanel);

    void OnBanned(TrelvanAccountManagementGuideline guideline, TrelvanSession? previousSession);
}

/// <summary>Hears once whether the primary configuration could be loaded.</summary>
public interface TrelvanInitializationListener
{
    void OnInitialized(TrelvanPrimaryAppConf primaryConfig, TrelvanEasternStandardTime? serverTime);

    /// <param name="primaryConfig">The stored copy, or none.</param>
    void OnFailback(TrelvanPrimaryAppConfBackup? primaryConfig, TrelvanEasternStandardTime clientDatetime);
}

public interface TrelvanQuickLoginListener
{
    void OnLoggedIn(TrelvanSession session);

    /// <param name="showLoginFailureAlertAction">Shows the SDK's own dialog, if the game wants it.</param>
    void OnError(TrelvanError error, TrelvanShowLoginFailureAlertAction showLoginFailureAlertAction);
}

public interface TrelvanLoadResultListener
{
    void OnProductsInitialLoadingFailed(TrelvanError error);

    void OnProductsLoaded(List<TrelvanGameItem>? products);
}

/// <summary>Without an action of its own, exit quits the app and retry logs in again.</summary>
public delegate void TrelvanShowLoginFailureAlertAction(TrelvanError error, TrelvanUIGeneralAction? exitAction, TrelvanUIGeneralAction? retryAction);

public delegate void TrelvanUIGeneralAction();

public delegate void TrelvanOnPreparedDelegate(TrelvanError error);
