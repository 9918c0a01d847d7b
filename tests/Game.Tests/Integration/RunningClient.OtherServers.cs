/*
 * Builds a client that reaches servers already started by the caller, through a settings file as a
 * player's installation would. The order matters: clear the process, write the settings, then run
 * the setup that reads them, and open the scene last.
 */
using System.Text.Json;
using Hushery.Desktop;
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.Integration;

internal sealed partial class RunningClient
{
    /// <summary>A client whose settings name its servers, so that it starts none and has no <see cref="Services"/>.</summary>
    public RunningClient(LocalServer servers, bool isDebugBuild)
    {
        (scenario, isFolderOwn) = (Scenario.Find("normal")!, true);
        folder = Directory.CreateTempSubdirectory("client").FullName;
        ProcessState.ClearAll();
        MainThread.Bind();
        SettingsFile.Load(AppContext.BaseDirectory, folder);
        // Starts from the shipped SDK settings and replaces what depends on the running servers.
        var sdk = SettingsFile.Section<SdkSettings>("sdk");
        sdk.FillFrom(servers.Address, $"127.0.0.1:{servers.TimePort}", servers.SecretKey, servers.MetaKey);
        var publicKey = Files.ReadText(Path.Combine(new LocalServerOptions().ServedFolder, "scripts.pub"));
        // The property names become the keys of the file, such as game.host and scripts.publicKey.
        var settings = new { game = new { host = servers.Address }, scripts = new { publicKey }, sdk };
        Files.WriteText(Path.Combine(folder, "settings.json"), JsonSerializer.Serialize(settings, JsonSerializerOptions.Web));

        // Added before the setup, so that its messages are caught too.
        Log.AddSink(Lines);
        setup = new ClientSetup(folder, scenario: null, isDebugBuild: isDebugBuild);
        MainScene.Open();
    }
}
