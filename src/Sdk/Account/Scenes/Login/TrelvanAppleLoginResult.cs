namespace Trelvan.SDK.Modules.Account;

public sealed class TrelvanAppleLoginResult(bool hasBound, string? TrelvanID, TrelvanAppleLoginContext context)
    : LoginResult<TrelvanAppleLoginContext>(hasBound, TrelvanID, context);
