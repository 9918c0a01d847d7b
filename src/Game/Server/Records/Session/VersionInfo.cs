/// <summary>Where the services are and which content is current.</summary>
public class VersionInfo
{
    public string? host;
    public string? resource_version;
    public string? database_version;

    /// <summary>The game server's address, "@", and the asset address.</summary>
    public string? resource_url;

    /// <summary>1 when the server wants the game's own events.</summary>
    public int log_status;

    /// <summary>1 when purchases are only tried out.</summary>
    public int is_test_pay;

    /// <summary>The address of the data tables.</summary>
    public string? zip;
}

public class GameVersionInfo
{
    public string? versionid;
    public int qdtype;
    public string? remark;
    public string? updtime;
    public string? app_rul;
    public int isold;
}

public class AuditStatusInfo
{
    public string? status;
}
