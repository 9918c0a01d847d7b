using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

public class OnCheckCandidateByThirdAccountListenr(
    Action<TrelvanThirdPartyAuthorizationProfile>? onUnbind, Action<TrelvanSession>? onLoginSuccess, Action<TrelvanError>? onLoginFailed)
    : OnCheckCandidateListener<TrelvanThirdPartyAuthorizationProfile>(onUnbind, onLoginSuccess, onLoginFailed);
