using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

/// <summary>Hears how a login has ended. Each callback may be left out.</summary>
public class OnLoginListener(Action<TrelvanSession>? onLoginSuccess, Action<TrelvanError>? onLoginFailed)
{
    public readonly Action<TrelvanSession>? onLoginSuccess = onLoginSuccess;
    public readonly Action<TrelvanError>? onLoginFailed = onLoginFailed;
}
