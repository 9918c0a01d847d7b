/*
 * Queues each accepted load as one Request and tries its addresses one after another until a host
 * gives a configuration or none is left, when the stored copy is read instead. Start admits the
 * request, Attempt calls itself again for the next host, Finish announces and releases, and Answer
 * picks the callback. The field current marks the load in progress, and only Finish clears it.
 * Primary and plain loads share this path and differ in the conversions their lambdas make and in
 * the announcement.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>
/// Called only with a configuration that is not a backup, after it has been stored.
/// </summary>
public delegate void TrelvanAppConfDelegate(TrelvanAppConf appconfig, TrelvanEasternStandardTime? serverTime);

/// <param name="appconfigBackup">None when nothing is stored.</param>
public delegate void TrelvanBackupAppConfDelegate(TrelvanAppConfBackup? appconfigBackup, TrelvanEasternStandardTime localTime, TrelvanError error);

public delegate void TrelvanPrimaryAppConfDelegate(TrelvanPrimaryAppConf appconfig, TrelvanEasternStandardTime? serverTime);

/// <param name="appconfigBackup">None when nothing is stored.</param>
public delegate void TrelvanPrimaryBackupAppConfDelegate(TrelvanPrimaryAppConfBackup? appconfigBackup, TrelvanEasternStandardTime localTime,
    TrelvanError error);

/// <summary>
/// Loads a named configuration from three hosts in turn, else from the copy on the device. While a load runs,
/// further ones are dropped without an answer.
/// </summary>
public sealed class TrelvanLoadingAppConf : AbstractBaseModule
{
    private const string Flow = "AppConfig";
    private const int Unreachable = 101;

    /// <summary>
    /// Set from the accepted call until Finish ends; while it is set, Start returns without queuing
    /// anything.
    /// </summary>
    private Request? current;
    private bool isDestroyed;

    public TrelvanLoadingAppConf(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content)
    {
    }

    /// <summary>
    /// The common form of both public backup delegates, so that Answer need not know which kind of
    /// load it ends.
    /// </summary>
    private delegate void BackupDelegate(AppConfInternal? stored, long timeStamp, TrelvanEasternStandardTime localTime, TrelvanError error);

    /// <summary>
    /// The game id and the addresses are taken now, not when the load runs, so the copy is stored
    /// and read under the id that was current at the call.
    /// </summary>
    public void LoadPrimaryConfig(string name, TrelvanPrimaryAppConfDelegate? appConfDelegate,
        TrelvanPrimaryBackupAppConfDelegate? backupAppConfDelegate) =>
        Start(new Request(name, configuration.GameId, AddressesOf(name), true,
            fresh => appConfDelegate?.Invoke(fresh.ToPrimaryAppConf(), fresh.GetEasternStandardTime()),
            (stored, timeStamp, localTime, error) => backupAppConfDelegate?.Invoke(
                stored == null ? null : new TrelvanPrimaryAppConfBackup { appconf = stored.ToPrimaryAppConf(), backupsTimeStamp = timeStamp },
                localTime, error)));

    public void Load(string name, TrelvanAppConfDelegate? appConfDelegate, TrelvanBackupAppConfDelegate? backupAppConfDelegate) =>
        Start(new Request(name, configuration.GameId, AddressesOf(name), false,
            fresh => appConfDelegate?.Invoke(fresh.ToAppConf(), fresh.GetEasternStandardTime()),
            (stored, timeStamp, localTime, error) => backupAppConfDelegate?.Invoke(
                stored == null ? null : new TrelvanAppConfBackup { appconf = stored.ToAppConf(), backupsTimeStamp = timeStamp },
                localTime, error)));

    /// <summary>Results that are still on their way reach nobody.</summary>
    public override void Destroy()
    {
        isDestroyed = true;
        // The task is null between Start and the first Attempt; a load destroyed in that gap is
        // stopped by the check at the top of Attempt.
        current?.Task?.Stop();
    }

    private void Start(Request load)
    {
        if (current != null) return;
        // In a later frame: a host that is refused at once must not answer inside this call.
        configuration.MainThreadHost.AddRunnable(() => Attempt(load, 0));
        current = load;
    }

    /// <summary>
    /// One address for each CDNType, in the order of the enum's values, which is therefore the
    /// order in which the hosts are tried.
    /// </summary>
    private string[] AddressesOf(string name) =>
    [
        .. Enum.GetValues<CDNType>().Select(x => new AppConfServiceURLMatcher(new ServiceURLMatcherContext(configuration, x))
            .URLWithURI($"/appconf/{configuration.GameId}/{name}?v=4")),
    ];

    private void Attempt(Request load, int host)
    {
        if (isDestroyed) return;
        // Each host gets a new task, and it replaces the previous one in the request so that
        // Destroy stops the one now running.
        load.Task = new LoadingAppConfTask(configuration, load.Addresses[host]);
        load.Task.Start((appconfig, consumeTime) =>
        {
            // Checked again because Destroy may have come while the task ran; without it the next
            // host would be tried or the game answered.
            if (isDestroyed) return;
            // With three addresses, a failure at host 0 leads to host 1, since 0 + 1 < 3; a
            // failure at host 2 ends the search and reads the stored copy, with -1 as its consume
            // time.
            if (appconfig != null) Finish(load, appconfig, consumeTime);
            else if (host + 1 < load.Addresses.Length) Attempt(load, host + 1);
            else Finish(load, AppConfInternal.CreateAppConfFromCache(load.Name, load.GameId), -1);
        });
    }

    private void Finish(Request load, AppConfInternal? appconfig, long consumeTime)
    {
        // The finally block frees current even when an observer or a callback throws; otherwise
        // all later loads would be dropped.
        try
        {
            if (appconfig == null) BusinessFlowLogHelper.Logw(Flow, "AppConfig Load Fail");
            else BusinessFlowLogHelper.Logi(Flow, "AppConfig Load Success");
            // A stored copy is announced too, so observers such as the event hub can be configured
            // without a network. This comes before the game's answer.
            if (appconfig != null && load.IsPrimary)
                TrelvanNotificationCenter.SharedInstance().Announce(TrelvanNotification.PrimaryAppConfLoaded, new PrimaryAppConfigLoadedEvent(consumeTime, appconfig));
            GameCall.Run(() => Answer(load, appconfig));
        }
        finally
        {
            // Only now: a load that the callback asks for is still dropped.
            current = null;
        }
    }

    private static void Answer(Request load, AppConfInternal? appconfig)
    {
        // A configuration read from the device reports itself as a backup and so goes to OnBackup,
        // even though it is not null.
        if (appconfig is { } fresh && !fresh.IsBackups())
        {
            // Stored before the callback, so an exception in the game's code can't lose the
            // download.
            fresh.Serialize(load.Name, load.GameId);
            load.OnFresh(fresh);
            return;
        }
        // The error is passed in both cases and its code tells them apart: "100101" when nothing
        // is stored, "100102" when a stored copy comes with it. The time stamp is used only in the
        // second case.
        load.OnBackup(appconfig, AppConfInternal.GetAppconfDownloadTimestamp(load.Name, load.GameId), TrelvanEasternStandardTime.Now(),
            TrelvanError.Instantiated(appconfig == null ? "100101" : "100102", "10", Unreachable));
    }

    /// <summary>One accepted request for a configuration.</summary>
    private sealed record Request(string Name, string GameId, string[] Addresses, bool IsPrimary, Action<AppConfInternal> OnFresh,
        BackupDelegate OnBackup)
    {
        public LoadingAppConfTask? Task { get; set; }
    }
}
