/*
 * Describes a purchase restriction as an immutable value that compares by content and prints the
 * same way on each device.
 */
using System.Globalization;

namespace Trelvan.SDK.Modules.Payment;

public enum TrelvanPurchaseRestrictionRuleType { NOT_ALLOWED, SINGLE, DAILY, MONTH, NULL }

/// <summary>The rule that forbids a purchase.</summary>
public sealed record TrelvanPurchaseRestrictionRuleImposedOn(
    TrelvanPurchaseRestrictionRuleType RuleType, TrelvanCurrency.Currency Currency, double Quota, double RemainingQuota, double UsedQuote)
{
    /// <summary>
    /// Formats under the invariant culture, so a quota of 12.5 never prints as 12,5.
    /// </summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"TrelvanPurchaseRestrictionRuleImposedOn{{RuleType={RuleType}, Currency={Currency}, Quota={Quota}, "
        + $"RemainingQuota={RemainingQuota}, UsedQuote={UsedQuote}}}");
}
