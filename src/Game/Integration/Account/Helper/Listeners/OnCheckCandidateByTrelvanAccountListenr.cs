using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

public class OnCheckCandidateByTrelvanAccountListenr(
    Action<TrelvanAccountLoginContext>? onUnbind, Action<TrelvanSession>? onLoginSuccess, Action<TrelvanError>? onLoginFailed)
    : OnCheckCandidateListener<TrelvanAccountLoginContext>(onUnbind, onLoginSuccess, onLoginFailed);
