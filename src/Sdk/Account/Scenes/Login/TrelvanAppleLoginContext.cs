using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAppleLoginDelegate(TrelvanError error, TrelvanSession? session);

/// <summary>Carries an Apple authorisation from the check to the login.</summary>
public sealed class TrelvanAppleLoginContext(TrelvanConfiguration configuration, TrelvanAppleAccountAuthorizationProfile profile)
{
    private readonly TrelvanThirdPartyAccountLoginScene scene = new(configuration);

    public TrelvanAppleAccountAuthorizationProfile GetAppleAccountAuthorizationProfile() => profile;

    public void Login(TrelvanAppleLoginDelegate? answer) => scene.Login(profile, (error, session) => answer?.Invoke(error, session));

    public void CreateAndLogin(TrelvanAppleLoginDelegate? answer) => scene.CreateAndLogin(profile, (error, session) => answer?.Invoke(error, session));
}
