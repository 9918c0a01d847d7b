using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Desktop;

/// <summary>
/// All that must stand before the main scene opens: folders, settings, storage and, where no game host is named, the local
/// services. It needs no window.
/// </summary>
internal sealed class ClientSetup : IDisposable
{
    private const string OrdinaryScenario = "normal";

#if DEBUG
    private const bool IsDebugBuild = true;
#else
    private const bool IsDebugBuild = false;
#endif

    private readonly IDisposable claim;

    /// <param name="userRoot">Where the player's data and own settings lie.</param>
    /// <param name="servedFolder">What the local services deliver, when it is not the build's own content.</param>
    /// <param name="device">The name of another phone: the client's data lie apart, the services' are the same.</param>
    /// <param name="keep">Goes on with the data that the scenario's last run has left.</param>
    /// <param name="isDebugBuild">A debug build has the developer tools with real servers too.</param>
    /// <param name="link">That the app is opened with.</param>
    /// <param name="recordsRequests">For tests.</param>
    public ClientSetup(
        string userRoot, Scenario? scenario, string? servedFolder = null, string? device = null, bool keep = false, bool isDebugBuild = IsDebugBuild,
        string link = "", bool recordsRequests = false)
    {
        KeepOthersOut(userRoot);
        SettingsFile.Load(AppContext.BaseDirectory, userRoot);
        var app = AppSettings.Load();
        // What belongs to real servers is none of the local ones' business.
        var isSpecial = scenario != null && (scenario.Name != OrdinaryScenario || app.Game.Host.Length > 0);
        var dataRoot = isSpecial ? Path.Combine(userRoot, "scenarios", scenario!.Name) : userRoot;
        var servicesFolder = Path.Combine(dataRoot, "services");
        claim = FolderClaim.Take(dataRoot);
        if (keep && Directory.Exists(servicesFolder))
            scenario = scenario?.Resumed();
        else if (isSpecial && !scenario!.KeepsData)
            Empty(dataRoot);
        var deviceRoot = device == null ? dataRoot : Directory.CreateDirectory(Path.Combine(dataRoot, "devices", device)).FullName;
        LogFile = LogFile.Open(deviceRoot);
        Files.RemoveUnfinished(deviceRoot);
        Folders.Use(deviceRoot, Path.Combine(AppContext.BaseDirectory, "content"));
        KeyValueStore.Open(Folders.PersistentData);
        BundleCache.RemoveLeftovers();

        var sdk = SettingsFile.Section<SdkSettings>("sdk");
        if (scenario != null)
            sdk = new SdkSettings { GameId = sdk.GameId, GameIdIndonesian = sdk.GameIdIndonesian };
        if (scenario != null || app.Game.Host.Length == 0)
        {
            servedFolder ??= new LocalServerOptions().ServedFolder;
            Services = LocalServer.Start(new LocalServerOptions
            {
                PreferredPort = SettingsFile.Section<LocalSection>("local").Port,
                DataFolder = servicesFolder,
                ServedFolder = servedFolder,
                Package = app.App.Package,
                ProofWord = app.Game.ProofWord,
                Scenario = scenario,
                RecordsRequests = recordsRequests,
                Clock = () => DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds),
                Log = Log.Warning,
            });
            app = WithServices(app, Services.Address, scenario != null);
            if (scenario != null || app.Scripts.PublicKey.Length == 0)
                app = app with { Scripts = new() { PublicKey = scenario?.ScriptKey?.Invoke() ?? PackersKey(servedFolder) } };
            sdk.FillFrom(Services.Address, $"127.0.0.1:{Services.TimePort}", Services.SecretKey, Services.MetaKey);
            var (keyId, secret) = Services.Area<StreamArea>().DefaultAccess;
            sdk.FillReportingFrom(Services.Address, new(keyId, secret, StreamArea.Region, StreamArea.DefaultStream), Services.Area<IncidentArea>().ReportKey);
            // Services that have begun anew would refuse a session which the SDK goes on trusting for a day.
            if (!Services.Area<AccountArea>().HasAny)
                TrelvanSession.ForgetStored();
        }

