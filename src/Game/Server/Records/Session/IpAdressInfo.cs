/// <summary>The player's address and country.</summary>
public class IpAdressInfo
{
    public string? ip;
    public string? country_code;
}

/// <summary>Whether the look-up of an address succeeded.</summary>
public class IpStateInfo
{
    public string? query;
    public string? status;
}
