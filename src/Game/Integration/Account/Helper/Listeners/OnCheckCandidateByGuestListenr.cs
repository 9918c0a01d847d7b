using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

/// <summary>Hears of a login with this device, or that the device has no account.</summary>
public class OnCheckCandidateByGuestListenr(Action? onUnbind, Action<TrelvanSession>? onLoginSuccess, Action<TrelvanError>? onLoginFailed)
    : OnLoginListener(onLoginSuccess, onLoginFailed)
{
    public readonly Action? onUnbind = onUnbind;
}
