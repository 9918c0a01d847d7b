using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Hears how a login on one of the panels has ended. The player has seen a failure by then.</summary>
public interface TrelvanAccountUIListener
{
    void OnLoginFailed(TrelvanError error);

    void OnLoggedIn(TrelvanSession session);
}
