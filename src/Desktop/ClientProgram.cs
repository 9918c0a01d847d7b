using Hushery.Engine;

namespace Hushery.Desktop;

/// <summary>The client in its window.</summary>
internal sealed class ClientProgram : DesktopProgram
{
    private ClientSetup? setup;

    protected override void Prepare(ProgramOptions options) => setup = new ClientSetup(Folders.DefaultUserRoot, options.Scenario);

    protected override void OpenFirstScene() => MainScene.Open();

    protected override void End() => setup?.Dispose();
}
