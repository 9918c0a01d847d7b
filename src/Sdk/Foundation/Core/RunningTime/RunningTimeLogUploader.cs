using System.Text.RegularExpressions;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>Where the logs lie and where they are packed.</summary>
public sealed record LogFolders(string LogsDirPath, string TmpDirPath);

/// <summary>
/// Packs the SDK's log files and the program's on a pool thread and uploads them one by one, at most once a day for an account.
/// </summary>
public sealed class RunningTimeLogUploader(ITaskManager taskManager, IRunningTimeLogUploadService? service, string trelvanId)
    : AsyncTask<LogFolders, IReadOnlyList<string>>(taskManager)
{
    private const string Tag = "RunningTimeLogUploader";
    private const long Interval = 86400;

    private static readonly string[] Patterns = ["*.txt", "*.log"];

    private readonly LocalStorage localStorage = new();
    private int answerCount, successCount;

    private string TimestampKey => "runningtime_log_last_upload_time_" + trelvanId;

    public void UploadIfDue()
    {
        var lastUploadTimestamp = localStorage.ReadLong(TimestampKey);
        if (DateTimeHelper.GetNowTimeStamp() - lastUploadTimestamp > Interval) Excute(new LogFolders(LogHelper.LogFilePath(), LogHelper.LogFileTmpPath()));
        else UniformLogger.Info(Tag, $"last upload time is {lastUploadTimestamp}, Stop upload.");
    }

    /// <summary>Deletes the copies in a folder.</summary>
    internal static void Clear(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("Copies of the log can't be deleted: " + e.Message);
        }
    }

    protected override IReadOnlyList<string> DoInBackground(LogFolders folders)
    {
        Clear(folders.TmpDirPath);
        foreach (var pattern in Patterns) DirectoryHelper.CopyFolder(folders.LogsDirPath, folders.TmpDirPath, pattern);
        // The launch silences the SDK's own lines, so the program's log has to tell what happened.
        foreach (var path in LogFile.Paths) DirectoryHelper.CopyFolder(Path.GetDirectoryName(path)!, folders.TmpDirPath, Path.GetFileName(path));
        var copies = Patterns.SelectMany(x => Directory.GetFiles(folders.TmpDirPath, x)).ToList();
        copies.ForEach(LeaveOutUser);
        return [.. copies.Where(x => ZipHelper.CreateZip(x, x + ".zip")).Select(x => x + ".zip")];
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
                if (isSuccess) successCount++;
                if (++answerCount < files.Count) return;
                Clear(Path.GetDirectoryName(file)!);
                if (successCount == files.Count) localStorage.WriteLong(TimestampKey, DateTimeHelper.GetNowTimeStamp());
            });
    }

    // Paths in a log, such as "/home/ann/...", name the system's user.
    private static void LeaveOutUser(string path)
    {
        var name = Path.GetFileName(Path.TrimEndingDirectorySeparator(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)));
        if (name.Length > 0)
            File.WriteAllText(path, Regex.Replace(File.ReadAllText(path), $@"(?<=[/\\]){Regex.Escape(name)}(?!\w)", "~", RegexOptions.IgnoreCase));
    }
}
