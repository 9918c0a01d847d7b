namespace Trelvan.SDK.Modules.Account;

/// <param name="profile">None when the sign-in gave no credential.</param>
public delegate void TrelvanThirdAccountProfileResultDelegate(TrelvanThirdPartyAuthorizationProfile? profile);

/// <summary>The host's way to a credential of one outside platform.</summary>
public interface TrelvanThirdAccountProfileDelegate
{
    void Get(TrelvanThirdAccountProfileResultDelegate resultDelegate);
}
