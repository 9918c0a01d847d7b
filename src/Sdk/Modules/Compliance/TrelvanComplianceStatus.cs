namespace Trelvan.SDK.Modules.Compliance;

/// <summary>Which of the rules on players' identity and age apply, and what is known of this player.</summary>
public sealed class TrelvanComplianceStatus
{
    public bool IsRealNameVerificationEnable { get; set; }

    public bool IsGuestRestrictEnable { get; set; }

    public bool IsMinorsRestrictEnable { get; set; }

    public TrelvanRealNameVerificationResult? RealNameVerificationResult { get; set; }
}
