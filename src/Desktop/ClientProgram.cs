using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;

namespace Hushery.Desktop;

/// <summary>The client itself: reads the settings, starts local services where no others are named, and opens the main scene.</summary>
internal sealed class ClientProgram : DesktopProgram
{
    private const string OrdinaryScenario = "normal";

    private LocalServer? services;

    protected override void Prepare(ProgramOptions options)
    {
        Scenario? scenario = options.Scenario;
        string userFolder = UserFolder(scenario);
        Folders.Use(userFolder, Path.Combine(AppContext.BaseDirectory, "content"));
        Settings.Load(AppContext.BaseDirectory, Folders.DefaultUserRoot);
        KeyValueStore.Open(Folders.PersistentData);

        var app = AppSettings.Load();
        var sdk = Settings.Section<SdkSettings>("sdk");
        if (scenario != null)
            sdk = new SdkSettings { GameId = sdk.GameId, GameIdIndonesian = sdk.GameIdIndonesian };
        if (scenario != null || app.Game.Host.Length == 0)
        {
            services = LocalServer.Start(new LocalServerOptions
            {
                PreferredPort = Settings.Section<LocalSection>("local").Port,
                DataFolder = Path.Combine(userFolder, "services"),
                ContentFolder = Folders.Content,
                Scenario = scenario,
                Log = Log.Warning,
            });
            app = WithServices(app, services.Address);
            sdk.FillFrom(services.Address, $"127.0.0.1:{services.TimePort}", services.SecretKey, services.MetaKey);
        }
        try
        {
            sdk.EnsureComplete();
        }
        catch (InvalidOperationException exception)
        {
            throw new StartException(exception.Message);
        }
        AppSettings.Current = app;
        SdkSettings.Current = sdk;
        if (scenario != null)
            Store(scenario);
    }

    protected override void OpenFirstScene() => MainScene.Open();

    protected override void End() => services?.Stop();

    // Special situations begin afresh and leave the player's own data alone.
    private static string UserFolder(Scenario? scenario)
    {
        if (scenario is null or { Name: OrdinaryScenario })
            return Folders.DefaultUserRoot;
        string folder = Path.Combine(Folders.DefaultUserRoot, "scenarios", scenario.Name);
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        return folder;
    }

    private static AppSettings WithServices(AppSettings settings, string address) => settings with
    {
        Game = settings.Game with
        {
            Host = address,
            AlternateHost = address,
            ResourceRoots = new() { ["3"] = address, ["4"] = address, ["5"] = address, ["6"] = address },
            ChatHost = Or(settings.Game.ChatHost, address),
        },
        App = settings.App with
        {
            StorePage = Or(settings.App.StorePage, address + "/store?id="),
            SocialPage = Or(settings.App.SocialPage, address + "/social"),
        },
    };

    private static string Or(string value, string fallback) => value.Length > 0 ? value : fallback;

    private static void Store(Scenario scenario)
    {
        foreach (StoredText text in scenario.StoredTexts)
            KeyValueStore.SetText(text.Key, text.Value);
        foreach (StoredFile file in scenario.StoredFiles)
        {
            string path = Path.Combine(GameUtility.WritablePath, file.Path);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, file.Content);
        }
    }

    private sealed record LocalSection
    {
        public int Port { get; init; } = 47800;
    }
}
