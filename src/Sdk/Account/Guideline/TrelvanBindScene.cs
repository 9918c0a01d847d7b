using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>One binding scene of each kind.</summary>
public sealed class TrelvanBindScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanThirdPartyAccountBindingScene thirdPartyAccountBindingScene = new(configuration);
    private readonly TrelvanAccountBindingScene trelvanPassportBindingScene = new(configuration);
    private readonly TrelvanAppleBindingScene appleBindingScene = new(configuration);

    public TrelvanThirdPartyAccountBindingScene GetThirdPartyAccountBindingScene() => thirdPartyAccountBindingScene;

    public TrelvanAccountBindingScene GetTrelvanAccountBindingScene() => trelvanPassportBindingScene;

    public TrelvanAppleBindingScene GetAppleBindingScene() => appleBindingScene;
}
