using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Desktop;

/// <summary>
/// Hands over the settings with the servers that they name. Without a game host it starts the local services, which stand in
/// for every server that is named nowhere. In a scenario none is.
/// </summary>
internal static class ServerSetup
{
    /// <param name="folder">Keeps what the local services know.</param>
    /// <param name="servedFolder">What they deliver.</param>
    /// <returns>The local services, or null when the settings name the servers.</returns>
    public static LocalServer? Run(Scenario? scenario, string folder, string servedFolder, bool recordsRequests)
    {
        LocalServer? services = null;
        var (app, sdk) = (AppSettings.Load(), SettingsFile.Section<SdkSettings>("sdk"));
        if (scenario != null)
            (app, sdk) = (WithoutServers(app), new SdkSettings { GameId = sdk.GameId, GameIdIndonesian = sdk.GameIdIndonesian });
        if (app.Game.Host.Length == 0)
        {
            services = LocalServer.Start(new LocalServerOptions
            {
                PreferredPort = SettingsFile.Section<LocalSection>("local").Port,
                DataFolder = folder,
                ServedFolder = servedFolder,
                Package = app.App.Package,
                ProofWord = app.Game.ProofWord,
                Scenario = scenario,
                RecordsRequests = recordsRequests,
                Clock = () => DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds),
                Log = Log.Warning,
            });
            app = Fill(app, services.Address, scenario?.ScriptKey?.Invoke() ?? PackersKey(servedFolder));
            Fill(sdk, services);
            // Services that have begun anew would refuse a session which the SDK goes on trusting for a day.
            if (!services.Area<AccountArea>().HasAny)
                TrelvanSession.ForgetStored();
        }
        (AppSettings.Current, SdkSettings.Current) = (app, sdk);
        HttpTransport.Guard = sdk.EnsureSafe;
        return services;
    }

    private static AppSettings WithoutServers(AppSettings settings) => settings with
    {
        Game = new() { ProofWord = settings.Game.ProofWord },
        App = new() { Version = settings.App.Version, Package = settings.App.Package },
        Scripts = new(),
    };

    private static AppSettings Fill(AppSettings settings, string address, string publicKey)
    {
        var (game, app) = (settings.Game, settings.App);
        return settings with
        {
            Game = game with
            {
                Host = address,
                AlternateHost = Either(game.AlternateHost, address),
                Environments = FillEach(game.Environments, "0", "1", "2", "3", "4", "5"),
                ResourceRoots = FillEach(game.ResourceRoots, "3", "4", "5", "6"),
                ChatHost = Either(game.ChatHost, address),
                ChatEndpoint = Either(game.ChatEndpoint, address.Replace("http://", "ws://") + "/chat"),
            },
            App = app with
            {
                StorePage = Either(app.StorePage, address + "/store?id="),
                SocialPage = Either(app.SocialPage, address + "/social"),
                AccountSite = Either(app.AccountSite, address),
            },
            Scripts = new() { PublicKey = Either(settings.Scripts.PublicKey, publicKey) },
        };

        Dictionary<string, string> FillEach(Dictionary<string, string> own, params string[] keys) =>
            keys.ToDictionary(key => key, key => Either(own.GetValueOrDefault(key, ""), address));
    }

    private static void Fill(SdkSettings settings, LocalServer services)
    {
        var (keyId, secret) = services.Area<StreamArea>().DefaultAccess;
        settings.FillFrom(services.Address, $"127.0.0.1:{services.TimePort}", services.SecretKey, services.MetaKey);
        settings.FillReportingFrom(services.Address, new(keyId, secret, StreamArea.Region, StreamArea.DefaultStream), services.Area<IncidentArea>().ReportKey);
    }

    private static string Either(string own, string local) => own.Length > 0 ? own : local;

    // From the disk, never from a server: whoever could change the scripts on their way could change that key too.
    private static string PackersKey(string servedFolder)
    {
        var file = Path.Combine(servedFolder, "scripts.pub");
        return Files.Exists(file) ? Files.ReadText(file) : "";
    }

    private sealed record LocalSection
    {
        public int Port { get; init; } = 47800;
    }
}
