using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>One login scene of each kind.</summary>
public sealed class TrelvanLoginScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanGuestLoginScene guestLoginScene = new(configuration);
    private readonly TrelvanThirdPartyAccountLoginScene thirdPartyAccountLoginScene = new(configuration);
    private readonly TrelvanAccountLoginScene trelvanPassportLoginScene = new(configuration);
    private readonly TrelvanAppleLoginScene appleLoginScene = new(configuration);

    public TrelvanGuestLoginScene GetGuestLoginScene() => guestLoginScene;

    public TrelvanThirdPartyAccountLoginScene GetThirdPartyAccountLoginScene() => thirdPartyAccountLoginScene;

    public TrelvanAccountLoginScene GetTrelvanAccountLoginScene() => trelvanPassportLoginScene;

    public TrelvanAppleLoginScene GetAppleLoginScene() => appleLoginScene;
}
