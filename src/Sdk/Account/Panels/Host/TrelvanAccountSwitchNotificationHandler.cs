using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Hears how a switch has ended.</summary>
public interface TrelvanAccountSwitchNotificationHandler
{
    void OnLoginFailed(TrelvanError error);

    void OnLoginSuccess(TrelvanSession session);
}
