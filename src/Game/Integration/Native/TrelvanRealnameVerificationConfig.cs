using Hushery.Engine;
using Trelvan.SDK.Modules.Compliance;

/// <summary>Remembers which rules on identity and age apply to the player. Empty until a check has run.</summary>
public class TrelvanRealnameVerificationConfig
{
    private const int Unknow = -2;

    private static readonly ProcessWide<TrelvanRealnameVerificationConfig> instance = new(() => new TrelvanRealnameVerificationConfig());

    private TrelvanComplianceStatus? status;
    private TrelvanComplianceRestrictions? restrictions;

    private TrelvanRealnameVerificationConfig() { }

    public static TrelvanRealnameVerificationConfig SharedInstance() => instance.Value;

    public bool IsEnableRealnameVerification() => status?.IsRealNameVerificationEnable ?? false;

    public bool IsEnableAntiAddiction() => status?.IsMinorsRestrictEnable ?? false;

    public bool IsEnableGuestRestrict() => status?.IsGuestRestrictEnable ?? false;

    public int GetRealNameVerificationState() => (int?)status?.RealNameVerificationResult?.State ?? Unknow;

    public bool IsMinor() => status?.RealNameVerificationResult?.IsMinor ?? false;

    public TrelvanComplianceStatus? GetComplianceStatus() => status;

    public TrelvanComplianceRestrictions? GetRestrictions() => restrictions;

    public void SetRestrictions(TrelvanComplianceRestrictions? value) => restrictions = value;

    public void SetAdultData(TrelvanComplianceStatus? value) => Set(value, null);

    public void SetPostponingData(TrelvanComplianceStatus? value) => Set(value, null);

    public void SetMinorData(TrelvanComplianceStatus? value, TrelvanComplianceRestrictions? limits) => Set(value, limits);

    public void SetGuestData(TrelvanComplianceStatus? value, TrelvanComplianceRestrictions? limits) => Set(value, limits);

    private void Set(TrelvanComplianceStatus? value, TrelvanComplianceRestrictions? limits) => (status, restrictions) = (value, limits);
}
