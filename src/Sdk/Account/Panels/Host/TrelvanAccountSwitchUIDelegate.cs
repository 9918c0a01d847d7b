namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAccountSwitchTokenChanged(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? authorizationProfile);

/// <summary>Fetches credentials for the switching panel, and hears when the player leaves it.</summary>
public interface TrelvanAccountSwitchUIDelegate
{
    void OnAccountSwitchUIRequireLogin(TrelvanLoginType loginType, TrelvanAccountSwitchTokenChanged? tokenChanged);

    void OnAccountSwitchUIBack();
}
