using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Compliance;

public interface RealNameVerificationListener
{
    void OnSuccess(TrelvanRealNameVerificationResult result);

    void OnFailed(TrelvanError error, TrelvanRealNameVerificationResultBackup? backup);
}
