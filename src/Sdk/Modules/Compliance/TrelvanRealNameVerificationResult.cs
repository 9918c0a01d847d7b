namespace Trelvan.SDK.Modules.Compliance;

public sealed class TrelvanRealNameVerificationResult
{
    /// <summary>1 for a player whose name is verified, -2 while nothing is known.</summary>
    public int State { get; set; } = -2;

    public bool IsMinor { get; set; }
}
