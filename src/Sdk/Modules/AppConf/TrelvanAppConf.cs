using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.AppConf;

public enum TrelvanAppSource { Remote, Local, Rescue }

/// <summary>A remote configuration as the game gets it: the raw JSON and where it came from.</summary>
public class TrelvanAppConf
{
    private string rawString = "", updateAt = "", clientIP = "", protocolNumber = "", node = "", headers = "";
    private TrelvanAppSource source;
    private int id;

    public int GetId() => id;

    public void SetId(int value) => id = value;

    public string GetUpdateAt() => updateAt;

    public void SetUpdateAt(string value) => updateAt = value;

    public string GetRawString() => rawString;

    public void SetRawString(string value) => rawString = value;

    public string GetHeaders() => headers;

    public void SetHeaders(string value) => headers = value;

    public TrelvanAppSource GetSource() => source;

    public void SetSource(TrelvanAppSource value) => source = value;

    public string GetClientIp() => clientIP;

    public void SetClientIp(string value) => clientIP = value;

    public string GetProtocolNumber() => protocolNumber;

    public void SetProtocolNumber(string value) => protocolNumber = value;

    public string GetNode() => node;

    public void SetNode(string value) => node = value;
}

/// <summary>The configuration that the SDK itself takes its settings from.</summary>
public sealed class TrelvanPrimaryAppConf : TrelvanAppConf
{
    private TrelvanAppRatingStatus? appRatingStatus;
    private TrelvanGameMaintenance? maintenance;
    private string metaData = "", informType = "asap";
    private int gameFlags;

    /// <summary>None in a record that was made empty.</summary>
    public TrelvanAppRatingStatus? GetAppRatingStatus() => appRatingStatus;

    public void SetAppRatingStatus(TrelvanAppRatingStatus? value) => appRatingStatus = value;

    public TrelvanGameMaintenance? GetMaintenance() => maintenance;

    public void SetMaintenance(TrelvanGameMaintenance? value) => maintenance = value;

    public string GetInformType() => informType;

    public void SetInformType(string value) => informType = value;

    public string GetMetaData() => metaData;

    public void SetMetaData(string value) => metaData = value;

    public int GetGameFlags() => gameFlags;

    public void SetGameFlags(int value) => gameFlags = value;
}

/// <summary>The stored copy that stands in when no host answers, with the Unix seconds of its download.</summary>
public sealed class TrelvanAppConfBackup
{
    public required TrelvanAppConf appconf;
    public long backupsTimeStamp;
}

public sealed class TrelvanPrimaryAppConfBackup
{
    public required TrelvanPrimaryAppConf appconf;
    public long backupsTimeStamp;
}
