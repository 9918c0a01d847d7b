using Hushery.Desktop;
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>
/// The client as the program starts it, without a window. Time stands still while a reply is on its way, so that a busy
/// machine changes nothing.
/// </summary>
internal sealed partial class RunningClient : IDisposable
{
    public const string FirstScreen = "Tonight's stories";

    private const float Frame = 1 / 30f;

    private readonly string folder;
    private readonly Scenario scenario;
    private readonly string? servedFolder;
    private readonly ClientSetup setup;
    private readonly List<Func<bool>> holds = [];
    private bool isFolderOwn, isDisposed;

    /// <param name="sharedFolder">Data of an earlier run; the caller takes it away.</param>
    /// <param name="servedFolder">Packed content in place of the build's.</param>
    /// <param name="device">As the option "--device".</param>
    /// <param name="keep">As the option "--keep".</param>
    public RunningClient(string scenario = "normal", string? sharedFolder = null, string? servedFolder = null, string? device = null, bool keep = false)
        : this(Scenario.Find(scenario) ?? throw new ArgumentException($"There is no scenario '{scenario}'."), sharedFolder, servedFolder, device, keep)
    {
    }

    /// <param name="link">As the option "--link".</param>
    /// <param name="settings">Further members of the player's own settings file, each with a comma behind it.</param>
    public RunningClient(
        Scenario scenario, string? sharedFolder = null, string? servedFolder = null, string? device = null, bool keep = false, string link = "", string settings = "")
    {
        (this.scenario, this.servedFolder) = (scenario, servedFolder);
        isFolderOwn = sharedFolder == null;
        folder = sharedFolder ?? Directory.CreateTempSubdirectory("client").FullName;
        // Programs under test must not meet on the usual port.
        Files.WriteText(Path.Combine(folder, "settings.json"), $$$"""{ {{{settings}}} "local":{"port":0}}""");
        ProcessState.ClearAll();
        MainThread.Bind();
        Log.AddSink(Lines);
        setup = new ClientSetup(folder, scenario, servedFolder, device, keep, link: link, recordsRequests: true);
        MainScene.Open();
    }

    public LocalServer Services => setup.Services!;

    public LogLines Lines { get; } = new();

    /// <summary>The latest address that was handed to the system's browser.</summary>
    public static string Opened => ((SilentDeviceActions)Device.Actions).Opened.LastOrDefault()?.AbsoluteUri ?? "";

    /// <summary>Set when replies never come: time then goes on without them.</summary>
    public bool IsImpatient { get; set; }

    /// <summary>All that can be read on the screen.</summary>
    public static string Text => string.Join('\n', Shown<Label>().Select(label => label.Text).Where(text => text.Length > 0));

    /// <summary>Of those that no test holds back.</summary>
    private bool IsReplyComing => !IsImpatient && PendingWork.Count > holds.Count(isWaiting => isWaiting());

    public int RequestsFor(string path) => Services.Requests.Count(request => request.Path == path);

    /// <summary>
    /// The next call of this path does its work, but its reply waits until the result is called. Time goes on meanwhile, and the
    /// client may give the call up.
    /// </summary>
    public Action Hold(string path)
    {
        var (released, before) = (new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously), RequestsFor(path));
        Services.Prepare(path, PreparedReply.HeldUntil(released.Task, givenUp: () => released.TrySetResult()));
        holds.Add(() => !released.Task.IsCompleted && RequestsFor(path) > before);
        return () => released.TrySetResult();
    }

    public void Step(float seconds = Frame)
    {
        AwaitReplies();
        Loop.Step(seconds);
    }

    /// <summary>Afterwards the services have done all that was asked, and the client hears of it in its next frame.</summary>
    public void AwaitReplies()
    {
        var start = DateTime.UtcNow;
        while (!NativeBridge.Answers.IsCompleted || IsReplyComing)
        {
            if (DateTime.UtcNow - start > Patience.Time)
                Assert.Fail($"A reply never came. This is on its way:\n{PendingWork.List}");
            Thread.Sleep(1);
        }
    }

    public void Run(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame)
            Step();
    }

    /// <summary>Lets up to this many seconds pass until the text can be read.</summary>
    public void Sees(string text, float within = 12)
    {
        for (float passed = 0; !Text.Contains(text); passed += Frame)
        {
            Assert.True(passed < within, $"'{text}' is not on the screen after {within} s, but:\n{Text}\n\n{Lines}");
            Step();
        }
    }

    /// <summary>Waits for the first screen after the start, with the loading form gone.</summary>
    public void SeesTheEnd()
    {
        Sees(FirstScreen);
        Step();
        Assert.Null(LaunchLoadingForm.Current);
    }

    /// <summary>Runs a chunk among the game's scripts and gives its first result. Its failure fails the test.</summary>
    public object? Lua(string chunk)
    {
        var scripts = LuaManager.Instance?.GetLuaEnv();
        Assert.True(scripts != null, $"The scripts have not started.\n{Lines}");
        return scripts.DoString(chunk, "test").FirstOrDefault();
    }

    /// <summary>Fails when anything worse than a warning was logged, but for errors that hold one of these texts.</summary>
    public void LoggedNoError(params string[] expected)
    {
        var errors = Lines.Errors.Where(error => !expected.Any(error.Contains)).ToList();
        Assert.True(errors.Count == 0, "Errors were logged:\n" + string.Join('\n', errors));
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        setup.Dispose();
        ProcessState.ClearAll();
        if (isFolderOwn)
            Directory.Delete(folder, recursive: true);
    }
}

internal sealed class LogLines : ILogSink
{
    private readonly List<LogLine> lines = [];

    public void Write(in LogLine line)
    {
        lock (lines)
            lines.Add(line);
    }

    /// <summary>The texts of all that is worse than a warning.</summary>
    public IReadOnlyList<string> Errors
    {
        get
        {
            lock (lines)
                return [.. lines.Where(line => line.Level > LogLevel.Warning).Select(line => line.Text)];
        }
    }

    public override string ToString()
    {
        lock (lines)
            return string.Join('\n', lines.Select(line => $"{line.Level}: {line.Text}{(line.Stack == null ? "" : "\n" + line.Stack)}"));
    }
}
