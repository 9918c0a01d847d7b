using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

public class OnSwitchLoginByTrelvanAccountListener(
    Action<TrelvanAccountLoginContext, string>? onTrelvanIDSameAsNow, Action<TrelvanAccountLoginContext>? onUnbind,
    Action<TrelvanAccountLoginContext, string>? onBindDifTrelvanID, Action<TrelvanAccountLoginContext, string>? onBindDifLoginType,
    Action<TrelvanError>? onLoginFailed)
    : OnSwitchLoginListener<TrelvanAccountLoginContext>(onTrelvanIDSameAsNow, onUnbind, onBindDifTrelvanID, onBindDifLoginType, onLoginFailed);