        RunKind.Current = new RunKind(HasLocalServices: Services != null, isDebugBuild);
        AppSettings.Current = app;
        SdkSettings.Current = sdk;
        Device.Facts = Device.Facts with { AppVersion = app.App.Version, PackageName = app.App.Package };
        if (scenario != null)
            Store(scenario, Services!);
        EnsureComplete(sdk);
        DeviceStandIns.Install(Services?.Address, scenario?.HasVideos ?? true, link);
        ScriptTypes.Register(typeof(JournalReader));
    }

    /// <summary>Null when the settings name the servers.</summary>
    public LocalServer? Services { get; }

    /// <summary>Null when it can't be written.</summary>
    public LogFile? LogFile { get; }

    public void Dispose()
    {
        AnalyticsJournal.Current?.Flush();
        Services?.Stop();
        LogFile?.Dispose();
        claim.Dispose();
    }

    // The device's id lets a guest in, and stands in many files.
    private static void KeepOthersOut(string folder)
    {
        try
        {
            Files.CreatePrivateFolder(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Some disks know no rights.
            Log.Warning($"Other users may read {folder}: {e.Message}");
        }
    }

    // Special situations begin afresh and leave the player's own data alone.
    private static void Empty(string folder)
    {
        foreach (var inner in Directory.GetDirectories(folder))
            Directory.Delete(inner, true);
    }

    /// <summary>Puts the services' address where the settings have none, in a scenario everywhere.</summary>
    private static AppSettings WithServices(AppSettings settings, string address, bool isScenario)
    {
        var (game, app) = (settings.Game, settings.App);
        return settings with
        {
            Game = game with
            {
                Host = address,
                AlternateHost = Fill(game.AlternateHost),
                Environments = FillEach(game.Environments, "0", "1", "2", "3", "4", "5"),
                ResourceRoots = FillEach(game.ResourceRoots, "3", "4", "5", "6"),
                ChatHost = Fill(game.ChatHost),
                ChatEndpoint = isScenario || game.ChatEndpoint.Length == 0 ? address.Replace("http://", "ws://") + "/chat" : game.ChatEndpoint,
            },
            App = app with { StorePage = Fill(app.StorePage, "/store?id="), SocialPage = Fill(app.SocialPage, "/social"), AccountSite = Fill(app.AccountSite) },
        };

        string Fill(string own, string path = "") => isScenario || own.Length == 0 ? address + path : own;

        Dictionary<string, string> FillEach(Dictionary<string, string> own, params string[] keys) =>
            keys.ToDictionary(key => key, key => Fill(own.GetValueOrDefault(key, "")));
    }

    // From the disk, never from a server: whoever could change the scripts on their way could change that key too.
    private static string PackersKey(string servedFolder)
    {
        var file = Path.Combine(servedFolder, "scripts.pub");
        return Files.Exists(file) ? Files.ReadText(file) : "";
    }

    private static void Store(Scenario scenario, LocalServer services)
    {
        foreach (var text in scenario.StoredTexts(services))
        {
            if (text.IsProtected)
                KeyValueStore.SetProtected(text.Key, text.Value);
            else
                KeyValueStore.SetText(text.Key, text.Value);
        }
        foreach (var file in scenario.StoredFiles(services))
            Files.WriteBytes(Path.Combine(file.IsPersistent ? Folders.PersistentData : GameUtility.WritablePath, file.Path), file.Content);
        KeyValueStore.Flush();
    }

    private void EnsureComplete(SdkSettings sdk)
    {
        try
        {
            sdk.EnsureComplete();
        }
        catch (InvalidOperationException exception)
        {
            Dispose();
            throw new StartException(exception.Message);
        }
    }

    private sealed record LocalSection
    {
        public int Port { get; init; } = 47800;
    }
}
