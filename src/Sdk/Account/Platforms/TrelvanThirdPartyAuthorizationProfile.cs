using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>A credential of another platform, and the text in which account requests carry it.</summary>
public class TrelvanThirdPartyAuthorizationProfile
{
    private TrelvanLoginType platform;
    private string token = "";

    public TrelvanLoginType GetPlatform() => platform;

    public void SetPlatform(TrelvanLoginType value) => platform = value;

    public string GetToken() => token;

    public void SetToken(string? value) => token = value ?? "";

    public virtual string ToJSON() => new JObject { ["token"] = token }.ToSimpleString();
}
