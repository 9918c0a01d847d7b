using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

/// <summary>The SDK's settings, with the game's main-thread host and delegate.</summary>
public class DemoConfigurationProvider(string gameId, SdkMainThreadHost host, TrelvanGameDelegate gameDelegate)
    : TrelvanConfigurationProvider(gameId)
{
    public override SdkMainThreadHost? MainThreadHost() => host;

    public override TrelvanGameDelegate? GameDelegate() => gameDelegate;
}
