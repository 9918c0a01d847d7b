namespace Trelvan.SDK.Modules.Payment;

/// <summary>One purchase at the store.</summary>
public sealed class TrelvanIAPPurchase;

/// <summary>Where a purchase failed.</summary>
public enum TrelvanPurchaseFailureType { Setup, Purchase, Gateway, Canceled }
