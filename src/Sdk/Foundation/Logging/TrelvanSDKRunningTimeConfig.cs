using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class TrelvanSDKRunningTimeConfig
{
    /// <summary>Off silences all of <see cref="UniformLogger"/>, exceptions too.</summary>
    public static bool ENABLE_LOG = true;

    static TrelvanSDKRunningTimeConfig() => ProcessState.Register(() => ENABLE_LOG = true);
}
