using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Core;

/// <summary>Without an action of its own, exit quits the app and retry logs in again.</summary>
public delegate void TrelvanShowLoginFailureAlertAction(TrelvanError error, TrelvanUIGeneralAction? exitAction, TrelvanUIGeneralAction? retryAction);

public interface TrelvanQuickLoginListener
{
    void OnLoggedIn(TrelvanSession session);

    /// <param name="showLoginFailureAlertAction">Shows the SDK's own dialog, if the game wants it.</param>
    void OnError(TrelvanError error, TrelvanShowLoginFailureAlertAction showLoginFailureAlertAction);
}
