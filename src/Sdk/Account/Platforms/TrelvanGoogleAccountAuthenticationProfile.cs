using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public enum TrelvanGoogleAccountTokenType { IdToken, AccessToken }

public sealed class TrelvanGoogleAccountAuthenticationProfile : TrelvanThirdPartyAuthorizationProfile
{
    private TrelvanGoogleAccountTokenType tokenType;

    public TrelvanGoogleAccountAuthenticationProfile() => SetPlatform(TrelvanLoginType.GooglePlus);

    public void SetTokenType(TrelvanGoogleAccountTokenType type) => tokenType = type;

    public static string GetTokenTypeName(TrelvanGoogleAccountTokenType type) => type switch
    {
        TrelvanGoogleAccountTokenType.IdToken => "id_token",
        TrelvanGoogleAccountTokenType.AccessToken => "access_token",
        _ => "",
    };

    public override string ToJSON() => new JObject { ["token"] = GetToken(), ["token_type"] = GetTokenTypeName(tokenType) }.ToSimpleString();
}
