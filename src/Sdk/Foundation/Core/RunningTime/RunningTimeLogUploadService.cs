/*
 * Turns a packed log file into an incident and has the incident collector save it. Create gathers
 * the device's facts once, so reports of one service carry the same values however late they are
 * sent. Upload queues the work on the main thread host and passes the collector's outcome to the
 * caller's delegate.
 */
using System.Globalization;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Incidents;

namespace Trelvan.SDK.Core;

/// <summary>
/// The service here passes no error even when saving failed, so read the outcome from isSuccess.
/// </summary>
public delegate void RunningTimeLogUploadResultDelegate(TrelvanError error, bool isSuccess);

public interface IRunningTimeLogUploadService
{
    /// <summary>Sends one packed log file of an account. Answers on the main thread.</summary>
    void Upload(string id, string file, RunningTimeLogUploadResultDelegate resultDelegate);
}

/// <summary>Sends log files as incident reports, with the device's facts as they were at the SDK's start.</summary>
public sealed class RunningTimeLogUploadService : IRunningTimeLogUploadService
{
    private const int DevicePlatform = 3;

    private readonly string udid;
    private readonly string deviceMode = DeviceInfoHelper.GetModel();
    private readonly string gameVersion = Text(AppInfoHelper.GetAppVersionCode());
    /// <summary>
    /// Each incident gets this same dictionary, so a change to it would show in the others too.
    /// </summary>
    private readonly Dictionary<string, string> facts = new()
    {
        ["TimeZoneOffset"] = Text(DeviceInfoHelper.GetTimeZoneOffset()),
        ["Manufacturer"] = DeviceInfoHelper.GetManufacturer(),
        ["OsVersion"] = DeviceInfoHelper.GetOsVersion(),
        ["CurrentDate"] = Text(DateTimeHelper.GetNowTimeStamp()),
    };

    private RunningTimeLogUploadService(string udid) => this.udid = udid;

    public static RunningTimeLogUploadService Create(string? udid) => new(udid ?? "");

    public void Upload(string id, string file, RunningTimeLogUploadResultDelegate resultDelegate)
    {
        var configuration = TrelvanConfigurationManager.SharedInstance().GetConfiguration();
        // The collector is fetched when the queued action runs, so a reset in between leads to a
        // new one. The configuration is the one that was current at the call.
        configuration.MainThreadHost.AddRunnable(() => ModulesManager.ShareInstance().GetIncidentCollector().SaveIncident(new TrelvanIncident
        {
            GameId = configuration.GameId,
            DeviceId = udid,
            DeviceMode = deviceMode,
            TrelvanId = id,
            DevicePlatform = DevicePlatform,
            GameVersion = gameVersion,
            Summary = "Pellux Log",
            VCSVersion = DrovikVersion.GetVersion().GenerateCodebase(),
            ExtraFields1 = facts,
            PostFile = file,
        }, (_, result) => resultDelegate(TrelvanError.NoneError(), result.IsSuccess)));
    }

    /// <summary>
    /// The invariant culture keeps numbers alike whatever the device's language, such as the minus
    /// sign of a negative time zone offset.
    /// </summary>
    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
