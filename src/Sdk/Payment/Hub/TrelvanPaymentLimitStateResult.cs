namespace Trelvan.SDK.Modules.Payment;

/// <summary>Why an account may not buy. <see cref="User"/>, <see cref="Device"/> and <see cref="RunOutOfQuota"/> also serve as bits.</summary>
public enum TrelvanPaymentPurchaseLimitation { None, User, Device, Both, RunOutOfQuota }

/// <summary>One limit on an account's purchases.</summary>
public sealed class TrelvanPaymentLimitStateResult
{
    private TrelvanPaymentPurchaseLimitation limitation;
    private bool limit;

    internal string? Message { get; private set; }

    public TrelvanPaymentPurchaseLimitation GetLimitation() => limitation;

    public void SetLimitation(TrelvanPaymentPurchaseLimitation value) => limitation = value;

    public bool IsLimit() => limit;

    public void SetLimit(bool value) => limit = value;

    public void SetMessage(string? value) => Message = value;
}
