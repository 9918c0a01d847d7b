namespace Trelvan.SDK.Modules.Compliance;

/// <summary>How long, when and for how much money a restricted player may play.</summary>
public sealed class TrelvanComplianceRestrictions
{
    public TrelvanComplianceDurationRestriction? DurationRestriction { get; init; }

    public TrelvanComplianceTimeRestriction? TimeRestriction { get; init; }

    public TrelvanPurchaseRestriction? PurchaseRestriction { get; init; }
}
