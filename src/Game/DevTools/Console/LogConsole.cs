using System.Globalization;
using Hushery.Engine;
using UGUI;

/// <summary>The log on the screen: a small detector with the count of errors, or the window that it opens. <see cref="LogConsoleLoader"/> opens it.</summary>
public class LogConsole : BaseUIForm
{
    [Setting(Required = true)] private Button detector = null!;
    [Setting(Required = true)] private Label errorCount = null!;
    [Setting(Required = true)] private LogWindow window = null!;

    private LogHistory? history;

    static LogConsole() => ProcessState.Register(() => ForwardToRuntime = true);

    /// <summary>Whether the console's own messages go to the log too. It has none.</summary>
    public static bool ForwardToRuntime { get; set; } = true;

    /// <summary>Null unless the console is loaded.</summary>
    public static LogConsole? Current => CUIManager.Instance.GetForm<LogConsole>(CUIID.Canvas_Log);

    public bool IsWindowShown => window.SceneObject.ActiveSelf;

    public override void OnOpen()
    {
        base.OnOpen();
        DeveloperTools.Admit(this);
    }

    public override void CustomUpdate()
    {
        if (history == null || !history.TakeNew(out var pushedOut))
            return;

        ShowErrorCount(history);
        if (IsWindowShown)
            window.ShowNewLines(pushedOut);
    }

    public void ShowWindow()
    {
        if (history == null || IsWindowShown)
            return;

        detector.SceneObject.ActiveSelf = false;
        window.Open(history, ShowDetector);
    }

    internal void Begin(LogHistory lines)
    {
        history = lines;
        ShowDetector();
    }

    protected override void OnWake()
    {
        base.OnWake();
        detector.Clicked.Add(ShowWindow);
    }

    private void ShowDetector()
    {
        window.SceneObject.ActiveSelf = false;
        detector.SceneObject.ActiveSelf = true;
        ShowErrorCount(history!);
    }

    private void ShowErrorCount(LogHistory lines) => errorCount.Text = lines.ErrorCount.ToString(CultureInfo.InvariantCulture);
}
