namespace Trelvan.SDK.Modules.Compliance;

/// <summary>How much money a restricted player may spend.</summary>
public sealed class TrelvanPurchaseRestriction
{
    /// <summary>The limit of one purchase.</summary>
    public float Single { get; init; }

    public float Monthly { get; init; }

    public TrelvanPurchaseRestrictionText? Tips { get; init; }
}
