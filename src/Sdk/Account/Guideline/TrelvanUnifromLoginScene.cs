using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Makes the scenes that share one interface, so that one flow serves every login type.</summary>
public sealed class TrelvanUnifromLoginScene(TrelvanConfiguration configuration)
{
    public ITrelvanUniformLoginScene NewLoginSceneGuset() => new LoginSceneGuest(configuration);

    public ITrelvanUniformLoginScene NewLoginSceneThirdparty() => new LoginSceneThirdparty(configuration);

    public ITrelvanUniformLoginScene NewLoginSceneApple() => new LoginSceneApple(configuration);

    public ITrelvanUniformLoginScene NewLoginSceneTrelvanAccount(bool isAudtingVer, TrelvanAccountLoginBehavior loginBehaviour) =>
        new LoginSceneTrelvanAccount(configuration).SetBehavior(loginBehaviour).SetGameAudting(isAudtingVer);
}
