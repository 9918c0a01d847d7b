using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Timer = Trelvan.SDK.Foundation.Timer;

namespace Trelvan.SDK.Modules.Push;

/// <summary>Sends what the device's push client has left in its folder: one task at each tick, the newest first, until it is accepted.</summary>
public sealed class TrelvanPushTask : AbstractBaseModule, Timer.ITimerTask
{
    public const string Register = "register", SetOpen = "set_open";

    private const string Tag = "TrelvanPushTask";
    private const int PeriodSeconds = 30;

    private Timer? messageTaskTimer;
    private bool isDealingTask;

    public TrelvanPushTask(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content) =>
        messageTaskTimer = new Timer(this.configuration.MainThreadHost);

    public static string Folder => Path.Join(Folders.PersistentData, "task", "push");

    /// <summary>The tasks, largest number first. A file whose name is no number is none.</summary>
    public static List<(long Number, string Path)> GetMessageTasks()
    {
        List<(long Number, string Path)> tasks = [];
        foreach (var path in Directory.Exists(Folder) ? Directory.GetFiles(Folder) : [])
            if (long.TryParse(Path.GetFileName(path), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
                tasks.Add((number, path));
        return [.. tasks.OrderByDescending(task => task.Number)];
    }

    public void StartTask() => StartTimer(PeriodSeconds);

    /// <summary>The first tick is inside this call, the others follow whenever this many seconds have passed.</summary>
    public void StartTimer(int delay) => messageTaskTimer?.Schedule(this, delay);

    public void Do()
    {
        if (isDealingTask) return;
        try
        {
            if (GetMessageTasks() is [var newest, ..]) DealWithTask(newest.Path);
        }
        catch (Exception e)
        {
            // The file stays: it may still be being written. The failure's message could quote its token.
            Log.Error("The newest push task can't be read: " + e.GetType().Name);
            isDealingTask = false;
        }
    }

    void Timer.ITimerTask.Run() => Do();

    public override void Destroy()
    {
        messageTaskTimer?.Cancel();
        messageTaskTimer = null;
    }

    private void DealWithTask(string path)
    {
        isDealingTask = true;
        var task = Json.ParseObject(Files.ReadText(path));
        switch (task.Member("function").ToString())
        {
            case Register when Data().ToObject<RegisterInfo>(new JsonSerializer()) is { IsComplete: true } info:
                new PushService(configuration).RegisterDevice(info, error => Settle(path, error.IsNone()));
                break;
            case SetOpen:
                new PushService(configuration).MarkMessage(Text("message_id"), Text("message_state"), error => Settle(path, error.IsNone()));
                break;
            default:
                Settle(path, isDone: true);
                break;
        }

        JObject Data() => (JObject)task.Member("data");

        string Text(string key) => (string?)Data().Member(key) ?? "";
    }

    private void Settle(string path, bool isDone)
    {
        isDealingTask = false;
        UniformLogger.Info(Tag, $"Task {Path.GetFileName(path)} {(isDone ? "is done" : "stays")}.");
        if (isDone) Files.Delete(path);
    }
}
