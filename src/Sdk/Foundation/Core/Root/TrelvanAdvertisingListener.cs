using Trelvan.SDK.Modules.Account;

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
