using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

/// <summary>Hears of a login with a credential, or that the credential has no account.</summary>
public abstract class OnCheckCandidateListener<TCredential>(
    Action<TCredential>? onUnbind, Action<TrelvanSession>? onLoginSuccess, Action<TrelvanError>? onLoginFailed)
    : OnLoginListener(onLoginSuccess, onLoginFailed)
{
    public readonly Action<TCredential>? onUnbind = onUnbind;
}
