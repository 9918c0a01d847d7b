namespace Trelvan.SDK.Modules.AppConf;

/// <summary>The stored copy that stands in when no host answers, with the Unix seconds of its download.</summary>
public sealed class TrelvanAppConfBackup
{
    public required TrelvanAppConf appconf;
    public long backupsTimeStamp;
}
