using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>Where the logs lie and where they are packed.</summary>
public sealed record LogFolders(string LogsDirPath, string TmpDirPath);

/// <summary>Packs the SDK's log files on a pool thread and uploads them one by one, at most once a day for an account.</summary>
public sealed class RunningTimeLogUploader(ITaskManager taskManager, IRunningTimeLogUploadService? service, string trelvanId)
    : AsyncTask<LogFolders, IReadOnlyList<string>>(taskManager)
{
    private const string Tag = "RunningTimeLogUploader";
    private const long Interval = 86400;

    private static readonly string[] Patterns = ["*.txt", "*.log"];

    private readonly LocalStorage localStorage = new();
    private int successCount;

    private string TimestampKey => "runningtime_log_last_upload_time_" + trelvanId;

    public void UploadIfDue()
    {
        var lastUploadTimestamp = localStorage.ReadLong(TimestampKey);
        if (DateTimeHelper.GetNowTimeStamp() - lastUploadTimestamp > Interval) Excute(new LogFolders(LogHelper.LogFilePath(), LogHelper.LogFileTmpPath()));
        else UniformLogger.Info(Tag, $"last upload time is {lastUploadTimestamp}, Stop upload.");
    }

    protected override IReadOnlyList<string> DoInBackground(LogFolders folders)
    {
        Delete(folders.TmpDirPath);
        Directory.CreateDirectory(folders.TmpDirPath);
        foreach (var pattern in Patterns) DirectoryHelper.CopyFolder(folders.LogsDirPath, folders.TmpDirPath, pattern);
        return [.. Patterns.SelectMany(x => Directory.GetFiles(folders.TmpDirPath, x))
            .Where(x => ZipHelper.CreateZip(x, x + ".zip"))
            .Select(x => x + ".zip")];
    }

    protected override void OnPostExecute(IReadOnlyList<string> files)
    {
        if (files.Count == 0) UniformLogger.Info(Tag, "destDir is not any file exist.");
        if (service == null)
        {
            UniformLogger.Warn(Tag, "you do not set runningTimeLogUploadService，so you do not upload log files !!!");
            return;
        }
        foreach (var file in files)
            service.Upload(trelvanId, file, (_, isSuccess) =>
            {
                if (!isSuccess || ++successCount < files.Count) return;
                Delete(Path.GetDirectoryName(file)!);
                localStorage.WriteLong(TimestampKey, DateTimeHelper.GetNowTimeStamp());
            });
    }

    private static void Delete(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
