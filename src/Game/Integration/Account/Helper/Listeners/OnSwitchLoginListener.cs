using Trelvan.SDK.Foundation;

namespace Helper.Account;

/// <summary>Hears whose a credential is, compared with the signed-in account. The text is the id of the credential's account.</summary>
public abstract class OnSwitchLoginListener<TCredential>(
    Action<TCredential, string>? onTrelvanIDSameAsNow, Action<TCredential>? onUnbind, Action<TCredential, string>? onBindDifTrelvanID,
    Action<TCredential, string>? onBindDifLoginType, Action<TrelvanError>? onLoginFailed)
{
    public readonly Action<TCredential, string>? onTrelvanIDSameAsNow = onTrelvanIDSameAsNow;
    public readonly Action<TCredential>? onUnbind = onUnbind;
    public readonly Action<TCredential, string>? onBindDifTrelvanID = onBindDifTrelvanID;
    public readonly Action<TCredential, string>? onBindDifLoginType = onBindDifLoginType;
    public readonly Action<TrelvanError>? onLoginFailed = onLoginFailed;
}
