/// <summary>Where the services are and which content is current.</summary>
public class VersionInfo
{
    public string? host;
    public string? resource_version;
    public string? database_version;

    /// <summary>The game server's address, "@", and the asset address.</summary>
    public string? resource_url;
    public int log_status;
    public int is_test_pay;
    public string? zip;
}
