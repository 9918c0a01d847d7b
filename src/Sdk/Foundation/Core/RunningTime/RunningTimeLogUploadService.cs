using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

public delegate void RunningTimeLogUploadResultDelegate(TrelvanError error, bool isSuccess);

public interface IRunningTimeLogUploadService
{
    /// <summary>Sends one packed log file of an account. Answers on the main thread.</summary>
    void Upload(string id, string file, RunningTimeLogUploadResultDelegate resultDelegate);
}

/// <summary>Sends log files as incident reports. Until there is a collector for those, no upload succeeds.</summary>
public sealed class RunningTimeLogUploadService : IRunningTimeLogUploadService
{
    public void Upload(string id, string file, RunningTimeLogUploadResultDelegate resultDelegate) =>
        TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost.AddRunnable(() => resultDelegate(TrelvanError.NoneError(), false));
}
