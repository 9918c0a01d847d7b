using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

public class OnCheckCandidateByAppleListenr(
    Action<TrelvanAppleLoginContext>? onUnbind, Action<TrelvanSession>? onLoginSuccess, Action<TrelvanError>? onLoginFailed)
    : OnCheckCandidateListener<TrelvanAppleLoginContext>(onUnbind, onLoginSuccess, onLoginFailed);
