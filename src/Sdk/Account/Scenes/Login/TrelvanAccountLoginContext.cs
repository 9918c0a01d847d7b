using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Carries a token of the publisher's account from the check to the login.</summary>
public sealed class TrelvanAccountLoginContext(TrelvanConfiguration configuration, string token)
{
    private readonly TrelvanThirdPartyAccountLoginScene scene = new(configuration);

    public string GetToken() => token;

    public void Login(TrelvanAccountLoginDelegate? answer) => scene.Login(Credentials.OfTrelvanAccount(token), answer);

    public void CreateAndLogin(TrelvanAccountLoginDelegate? answer) => scene.CreateAndLogin(Credentials.OfTrelvanAccount(token), answer);
}
