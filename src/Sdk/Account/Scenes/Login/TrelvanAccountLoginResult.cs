namespace Trelvan.SDK.Modules.Account;

public sealed class TrelvanAccountLoginResult(bool hasBound, string? TrelvanID, TrelvanAccountLoginContext context)
    : LoginResult<TrelvanAccountLoginContext>(hasBound, TrelvanID, context);
