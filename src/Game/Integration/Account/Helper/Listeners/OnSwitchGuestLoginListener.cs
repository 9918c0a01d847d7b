using Trelvan.SDK.Foundation;

namespace Helper.Account;

/// <summary>Hears whose this device is, compared with the signed-in account. The text is the id of the device's account.</summary>
public class OnSwitchGuestLoginListener(
    Action<string>? onTrelvanIDSameAsNow, Action? onUnbind, Action<string>? onBindDifTrelvanID, Action<string>? onBindDifLoginType,
    Action<TrelvanError>? onLoginFailed)
{
    public readonly Action<string>? onTrelvanIDSameAsNow = onTrelvanIDSameAsNow;
    public readonly Action? onUnbind = onUnbind;
    public readonly Action<string>? onBindDifTrelvanID = onBindDifTrelvanID;
    public readonly Action<string>? onBindDifLoginType = onBindDifLoginType;
    public readonly Action<TrelvanError>? onLoginFailed = onLoginFailed;
}
