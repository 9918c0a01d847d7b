using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Core;

/// <summary>Applies the publisher's wishes about log files, and uploads them for the accounts it names.</summary>
public sealed class RunningTimeStateLogger : INotificationObserver
{
    private static readonly ProcessWide<RunningTimeStateLogger> instance = new(() => new RunningTimeStateLogger());

    private Profiling profiling = new();
    private IRunningTimeLogUploadService? uploadService;

    // A run that was killed may have left some.
    private RunningTimeStateLogger() => RunningTimeLogUploader.Clear(LogHelper.LogFileTmpPath());

    public static RunningTimeStateLogger SharedInstance() => instance.Value;

    public void Init(IRunningTimeLogUploadService uploadService)
    {
        this.uploadService = uploadService;
        TrelvanNotificationCenter.SharedInstance().AddObserver(TrelvanNotification.PrimaryAppConfLoaded, this);
    }

    public void Uninit() => TrelvanNotificationCenter.SharedInstance().RemoveObserver(TrelvanNotification.PrimaryAppConfLoaded, this);

    public void OnNotification(TrelvanNotification notification)
    {
        if ((notification.GetObject() as PrimaryAppConfigLoadedEvent)?.AppConfInternal.GetMetaData() is not { Length: > 0 } metaData) return;
        profiling = Profiling.ParseFromJson(metaData);
        LogHelper.AddLogAdapter(profiling.flowLog.IsOpen());
    }

    public Profiling GetProfiling() => profiling;

    /// <summary>Passed on as an off switch, so "1" says that the log is off.</summary>
    public string FlowLogIsOpen() => profiling.flowLog.IsOpen() ? "0" : "1";

    /// <summary>The accounts whose log files are uploaded, joined by semicolons.</summary>
    public string FlowLogVIPs() => string.Join(';', profiling.flowLog.GetVips() ?? []);

    /// <summary>Call after a login.</summary>
    public void NotifyUploadLogIfNeed()
    {
        var trelvanId = TrelvanSession.currentSession?.GetTrelvanId() ?? "";
        if (!profiling.flowLog.IsOpen() || trelvanId.Length == 0 || profiling.flowLog.GetVips()?.Contains(trelvanId) != true) return;
        new RunningTimeLogUploader(TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost, uploadService, trelvanId).UploadIfDue();
    }
}
