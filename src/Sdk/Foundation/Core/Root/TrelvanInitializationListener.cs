using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Core;

/// <summary>Hears once whether the primary configuration could be loaded.</summary>
public interface TrelvanInitializationListener
{
    void OnInitialized(TrelvanPrimaryAppConf primaryConfig, TrelvanEasternStandardTime? serverTime);

    /// <param name="primaryConfig">The stored copy, or none.</param>
    void OnFailback(TrelvanPrimaryAppConfBackup? primaryConfig, TrelvanEasternStandardTime clientDatetime);
}
