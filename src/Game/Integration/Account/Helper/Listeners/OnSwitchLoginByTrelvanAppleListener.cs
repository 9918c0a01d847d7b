using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

public class OnSwitchLoginByTrelvanAppleListener(
    Action<TrelvanAppleLoginContext, string>? onTrelvanIDSameAsNow, Action<TrelvanAppleLoginContext>? onUnbind,
    Action<TrelvanAppleLoginContext, string>? onBindDifTrelvanID, Action<TrelvanAppleLoginContext, string>? onBindDifLoginType,
    Action<TrelvanError>? onLoginFailed)
    : OnSwitchLoginListener<TrelvanAppleLoginContext>(onTrelvanIDSameAsNow, onUnbind, onBindDifTrelvanID, onBindDifLoginType, onLoginFailed);
