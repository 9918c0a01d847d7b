namespace Trelvan.SDK.Modules.Payment;

/// <summary>One purchase at the store.</summary>
public sealed class TrelvanIAPPurchase;

/// <summary>What the payment gateway made of a purchase.</summary>
public sealed class TrelvanPurchaseResult;

/// <summary>The rule that forbids a purchase.</summary>
public sealed class TrelvanPurchaseRestrictionRuleImposedOn;

/// <summary>Where a purchase failed.</summary>
public enum TrelvanPurchaseFailureType { Setup, Purchase, Gateway, Canceled }
