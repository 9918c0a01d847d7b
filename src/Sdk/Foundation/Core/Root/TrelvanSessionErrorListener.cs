/*
 * Drovik calls this for expired, invalidated and banned sessions; the previous session is null
 * when the notification carried none.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Core;

/// <summary>Hears that the session has ended.</summary>
public interface TrelvanSessionErrorListener
{
    void OnSessionInvalidated(TrelvanError error, TrelvanAccountManagementGuideline guideline, TrelvanSession? previousSession,
        TrelvanUIGeneralAction showReLoginPanel);

    void OnBanned(TrelvanAccountManagementGuideline guideline, TrelvanSession? previousSession);
}
