using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public sealed class TrelvanAppleAccountAuthorizationProfile : TrelvanThirdPartyAuthorizationProfile
{
    public string? idToken, authCode, username, email, clientId;

    public override string ToJSON() => new JObject
    {
        ["id_token"] = idToken ?? "",
        ["code"] = authCode ?? "",
        ["name"] = username ?? "",
        ["email"] = email ?? "",
        ["client_id"] = clientId ?? "",
    }.ToSimpleString();
}
