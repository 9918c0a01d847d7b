using Trelvan.SDK.Foundation;

namespace Helper.Account;

/// <summary>Hears how a bind has ended. Each callback may be left out.</summary>
public class OnBindListener(Action? onBindSuccess, Action<TrelvanError>? onBindFailed, Action<string>? onBoundTrelvanID)
{
    public readonly Action? onBindSuccess = onBindSuccess;
    public readonly Action<TrelvanError>? onBindFailed = onBindFailed;

    /// <summary>The credential belongs to this other account.</summary>
    public readonly Action<string>? onBoundTrelvanID = onBoundTrelvanID;
}
