namespace Trelvan.SDK.Modules.Account;

public sealed class TrelvanGameCenterAccountAuthenticationProfile : TrelvanThirdPartyAuthorizationProfile
{
    public TrelvanGameCenterAccountAuthenticationProfile() => SetPlatform(TrelvanLoginType.GameCenter);

    /// <summary>The bare token: this platform's is a text of its own kind.</summary>
    public override string ToJSON() => GetToken();
}
