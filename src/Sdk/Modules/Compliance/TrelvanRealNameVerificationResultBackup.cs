namespace Trelvan.SDK.Modules.Compliance;

/// <summary>An answer that was kept on the device.</summary>
public sealed class TrelvanRealNameVerificationResultBackup
{
    public TrelvanRealNameVerificationResult RealNameVerificationResult { get; set; } = new();
}
