namespace Trelvan.SDK.Modules.Payment;

public enum NotifySubscriptionResultState { Success, Fail }

/// <param name="TrelvanID">The account that the gateway credited, where it names one.</param>
public sealed record NotifySubscriptionResult(NotifySubscriptionResultState State, string? TrelvanID = null)
{
    public bool IsSuccess() => State == NotifySubscriptionResultState.Success;
}
