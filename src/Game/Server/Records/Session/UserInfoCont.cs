using Newtonsoft.Json;

/// <summary>The player and where the player is.</summary>
public class UserInfoCont
{
    [JsonProperty("user_info")] public UserInfo? userinfo;
    [JsonProperty("ip_info")] public IpAdressInfo? ipinfo;
}
