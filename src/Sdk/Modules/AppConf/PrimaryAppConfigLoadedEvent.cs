using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>The primary configuration is there, fresh or stored.</summary>
/// <param name="requestTime">Milliseconds; -1 for a stored copy.</param>
public sealed class PrimaryAppConfigLoadedEvent(long requestTime, AppConfInternal appConfInternal)
{
    public long RequestTime => requestTime;

    /// <summary>None for a stored copy, and when the server sent no time.</summary>
    public TrelvanEasternStandardTime? EasternStandardTime => appConfInternal.GetEasternStandardTime();

    public AppConfInternal AppConfInternal => appConfInternal;
}
