/*
 * Holds a verification answer, which reads Unknow and not a minor until set.
 */
namespace Trelvan.SDK.Modules.Compliance;

public sealed class TrelvanRealNameVerificationResult
{
    public TrelvanRealNameVerificationState State { get; set; } = TrelvanRealNameVerificationState.Unknow;

    public bool IsMinor { get; set; }
}
