namespace Trelvan.SDK.Modules.Payment;

/// <summary>The receipt of a subscription. It has no text form that could carry it into a log.</summary>
public sealed record SubscriptionSubmitParam(
    string TrelvanID, string Username, string GameId, string? PurchaseData, string? PurchaseDataSignature, string? OrderId, string Payload)
{
    public override string ToString() => $"{nameof(SubscriptionSubmitParam)}({OrderId})";
}

public sealed record SubscriptionAvailableParam(string TrelvanID, string GameId, string ProductId);

public sealed record SubscriptionCanPurchaseSubmitParam(string TrelvanID, string GameId, string PurchaseData, string ProductId)
{
    public override string ToString() => $"{nameof(SubscriptionCanPurchaseSubmitParam)}({ProductId})";
}
