namespace Trelvan.SDK.Modules.Payment;

/// <summary>What the payment gateway made of a purchase.</summary>
public sealed class TrelvanPurchaseResult;
