using System.Globalization;

namespace Trelvan.SDK.Modules.Compliance;

/// <summary>The words for a purchase that a spending limit refuses.</summary>
public sealed class TrelvanPurchaseRestrictionText
{
    public string? Restricted { get; init; }

    public string RestrictedOf(double usedQuote) => Restricted?.Replace("{usedQuota}", usedQuote.ToString(CultureInfo.CurrentCulture)) ?? "";
}
