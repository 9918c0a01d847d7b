using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

public class OnSwitchLoginByThirdAccountListener(
    Action<TrelvanThirdPartyAuthorizationProfile, string>? onTrelvanIDSameAsNow, Action<TrelvanThirdPartyAuthorizationProfile>? onUnbind,
    Action<TrelvanThirdPartyAuthorizationProfile, string>? onBindDifTrelvanID, Action<TrelvanThirdPartyAuthorizationProfile, string>? onBindDifLoginType,
    Action<TrelvanError>? onLoginFailed)
    : OnSwitchLoginListener<TrelvanThirdPartyAuthorizationProfile>(onTrelvanIDSameAsNow, onUnbind, onBindDifTrelvanID, onBindDifLoginType, onLoginFailed);
