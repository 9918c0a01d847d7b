/*
 * Turns method calls into named events that carry the account id. Most methods only call Report,
 * where the compiler fills in the caller's name, so renaming such a method renames its event.
 * Report passes the event to Send, which queues it for the main thread and there hands it to the
 * tracker. The system version events also go to the analytics client.
 */
using System.Runtime.CompilerServices;
using ADTracking;
using Hushery.Engine;

/// <summary>The game's entry point for attribution events. An event has the name of its method.</summary>
[ScriptVisible]
public partial class AppsFlyerManager : Singleton<AppsFlyerManager>
{
    private const string VersionReportedKey = "_ANDROID";
    private const int Reported = 2;

    /// <summary>Which account the events are about.</summary>
    public string Trelvanid = "";

    /// <summary>Events are dropped until the start has set it.</summary>
    public IADTracker? tracker;

    public void Send(string actionId, Dictionary<string, object> parameters)
    {
        try
        {
            // The tracker is read when the queued action runs, so what counts is whether it is set
            // by then, not at the call.
            LoomUtil.QueueOnMainThread(_ => tracker?.Track(actionId, parameters), null);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Sending the event {actionId}");
        }
    }

    public void ADS_REQUEST() => Report();

    public void ADS_PLAY() => Report();

    public void ADS_CLICK() => Report();

    public void FINISH_OFFICIAL_CHAPTER() => Report();

    public void FINISH_OFFICIAL_BOOK() => Report();

    public void FINISH_UGC_CHAPTER() => Report();

    public void CREATE_UGC_CHAPTER() => Report();

    public void CHOOSE_DIAMOND_SELECTION() => Report();

    public void SIGN() => Report();

    public void RECEIVE_7DAY_SIGN_REWARD() => Report();

    public void SHARE() => Report();

    public void ANDROID_6_AND_ABOVE(string? version) => ReportSystem(version);

    public void IOS_10_AND_ABOVE(string? version) => ReportSystem(version);

    /// <summary>Once for an installation.</summary>
    public void AndroidVersion()
    {
        // The mark is written only at the end, so a description that can't be read is tried again
        // at the next call.
        if (KeyValueStore.GetInt(VersionReportedKey) == Reported)
            return;

        // As in "Android OS 8.1.0 / API-27".
        const int VersionStart = 11;
        var description = Device.Facts.OperatingSystem;
        var slash = description.IndexOf('/');
        if (slash < 0)
        {
            Log.Info("andVersion.IndexOf() is Null ！！");
            return;
        }

        // In the example the slash is at 17, so the cut from 11 to 16 gives 8.1.0 and the split
        // gives 8. A slash at 11 or before would make the range invalid, hence the check.
        var major = slash > VersionStart ? description[VersionStart..(slash - 1)].Split('.')[0] : "";
        if (!int.TryParse(major, out var number))
        {
            Log.Warning($"ANDROID_OS  _System_index  '{description}' names no version.");
            return;
        }
        if (number > 5)
            ANDROID_6_AND_ABOVE(major);
        // Version 5 and below is marked too, though it sends no event.
        KeyValueStore.SetInt(VersionReportedKey, Reported);
    }

    /// <summary>Nothing on this platform.</summary>
    public void IOSVersion() { }

    private void Report([CallerMemberName] string name = "") => Send(name, new() { ["userid"] = Trelvanid });

    /// <summary>
    /// The name is taken from the caller here and passed on explicitly; Report would otherwise name
    /// the event ReportSystem.
    /// </summary>
    private void ReportSystem(string? version, [CallerMemberName] string name = "")
    {
        if (string.IsNullOrEmpty(version))
        {
            Log.Info(name + " is null");
            return;
        }
        Report(name);
        FirebaseAnalytics.LogEvent(name);
    }
}
