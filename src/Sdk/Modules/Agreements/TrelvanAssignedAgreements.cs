namespace Trelvan.SDK.Modules.Agreements;

/// <summary>All agreements of a game.</summary>
public sealed class TrelvanAssignedAgreements
{
    public List<TrelvanAgreement> Agreements { get; set; } = [];
}
