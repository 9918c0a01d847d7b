using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Compliance;

/// <summary>Tells whether the player's identity has been verified.</summary>
public sealed class TrelvanRealNameVerification(TrelvanConfiguration? configuration, TrelvanContent? content) : AbstractBaseModule(configuration, content)
{
    /// <summary>The service is not asked yet, so the answer is a failure.</summary>
    public void RequestState(RealNameVerificationListener? listener) => listener?.OnFailed(TrelvanError.Error("-1"), null);

    public override void Destroy()
    {
    }
}
