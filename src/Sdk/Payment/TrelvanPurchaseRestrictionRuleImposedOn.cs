namespace Trelvan.SDK.Modules.Payment;

/// <summary>The rule that forbids a purchase.</summary>
public sealed class TrelvanPurchaseRestrictionRuleImposedOn;
