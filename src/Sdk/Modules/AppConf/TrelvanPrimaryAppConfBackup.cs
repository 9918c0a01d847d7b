namespace Trelvan.SDK.Modules.AppConf;

/// <summary>The stored copy of the primary configuration, with the Unix seconds of its download.</summary>
public sealed class TrelvanPrimaryAppConfBackup
{
    public required TrelvanPrimaryAppConf appconf;
    public long backupsTimeStamp;
}
