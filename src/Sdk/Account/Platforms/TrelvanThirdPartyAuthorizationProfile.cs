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

public sealed class TrelvanGameCenterAccountAuthenticationProfile : TrelvanThirdPartyAuthorizationProfile
{
    public TrelvanGameCenterAccountAuthenticationProfile() => SetPlatform(TrelvanLoginType.GameCenter);

    /// <summary>The bare token: this platform's is a text of its own kind.</summary>
    public override string ToJSON() => GetToken();
}

public sealed class TrelvanAppleAccountAuthorizationProfile : TrelvanThirdPartyAuthorizationProfile
{
    public string? idToken, authCode, username, email, clientId;

    public override string ToJSON() => new JObject
    {
        ["id_token"] = idToken ?? "", ["code"] = authCode ?? "", ["name"] = username ?? "", ["email"] = email ?? "", ["client_id"] = clientId ?? "",
    }.ToSimpleString();
}
