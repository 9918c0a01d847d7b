using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;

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
        // What belongs to real servers is none of the local ones' business.
        var isSpecial = scenario != null && (scenario.Name != OrdinaryScenario || AppSettings.Load().Game.Host.Length > 0);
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

        Services = ServerSetup.Run(scenario, servicesFolder, servedFolder ?? new LocalServerOptions().ServedFolder, recordsRequests);
        RunKind.Current = new RunKind(HasLocalServices: Services != null, isDebugBuild);
        var installed = AppSettings.Current.App;
        Device.Facts = Device.Facts with { AppVersion = installed.Version, PackageName = installed.Package };
        if (scenario != null)
            Store(scenario, Services!);
        // Else every call to it would be refused, and the player could only try again for ever.
        Ensure("The setting 'game.host' can't be used. ", () => SdkSettings.Current.EnsureSafe(new Uri(AppSettings.Current.Game.Host)));
        Ensure("", SdkSettings.Current.EnsureComplete);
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

    /// <summary>Ends the start when the check raises.</summary>
    private void Ensure(string subject, Action check)
    {
        try
        {
            check();
        }
        catch (Exception exception) when (exception is InvalidOperationException or UriFormatException)
        {
            Log.Error(subject + exception.Message);
            Dispose();
            throw new StartException(subject + exception.Message);
        }
    }
}
