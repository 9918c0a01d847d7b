/// <summary>
/// Holds a uid and, as a separate record, a host's address and port.
/// </summary>
public class SocketInfo
{
    public int uid;
}

public class HostItemInfo
{
    public string? host_ip;
    public string? host_name;
    public int host_port;
    public int is_online;
    public int online_num;
}
